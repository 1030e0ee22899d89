// The server's events, a page for each.
#pragma once
#include "Engine/UI/UIStates.h"

class COpenServiceState {
public:
    // Open(WND_OpenServiceState, page, activity, ranking). The activity is a row of "MoreActive.txt"; without one the
    // page finds its own. The first page is the one where an award waits.
    enum PAGE {
        PAGE_First,
        PAGE_Activities,
        PAGE_Ranking, // by level, mounts or stones
        PAGE_LoginAward,
        PAGE_VipAward,
        PAGE_Invest,
        PAGE_DayRecharge,
        PAGE_Cost,
        PAGE_Extraction,
        PAGE_TotalDays,
        PAGE_RideUp,
        PAGE_Exchange,
        PAGE_RechargeExpert,
        PAGE_CostExpert,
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
};
