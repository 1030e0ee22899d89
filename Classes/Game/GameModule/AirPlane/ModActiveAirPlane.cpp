// The aeroplane game.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/AirPlane/AirPlaneData.h"
#include "Game/Object/Found.h"
#include "Game/Object/RoleData.h"

namespace {

AirPlaneData& Game() { return RoleData<AirPlaneData>(); }

void Handle_SetAirPlane(Skip, int64_t best, Skip, int beans, const std::vector<AirPlaneRank>& ranking)
{
    Game().ranking = ranking;
    if (!GetHero()) return;
    GetHero()->m_Attrib.nMaxAirPlaneScore = int(std::min<int64_t>(best, INT_MAX));
    GetHero()->m_Attrib.nAirPlaneBean = beans;
}

void Handle_StartPlayAir(int result, Skip) { Game().mayStart = result == 1; }

void Handle_StartAirPlaneFlag(int factor) { Game().doubleScore = factor != 0; }

void Handle_GetAirPlaneBean(CObject_PlayerMySelf& hero, int beans) { hero.m_Attrib.nAirPlaneBean = beans; }

void Handle_FinishAirPlane(int result) { Game().finished = result == 1; }

void Handle_SendAirCurTimes(int times)
{
    if (times >= 0) Game().timesLeft = times;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_SetAirPlane, 19, On<Handle_SetAirPlane>, "%l%d%d%d", "%l%l%d%d%[%s%s%s]", SENT::Surely},
    {CMD_StartPlayAir, 20, On<Handle_StartPlayAir>, "%d", "%d%d", SENT::Once},
    {CMD_StartAirPlaneFlag, 21, On<Handle_StartAirPlaneFlag>, "", "%d"},
    {CMD_GetAirPlaneBean, 22, On<Handle_GetAirPlaneBean>, "", "%d"},
    {CMD_FinishAirPlane, 51, On<Handle_FinishAirPlane>, "%d", "%d"},
    {CMD_SendAirCurTimes, 55, On<Handle_SendAirCurTimes>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModActive, kCmds);

int CModActive::Request_SetAirPlane(int64_t score, int large, int middle, int small)
{
    return Send<CMD_SetAirPlane>(score, large, middle, small);
}

int CModActive::Request_PlayAirPlane(int item) { return Send<CMD_StartPlayAir>(item); }

int CModActive::Request_GetAirPlaneBeanItem() { return Send<CMD_GetAirPlaneBean>(); }

int CModActive::Request_FinishAirPlane(int award) { return Send<CMD_FinishAirPlane>(award); }

int CModActive::Request_GetAirPlaneTime() { return Send<CMD_SendAirCurTimes>(); }
