// Buffs, and effects of skills on creatures and ground.
#include "ClientNet/Source/CommandTable.h"
#include "Game/GameModule/ModSkill.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Skill_Add_Effect, 9, HANDLER_LATER, "", "%l%l%d%d%d%d%d"},
    {CMD_AddSceneEffect, 15, HANDLER_LATER, "", "%l%d%d%d%d%d%d%d"},
    {CMD_AddBuff, 18, HANDLER_LATER, "", "%l%d%d%d%s%d%d%d%d%d%d%d"},
    {CMD_RemoveBuff, 19, HANDLER_LATER, "", "%l%d%d"},
    {CMD_DelEffect, 21, HANDLER_LATER, "", "%l%d%d"},
    {CMD_AddAngerEffect, 24, HANDLER_LATER, "", "%l%l"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModSkill, kCmds);
