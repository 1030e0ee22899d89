/*
 * Asks the server to put the own player on his ride or take him off it, and registers the messages
 * about rides and pets. Both requests check the hero first and send CMD_RideOnOrOff only if he
 * passes. STATE_Mounted bars the one and is required by the other, so at any moment at most one of
 * them can go out. Neither changes his state here: a return of 1 means that the request was sent,
 * not that he is mounted or dismounted.
 */
#include "ModPet.h"

#include "Game/Object/Found.h"
#include "Game/Object/Quest/QuestObj.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_RideOnOrOff, 0, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_AddOrUpdateRide, 1, HANDLER_LATER, "", "%d%d%d%d%d%d%d%d%d"},
    {CMD_ChangePetBattleState, 2, Ignored, "", ""},
    {CMD_CallBackPet, 3, Ignored, "", ""},
    {CMD_PlayerRideInfo, 4, HANDLER_LATER, "", "%d%d%d%d%d%d%d%d"},
    {CMD_UpdateRidePet, 5, Ignored, "%d", ""},
    {CMD_GetTimeRideList, 6, HANDLER_LATER, "%d", "%d%[%d%d%d%d%d%d%d%d]"},
    {CMD_TakeOnTimeRide, 7, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_RenewTimeRide, 8, Ignored, "%d%d", ""},
    {CMD_12297, 9, Ignored, "%d%d", ""},
    {CMD_UpdateLevelPet, 10, Ignored, "", ""},
    {CMD_UpdateNameColor, 11, HANDLER_LATER, "", "%l%d%d"},
    {CMD_UpRideLevelSurprise, 12, HANDLER_LATER, "", "%d"},
    {CMD_CallPartner, 13, Ignored, "%d", ""},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPet, kCmds);

int CModPet::Request_RideOn()
{
    // Any one of these states is enough to refuse, and so is having the quest.
    constexpr int statesWithout[] = {STATE_Mounted, 14, STATE_Transformed, 22}, questWithout = 332;
    CObject_PlayerMySelf* hero = GetHero();
    // A refusal gives -1 here but 0 in Request_RideOff, so callers should compare with 1 and not
    // test for nonzero.
    if (!hero || CQuestObj::GetQuest(questWithout)) return -1;
    if (std::ranges::any_of(statesWithout, [hero](int state) { return hero->HasState(state); })) return -1;
    Send<CMD_RideOnOrOff>(1, hero->GetDefaultRideTID());
    return 1;
}

int CModPet::Request_RideOff()
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero || !hero->HasState(STATE_Mounted)) return 0;
    // The first value tells the direction, 2 for off and 1 for on; the ride goes along both times.
    Send<CMD_RideOnOrOff>(2, hero->GetDefaultRideTID());
    return 1;
}
