/*
 * Checks how long role data lives: one object per type, back to its defaults when the player
 * leaves, while a lost line clears only types that ask for it.
 */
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

namespace {

// The constant marks the type for ReleaseLineData; the plain vector below lacks it and keeps its
// entry.
struct Gems : std::vector<int> {
    static constexpr bool kGoesWithLine = true;
};

} // namespace

TEST(RoleData, ALostLineTakesAlongWhatSaysSo)
{
    RoleData<Gems>().push_back(1);
    RoleData<std::vector<int>>().push_back(1);
    ReleaseLineData();
    EXPECT_TRUE(RoleData<Gems>().empty());
    EXPECT_EQ(RoleData<std::vector<int>>().size(), 1);
}
