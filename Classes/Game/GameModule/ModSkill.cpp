#include "ModSkill.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Skill_Use, 0, Ignored, "%l%d%l%d%d%d", "%d%d%d%d%d"},
    {CMD_Skill_Learn, 1, Ignored, "%d%d", "%d%d"},
    {CMD_Skill_List, 2, HANDLER_LATER, "", "%[%d%d%d%d%d%d%d]"},
    {CMD_Skill_Upgrade, 3, HANDLER_LATER, "%d", "%d%d"},
    {CMD_Skill_Action, 4, HANDLER_LATER, "", "%l%l%d%d"},
    {CMD_Skill_Damage, 5, HANDLER_LATER, "", "%d%l%l%d%d"},
    {CMD_13574, 6, Ignored, "", "%l%d%d"},
    {CMD_Skill_EndSing, 7, HANDLER_LATER, "", "%l%d"},
    {CMD_Skill_ChangeExp, 8, HANDLER_LATER, "", "%d%d"},
    {CMD_Skill_Add_Effect, 9, HANDLER_LATER, "", "%l%l%d%d%d%d%d"},
    {CMD_Skill_Hit_Action, 10, HANDLER_LATER, "", "%l"},
    {CMD_Skill_Dodge, 11, HANDLER_LATER, "", "%l"},
    {CMD_Skill_Crit, 12, HANDLER_LATER, "", "%l"},
    {CMD_Skill_LostTarget, 13, HANDLER_LATER, "%l", "%l"},
    {CMD_AddSceneEffect, 15, HANDLER_LATER, "", "%l%d%d%d%d%d%d%d"},
    {CMD_Skill_SETCD, 16, HANDLER_LATER, "", "%l%d%d"},
    {CMD_SetPKMode, 17, HANDLER_LATER, "%d", "%d"},
    {CMD_AddBuff, 18, HANDLER_LATER, "", "%l%d%d%d%s%d%d%d%d%d%d%d"},
    {CMD_RemoveBuff, 19, HANDLER_LATER, "", "%l%d%d"},
    {CMD_FindTarget, 20, HANDLER_LATER, "", "%l%d"},
    {CMD_DelEffect, 21, HANDLER_LATER, "", "%l%d%d"},
    {CMD_SetShortBox, 22, Ignored, "%d%d%l", ""},
    {CMD_SYS_ShortBox, 23, HANDLER_LATER, "", "%[%d%d%l]"},
    {CMD_AddAngerEffect, 24, HANDLER_LATER, "", "%l%l"},
    {CMD_DeleteSkill, 25, HANDLER_LATER, "", "%d"},
    {CMD_OpenSkill, 26, Ignored, "%d%d", "%d"},
    {CMD_Skill_Upgrade_By_YB, 27, HANDLER_LATER, "%d", "%d"},
    {CMD_Skill_UseSkillResult, 28, HANDLER_LATER, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;

void CModSkill::Init() { RegistHandleCMD(kCmds); }
