// Activities in scenes: their board, countdown, areas and what is said there.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Activity/ActivityBoard.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/World/FloatingNumber.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

namespace {

ActivityBoard& Board() { return RoleData<ActivityBoard>(); }

void SetProgress(const std::vector<strProgress>& values)
{
    Board().progress.clear();
    for (const strProgress& value : values) Board().progress.push_back(value.nProgress);
}

void Tell()
{
    constexpr int kValue = 2, kLabel = 3; // colours
    constexpr auto kRule = "|5,\\n";
    const ActivityBoard& board = Board();
    if (board.left.Left() <= 0) return;
    std::string text;
    for (size_t i = 0; i < board.titles.size(); ++i) {
        const std::string count = i < board.progress.size() ? tostring(board.progress[i]) : "";
        text += Coloured(kLabel, board.titles[i] + ":") + Coloured(kValue, count) + "\\n";
    }
    RoleData<LimitedActivity>() = {board.name, text + kRule + Coloured(kLabel, board.tips), board.left, {}};
}

// It goes on while he escorts somebody, to whose goal he must find.
void TellAgain()
{
    if (!RoleData<LimitedActivity>().IsEscort()) Tell();
}

void HandleEnterActivityScene(const strEnterActivityScene& activity)
{
    ActivityBoard& board = Board();
    board.name = activity.szName;
    board.tips = activity.szFbProgressTips;
    board.titles.clear();
    for (const strProgressTitle& title : activity.szFbProgressTitles) board.titles.push_back(title.szProgressTitle);
    SetProgress(activity.szFbProgressList);
    board.left.Start(activity.nTime);
    Tell();
}

void HandleChangeActivityProgres(const strChangeActivityProgress& change)
{
    constexpr int done = 1;
    SetProgress(change.szFbProgressList);
    TellAgain();
    if (GetHero() && std::ranges::count(Board().progress, done) > 0) NGuideMgr()->LeaveFBScene();
}

void HandleChangeActivityNotify(const strChangeActivityNotify& change)
{
    Board().tips = change.szFbProgressTips;
    TellAgain();
}

void HandleCloseActivityWind(const strCloseActivityWind&)
{
    if (auto& shown = RoleData<LimitedActivity>(); !shown.IsEscort()) shown = {};
}

void HandleSetExitSceneButtonState(const strSetExitSceneButtonState& button)
{
    stage::Log::line("%s", button.isopen ? "显示" : "关闭");
}

void HandleCountDown(const strCountDown& clock)
{
    Board().starts.Start(clock.nTime);
    Open(WND_ActivityBoradState);
}

void HandleAreaConfig(const strAreaConfig& area) { Announce(UIEvent::ChangeArea, area.szName, 0); }

void HandleMonsterNearSay(const strMonsterNearSay& words)
{
    if (auto* creature = Found<CObject_PlayerNPC>::Get(words.nPID)) creature->Talk(words.szContent);
}

void HandlePlayScrSceneEffect(const strPlayScrSceneEffect& effect)
{
    PlaySceneEffect(effect.nEffectID, effect.nSec, {400, 480});
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_ChangeActivityNotify, 83, On<HandleChangeActivityNotify>, "%s", "%s"},
    {Record<strCountDown>, On<HandleCountDown>},
    {Record<strEnterActivityScene>, On<HandleEnterActivityScene>},
    {Record<strChangeActivityProgress>, On<HandleChangeActivityProgres>},
    {Record<strChangeActivityNotify>, On<HandleChangeActivityNotify>},
    {Record<strCloseActivityWind>, On<HandleCloseActivityWind>},
    {Record<strSetExitSceneButtonState>, On<HandleSetExitSceneButtonState>},
    {Record<strAreaConfig>, On<HandleAreaConfig>},
    {Record<strPlayScrSceneEffect>, On<HandlePlayScrSceneEffect>},
    {Record<strMonsterNearSay>, On<HandleMonsterNearSay>},
};
static const CFeature kFeature(MODULE::ModActive, kCmds);
