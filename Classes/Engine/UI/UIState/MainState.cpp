#include "Engine/UI/UIState/MainState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/MySelf.h"
#include "Game/Object/NGuideMgr.h"

namespace {

constexpr int kCastle = 113; // where everybody looks alike and has a simple screen
constexpr int kPeace = 0;

enum { Hidden, Shown, AsItIs };
constexpr struct {
    WND window;
    int in[HUD_Count];
} kWindows[] = {
    // in a fight, among the functions, simple
    {WND_MainState, {Hidden, Shown, Hidden}},
    {WND_RoleTargetState, {Shown, Shown, Shown}},
    {WND_RemoteState, {Shown, Hidden, Shown}},
    {WND_MiniMapState, {Shown, Hidden, Hidden}},
    {WND_ActiveLeftSwitchState, {Shown, Shown, Hidden}},
    {WND_SkillBarState, {Hidden, Shown, Hidden}},
    {WND_SkillBoxBarState, {Shown, Hidden, Shown}},
    {WND_PlayerState, {Hidden, Hidden, Hidden}},
    {WND_TalkBarState, {Shown, Hidden, Shown}},
    {WND_AwardFunctionState, {Shown, Hidden, Hidden}},
    {WND_AllShowButtonState, {Hidden, Hidden, Shown}},
    {WND_SystemMsgState, {AsItIs, Hidden, AsItIs}},
};

// Whatever its row says.
bool IsAway(WND window)
{
    switch (window) {
    case WND_ActiveLeftSwitchState:
        return MySelf().scene >= 217 && MySelf().scene <= 223;
    case WND_TalkBarState:
    case WND_AwardFunctionState:
        return RoleData<HudData>().aside;
    default:
        return false;
    }
}

void Arrange()
{
    const HUD mode = RoleData<HudData>().mode;
    for (const int wish : {Hidden, Shown})
        for (const auto& [window, in] : kWindows)
            if ((IsAway(window) ? int(Hidden) : in[mode]) == wish && UIManager()->IsFormShow(window) != (wish == Shown))
                UIManager()->ShowOrHideState(window);
    UIManager()->SetEvent(UIEvent::HudMode);
}

void MakeRoom(bool aside)
{
    RoleData<HudData>().aside = aside;
    Arrange();
}

} // namespace

CMainState::CMainState() : CUIState("Dialog_FunctionButton")
{
    OnEvent({{UIEvent::PlayerEnterGame, &CMainState::OnPlayerEnterGame}});
}

void CMainState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMainState::OnShow},
    });
}

// Whoever shows it means the main screen as it was.
void CMainState::OnShow() { Arrange(); }

// First comes what was special in the scene before: who enters the game comes from where he is.
void CMainState::OnPlayerEnterGame(int scene, int before)
{
    HUD mode = before == kCastle ? HUD_Fight : RoleData<HudData>().mode;
    if (scene == kCastle || (scene == before && IsShowNewMan(scene))) mode = HUD_Simple;
    if (scene == kCastle || before == kCastle) EventManager()->SetGameEvent(REQUEST_SetPkMode, kPeace);
    UIManager()->HideState(WND_PetState);
    SetMode(mode);
}

// It is set first, for a window that comes may ask for it.
void CMainState::SetMode(HUD mode)
{
    RoleData<HudData>().mode = mode;
    RoleData<HudData>().aside = false;
    Arrange();
}

void CMainState::OnChangeUI() { SetMode(RoleData<HudData>().mode == HUD_Fight ? HUD_Functions : HUD_Fight); }

void CMainState::OnChangeSkill()
{
    if (!RoleData<HudData>().stickHeld) OnChangeUI();
}

void CMainState::MoveHideButton() { MakeRoom(true); }
void CMainState::MoveShowButton() { MakeRoom(false); }
