// Lessons: which are due, and in what order they come.
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Guide/NGuideRules.h"
#include "Tests/World/WorldFixture.h"

namespace {

class Guides : public test::WorldTest {
protected:
    Guides()
    {
        // A lesson's number is also its bit in the 64-bit finish mask, so lesson 64 can't be
        // remembered and is refused.
        table<_DBC_NOOBGUIDESYS>(5175, {
                                           "1\t1\t1\tfirst\t2\t8\t-1\t-1",
                                           "2\t1\t1\tafter it\t9\t1\t-1\t-1\t1",
                                           "3\t1\t1\tfor the experienced\t6\t1\t-1\t-1\t0\tLevel:30",
                                           "64\t1\t1\tno bit left\t6\t2\t-1\t-1",
                                       });
        objects.NewPlayerMySelf(1001)->SetLevel(5);
    }
    ~Guides() override { NGuideMgr()->Release(); }
    CUIObjectManager manager;
};

} // namespace

TEST_F(Guides, ComeOnceAndWhenTheyAreDue)
{
    CNGuideMgr& guides = *NGuideMgr();
    guides.m_FinishMask = 1ll << 40;
    // Lesson 2 names lesson 1 as the one before it, and that isn't finished yet.
    EXPECT_FALSE(guides.CreateGuide(TRIGGER_Lesson, 1)) << "the first comes first";
    // Lesson 3 asks for level 30 and the hero has 5.
    EXPECT_FALSE(guides.CreateGuide(TRIGGER_Scene, 1));
    EXPECT_FALSE(guides.CreateGuide(TRIGGER_Scene, 2));
    EXPECT_FALSE(guides.CreateGuide(TRIGGER_QuestGoal, 8, 1)) << "something else";
    EXPECT_TRUE(guides.CreateGuide(TRIGGER_QuestGoal, 8));
    EXPECT_FALSE(guides.CreateGuide(TRIGGER_QuestGoal, 8));
    // A lesson counts as finished from its start, which is why the second call for it was refused.
    // Bit 40 was set beforehand and survives.
    EXPECT_TRUE(guides.IsFinished(1) && guides.IsFinished(40));
    guides.CreateOtherGuide(GUIDE_NewItem, WND_NewItemBox);
    EXPECT_EQ(guides.IsDoingGuide(), 1);
    guides.Logic(); // it has no steps
    EXPECT_EQ(guides.GetDoingGuide(), GUIDE_NewItem);
    EXPECT_TRUE(guides.IsFinished(2)) << "waits behind it";
    // Stopping the lessons leaves the guide for the new item running, as it isn't one of them.
    guides.StopAllNoobGuide();
    EXPECT_EQ(guides.GetDoingGuide(), GUIDE_NewItem);
}

TEST(GuideRules, KnowWhichWindowsStay)
{
    using Windows = std::vector<WND>;
    // The word NULL, an empty piece after the last comma, surrounding quotes and the number 0 all
    // add no window.
    EXPECT_EQ(AnalyseExceptState("NULL"), Windows{});
    EXPECT_EQ(AnalyseExceptState("12,34,"), (Windows{WND(12), WND(34)}));
    EXPECT_EQ(AnalyseExceptState("12,34"), (Windows{WND(12), WND(34)}));
    EXPECT_EQ(AnalyseExceptState("\"12,\""), Windows{WND(12)});
    EXPECT_EQ(AnalyseExceptState("0"), Windows{});
}
