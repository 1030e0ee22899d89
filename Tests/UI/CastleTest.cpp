// Both castles: their posts, the outfit beside its tooltip, who may appoint others, and the way there.
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Castle/CrossServerData.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class CastleTest : public ItemWindowTest {
protected:
    static std::string nameAt(CUIState& castle, int post)
    {
        return castle.Ctrl(Numbered{"StaticText_Name"}[post]).Caption();
    }
    CUIState &own = window(WND_OverLordState), &all = window(WND_InterServiceState);
};

} // namespace

TEST_F(CastleTest, EachHolderIsAskedForOnce)
{
    Open(WND_OverLordState);
    settle();
    std::vector<SeatHolder> holders(9, {8, "阿木"});
    holders[0] = {7, "侠客"};
    holders[2] = {};
    reply(CMD_GetOverLordInfor, holders);
    settle();
    for (const char* request : {"14380", "2704", "594, 7, '侠客'", "594, 8, '阿木'"}) EXPECT_EQ(asked(), request);
    reply(CMD_LookRankingsPlayerInfo, "侠客", 1, 0, 35, 0, "白虎堂", 0, 0, 6 << 16 | 70, 1, 0, 0,
          std::vector<ItemRow>());
    settle();
    EXPECT_EQ(own.Ctrl("StaticText_GuidName").Caption(), "白虎堂");
    EXPECT_EQ(nameAt(own, 1), "阿木");
    EXPECT_EQ(nameAt(own, 2), "虚位以待");
    EXPECT_EQ(RoleData<CastleSeats>().holders.size(), 5u);
    reply(CMD_GetOverLordInfor, std::vector<SeatHolder>{{7, "侠客"}});
    settle();
    EXPECT_EQ(own.Ctrl("StaticText_GuidName").Caption(), "白虎堂") << "he hasn't changed meanwhile";
}

TEST_F(CastleTest, TheOutfitGoesWithItsTooltip)
{
    Open(WND_OverLordState);
    settle();
    const CtrlRef panel = own.Ctrl("Static_ShowModle");
    EXPECT_FALSE(panel.Get<ATTR_VISIBLE>());
    press(own.Ctrl("Button_ShowEquip"));
    settle();
    ASSERT_TRUE(panel.Get<ATTR_VISIBLE>());
    const auto shown = panel.Get<ATTR_WORLD_RECT>(), tip = window(WND_ToolTipOtherState).Ctrl().Get<ATTR_WORLD_RECT>();
    EXPECT_FLOAT_EQ(shown.x, tip.x + tip.w);
    EXPECT_FLOAT_EQ(shown.y + shown.h, tip.y + tip.h);
    press(own.Ctrl("StaticText_Time"));
    settle();
    EXPECT_FALSE(panel.Get<ATTR_VISIBLE>());
}

TEST_F(CastleTest, WhoMayAppointsOthersFromHome)
{
    constexpr int kMayAppoint = 1 << 25;
    Open(WND_InterServiceState);
    settle();
    for (const char* request : {"27146", "2614"}) EXPECT_EQ(asked(), request);
    const CtrlRef third = all.Ctrl("Button_Set3");
    EXPECT_FALSE(third.Get<ATTR_ENABLED>());
    hero.m_Attrib.nSocialMask = kMayAppoint;
    Announce(UIEvent::UpdateSocialMask);
    reply(CMD_ClientGetCrossServerWinerInfor, "白虎堂",
          std::vector<CInterServiceModleInfo>{{7, "侠客", 70, 1, 6, 7}, {0, "谁", 70}});
    settle();
    EXPECT_EQ(nameAt(all, 0), "侠客");
    EXPECT_EQ(nameAt(all, 1), "虚位以待");
    EXPECT_TRUE(third.Get<ATTR_ENABLED>());
    EXPECT_EQ(outcome([&] { press(all.Ctrl("Button_Enter")); }), "27145, 1");
    reply(CMD_SendIsCrossServer, 1);
    settle();
    EXPECT_FALSE(third.Get<ATTR_ENABLED>());
    EXPECT_TRUE(all.Ctrl("Button_Return").Get<ATTR_VISIBLE>());
}
