#include "ModPet.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Found.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/OverheadName.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

namespace {

enum WAY { GetOn = 1, GetOff = 2 };

void Handle_RideOnOrOff(CObject_PlayerMySelf& hero, int rides, Skip)
{
    if (rides == 0) hero.RidePetDown();
}

struct RideInfo {
    int level = 0, ride = 0;
    int timeRide = 0, remainTime = 0; // of the one that is lent
    int exp = 0, value = 0, flyExp = 0, flyMaxExp = 0;
};
void Handle_PlayerRideInfo(const RideInfo& info)
{
    if (CObject_PlayerMySelf* hero = GetHero()) {
        hero->SetDefaultRideID(info.ride);
        CObj_HeroAttrib& attrib = hero->m_Attrib;
        attrib.nRideLevel = info.level, attrib.nRideExp = info.exp, attrib.nRideValue = info.value;
        attrib.nTimeRideID = info.timeRide, attrib.nRideRemainTime = info.remainTime;
        attrib.nRideFlyExp = info.flyExp, attrib.nRideFlyMaxExp = info.flyMaxExp;
    } else {
        stage::Log::line("the pet info is send early");
    }
    RoleData<CRideMgr>().paid.End();
    Announce(UIEvent::UpdateRide);
}

void Handle_GetTimeRideList(Skip, const std::vector<CObject_Pet>& rides)
{
    RoleData<CRideMgr>().RemoveAll();
    for (const CObject_Pet& ride : rides) RoleData<CRideMgr>().NewRide(ride.id) = ride;
    KeepDefaultRide();
}

void Handle_AddOrUpdateRide(int way, const CObject_Pet& ride)
{
    constexpr int update = 1, add = 2;
    CRideMgr& rides = RoleData<CRideMgr>();
    if (way == add || (way == update && rides.GetRide(ride.id))) rides.NewRide(ride.id) = ride;
    rides.paid.End();
    KeepDefaultRide();
}

void Handle_TakeOnTimeRide(int result, int ride)
{
    if (result != 0) RoleData<CRideMgr>().active = ride;
}

void Handle_UpRideLevelSurprise(CObject_PlayerMySelf& hero, int kind)
{
    constexpr int effects[] = {27, 26}; // great, small
    constexpr fVector3 place{400, 260, 0};
    if (kind != 1 && kind != 2) return;
    PlayTousleEffect(effects[kind - 1], &hero,
                     {.layer = LAYER_CURSOR, .place = place, .atCreature = false, .repeat = kind, .anchor = {}});
}

void Handle_UpdateNameColor(CObject_PlayerNPC& who, int colour, int level)
{
    who.SetLevel(level);
    who.SetNameColor(NameColour(colour));
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_RideOnOrOff, 0, On<Handle_RideOnOrOff>, "%d%d", "%d%d"},
    {CMD_AddOrUpdateRide, 1, On<Handle_AddOrUpdateRide>, "", "%d%d%d%d%d%d%d%d%d"},
    {CMD_ChangePetBattleState, 2, Ignored, "", ""},
    {CMD_CallBackPet, 3, Ignored, "", ""},
    {CMD_PlayerRideInfo, 4, On<Handle_PlayerRideInfo>, "", "%d%d%d%d%d%d%d%d"},
    {CMD_UpdateRidePet, 5, Ignored, "%d", "", SENT::Once},
    {CMD_GetTimeRideList, 6, On<Handle_GetTimeRideList>, "%d", "%d%[%d%d%d%d%d%d%d%d]"},
    {CMD_TakeOnTimeRide, 7, On<Handle_TakeOnTimeRide>, "%d%d", "%d%d"},
    {CMD_RenewTimeRide, 8, Ignored, "%d%d", "", SENT::Once},
    {CMD_12297, 9, Ignored, "%d%d", ""},
    {CMD_UpdateLevelPet, 10, Ignored, "", "", SENT::Once},
    {CMD_UpdateNameColor, 11, On<Handle_UpdateNameColor>, "", "%l%d%d"},
    {CMD_UpRideLevelSurprise, 12, On<Handle_UpRideLevelSurprise>, "", "%d"},
    {CMD_CallPartner, 13, Ignored, "%d", "", SENT::Once},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPet, kCmds);

int CModPet::Request_RideOnOrOff(int ride)
{
    const CObject_PlayerMySelf* hero = GetHero();
    Send<CMD_RideOnOrOff>(hero && hero->HasState(STATE_Mounted) ? GetOff : GetOn, ride);
    return 1;
}

int CModPet::Request_RideOn()
{
    constexpr int statesWithout[] = {STATE_Mounted, STATE_CantAct, STATE_Transformed, STATE_CantRide},
                  questWithout = 332;
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero || CQuestObj::GetQuest(questWithout) || RoleData<LimitedActivity>().IsEscort()) return -1;
    if (std::ranges::any_of(statesWithout, [hero](int state) { return hero->HasState(state); })) return -1;
    Send<CMD_RideOnOrOff>(GetOn, hero->GetDefaultRideTID());
    return 1;
}

int CModPet::Request_RideOff()
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero || !hero->HasState(STATE_Mounted)) return 0;
    Send<CMD_RideOnOrOff>(GetOff, hero->GetDefaultRideTID());
    return 1;
}

static bool MustWait()
{
    const bool waits = bool(RoleData<CRideMgr>().paid);
    if (waits) Notice(NOTICE_TooSoon);
    return waits;
}

// Once all has been used up, gold would pay for the next one, unseen.
int CModPet::Request_UpdateRidePet(int way)
{
    constexpr int withAll = 3;
    if (MustWait()) return 0;
    const int sent = Send<CMD_UpdateRidePet>(way);
    if (way == withAll) RoleData<CRideMgr>().paid.Begin();
    return sent;
}

int CModPet::Request_GetTimeRideList() { return Send<CMD_GetTimeRideList>(0); }

int CModPet::Request_TakeOnTimeRide(int value, int ride) { return Send<CMD_TakeOnTimeRide>(value, ride); }

int CModPet::Request_RenewTimeRide(int ride)
{
    if (MustWait()) return 0;
    const int sent = Send<CMD_RenewTimeRide>(0, ride);
    RoleData<CRideMgr>().paid.Begin();
    return sent;
}

int CModPet::Request_ChangePetBattleState() { return Send<CMD_ChangePetBattleState>(); }

int CModPet::Request_CallBackPet() { return Send<CMD_CallBackPet>(); }

int CModPet::Request_UpdateLevelPet() { return Send<CMD_UpdateLevelPet>(); }

int CModPet::Request_CallPartner(int partner) { return partner < 0 ? 1 : Send<CMD_CallPartner>(partner); }
