// The server's events, a page for each.
#pragma once
#include "OpenServiceDays.h"
#include "OpenServiceGifts.h"
#include "OpenServiceRanks.h"
#include "OpenServiceShops.h"
#include "OpenServiceSteps.h"
#include "OpenServiceWheel.h"

struct _DBC_MORE_ACTIVE;

class COpenServiceState : public CUIState {
public:
    // Open(WND_OpenServiceState, page, activity, kind). The activity is a row of "MoreActive.txt"; without one the page
    // finds its own. The first page is the one where an award waits.
    enum PAGE {
        PAGE_First,
        PAGE_Activities,
        PAGE_Ranking, // of the kind COMPETITION_…
        PAGE_LoginAward,
        PAGE_VipAward,
        PAGE_Invest,
        PAGE_DayRecharge,
        PAGE_Cost,
        PAGE_Extraction,
        PAGE_TotalDays,
        PAGE_RideUp,
        PAGE_Exchange,
        PAGE_Expert, // of the kind EXPERT_…
        PAGE_Discount,
        PAGE_MysteryShop,
        PAGE_MergeGift,
        PAGE_LuckGift,
        PAGE_LuckWheel,
        PAGE_TreasureHunt,
        PAGE_Christmas,
        PAGE_ChristmasGift,
        PAGE_NewYear,
        PAGE_NewYearGift,
        PAGE_RechargeOrdeal,
        PAGE_LevelOrdeal,
        PAGE_PowerOrdeal,
        PAGE_BattleField,
        PAGE_HomeGuard,
        PAGE_DayReturn,
        PAGE_RechargeReturn,
        PAGE_LoopRecharge,
        PAGE_EachWelfare,
    };
    static bool IsShowActiveButton(int activity);   // it goes on, and is for him
    static int GetActiveID(std::string_view waits); // the first one shown whose awards that function knows, or -1
    static bool HasGetAward();                      // one waits in a page

    COpenServiceState() : CUIState("Dialog_OpenService") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override;

private:
    void OnShow(int page, int activity, int kind);
    void Begin();
    void Turn(PAGE page, const _DBC_MORE_ACTIVE& event, int kind);
    void ShowTableButton(int group);
    void OnGroup(int group);
    void OnClickTableList(const Tap& tap);
    void OnConditions();
    void OnShowRule(const Tap& tap);
    void DrawGroups();
    void DrawTabs();
    void DrawAbout();

    int m_nGroup = 0;
    bool m_bChose = false;    // it, himself
    std::vector<int> m_Tabs;  // the events of this group
    bool m_bSeeksTab = false; // the one of the next page comes into view
    int m_nActivity = 0;      // the one whose page is open
    struct {
        PAGE page = PAGE_First;
        int kind = 0;
    } m_Asked; // opens when its event is known

    // A page for each PAGE, in the same order.
    CEventPage m_First{*this, "Static_Nothing"};
    CActivitiesPage m_Activities{*this};
    CRankingPage m_Ranking{*this};
    CLoginAwardPage m_LoginAward{*this};
    CVipAwardPage m_VipAward{*this};
    CInvestPage m_Invest{*this};
    CStepsPage m_DayRecharge{*this, "Static_DayRecharge"};
    CStepsPage m_Cost{*this, "Static_Cost"};
    CStepsPage m_Extraction{*this, "Static_Extraction"};
    CStepsPage m_TotalDays{*this, "Static_TotalDay"};
    CStepsPage m_RideUp{*this, "Static_RideUp"};
    CStepsPage m_Exchange{*this, "Static_SelectItem"};
    CExpertPage m_Expert{*this};
    CDiscountPage m_Discount{*this};
    CMysteryShopPage m_MysteryShop{*this};
    CMergeGiftPage m_MergeGift{*this};
    CLuckGiftPage m_LuckGift{*this};
    CEventWheelPage m_LuckWheel{*this};
    CStepsPage m_TreasureHunt{*this, "Static_TreasureHunt"};
    CFestivalDayPage m_Christmas{*this, FESTIVAL_Christmas};
    CFestivalGiftPage m_ChristmasGift{*this, FESTIVAL_Christmas};
    CFestivalDayPage m_NewYear{*this, FESTIVAL_NewYear};
    CFestivalGiftPage m_NewYearGift{*this, FESTIVAL_NewYear};
    COrdealPage m_RechargeOrdeal{*this, "Static_RechargeOrdeal", ORDEAL_Recharge};
    COrdealPage m_LevelOrdeal{*this, "Static_LevelOrdeal", ORDEAL_Level};
    COrdealPage m_PowerOrdeal{*this, "Static_PowerOrdeal", ORDEAL_Power};
    CGuildWarPage m_BattleField{*this, "Static_BattleField", GUILD_WAR_First};
    CGuildWarPage m_HomeGuard{*this, "Static_HomeGuard", GUILD_WAR_Defence};
    CDayReturnPage m_DayReturn{*this};
    CRechargeReturnPage m_RechargeReturn{*this};
    CLoopRechargePage m_LoopRecharge{*this};
    CEventPage m_EachWelfare{*this, "Static_EachWelfare"};
};
