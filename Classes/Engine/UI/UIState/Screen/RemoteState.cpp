#include "RemoteState.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Map/Steering.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "MainState.h"
#include "Stage/Screen.h"

namespace {

constexpr const char *kCircle = "Static_RemoteMove&Static_CircleMax", *kKnob = "Static_RemoteMove&Button_CircleMin";

// Who is led by hand doesn't fight by himself.
void TakeOver(CObject_PlayerMySelf& hero)
{
    if (RoleData<HudData>().fightsByHimself) SetAttackState(0);
    hero.SetAutoAttack(false);
}

} // namespace

CRemoteState::CRemoteState() : CUIState("Dialog_Remote")
{
    OnEvent({{UIEvent::ContinueRemote, &CRemoteState::OnContinueRemote}});
}

void CRemoteState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRemoteState::OnShow},
        {UI_HIDDEN, &CRemoteState::OnHidden},
        {UIEvent::HudMode, &CRemoteState::DrawMode},
        {"Button_ChangeFunction", UI_CLICK, &CRemoteState::OnChangeFunction},
        {kKnob, UI_DOWN, &CRemoteState::OnStart},
        {kKnob, UI_MOVE, &CRemoteState::OnDrag},
        {kKnob, UI_MOVE_OUT, &CRemoteState::OnDrag},
        {kKnob, UI_CLICK, &CRemoteState::OnEnd},
        {kKnob, UI_RELEASED, &CRemoteState::OnEnd},
        {kKnob, UI_CANCELLED, &CRemoteState::OnEnd},
    });
}

void CRemoteState::OnShow()
{
    Ctrl(kCircle).Visible(false);
    DrawMode();
    ShowHow(!m_bKnown && IsShowNewMan(MySelf().scene));
}

void CRemoteState::DrawMode() { Ctrl("Button_ChangeFunction").Visible(RoleData<HudData>().mode != HUD_Simple); }

void CRemoteState::ShowHow(bool show)
{
    Ctrl("handroud").Visible(show);
    Ctrl("handroud").Play(show);
}

// The finger

fVector2 CRemoteState::FromMiddle(stage::Vec point) const
{
    const stage::Box circle = Ctrl(kCircle).Get<ATTR_WORLD_RECT>();
    return {point.x - circle.x - circle.w / 2, point.y - circle.y - circle.h / 2};
}

// The right half of the screen belongs to the other thumb, and a lesson wants both.
bool CRemoteState::Leads(stage::Vec finger)
{
    if (!GetHero() || finger.x >= stage::Screen::design().w / 2) return false;
    if (!NGuideMgr()->IsPointing()) return true;
    OnEnd();
    return false;
}

void CRemoteState::OnStart(const Tap& tap)
{
    if (!Leads(tap.at)) return;
    m_bKnown = true;
    ShowHow(false);
    for (const WND window : {WND_NotifyWinState, WND_PlayerState}) Close(window);
    m_bWaits = GetHero()->Does(DEED::Talk) || GetHero()->Does(DEED::Gather);
    m_bWaits ? SetAttackState(0) : GetHero()->Begin(DEED::Walk);
    MayWalk(*GetHero());
    HudData& hud = RoleData<HudData>();
    hud.stickHeld = hud.stickNearCentre = true;
    hud.stickDirection = -1;
    m_Finger = FromMiddle(tap.at);
    m_Target = kNoTile;
    Ctrl(kCircle).Visible(true);
}

void CRemoteState::OnDrag(const Tap& tap)
{
    constexpr float jump = 200;
    if (!RoleData<HudData>().stickHeld || !Leads(tap.at)) return;
    TakeOver(*GetHero());
    const fVector2 finger = FromMiddle(tap.at);
    if (ZRU_GetDist(finger, m_Finger) > jump) return;
    const HudData& hud = RoleData<HudData>();
    if (hud.mode != HUD_Simple && !hud.aside) CMainState::MoveHideButton();
    m_Finger = finger;
    PlaceKnob();
    Steer();
}

