// Single values of characters that the server changes.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Found.h"
#include "Game/Object/PlayerMySelf.h"

namespace {

void Handle_SetAttribInt(Skip, CObject_PlayerNPC& who, int attribute, int value)
{
    enum { Hp = 7, AchievePoint = 70, ExtractionIngots = 75, MagicWeapon = 115 };
    switch (attribute) {
    case Hp:
        who.SetHp(value);
        break;
    case AchievePoint:
    case ExtractionIngots:
        if (who.IsMySelf()) GetHero()->SetAttrib(attribute, value);
        break;
    case MagicWeapon:
        who.SetMagicWeaponActor(value);
        who.UpdateModle(-1, false);
        break;
    default:
        break;
    }
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_UpdatePlayerData, 3, HANDLER_LATER, "%b", "%d%l%[%d%d]%[%d%f]%[%d%l]"},
    {CMD_UpdatePlayerDataForTown, 4, Ignored, "%b", "%[%d%b%d]"},
    {CMD_UpdatePersonData, 58, Ignored, "", "%d%[%b%l]"},
    {CMD_ChangeJob, 61, Ignored, "%d", ""},
    {CMD_Role_Attrib, 74, HANDLER_LATER, "%l", "%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_AddBaseAttrib, 75, Ignored, "%d", ""},
    {CMD_SetLevel, 83, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_SetHeadPicID, 84, Ignored, "%d%d", "%d%d"},
    {CMD_SetAttribInt, 110, On<Handle_SetAttribInt>, "", "%d%l%d%d"},
    {CMD_AddExpEffect, 207, HANDLER_LATER, "", "%l%d"},
    {CMD_ChangeEntityName, 210, HANDLER_LATER, "", "%l%s"},
    {CMD_GetCampMod, 218, HANDLER_LATER, "", "%l%d%d"},
    {CMD_SendFOOTAPPEARANCE, 228, HANDLER_LATER, "", "%d"},
    {CMD_SendIsCrossServer, 229, HANDLER_LATER, "", "%d"},
    {Record<strActorNameColor>, HANDLER_LATER},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_ChangeJob(int job) { return Send<CMD_ChangeJob>(job); }
