// Events for those who pay: by day, by amount, by rank.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Shop/RechargeEvents.h"

namespace {

RechargeEvents& Events() { return RoleData<RechargeEvents>(); }

// How far he is comes with one reply, what the steps give with another.
template <auto Steps> void HandleState(int reached, int taken, int amount)
{
    EventSteps& event = Events().*Steps;
    event.reached = reached;
    event.taken = taken;
    event.amount = amount;
    TellAwardsChanged();
}

template <auto Steps>
void HandleAwards(int seconds, int steps, const std::vector<RechargeAward>& awards,
                  const std::vector<std::string>& titles)
{
    EventSteps& event = Events().*Steps;
    event.Set(steps, awards, titles);
    event.left.Start(seconds);
    TellAwardsChanged();
}

void Handle_GetDynamicActive(int reached, int taken)
{
    Events().extraction.reached = reached;
    Events().extraction.taken = taken;
    TellAwardsChanged();
}

void Handle_DayRecharge(int reached, int taken, int today, int steps, const std::vector<RechargeAward>& awards,
                        const std::vector<std::string>& titles)
{
    Events().day = {reached, taken, StepCount(steps), awards, titles, {}, today};
    TellAwardsChanged();
}

void Handle_AppAcculateDrawYbDayAward(int reached, int taken, int steps, const std::vector<RechargeAward>& awards)
{
    Events().totalDays = {reached, taken, StepCount(steps), awards};
    TellAwardsChanged();
}

template <auto Expert>
void HandleExpert(int reached, int taken, int own, int steps, const std::vector<CRechargeList>& ranking,
                  const std::vector<RechargeAward>& awards, const std::vector<std::string>& titles, int rank)
{
    Events().*Expert = {{reached, taken, StepCount(steps), awards, titles, {}, own}, ranking, rank};
    TellAwardsChanged();
}

template <auto Gift> void HandleFestivalGift(const FestivalGift& gift)
{
    RoleData<EventHub>().*Gift = gift;
    TellAwardsChanged();
}

void Handle_AppstoreGetChrageRanking(const std::vector<std::string>& names)
{
    Events().returnNames = names;
    TellAwardsChanged();
}

void Handle_DrawYbRebate(std::array<int, 3> ingots, const std::string& time, const std::vector<int>& rebates)
{
    for (int& amount : ingots) amount = std::max(amount, 0);
    Events().dayReturn = {ingots, time, rebates};
    TellAwardsChanged();
}

void Handle_CircleCharge(int base, int own, int ready, int mayTake)
{
    LoopRecharge& loop = Events().loop;
    loop = {base, own, ready, mayTake, std::move(loop.awards)};
    TellAwardsChanged();
}

void Handle_CircleChargeAwardinfo(Skip, const std::vector<LoopRecharge::Award>& awards)
{
    Events().loop.awards = awards;
}

void Handle_CombineFirstRechargeFlag(int recharged, int isTaken, int needed, int isReached, int seconds, int isOpen)
{
    auto& event = RoleData<MergeActivity>();
    event.recharged = recharged;
    event.needed = needed;
    event.isReached = isReached != 0;
    event.isTaken = isTaken != 0;
    event.isOpen = isOpen == 1;
    event.left.Start(seconds);
    TellAwardsChanged();
}

void Handle_CombineFirstRechargeAwardList(Skip, const std::vector<MergeActivity::Award>& awards)
{
    RoleData<MergeActivity>().awards = awards;
}

void Handle_FiveStarAwardList(const std::vector<EvaluateAward>& awards)
{
    RoleData<Evaluation>().awards = awards;
    auto* platform = CPlatformHelper::sharedHelper();
    if (platform->IsAppStore() && !platform->IsCheckVersion()) Open(WND_EvaluateState);
}

void Handle_LastChargeExpertList(const std::vector<CRechargeRank>& ranking) { Events().ranking = ranking; }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_DayRechargeData, 26, Ignored, "", "%d%[%d%d]"},
    {CMD_SendConsumeYbMessage, 76, On<HandleState<&RechargeEvents::cost>>, "%d", "%d%d%d"},
    {CMD_GetDrawYbInfo, 79, On<HandleState<&RechargeEvents::extraction>>, "%d", "%d%d%d"},
    {CMD_GetDynamicActive, 80, On<Handle_GetDynamicActive>, "", "%d%d"},
    {CMD_GetYDRechargeAward, 84, On<HandleFestivalGift<&EventHub::newYearGift>>, "", "%d%d%d%d%d"},
    {CMD_GetSDRechargeAward, 85, On<HandleFestivalGift<&EventHub::christmasGift>>, "", "%d%d%d%d%d"},
    {CMD_GetTodayDrawybCount, 88, Ignored, "", "%d"},
    {CMD_AppstoreGetChrageRanking, 113, On<Handle_AppstoreGetChrageRanking>, "", "%[%s]"},
    {CMD_AppstoreChargeExpert, 114, On<HandleExpert<&RechargeEvents::rechargeExpert>>, "%d",
     "%d%d%d%d%[%d%s%s]%[%d%d%d%d]%[%s]%d"},
    {CMD_AppstoreConsumeExpert, 115, On<HandleExpert<&RechargeEvents::costExpert>>, "%d",
     "%d%d%d%d%[%d%s%s]%[%d%d%d%d]%[%s]%d"},
    {CMD_AppAcculateDrawYbDayAward, 116, On<Handle_AppAcculateDrawYbDayAward>, "%d", "%d%d%d%[%d%d%d%d]"},
    {CMD_AppDrawYbSendGiftItem, 117, Ignored, "", "%d"},
    {CMD_ChargeReturn, 118, On<HandleAwards<&RechargeEvents::extraction>>, "", "%d%d%[%d%d%d%d]%[%s]"},
    {CMD_DrawYbRebate, 119, On<Handle_DrawYbRebate>, "%d", "%d%d%d%s%[%d]"},
    {CMD_CircleCharge, 121, On<Handle_CircleCharge>, "%d", "%d%d%d%d"},
    {CMD_CircleChargeAwardinfo, 122, On<Handle_CircleChargeAwardinfo>, "", "%d%[%d%d%d]"},
    {CMD_CommonActiveChargeStata, 129, Ignored, "", "%d%d%d%d"},
    {CMD_CommonActiveChargeFetchAward, 130, Ignored, "", ""},
    {CMD_CommonActiveChargeAwardList, 131, Ignored, "", "%d%[%d%d%d]"},
    {CMD_CombineFirstRechargeFlag, 135, On<Handle_CombineFirstRechargeFlag>, "", "%d%d%d%d%d%d"},
    {CMD_CombineFirstRechargeFetchAward, 136, Ignored, "", ""},
    {CMD_CombineFirstRechargeAwardList, 137, On<Handle_CombineFirstRechargeAwardList>, "", "%d%[%d%d%d]"},
    {CMD_CostReturn, 150, On<HandleAwards<&RechargeEvents::cost>>, "", "%d%d%[%d%d%d%d]%[%s]"},
    {CMD_DayRecharge, 151, On<Handle_DayRecharge>, "%d", "%d%d%d%d%[%d%d%d%d]%[%s]"},
    {CMD_FiveStarAwardList, 159, On<Handle_FiveStarAwardList>, "%d", "%[%d%d%d%d%d%d]", SENT::Surely},
    {CMD_LastChargeExpertList, 161, On<Handle_LastChargeExpertList>, "%d", "%[%s%s%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetDayRechargeData() { return Send<CMD_DayRechargeData>(); }

int CModActive::Request_GetIngotCostAward(int entry) { return Send<CMD_SendConsumeYbMessage>(entry); }

int CModActive::Request_GetIngotExtractionAward(int entry) { return Send<CMD_GetDrawYbInfo>(entry); }

int CModActive::Request_GetDayAward() { return Send<CMD_GetDynamicActive>(); }

int CModActive::Request_GetNewYearGifAward() { return Send<CMD_GetYDRechargeAward>(); }

int CModActive::Request_GetChristmasGifAward() { return Send<CMD_GetSDRechargeAward>(); }

int CModActive::Request_GetChrageRanking() { return Send<CMD_AppstoreGetChrageRanking>(); }

int CModActive::Request_GetAppstoreChargeExpert(int entry) { return Send<CMD_AppstoreChargeExpert>(entry); }

int CModActive::Request_GetAppstoreConsumeExpert(int entry) { return Send<CMD_AppstoreConsumeExpert>(entry); }

int CModActive::Request_GetDrawYbDayAward(int entry) { return Send<CMD_AppAcculateDrawYbDayAward>(entry); }

int CModActive::Request_GetAppDrawYbSendGiftItem() { return Send<CMD_AppDrawYbSendGiftItem>(); }

int CModActive::Request_ChargeReturn() { return Send<CMD_ChargeReturn>(); }

int CModActive::Request_DrawYbRebate(int entry) { return Send<CMD_DrawYbRebate>(entry); }

int CModActive::Request_CircleCharge(int entry) { return Send<CMD_CircleCharge>(entry); }

int CModActive::Request_CircleChargeAwardinfo() { return Send<CMD_CircleChargeAwardinfo>(); }

int CModActive::Request_CombineFirstRechargeFlag() { return Send<CMD_CombineFirstRechargeFlag>(); }

int CModActive::Request_CombineFirstRechargeFetchAward() { return Send<CMD_CombineFirstRechargeFetchAward>(); }

int CModActive::Request_CombineFirstRechargeAwardList() { return Send<CMD_CombineFirstRechargeAwardList>(); }

int CModActive::Request_CostReturnAward() { return Send<CMD_CostReturn>(); }

int CModActive::Request_DayRecharge(int entry) { return Send<CMD_DayRecharge>(entry); }

int CModActive::Request_FiveStarAwardList(int kind) { return Send<CMD_FiveStarAwardList>(kind); }

int CModActive::Request_LastChargeExpertList(int kind) { return Send<CMD_LastChargeExpertList>(kind); }
