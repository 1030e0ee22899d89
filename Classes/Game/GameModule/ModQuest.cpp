#include "ModQuest.h"

#include "ClientNet/Source/CommandTable.h"

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_AcceptQuest, 1, HANDLER_LATER, "", "%d%d%s%d%d%d%d%s%d%d%d%d"},
    {CMD_CompleteQuest, 2, HANDLER_LATER, "%d%d", "%d%d"},
    {CMD_GiveupQuest, 3, HANDLER_LATER, "%d", "%d%d"},
    {CMD_CanReceiveQuest, 4, HANDLER_LATER, "", "%[%d]"},
    {CMD_UpdateQuest, 5, HANDLER_LATER, "", "%[%d%d%d]"},
    {CMD_CompleteQuestList, 6, HANDLER_LATER, "", "%[%d]"},
    {CMD_QuestArard, 7, HANDLER_LATER, "", "%d%[%d%d%d%d%d]"},
    {CMD_FinishQuest, 8, HANDLER_LATER, "", "%d"},
    {CMD_CanAcceptQuest, 9, HANDLER_LATER, "", "%[%d%s%d]"},
    {CMD_GetCanAcceptQuestInfo, 10, HANDLER_LATER, "%d", "%d%d%s%s%d%d%d%s%s%[%d%d%d%d%d]"},
    {CMD_CurrentQuestInfo, 11, HANDLER_LATER, "", "%d%d%d%d%d%d%d%d%d%s%s%[%d%d%d%d%d]"},
    {CMD_AddTargetDescription, 12, HANDLER_LATER, "", "%d%d%d%d%d%s%s"},
    {CMD_AddCanAcceptQuest, 13, HANDLER_LATER, "", "%[%d%d%s]"},
    {CMD_RefleshNPCQuestState, 14, HANDLER_LATER, "", "%l%d"},
    {CMD_GetQuest_NPCInfo, 15, HANDLER_LATER, "", "%d%d%d%d%d%s%s%d%d%d%d%s%s"},
    {CMD_QuestBagFull, 20, HANDLER_LATER, "", ""},
    {CMD_FastOverQuest, 24, HANDLER_LATER, "%d%d", "%d%d%d%d"},
    {CMD_AddSpecialQuestTarget, 25, Ignored, "%d%d%d%d", ""},
    {CMD_PackageGetAwards, 26, Ignored, "%d", ""},
    {CMD_GoTOFinish, 27, HANDLER_LATER, "%d%d%d%s%d%d", "%d%d%d%s%d"},
    {CMD_SpecialQuest, 28, Ignored, "%d", ""},
    {CMD_QuestCustomRequire, 29, Ignored, "%d%d", ""},
    {CMD_RefreshQuestRate, 30, Ignored, "%d%d", ""},
    {CMD_RefreshQuestRateByType, 31, HANDLER_LATER, "%d%d%d", "%d%d%d"},
    {CMD_QuestRate, 32, HANDLER_LATER, "%d", "%d%d"},
    {CMD_QuestDoubleReward, 33, HANDLER_LATER, "", "%d%d%d"},
    {CMD_RefreshQuestResult, 34, HANDLER_LATER, "%s", "%s%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModQuest, kCmds);

int CModQuest::Request_PackageGetAwards(int package) { return Send<CMD_PackageGetAwards>(package); }
