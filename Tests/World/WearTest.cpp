// A sword goes on and off, with the game server of this machine.
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Tests/World/TownFixture.h"

using namespace test;

TEST_F(TownTest, SwordsChangePlaces)
{
    constexpr int64_t wooden = 8010, steel = 8011; // the first one he wears
    Enter("import Bag\n");
    const auto isIn = [](BAG_TYPE type, int64_t id) {
        const CObject_Bag* bag = CObject_Bag::FindBag(type);
        return bag && bag->GetItem(id);
    };
    ASSERT_TRUE(Until([&] { return isIn(BAG_Equipment, wooden) && isIn(BAG_Main, steel); }));
    UseItem(steel);
    EXPECT_TRUE(Until([&] { return isIn(BAG_Equipment, steel) && isIn(BAG_Main, wooden); }));
    EXPECT_FALSE(isIn(BAG_Main, steel));
    TakeOffItem(steel);
    EXPECT_TRUE(Until([&] { return isIn(BAG_Main, steel) && !isIn(BAG_Equipment, steel); }));
    EXPECT_TRUE(isIn(BAG_Main, wooden));
}
