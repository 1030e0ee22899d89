/*
 * Describes the commands for companion heroes, their state, skills and names, and hands them to
 * MODULE::ModGirl. ModGirlItems.cpp adds functions 16 to 18 to the same module, which is why the
 * numbers here jump from 15 to 19.
 */
#include "ModGirl.h"

#include "ClientNet/Source/CommandTable.h"
#include "NotYet.h"

// The reply of CMD_LookOtherHero is written as two adjacent literals, which the language joins
// into one. The first ends in a bare % and the second starts with d, so the two make one %d; a
// character put at either edge would break that field.
static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_AddHero, 5, HANDLER_LATER, "", "%d%d%s%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_HeroList, 6, HANDLER_LATER, "", "%[%d%d%s%d%d%d%d%d%d%d%l%l%l%d%d%d%d]"},
    {CMD_SetHeroState, 7, HANDLER_LATER, "%d%d", "%d%d%l"},
    {CMD_SetHeroDetailInfo, 8, HANDLER_LATER, "", "%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_DeleteHero, 9, HANDLER_LATER, "%d", "%d%d"},
    {CMD_SysHeroAttrib, 10, HANDLER_LATER, "", "%d%l%d%d%l"},
    {CMD_SendHeroSkill, 11, HANDLER_LATER, "", "%[%d%d%d%d%d%d%d]"},
    {CMD_HeroLearnSkill, 12, HANDLER_LATER, "%d%d%d%d", "%d%d%d%d%d%d"},
    {CMD_HeroSetSkillState, 13, HANDLER_LATER, "%d%d", "%d%d%d"},
    {CMD_HeroAddSkillExp, 14, HANDLER_LATER, "%d%d%d", "%d%d%d"},
    {CMD_HeroSkillUpLevel, 15, HANDLER_LATER, "", "%d%d%d%d%d"},
    {CMD_LookOtherHero, 19, HANDLER_LATER, "%s",
     "%d%d%s%l%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%[%d%d%d]%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%"
     "d%l%d%d]"},
    {CMD_Circel, 20, Ignored, "%d%d", ""},
    {CMD_ChangeName, 21, HANDLER_LATER, "%d%s", "%d%s%l"},
    {CMD_LookRankingsHero, 22, HANDLER_LATER, "%d%d", "%d%d%d%d%d%d%d%d%d%d%[%l%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%l%d%d]"},
    {CMD_GetHeroCircleMoney, 23, HANDLER_LATER, "%d", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModGirl, kCmds);

int CModGirl::Request_ApplySetHeroState(int, int) NOT_YET(CModGirl::Request_ApplySetHeroState)
