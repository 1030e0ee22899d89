#include "ModMission.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Stage/Log.h"

namespace {

void Handle_GetSections(const std::vector<strCopyInfo>& stages) { RoleData<CopyList>().stages = stages; }

void Handle_EnterSections(Skip, Skip, int scene, Skip, Skip, Skip)
{
    if (CGamePro_Enter* enter = CGameProcedure::s_pProcEnter) enter->EnterCopy(scene);
}

struct DroppedItem {
    int item = 0, count = 0;
};
void Handle_Award(int progress, int64_t exp, const std::vector<DroppedItem>& items)
{
    stage::Log::line("mission progress %d , GainExp %d", progress, int(exp));
    for (const auto& [item, count] : items)
        stage::Log::line("mission priactice drop ItemID %d，PropNum %d", item, count);
}

void Handle_MissionPass(Skip, Skip)
{
    constexpr NOTICE passed{228};
    Notice(passed);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_GetSections, 0, On<Handle_GetSections>, "%d", "%[%d%d%d%d%d]"},
    {CMD_EnterSections, 1, On<Handle_EnterSections>, "%d", "%b%d%d%b%d%d"},
    {CMD_Fight_Monster, 2, Ignored, "%d%b",
     "%d%d%b%[%d%[%d%s%[%d%s%s%d%d%d%t%b%d]%d%d%d%t%d%s%d%d]%[%[%d%d%t%[%t]%d%d%d%d%b%[%d%t%[%t]%d%d%d%b%b%b]%[%b%s]]]]"
     "%[%d%d]%[%d%b]%[%d%b]%[%[%s%[%s%s%t%d%d%b%t%t%t%t%t%t%t%d%d%d]]%[%s%[%s%s%t%d%d%b%t%t%t%t%t%t%t%d%d%d]]]%d%b%t%"
     "t"},
    {CMD_RankMission, 3, Ignored, "", "%t%t%b%b%b%d%d%[%d%d]%t"},
    {CMD_OpenBox, 4, Ignored, "", "%d%d%d"},
    {CMD_PickUpAward, 5, Ignored, "", "%b"},
    {CMD_Award, 6, On<Handle_Award>, "", "%d%l%[%d%d]"},
    {CMD_StartPractice, 7, Ignored, "%d%d", ""},
    {CMD_CancelMissionPractice, 8, Ignored, "", "%d"},
    {CMD_1033, 9, Ignored, "", ""},
    {CMD_1034, 10, Ignored, "", ""},
    {CMD_HasChallengeTimes, 11, Ignored, "", "%d%d%d"},
    {CMD_MissionPass, 12, On<Handle_MissionPass>, "", "%d%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModMission, kCmds);

int CModMission::Request_GetSections(int value) { return Send<CMD_GetSections>(value); }

int CModMission::Request_EnterSections(int stage) { return Send<CMD_EnterSections>(stage); }

int CModMission::Request_PickUpAward() { return Send<CMD_PickUpAward>(); }

int CModMission::Request_StartPractice(int value1, int value2) { return Send<CMD_StartPractice>(value1, value2); }

int CModMission::Request_CancelPractice() { return Send<CMD_CancelMissionPractice>(); }