// It goes with the finger as far as the circle lets it.
void CRemoteState::PlaceKnob()
{
    const CtrlRef circle = Ctrl(kCircle), knob = Ctrl(kKnob);
    const float radius = circle.Get<ATTR_CX>() / 2, share = std::min(radius / std::max(m_Finger.length(), 1.0f), 1.0f);
    const stage::Vec corner = circle.Get<ATTR_POS>();
    knob.Set<ATTR_POS>({corner.x + radius + m_Finger.x * share - knob.Get<ATTR_CX>() / 2,
                        corner.y + radius + m_Finger.y * share - knob.Get<ATTR_CY>() / 2});
}

void CRemoteState::Steer()
{
    constexpr float near = 10, still = 0.25f; // of the radius: so near to the middle it leads nowhere
    HudData& hud = RoleData<HudData>();
    CObject_PlayerMySelf& hero = *GetHero();
    hud.stickNearCentre = m_Finger.length() <= near;
    const bool leads = m_Finger.length() > Ctrl(kCircle).Get<ATTR_CX>() / 2 * still;
    if ((leads || hero.HasState(STATE_Mounted)) && !hero.IsRun()) hero.SetRunFlag(true);
    if (leads) hud.stickDirection = DirectionOf(m_Finger);
}

void CRemoteState::LetGo()
{
    HudData& hud = RoleData<HudData>();
    hud.stickHeld = hud.stickNearCentre = false;
    hud.stickDirection = -1;
    m_Finger = {};
    PlaceKnob();
    Ctrl(kCircle).Visible(false);
}

void CRemoteState::OnEnd()
{
    LetGo();
    if (RoleData<HudData>().aside) CMainState::MoveShowButton();
}

// A finger that is still on it isn't heard any more.
void CRemoteState::OnHidden()
{
    LetGo();
    RoleData<HudData>().aside = false;
}

// The hero

// He goes to a tile at a time. Who stands though he should walk was stopped, and is sent again.
void CRemoteState::Tick()
{
    if (RoleData<HudData>().stickHeld && NGuideMgr()->IsPointing()) OnEnd();                     // a lesson has begun
    const int direction = IsShowing(WND_LoadingState) ? -1 : RoleData<HudData>().stickDirection; // he sees nothing yet
    CObject_PlayerMySelf* hero = GetHero();
    if (direction < 0 || !hero || hero->IsDie() || hero->HasState(STATE_CantAct) || !hero->IsCanMove()) return;
    CWorldManager& world = *CWorldManager::GetMe();
    const tagPOINT here = hero->GetTile();
    const auto next = world.Tiles().Exists(here) ? StepInto(world.Tiles(), here, direction) : std::nullopt;
    if (!next || (*next == m_Target && hero->CharacterLogic_Get() != LOGIC_Idle)) return;
    m_Target = *next;
    if (std::exchange(m_bWaits, false) || hero->Does(DEED::Gather)) hero->Begin(DEED::Walk);
    const fVector2 from = CentreOf(here), to = CentreOf(*next);
    hero->m_Destination = {to, world.GetMapID()};
    hero->PushCommand({.id = COMMAND_Move, .route = {{from.x, from.y}, {to.x, to.y}}});
}

// After a blow, or when he is free again.
void CRemoteState::OnContinueRemote()
{
    if (!RoleData<HudData>().stickHeld || !GetHero()) return;
    TakeOver(*GetHero());
    m_Target = kNoTile;
    Steer();
}

// The main screen

void CRemoteState::OnChangeFunction()
{
    constexpr int rest = 2'000;
    if (GetMSTime() - m_nChanged < rest) return Notice(NOTICE_TooSoon);
    if (RoleData<HudData>().stickHeld) return;
    m_nChanged = GetMSTime();
    CMainState::OnChangeUI();
}
