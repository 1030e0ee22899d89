// The events of a new server: whether an award waits on a page, whether it is there, and its way in.
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState/Callbacks.h"
#include "Engine/UI/UIState/ItemCell.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/EventGifts.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/PlayerMySelf.h"
#include "Game/Object/RechargeEvents.h"
#include "NotYet.h"

namespace {

constexpr int kMostSteps = 32; // that fit their masks

template <class F> bool AnyOf(int steps, F isSo)
{
    return std::ranges::any_of(std::views::iota(1, std::clamp(steps, 0, kMostSteps) + 1), isSo);
}

bool Waits(int reached, int taken, int steps)
{
    return AnyOf(steps, [&](int step) { return StepState(reached, taken, step) == STEP_Ready; });
}
bool Waits(const EventSteps& event) { return Waits(event.reached, event.taken, event.steps); }
bool Waits(const FestivalDay& day) { return day.isOffered == 1 && day.isTaken == 0; }
bool Waits(const FestivalGift& gift) { return gift.isReached == 1 && gift.isTaken == 0; }

enum COMPETITION { Level = 1, Ride = 2, Stone = 4 };
bool Waits(COMPETITION kind)
{
    return std::ranges::any_of(RoleData<EventHub>().competition.states, [kind](const Competition::State& state) {
        return state.kind == kind && Waits(state.reached, state.taken, state.steps);
    });
}

// Of the first plan, in which every day from the one of investing on has its award.
constexpr int kPlan = 1;
bool HasInvested() { return GetHero() && GetHero()->m_Attrib.nIngotInvestTime > 0; }
bool IsTaken(int day) { return GetHero()->m_Attrib.IsGetInvestAward(kPlan, day); }

} // namespace

