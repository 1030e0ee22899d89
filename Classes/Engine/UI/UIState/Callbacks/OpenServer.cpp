// The events of a new server: whether an award waits on a page, whether it is there, and its way in.
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIState/Event/InvestState.h"
#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Game/Object/Shop/RechargeEvents.h"

namespace {

using Hub = COpenServiceState;

template <Hub::PAGE Page, int Kind = 0>
constexpr auto ToPage = [](int activity) { Open(WND_OpenServiceState, Page, activity, Kind); };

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

bool Waits(COMPETITION kind)
{
    return std::ranges::any_of(RoleData<EventHub>().competition.states, [kind](const Competition::State& state) {
        return state.kind == kind && Waits(state.reached, state.taken, state.steps);
    });
}

constexpr int kPlan = 1; // the only one that has a page here

} // namespace

const CCallBack Callbacks::OnCompetitiveAward = [](int ranking) {
    Open(WND_OpenServiceState, Hub::PAGE_Ranking, 0, ranking);
};
const CCallBack Callbacks::OnGetGift = [] { Open(WND_OpenServiceState, Hub::PAGE_VipAward); };
const CCallBack Callbacks::OnOpenServerLoginAward = ToPage<Hub::PAGE_LoginAward>;
const CCallBack Callbacks::OnOpenServerInforAward = ToPage<Hub::PAGE_VipAward>;
const CCallBack Callbacks::OnOpenServerDayRecharge = ToPage<Hub::PAGE_DayRecharge>;
const CCallBack Callbacks::OnOpenServerExtraction = ToPage<Hub::PAGE_Extraction>;
const CCallBack Callbacks::OnOpenServerCost = ToPage<Hub::PAGE_Cost>;
const CCallBack Callbacks::OnOpenServerDayReturn = ToPage<Hub::PAGE_DayReturn>;
const CCallBack Callbacks::OnOpenServerInvenst = ToPage<Hub::PAGE_Invest>;
const CCallBack Callbacks::OnOpenServerLuckWheel = ToPage<Hub::PAGE_LuckWheel>;
const CCallBack Callbacks::OnOpenServerLuckGift = ToPage<Hub::PAGE_LuckGift>;
const CCallBack Callbacks::OnOpenServerActivites = ToPage<Hub::PAGE_Activities>;
const CCallBack Callbacks::OnOpenServerCompetitive = [](int activity, int ranking) {
    Open(WND_OpenServiceState, Hub::PAGE_Ranking, activity, ranking);
};
const CCallBack Callbacks::OnOpenServerRechargeExpert = ToPage<Hub::PAGE_Expert, EXPERT_Recharge>;
const CCallBack Callbacks::OnOpenServerCostExpert = ToPage<Hub::PAGE_Expert, EXPERT_Cost>;
const CCallBack Callbacks::OnOpenServerRechargeReturn = ToPage<Hub::PAGE_RechargeReturn>;
const CCallBack Callbacks::OnOpenServerTotalDay = ToPage<Hub::PAGE_TotalDays>;
const CCallBack Callbacks::OnOpenServerRideUp = ToPage<Hub::PAGE_RideUp>;
const CCallBack Callbacks::OnOpenServerChristmasWelfare = ToPage<Hub::PAGE_Christmas>;
const CCallBack Callbacks::OnOpenServerChristmasGift = ToPage<Hub::PAGE_ChristmasGift>;
const CCallBack Callbacks::OnOpenServerNewYearWelfare = ToPage<Hub::PAGE_NewYear>;
const CCallBack Callbacks::OnOpenServerNewYearGift = ToPage<Hub::PAGE_NewYearGift>;
const CCallBack Callbacks::OnOpenServerEachWelfare = ToPage<Hub::PAGE_EachWelfare>;
const CCallBack Callbacks::OnOpenServerSelectItem = ToPage<Hub::PAGE_Exchange>;
const CCallBack Callbacks::OnOpenServerTreasureHunt = ToPage<Hub::PAGE_TreasureHunt>;
const CCallBack Callbacks::OnOpenServerLoopRecharge = ToPage<Hub::PAGE_LoopRecharge>;
const CCallBack Callbacks::OnOpenServerDiscount = ToPage<Hub::PAGE_Discount>;
const CCallBack Callbacks::OnOpenServerBattleField = ToPage<Hub::PAGE_BattleField>;
const CCallBack Callbacks::OnOpenServerHomeGuard = ToPage<Hub::PAGE_HomeGuard>;
const CCallBack Callbacks::OnOpenServerRechargeOrdeal = ToPage<Hub::PAGE_RechargeOrdeal>;
const CCallBack Callbacks::OnOpenServerLevelOrdeal = ToPage<Hub::PAGE_LevelOrdeal>;
const CCallBack Callbacks::OnOpenServerPowerOrdeal = ToPage<Hub::PAGE_PowerOrdeal>;
const CCallBack Callbacks::OnOpenServerMysteryShop = ToPage<Hub::PAGE_MysteryShop>;
const CCallBack Callbacks::OnOpenServerMergeWelfare = ToPage<Hub::PAGE_MergeGift>;
const CCallBack Callbacks::OnOpenServerIsLoginAward = [] {
    return RoleData<LoginAwards>().FirstReady(RoleData<EventHub>().login.days) > 0;
};
const CCallBack Callbacks::OnOpenServerIsInforAward = [] {
    return AnyOf(RoleData<EventHub>().vip.days,
                 [](int level) { return GetAchieveSystem()->CanGetAward(AchieveOfVip(level)); });
};
const CCallBack Callbacks::OnOpenServerIsDayRecharge = [] { return Waits(RoleData<RechargeEvents>().day); };
const CCallBack Callbacks::OnOpenServerIsExtraction = [] { return Waits(RoleData<RechargeEvents>().extraction); };
const CCallBack Callbacks::OnOpenServerIsCost = [] { return Waits(RoleData<RechargeEvents>().cost); };
const CCallBack Callbacks::OnOpenServerIsDayReturn = [] { return RoleData<RechargeEvents>().dayReturn.ingots[0] > 0; };
const CCallBack Callbacks::OnOpenServerIsInvenst = [] {
    return AnyOf(RoleData<EventHub>().invest.days,
                 [](int day) { return CInvestState::StateOf(kPlan, day) == STEP_Ready; });
};
const CCallBack Callbacks::OnOpenServerIsLuckWheel = [] { return RoleData<EventWheel>().draws > 0; };
const CCallBack Callbacks::OnOpenServerIsLuckGift = [] { return RoleData<LuckGift>().ready > 0; };
const CCallBack Callbacks::OnOpenServerIsActivites = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsCompetitiveLevel = [] { return Waits(COMPETITION_Level); };
const CCallBack Callbacks::OnOpenServerIsCompetitiveRide = [] { return Waits(COMPETITION_Ride); };
const CCallBack Callbacks::OnOpenServerIsCompetitiveStone = [] { return Waits(COMPETITION_Stone); };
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
    return !CInvestState::IsFinishInvest(kPlan) || AnyOf(RoleData<EventHub>().invest.days, [](int day) {
        return CInvestState::StateOf(kPlan, day) != STEP_Taken;
    });
};
const CCallBack Callbacks::OnOpenServerIsBattleField = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsHomeGuard = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsRechargeOrdeal = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsLevelOrdeal = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsPowerOrdeal = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsMysteryShop = [] { return false; };
const CCallBack Callbacks::OnOpenServerIsMergeWelfare = [] { return RoleData<MergeGift>().state == 1; };
