#include "OtherTargetState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/TextType.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/OtherPlayer/MenuState.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/OverheadName.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

CObject_PlayerNPC* Target()
{
    return GetHero() ? CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(GetHero()->GetTargetID()) : nullptr;
}

bool HasFrame(const CObject_PlayerNPC& who)
{
    switch (who.GetNpcType()) {
    case NPC_Pet:
    case NPC_Gathering:
    case NPC_Stall:
        return false;
    case NPC_Monster:
        return g_IsShowTarget(who.GetTemplateID());
    default:
        return !who.IsMySelf();
    }
}

std::string NameOf(const CObject_PlayerNPC& who)
{
    constexpr int kRoom = 10;
    if (g_IsPersonMonster(who.GetTemplateID())) return PlainText(Shortened(FormatObjName(who.GetShowName()), kRoom));
    const std::string name = PlainText(Shortened(FormatObjName(who.GetCharName()), kRoom));
    switch (who.GetNpcType()) {
    case NPC_Player:
    case NPC_Hero:
        return Coloured(7, name);
    case NPC_Talking:
        return Coloured(2, name);
    case NPC_Monster:
        return Coloured(1, name);
    default:
        return name;
    }
}

std::string LevelOf(const CObject_PlayerNPC& who)
{
    constexpr int person = 15; // whatever it is
    return tostring(g_IsPersonMonster(who.GetTemplateID()) ? person : std::max(who.GetLevel(), 1));
}

std::string KindOf(const CObject_PlayerNPC& who)
{
    if (IsPerson(who.GetNpcType())) return JobLetter(who.GetJob());
    return who.GetNpcType() == NPC_Talking ? "N" : "怪";
}

// What the own player does when he has gone there. 0: nothing.
TIP_BUTTON DeedFor(const CObject_PlayerNPC& who)
{
    const int kind = who.GetTemplateID();
    if (g_IsPersonMonster(kind)) return BTN_Attack;
    if (IsUntouchable(kind)) return {};
    switch (who.GetNpcType()) {
    case NPC_Talking:
        return BTN_Talk;
    case NPC_Pet:
    case NPC_Hero:
        return who.IsMine() ? TIP_BUTTON() : BTN_Attack;
    case NPC_Monster:
        return BTN_Attack;
    case NPC_Gathering:
        return BTN_GoTo;
    default:
        return {};
    }
}

// Only what makes sense between the two.
std::vector<TipButton> MenuOf(const CObject_PlayerOther& who)
{
    const CObject_PlayerMySelf& hero = *GetHero();
    const std::string name = who.GetCharName();
    const bool hasTeam = hero.GetTeamID() > 0, isInTeam = who.GetTeamID() > 0;
    const SMenuPlayer player = PlayerOf(who);
    const CFriendSystem& friends = *GetFriendSystem();
    const bool isPupil = friends.GetSocialFlag(name, RELATION_Pupil);
    const struct {
        TIP_BUTTON what;
        bool offered = true;
    } entries[] = {
        {BTN_LookAtEquip},
        {BTN_Chat},
        {BTN_Trade},
        {BTN_AddFriend},
        {BTN_AddEnemy, !friends.GetSocialFlag(name, RELATION_Enemy)},
        {BTN_TakeMaster, friends.GetRelationVec(RELATION_Master).empty() && !isPupil},
        {BTN_TakeDisciple, !isPupil && !friends.GetSocialFlag(name, RELATION_Master)},
        {BTN_GiveGift},
        {BTN_InviteToTeam, !hasTeam || !isInTeam},
        {BTN_InviteToGuild, GetGuildSystem()->IsOperationPermit()},
    };
    std::vector<TipButton> menu;
    for (const auto& [what, offered] : entries)
        if (offered) menu.push_back({what, [what, player] { DoWithPlayer(what, player); }});
    if (who.HasState(STATE_Stall))
        menu.push_back(
            {BTN_LookAtStall, [id = who.GetServerID()] { EventManager()->SetGameEvent(REQUEST_GetStallview, id); }});
    return menu;
}

