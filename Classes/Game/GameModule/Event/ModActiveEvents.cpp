// The hub of events: which there are, how far the player is, what they give.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Screen/AwardTips.h"

namespace {

EventHub& Hub() { return RoleData<EventHub>(); }

void Handle_OpenServerConditon(const std::vector<OpenServerCondition>& conditions)
{
    Hub().conditions = conditions;
    TellAwardsChanged();
}

void Handle_NewActiviyData(const std::vector<Competition::Step>& steps, const std::vector<Competition::Award>& awards)
{
    Hub().competition.steps = steps;
    Hub().competition.awards = awards;
    TellAwardsChanged();
}

void Handle_SendNewActivityActorMassge(const std::vector<Competition::State>& states)
{
    Hub().competition.states = states;
    for (auto& state : Hub().competition.states) state.steps = StepCount(state.steps);
    TellAwardsChanged();
}

void Handle_GetTenDaysAward(int award) { AddNotice({PENDING_TenDaysAward, {award}}); }

void Handle_GetTenDaysAwardName(const std::vector<OpenServerAwardName>& winners) { Hub().winners = winners; }

void Handle_GetCombineDaysAwardName(const std::vector<OrdealRanking>& ordeals) { Hub().ordeals = ordeals; }

void Handle_LoginAwardList(const EventDays& days)
{
    Hub().login = {StepCount(days.days), days.awards};
    TellAwardsChanged();
}

void Handle_FestivalActiveAwardList(const std::vector<RechargeShowAward>& awards) { Hub().festivalAwards = awards; }

void Handle_ClosedBetaTest(int reached, int taken, int result)
{
    if (result != 1) return;
    Hub().levels = {.reached = reached, .taken = taken};
    TellAwardsChanged();
}

void Handle_SystemLead(int reached, int taken, int steps, const std::vector<RechargeAward>& awards,
                       const std::vector<std::string>& titles)
{
    Hub().rideUp = {reached, taken, StepCount(steps), awards, titles};
    TellAwardsChanged();
}

void Handle_XunbaoYouli(int reached, int taken, int steps, int finished, const std::vector<RechargeAward>& awards,
                        const std::vector<std::string>& titles)
{
    Hub().treasureHunt = {reached, taken, StepCount(steps), awards, titles, {}, finished};
    TellAwardsChanged();
}

void Handle_ExchangeStata(int reached, int taken)
{
    Hub().exchange.reached = reached;
    Hub().exchange.taken = taken;
    TellAwardsChanged();
}

void Handle_ExchangeAwardList(int steps, const std::vector<RechargeAward>& awards,
                              const std::vector<std::string>& titles)
{
    Hub().exchange.Set(steps, awards, titles);
    TellAwardsChanged();
}

template <auto Day> void HandleFestivalDay(const FestivalDay& day)
{
    Hub().*Day = day;
    TellAwardsChanged();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetTenDaysAward, 16, On<Handle_GetTenDaysAward>, "%d", "%d"},
    {CMD_GetTenDaysAwardName, 17, On<Handle_GetTenDaysAwardName>, "", "%[%d%[%s%d]]"},
    {CMD_NewActivityAward, 46, Ignored, "%d%d", "%d%d"},
    {CMD_NewActivityData, 47, Ignored, "%d", "%d%d%[%d]"},
    {CMD_ClosedBetaTest, 71, On<Handle_ClosedBetaTest>, "%d", "%d%d%d"},
    {CMD_SendNewActivityActorMassge, 75, On<Handle_SendNewActivityActorMassge>, "", "%[%d%d%d%d]"},
    {CMD_GetYDLoginAward, 86, On<HandleFestivalDay<&EventHub::newYear>>, "", "%d%d"},
    {CMD_GetSDLoginAward, 87, On<HandleFestivalDay<&EventHub::christmas>>, "", "%d%d"},
    {CMD_CommonActiveLoginStata, 126, Ignored, "", "%d"},
    {CMD_CommonActiveLoginFetchAward, 127, Ignored, "", ""},
    {CMD_CommonActiveLoginAwardList, 128, Ignored, "", "%d%[%d%d%d]"},
    {CMD_ExchangeStata, 132, On<Handle_ExchangeStata>, "", "%d%d"},
    {CMD_ExchangeFetchAward, 133, Ignored, "%d", ""},
    {CMD_ExchangeAwardList, 134, On<Handle_ExchangeAwardList>, "", "%d%[%d%d%d%d]%[%s]"},
    {CMD_GetCombineDaysAwardName, 140, On<Handle_GetCombineDaysAwardName>, "", "%[%d%[%s]]"},
    {CMD_SystemLead, 147, On<Handle_SystemLead>, "%d", "%d%d%d%[%d%d%d%d]%[%s]"},
    {CMD_OpenServerConditon, 148, On<Handle_OpenServerConditon>, "", "%[%d%d%s%s]"},
    {CMD_XunbaoYouli, 149, On<Handle_XunbaoYouli>, "%d", "%d%d%d%d%[%d%d%d%d]%[%s]"},
    {CMD_LoginAwardList, 154, On<Handle_LoginAwardList>, "", "%d%[%d%d%d%d%d%d%d]"},
    {CMD_NewActiviyData, 157, On<Handle_NewActiviyData>, "", "%[%d%d%d%d%s]%[%d%d%d%d%d%d%d%d]", SENT::Freely,
     Coding::GBK},
    {CMD_FestivalActiveAwardList, 158, On<Handle_FestivalActiveAwardList>, "", "%[%d%d%d%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_GetTenDaysAward(int entry) { return Send<CMD_GetTenDaysAward>(entry); }

int CModActive::Request_GetOpenServiceAward() { return Send<CMD_GetTenDaysAwardName>(); }

int CModActive::Request_GetNewActivityAward(int kind, int step) { return Send<CMD_NewActivityAward>(kind, step); }

int CModActive::Request_GetNewActivityData(int kind) { return Send<CMD_NewActivityData>(kind); }

int CModActive::Request_ClosedBetaTest(int entry) { return Send<CMD_ClosedBetaTest>(entry); }

int CModActive::Request_GetChristmasWelfareAward() { return Send<CMD_GetSDLoginAward>(); }

int CModActive::Request_GetNewYearWelfareAward() { return Send<CMD_GetYDLoginAward>(); }

int CModActive::Request_ExchangeStata() { return Send<CMD_ExchangeStata>(); }

int CModActive::Request_ExchangeFetchAward(int entry) { return Send<CMD_ExchangeFetchAward>(entry); }

int CModActive::Request_ExchangeAwardList() { return Send<CMD_ExchangeAwardList>(); }

int CModActive::Request_GetCombineDaysAwardName() { return Send<CMD_GetCombineDaysAwardName>(); }

int CModActive::Request_SystemLead(int entry) { return Send<CMD_SystemLead>(entry); }

int CModActive::Request_OpenServerConditon() { return Send<CMD_OpenServerConditon>(); }

int CModActive::Request_XunbaoYouli(int entry) { return Send<CMD_XunbaoYouli>(entry); }

int CModActive::Requset_LoginAwardList() { return Send<CMD_LoginAwardList>(); }

int CModActive::Requset_NewActiviyData() { return Send<CMD_NewActiviyData>(); }

int CModActive::Requset_FestivalActiveAwardList() { return Send<CMD_FestivalActiveAwardList>(); }
