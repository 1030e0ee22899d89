#include "Game/Object/RoleData.h"

TEST(RoleData, IsEmptyAfterThePlayerHasLeft)
{
    struct Forging {
        std::vector<int> cost;
        int chance = 5;
    };
    RoleData<Forging>() = {{1, 2}, 50};
    EXPECT_EQ(RoleData<Forging>().cost.size(), 2);
    ReleaseRoleData();
    EXPECT_TRUE(RoleData<Forging>().cost.empty());
    EXPECT_EQ(RoleData<Forging>().chance, 5);
}
