// Investments.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/Found.h"
#include "Game/Object/Screen/AwardTips.h"

namespace {

using Attributes = CObj_HeroAttrib;
struct Plan {
    int64_t Attributes::* day; // on which he invested
    int Attributes::* taken;
};
constexpr Plan kPlans[] = {
    {&Attributes::nIngotInvestTime, &Attributes::nIngotInvestFlag},
    {&Attributes::nRideInvestTime, &Attributes::nRideInvestFlag},
    {&Attributes::nStoneInvestTime, &Attributes::nStoneInvestFlag},
    {&Attributes::nSwingInvestTime, &Attributes::nSwingInvestFlag},
};

template <auto Value> void HandlePlan(int plan, int value, CObject_PlayerMySelf& hero)
{
    if (plan >= 1 && plan <= 4) hero.m_Attrib.*(kPlans[plan - 1].*Value) = value;
    TellAwardsChanged();
}

void Handle_InvestAwardList(const EventDays& days)
{
    EventDays& invest = RoleData<EventHub>().invest;
    invest = {StepCount(days.days), days.awards};
    for (RechargeShowAward& award : invest.awards) award.job = award.sex = -1; // each is for everybody
    TellAwardsChanged();
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Invest, 24, On<HandlePlan<&Plan::day>>, "%d", "%d%d", SENT::Once},
    {CMD_GetInvestAward, 25, On<HandlePlan<&Plan::taken>>, "%d%d", "%d%d"},
    {CMD_InvestAwardList, 155, On<Handle_InvestAwardList>, "", "%d%[%d%d%d%d%d%d%d]"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_Invest(int plan) { return Send<CMD_Invest>(plan); }

int CModActive::Request_GetInvestAward(int plan, int step) { return Send<CMD_GetInvestAward>(plan, step); }

int CModActive::Requset_InvestAwardList() { return Send<CMD_InvestAwardList>(); }
