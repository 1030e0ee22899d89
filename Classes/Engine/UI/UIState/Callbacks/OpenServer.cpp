// The events of a new server: whether an award waits on a page, whether it is there, and its way in.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnCompetitiveAward = [] NOT_YET_GIVES(OnCompetitiveAward, 0)
;
const CCallBack Callbacks::OnGetGift = [] NOT_YET_GIVES(OnGetGift, 0)
;
const CCallBack Callbacks::OnOpenServerLoginAward = [] NOT_YET_GIVES(OnOpenServerLoginAward, 0)
;
const CCallBack Callbacks::OnOpenServerInforAward = [] NOT_YET_GIVES(OnOpenServerInforAward, 0)
;
const CCallBack Callbacks::OnOpenServerDayRecharge = [] NOT_YET_GIVES(OnOpenServerDayRecharge, 0)
;
const CCallBack Callbacks::OnOpenServerExtraction = [] NOT_YET_GIVES(OnOpenServerExtraction, 0)
;
const CCallBack Callbacks::OnOpenServerCost = [] NOT_YET_GIVES(OnOpenServerCost, 0)
;
const CCallBack Callbacks::OnOpenServerDayReturn = [] NOT_YET_GIVES(OnOpenServerDayReturn, 0)
;
const CCallBack Callbacks::OnOpenServerInvenst = [] NOT_YET_GIVES(OnOpenServerInvenst, 0)
;
const CCallBack Callbacks::OnOpenServerLuckWheel = [] NOT_YET_GIVES(OnOpenServerLuckWheel, 0)
;
const CCallBack Callbacks::OnOpenServerLuckGift = [] NOT_YET_GIVES(OnOpenServerLuckGift, 0)
;
const CCallBack Callbacks::OnOpenServerActivites = [] NOT_YET_GIVES(OnOpenServerActivites, 0)
;
const CCallBack Callbacks::OnOpenServerCompetitive = [] NOT_YET_GIVES(OnOpenServerCompetitive, 0)
;
const CCallBack Callbacks::OnOpenServerRechargeExpert = [] NOT_YET_GIVES(OnOpenServerRechargeExpert, 0)
;
const CCallBack Callbacks::OnOpenServerCostExpert = [] NOT_YET_GIVES(OnOpenServerCostExpert, 0)
;
const CCallBack Callbacks::OnOpenServerRechargeReturn = [] NOT_YET_GIVES(OnOpenServerRechargeReturn, 0)
;
const CCallBack Callbacks::OnOpenServerTotalDay = [] NOT_YET_GIVES(OnOpenServerTotalDay, 0)
;
const CCallBack Callbacks::OnOpenServerRideUp = [] NOT_YET_GIVES(OnOpenServerRideUp, 0)
;
const CCallBack Callbacks::OnOpenServerChristmasWelfare = [] NOT_YET_GIVES(OnOpenServerChristmasWelfare, 0)
;
const CCallBack Callbacks::OnOpenServerChristmasGift = [] NOT_YET_GIVES(OnOpenServerChristmasGift, 0)
;
const CCallBack Callbacks::OnOpenServerNewYearWelfare = [] NOT_YET_GIVES(OnOpenServerNewYearWelfare, 0)
;
const CCallBack Callbacks::OnOpenServerNewYearGift = [] NOT_YET_GIVES(OnOpenServerNewYearGift, 0)
;
const CCallBack Callbacks::OnOpenServerEachWelfare = [] NOT_YET_GIVES(OnOpenServerEachWelfare, 0)
;
const CCallBack Callbacks::OnOpenServerSelectItem = [] NOT_YET_GIVES(OnOpenServerSelectItem, 0)
;
const CCallBack Callbacks::OnOpenServerTreasureHunt = [] NOT_YET_GIVES(OnOpenServerTreasureHunt, 0)
;
const CCallBack Callbacks::OnOpenServerLoopRecharge = [] NOT_YET_GIVES(OnOpenServerLoopRecharge, 0)
;
const CCallBack Callbacks::OnOpenServerDiscount = [] NOT_YET_GIVES(OnOpenServerDiscount, 0)
;
const CCallBack Callbacks::OnOpenServerBattleField = [] NOT_YET_GIVES(OnOpenServerBattleField, 0)
;
const CCallBack Callbacks::OnOpenServerHomeGuard = [] NOT_YET_GIVES(OnOpenServerHomeGuard, 0)
;
const CCallBack Callbacks::OnOpenServerRechargeOrdeal = [] NOT_YET_GIVES(OnOpenServerRechargeOrdeal, 0)
;
const CCallBack Callbacks::OnOpenServerLevelOrdeal = [] NOT_YET_GIVES(OnOpenServerLevelOrdeal, 0)
;
const CCallBack Callbacks::OnOpenServerPowerOrdeal = [] NOT_YET_GIVES(OnOpenServerPowerOrdeal, 0)
;
const CCallBack Callbacks::OnOpenServerMysteryShop = [] NOT_YET_GIVES(OnOpenServerMysteryShop, 0)
;
const CCallBack Callbacks::OnOpenServerMergeWelfare = [] NOT_YET_GIVES(OnOpenServerMergeWelfare, 0)
;
const CCallBack Callbacks::OnOpenServerIsLoginAward = [] NOT_YET_GIVES(OnOpenServerIsLoginAward, false)
;
const CCallBack Callbacks::OnOpenServerIsInforAward = [] NOT_YET_GIVES(OnOpenServerIsInforAward, false)
;
const CCallBack Callbacks::OnOpenServerIsDayRecharge = [] NOT_YET_GIVES(OnOpenServerIsDayRecharge, false)
;
const CCallBack Callbacks::OnOpenServerIsExtraction = [] NOT_YET_GIVES(OnOpenServerIsExtraction, false)
;
const CCallBack Callbacks::OnOpenServerIsCost = [] NOT_YET_GIVES(OnOpenServerIsCost, false)
;
const CCallBack Callbacks::OnOpenServerIsDayReturn = [] NOT_YET_GIVES(OnOpenServerIsDayReturn, false)
;
const CCallBack Callbacks::OnOpenServerIsInvenst = [] NOT_YET_GIVES(OnOpenServerIsInvenst, false)
;
const CCallBack Callbacks::OnOpenServerIsLuckWheel = [] NOT_YET_GIVES(OnOpenServerIsLuckWheel, false)
;
const CCallBack Callbacks::OnOpenServerIsLuckGift = [] NOT_YET_GIVES(OnOpenServerIsLuckGift, false)
;
const CCallBack Callbacks::OnOpenServerIsActivites = [] NOT_YET_GIVES(OnOpenServerIsActivites, false)
;
const CCallBack Callbacks::OnOpenServerIsCompetitiveLevel = [] NOT_YET_GIVES(OnOpenServerIsCompetitiveLevel, false)
;
const CCallBack Callbacks::OnOpenServerIsCompetitiveRide = [] NOT_YET_GIVES(OnOpenServerIsCompetitiveRide, false)
;
const CCallBack Callbacks::OnOpenServerIsCompetitiveStone = [] NOT_YET_GIVES(OnOpenServerIsCompetitiveStone, false)
;
const CCallBack Callbacks::OnOpenServerIsRechargeExpert = [] NOT_YET_GIVES(OnOpenServerIsRechargeExpert, false)
;
const CCallBack Callbacks::OnOpenServerIsCostExpert = [] NOT_YET_GIVES(OnOpenServerIsCostExpert, false)
;
const CCallBack Callbacks::OnOpenServerIsRechargeReturn = [] NOT_YET_GIVES(OnOpenServerIsRechargeReturn, false)
;
const CCallBack Callbacks::OnOpenServerIsTotalDay = [] NOT_YET_GIVES(OnOpenServerIsTotalDay, false)
;
const CCallBack Callbacks::OnOpenServerIsRideUp = [] NOT_YET_GIVES(OnOpenServerIsRideUp, false)
;
const CCallBack Callbacks::OnOpenServerIsChristmasWelfare = [] NOT_YET_GIVES(OnOpenServerIsChristmasWelfare, false)
;
const CCallBack Callbacks::OnOpenServerIsChristmasGift = [] NOT_YET_GIVES(OnOpenServerIsChristmasGift, false)
;
const CCallBack Callbacks::OnOpenServerIsNewYearWelfare = [] NOT_YET_GIVES(OnOpenServerIsNewYearWelfare, false)
;
const CCallBack Callbacks::OnOpenServerIsNewYearGift = [] NOT_YET_GIVES(OnOpenServerIsNewYearGift, false)
;
const CCallBack Callbacks::OnOpenServerIsEachWelfare = [] NOT_YET_GIVES(OnOpenServerIsEachWelfare, false)
;
const CCallBack Callbacks::OnOpenServerIsSelectItem = [] NOT_YET_GIVES(OnOpenServerIsSelectItem, false)
;
const CCallBack Callbacks::OnOpenServerIsTreasureHunt = [] NOT_YET_GIVES(OnOpenServerIsTreasureHunt, false)
;
const CCallBack Callbacks::OnOpenServerIsLoopRecharge = [] NOT_YET_GIVES(OnOpenServerIsLoopRecharge, false)
;
const CCallBack Callbacks::OnOpenServerIsDiscount = [] NOT_YET_GIVES(OnOpenServerIsDiscount, false)
;
const CCallBack Callbacks::OnOpenServerIsShowInforAward = [] NOT_YET_GIVES(OnOpenServerIsShowInforAward, false)
;
const CCallBack Callbacks::OnOpenServerIsShowInvenst = [] NOT_YET_GIVES(OnOpenServerIsShowInvenst, false)
;
const CCallBack Callbacks::OnOpenServerIsBattleField = [] NOT_YET_GIVES(OnOpenServerIsBattleField, false)
;
const CCallBack Callbacks::OnOpenServerIsHomeGuard = [] NOT_YET_GIVES(OnOpenServerIsHomeGuard, false)
;
const CCallBack Callbacks::OnOpenServerIsRechargeOrdeal = [] NOT_YET_GIVES(OnOpenServerIsRechargeOrdeal, false)
;
const CCallBack Callbacks::OnOpenServerIsLevelOrdeal = [] NOT_YET_GIVES(OnOpenServerIsLevelOrdeal, false)
;
const CCallBack Callbacks::OnOpenServerIsPowerOrdeal = [] NOT_YET_GIVES(OnOpenServerIsPowerOrdeal, false)
;
const CCallBack Callbacks::OnOpenServerIsMysteryShop = [] NOT_YET_GIVES(OnOpenServerIsMysteryShop, false)
;
const CCallBack Callbacks::OnOpenServerIsMergeWelfare = [] NOT_YET_GIVES(OnOpenServerIsMergeWelfare, false)
;
