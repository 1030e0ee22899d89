// What surrounds the player: blocked ground, talks, practice and gathering.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Game/GameModule/ModPlayer.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Start_Practice, 36, HANDLER_LATER, "", "%d"},
    {CMD_Sign_Finished_Practice, 38, Ignored, "", ""},
    {CMD_Cancel_Practice, 39, Ignored, "", ""},
    {CMD_Practice_Notify, 40, HANDLER_LATER, "", "%b%d"},
    {CMD_NpcTalk, 64, HANDLER_LATER, "%d%l%s%d", "%s"},
    {CMD_SceneAddBlock, 65, HANDLER_LATER, "", "%[%d%d]"},
    {CMD_SceneRemoveBlock, 66, HANDLER_LATER, "", "%[%d%d]"},
    {CMD_FlyToNPC, 69, Ignored, "%d", ""},
    {CMD_AddNPCMapInfo, 77, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_ShowNPCStoreInfo, 96, HANDLER_LATER, "", "%[%s%s]"},
    {CMD_StartGather, 206, HANDLER_LATER, "%l%d%d%d", "%s%d%d"},
    {Record<strPata2Prctice>, HANDLER_LATER},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::RequestNPCTalk(int kind, int64_t npc, const std::string& answer, int value)
{
    return Send<CMD_NpcTalk>(kind, npc, answer, value);
}

int CModPlayer::Requset_StartPractice() { return Send<CMD_Start_Practice>(); }

int CModPlayer::Request_GatherMonster(int64_t plant, tagPOINT from)
{
    return Send<CMD_StartGather>(plant, from.x, from.y, 0);
}
