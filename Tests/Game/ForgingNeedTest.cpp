/*
 * Checks what the materials of a forging cost in ingots: missing pieces are multiplied by their
 * price and summed, and the piece being forged doesn't count among its own materials.
 */
#include "Game/Object/Forging/ForgingNeed.h"

#include "Tests/Game/Items.h"

using namespace test;

TEST(ForgingNeed, OnlyWhatIsMissingCosts)
{
    // The sum is (3 - 1) * 10 + 0 + 1 * 7; a surplus of three pieces earns nothing back.
    EXPECT_EQ(IngotsFor(std::array<ForgingNeed, 3>{{{3, 1, 10}, {2, 5, 100}, {1, 0, 7}}}), 27);
    EXPECT_EQ(IngotsFor(std::array<ForgingNeed, 1>{{{2'000'000'000, 0, 1'000}}}), 2'000'000'000'000);
    constexpr ForgingNeed all{INT_MAX, 0, INT_MAX};
    // Each product is near 4.6e18, so a third one already exceeds a signed 64-bit sum.
    EXPECT_GT(IngotsFor(std::array{all, all, all, all, all}), 0);
}

class ForgingNeedOfPieces : public ItemTest {};

TEST_F(ForgingNeedOfPieces, NonePaysForItself)
{
    CObject_Bag& bag = *CObject_Bag::GetBag(BAG_Main);
    bag.SetActiveNum(8);
    for (const int64_t id : {1, 2}) bag.AddItem(know(id, Sword));
    const CObject_Item& worn = know(3, Sword);
    CObject_Bag::GetBag(BAG_Equipment)->AddItem(3);
    const ForgingData::Material two{0, Sword, 2, 0, 50};
    EXPECT_EQ(NeedOf(two, FindItem(1)).owned, 1);
    EXPECT_EQ(NeedOf(two, &worn).owned, 2);
}