const CCallBack Callbacks::OnCompetitiveAward = NOT_YET_CALL(OnCompetitiveAward);
const CCallBack Callbacks::OnGetGift = NOT_YET_CALL(OnGetGift);
const CCallBack Callbacks::OnOpenServerLoginAward = NOT_YET_CALL(OnOpenServerLoginAward);
const CCallBack Callbacks::OnOpenServerInforAward = NOT_YET_CALL(OnOpenServerInforAward);
const CCallBack Callbacks::OnOpenServerDayRecharge = NOT_YET_CALL(OnOpenServerDayRecharge);
const CCallBack Callbacks::OnOpenServerExtraction = NOT_YET_CALL(OnOpenServerExtraction);
const CCallBack Callbacks::OnOpenServerCost = NOT_YET_CALL(OnOpenServerCost);
const CCallBack Callbacks::OnOpenServerDayReturn = NOT_YET_CALL(OnOpenServerDayReturn);
const CCallBack Callbacks::OnOpenServerInvenst = NOT_YET_CALL(OnOpenServerInvenst);
const CCallBack Callbacks::OnOpenServerLuckWheel = NOT_YET_CALL(OnOpenServerLuckWheel);
const CCallBack Callbacks::OnOpenServerLuckGift = NOT_YET_CALL(OnOpenServerLuckGift);
const CCallBack Callbacks::OnOpenServerActivites = NOT_YET_CALL(OnOpenServerActivites);
const CCallBack Callbacks::OnOpenServerCompetitive = NOT_YET_CALL(OnOpenServerCompetitive);
const CCallBack Callbacks::OnOpenServerRechargeExpert = NOT_YET_CALL(OnOpenServerRechargeExpert);
const CCallBack Callbacks::OnOpenServerCostExpert = NOT_YET_CALL(OnOpenServerCostExpert);
const CCallBack Callbacks::OnOpenServerRechargeReturn = NOT_YET_CALL(OnOpenServerRechargeReturn);
const CCallBack Callbacks::OnOpenServerTotalDay = NOT_YET_CALL(OnOpenServerTotalDay);
const CCallBack Callbacks::OnOpenServerRideUp = NOT_YET_CALL(OnOpenServerRideUp);
const CCallBack Callbacks::OnOpenServerChristmasWelfare = NOT_YET_CALL(OnOpenServerChristmasWelfare);
const CCallBack Callbacks::OnOpenServerChristmasGift = NOT_YET_CALL(OnOpenServerChristmasGift);
const CCallBack Callbacks::OnOpenServerNewYearWelfare = NOT_YET_CALL(OnOpenServerNewYearWelfare);
const CCallBack Callbacks::OnOpenServerNewYearGift = NOT_YET_CALL(OnOpenServerNewYearGift);
const CCallBack Callbacks::OnOpenServerEachWelfare = NOT_YET_CALL(OnOpenServerEachWelfare);
const CCallBack Callbacks::OnOpenServerSelectItem = NOT_YET_CALL(OnOpenServerSelectItem);
const CCallBack Callbacks::OnOpenServerTreasureHunt = NOT_YET_CALL(OnOpenServerTreasureHunt);
const CCallBack Callbacks::OnOpenServerLoopRecharge = NOT_YET_CALL(OnOpenServerLoopRecharge);
const CCallBack Callbacks::OnOpenServerDiscount = NOT_YET_CALL(OnOpenServerDiscount);
const CCallBack Callbacks::OnOpenServerBattleField = NOT_YET_CALL(OnOpenServerBattleField);
const CCallBack Callbacks::OnOpenServerHomeGuard = NOT_YET_CALL(OnOpenServerHomeGuard);
const CCallBack Callbacks::OnOpenServerRechargeOrdeal = NOT_YET_CALL(OnOpenServerRechargeOrdeal);
const CCallBack Callbacks::OnOpenServerLevelOrdeal = NOT_YET_CALL(OnOpenServerLevelOrdeal);
const CCallBack Callbacks::OnOpenServerPowerOrdeal = NOT_YET_CALL(OnOpenServerPowerOrdeal);
const CCallBack Callbacks::OnOpenServerMysteryShop = NOT_YET_CALL(OnOpenServerMysteryShop);
const CCallBack Callbacks::OnOpenServerMergeWelfare = NOT_YET_CALL(OnOpenServerMergeWelfare);
const CCallBack Callbacks::OnOpenServerIsLoginAward = NOT_YET_CALL(OnOpenServerIsLoginAward);
const CCallBack Callbacks::OnOpenServerIsInforAward = [] {
    return AnyOf(RoleData<EventHub>().vip.days,
                 [](int level) { return GetAchieveSystem()->CanGetAward(AchieveOfVip(level)); });
};
const CCallBack Callbacks::OnOpenServerIsDayRecharge = [] { return Waits(RoleData<RechargeEvents>().day); };
const CCallBack Callbacks::OnOpenServerIsExtraction = [] { return Waits(RoleData<RechargeEvents>().extraction); };
const CCallBack Callbacks::OnOpenServerIsCost = [] { return Waits(RoleData<RechargeEvents>().cost); };
const CCallBack Callbacks::OnOpenServerIsDayReturn = [] { return RoleData<RechargeEvents>().dayReturn.ingots[0] > 0; };
const CCallBack Callbacks::OnOpenServerIsInvenst = [] {
    const int64_t due = GetHero() ? GetHero()->m_Attrib.InvestSteps(kPlan, ServerNow().CurOpenServerDay) : 0;
    return AnyOf(RoleData<EventHub>().invest.days, [due](int day) { return day <= due && !IsTaken(day); });
};
const CCallBack Callbacks::OnOpenServerIsLuckWheel = [] { return RoleData<EventWheel>().draws > 0; };
const CCallBack Callbacks::OnOpenServerIsLuckGift = [] { return RoleData<LuckGift>().ready > 0; };
const CCallBack Callbacks::OnOpenServerIsActivites = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsCompetitiveLevel = [] { return Waits(Level); };
const CCallBack Callbacks::OnOpenServerIsCompetitiveRide = [] { return Waits(Ride); };
const CCallBack Callbacks::OnOpenServerIsCompetitiveStone = [] { return Waits(Stone); };
const CCallBack Callbacks::OnOpenServerIsRechargeExpert = [] {
    return Waits(RoleData<RechargeEvents>().rechargeExpert);
};
const CCallBack Callbacks::OnOpenServerIsCostExpert = [] { return Waits(RoleData<RechargeEvents>().costExpert); };
const CCallBack Callbacks::OnOpenServerIsRechargeReturn = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsTotalDay = [] { return Waits(RoleData<RechargeEvents>().totalDays); };
const CCallBack Callbacks::OnOpenServerIsRideUp = [] { return Waits(RoleData<EventHub>().rideUp); };
const CCallBack Callbacks::OnOpenServerIsChristmasWelfare = [] { return Waits(RoleData<EventHub>().christmas); };
const CCallBack Callbacks::OnOpenServerIsChristmasGift = [] { return Waits(RoleData<EventHub>().christmasGift); };
const CCallBack Callbacks::OnOpenServerIsNewYearWelfare = [] { return Waits(RoleData<EventHub>().newYear); };
const CCallBack Callbacks::OnOpenServerIsNewYearGift = [] { return Waits(RoleData<EventHub>().newYearGift); };
const CCallBack Callbacks::OnOpenServerIsEachWelfare = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsSelectItem = [] { return Waits(RoleData<EventHub>().exchange); };
const CCallBack Callbacks::OnOpenServerIsTreasureHunt = [] { return Waits(RoleData<EventHub>().treasureHunt); };
const CCallBack Callbacks::OnOpenServerIsLoopRecharge = [] { return RoleData<RechargeEvents>().loop.ready > 0; };
const CCallBack Callbacks::OnOpenServerIsDiscount = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsShowInforAward = [] {
    return AnyOf(RoleData<EventHub>().vip.days,
                 [](int level) { return !GetAchieveSystem()->IsAchieveGiveAwards(AchieveOfVip(level)); });
};
const CCallBack Callbacks::OnOpenServerIsShowInvenst = [] {
    return !HasInvested() || AnyOf(RoleData<EventHub>().invest.days, [](int day) { return !IsTaken(day); });
};
const CCallBack Callbacks::OnOpenServerIsBattleField = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsHomeGuard = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsRechargeOrdeal = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsLevelOrdeal = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsPowerOrdeal = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsMysteryShop = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsMergeWelfare = [] { return RoleData<MergeGift>().state == 1; };
