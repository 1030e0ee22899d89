#include "TalkBarState.h"

#include "Engine/Base/Job.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Quest/QuestLines.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Client_GlobalParamID kWantsPower{39};

bool IsStrong() { return WholeLevel(MySelf().level, MySelf().circle) >= GetParamByType(kWantsPower); }

bool IsPeaceful(const CQuestObj& quest)
{
    using Target = CQuestObj::_Target;
    constexpr int kinds[] = {Target::Meet, Target::DoQuests, Target::Forge, Target::Tower, Target::Ride};
    return std::ranges::count(kinds, quest.m_Target.kind) > 0;
}

} // namespace

CTalkBarState::CTalkBarState() : CUIState("Dialog_Main1")
{
    OnEvent({{UIEvent::PlayerEnterGame, &CTalkBarState::OnPlayerEnterGame}});
}

void CTalkBarState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CTalkBarState::Draw},
        {UIEvent::HudMode, &CTalkBarState::Draw},
        {UIEvent::HeroGrew, &CTalkBarState::Draw},
        {UIEvent::OnExpChange, &CTalkBarState::DrawExp},
        {UIEvent::UpdateQuestInfo, &CTalkBarState::DrawHints},
        {UIEvent::AttackState, &CTalkBarState::DrawHints},
        {Every(500), &CTalkBarState::DrawUnread},
        {"Button_Chat", UI_CLICK, &CTalkBarState::OnChat},
        {"Button_ChangPower", UI_CLICK, WND_Secretary},
    });
}

void CTalkBarState::Draw()
{
    const bool simple = RoleData<HudData>().mode == HUD_Simple;
    for (const char* control :
         {"Exp_Barblack", "Exp_Value", "Exp_Separator", "CountDown", "Button_Chat", "Static_TalkBar"})
        Ctrl(control).Visible(!simple);
    for (const char* control : {"Button_ChangPower", "left_black", "right_black", "Ani_New"})
        Ctrl(control).Visible(!simple && IsStrong());
    Ctrl("Static_SimpleTalkBar").Visible(simple);
    DrawExp();
    DrawUnread();
    DrawHints();
    m_Scenes.Draw();
}

void CTalkBarState::DrawExp()
{
    if (!GetHero()) return;
    const CObj_HeroAttrib& hero = GetHero()->m_Attrib;
    Ctrl("Exp_Value").Percent(std::max<int64_t>(hero.lExp, 0), hero.lMaxExp);
}

void CTalkBarState::DrawUnread()
{
    const int unread = GetChatSystem()->GetMsgCount();
    const CtrlRef badge = Ctrl("Button_Chat", "Button_ChatNum");
    badge.Caption(unread);
    badge.Visible(unread > 0);
}

// One arrow leads to the quest that can be handed in, the other to the attack, where he hunts for it.
void CTalkBarState::DrawHints()
{
    const CQuestObj* quest = GetCurrentQuest();
    const bool held = quest && CQuestObj::GetQuest(quest->m_nID), done = held && quest->CanFinish();
    const bool hunts = held && !done && !IsPeaceful(*quest) && GetHero() && GetHero()->m_nHuntedMonster > 0 &&
                       !RoleData<HudData>().fightsByHimself;
    constexpr stage::Vec besideQuest{302, 324}; // which lies at the screen's left edge, however wide that is
    const CtrlRef toQuest = Ctrl("Quest_ArrowRight");
    if (toQuest.Get<ATTR_Y>() == 0) // else the layout has a place for it
        toQuest.Set<ATTR_POS>(besideQuest - stage::Vec{Ctrl().Get<ATTR_WORLD_RECT>().x, 0});
    toQuest.Play(done);
    Ctrl("Attack_Down").Play(hunts);
    Ctrl("Attack_Down").Visible(hunts);
}

void CTalkBarState::OnPlayerEnterGame()
{
    m_Scenes.Enter();
    if (IsFormShow()) Draw();
}

void CTalkBarState::OnChat()
{
    if (IsShowing(WND_ChatState))
        UIManager()->GetState(WND_ChatState)->OnClose();
    else
        UIManager()->ShowState(WND_ChatState);
}