void Leave()
{
    if (GetHero()) GetHero()->SetTargetID(-1);
}

} // namespace

COtherTargetState::COtherTargetState() : CUIState("Dialog_OtherTarget")
{
    OnEvent({
        {UIEvent::TargetChanged, &COtherTargetState::Follow},
        {UIEvent::HudMode, &COtherTargetState::Follow},
    });
}

void COtherTargetState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &COtherTargetState::Draw},
        {UIEvent::HpChange, &COtherTargetState::OnLifeChange},
        {UIEvent::MpChange, &COtherTargetState::OnLifeChange},
        {Every(1'000), &COtherTargetState::OnSecond},
        {"Static_Zone", UI_CLICK, &COtherTargetState::OnMenu},
    });
}

// The functions need its place.
void COtherTargetState::Follow()
{
    const CObject_PlayerNPC* target = Target();
    if (!target || !HasFrame(*target) || RoleData<HudData>().mode == HUD_Functions)
        HideForm();
    else if (IsFormShow())
        Draw();
    else
        ShowForm();
}

void COtherTargetState::Draw()
{
    constexpr float besideFrame = 220, besideBalls = 300;
    const CObject_PlayerNPC* target = Target();
    if (!target) return;
    Ctrl().Set<ATTR_X>(RoleData<HudData>().mode == HUD_Simple ? besideBalls : besideFrame);
    Ctrl("Static_Head").Pic(PortraitOf(*target));
    Ctrl("Static_name").Text(NameOf(*target));
    Ctrl("Static_Level").Caption(LevelOf(*target));
    Ctrl("Text_Job").Caption(KindOf(*target));
    DrawLife();
}

// It is told of everybody.
void COtherTargetState::OnLifeChange(int, int, int64_t who)
{
    if (GetHero() && GetHero()->GetTargetID() == who) DrawLife();
}

// Only of players it is known how much magic they have left.
void COtherTargetState::DrawLife()
{
    const CObject_PlayerNPC* target = Target();
    if (!target) return;
    const int hp = target->GetHp(), mp = target->GetMp();
    const bool person = IsPerson(target->GetNpcType());
    Ctrl("Hp").Percent(hp, target->GetMaxHp());
    Ctrl("HpNum").Caption(hp >= 0 ? tostring(hp) : "");
    Ctrl("Mp").Percent(person ? mp : 1, person ? target->GetMaxMp() : 1);
    Ctrl("MpNum").Caption(person && mp > 0 ? tostring(mp) : "");
}

// He may have left, grown or taken another name.
void COtherTargetState::OnSecond() { Target() ? Draw() : Leave(); }

void COtherTargetState::OnMenu()
{
    const CObject_PlayerNPC* target = Target();
    if (!target) return;
    std::vector<TipButton> menu;
    if (target->GetNpcType() == NPC_Player && !g_IsPersonMonster(target->GetTemplateID())) {
        const auto* player = dynamic_cast<const CObject_PlayerOther*>(target);
        if (!player || player->GetCharName() == GetHero()->GetCharName()) return Leave();
        menu = MenuOf(*player);
    } else if (const TIP_BUTTON deed = DeedFor(*target)) {
        const auto kind = IsPerson(target->GetNpcType()) ? CActionMsg::AttackPlayer : CActionMsg::Act;
        menu.push_back({deed, [id = target->GetID(), kind] {
                            if (!GetHero()) return;
                            if (kind == CActionMsg::AttackPlayer) GetHero()->SetAutoAttack(true);
                            GetHero()->m_Actions.OnMsg({.kind = kind, .object = id});
                        }});
    }
    menu.push_back({BTN_Untarget, Leave});
    ShowMenu(Ctrl().Get<ATTR_POS>(), std::move(menu), target->GetID());
}
