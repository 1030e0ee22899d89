#include "ModSkill.h"

#include "Engine/Base/Job.h"
#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Skill/SkillShow.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Game/Object/Found.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Skill/SkillBar.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/World/HpBar.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kSkillNotLearnt{112};

// What others do, and what it does to them

void Handle_Skill_Action(CObject_PlayerNPC& caster, int64_t target, int tile, int packed)
{
    constexpr int unseen = 43;
    const int id = packed >> 16;
    if (HasShown(caster.GetServerID(), id)) return;
    if (id == unseen || !caster.GetSkillManager().GetOrCreateSkill(id, 1)) return;
    PlayAction(caster,
               {.caster = caster.GetServerID(), .skill = id, .target = target, .tile = {tile >> 16, tile & 0xFFFF}});
    caster.PlaySound(packed & 0xFFFF);
}

void StrikeBack(CObject_PlayerMySelf& hero, const CObject_PlayerNPC* attacker)
{
    if (hero.m_bFliesToTalk && hero.HasState(STATE_Protected)) return; // he talks first
    if (!attacker || !IsPerson(attacker->GetNpcType()) || g_IsPersonMonster(attacker->GetTemplateID()) ||
        hero.IsTinted() || !hero.IsFree())
        return;
    if (hero.m_Attrib.nPkMode == SAttacker::Peace) ModSkill()->Request_SetPkMode(SAttacker::Evil);
    hero.SetTargetID(attacker->GetID());
    hero.SetAutoAttack(true);
}

void Handle_Skill_Damage(Skip, int64_t attackerID, CObject_PlayerNPC& target, int damage, int packed)
{
    const int id = packed & 0xFFFF;
    const auto* attacker = CObjectManager::GetMe()->FindServerObject<CObject_PlayerNPC>(attackerID);
    const bool hurts = damage < 0 && attacker && attacker->GetNpcType() != NPC_Special;
    target.SetLastAttackID(attackerID, hurts ? id : -1);
    CObject_PlayerMySelf* hero = GetHero();
    const bool strikes = attacker && attacker->IsMySelf(), suffers = target.IsMySelf();
    if (!hero || (!strikes && !suffers)) return;
    if (damage < 0) hero->SetFightState(true);

    if (RoleData<HudData>().reportsDamage)
        GetChatSystem()->AddLine({.channel = CHANNEL_World, .text = "当前伤害值：" + tostring(damage)});
    if (CBloodProcess* bar = target.GetBloodProcess()) bar->BloodChanged(damage);
    if (suffers) hero->OnDamage(damage, attackerID);
    target.PlaySound(packed >> 16);
    if (suffers && damage < 0 && Settings().AutomaticCounter == 1) StrikeBack(*hero, attacker);
    const auto* row = Row<_DBC_SKILL>(id);
    if (strikes && damage < 0 && int64_t(target.GetHp()) + damage > 0 && row && RandInt(1, 99) <= row->shake)
        CObject_PlayerNPC::OnCamShake();
    auto* player = dynamic_cast<CObject_PlayerOther*>(&target);
    if (player && damage < 0 && player->IsCanBreakAttack()) player->UpdateHitBody();
}

void Handle_Skill_Hit_Action(CObject_PlayerNPC& who)
{
    if (who.IsMySelf()) stage::Log::line("the hero is be attack");
    if (who.IsCanBreakAttack()) who.UpdateHitBody();
}

void Handle_Skill_Dodge(CObject_PlayerNPC& who)
{
    if (CBloodProcess* bar = who.GetBloodProcess()) bar->BloodDodge();
}

void Handle_Skill_Crit(CObject_PlayerNPC& who)
{
    if (CBloodProcess* bar = who.GetBloodProcess()) bar->BloodCrit();
}

void Handle_Skill_LostTarget(CObject_PlayerNPC& who) { who.SetTargetID(-1); }
void Handle_FindTarget(CObject_PlayerNPC& who, int sound) { who.PlaySound(sound); }

// What the own player can do

struct LearntSkill {
    int id = 0, level = 0;
    int unread1 = 0, unread2 = 0;
    int experience = 0;
    int unread3 = 0, unread4 = 0;
};

void Handle_Skill_List(CObject_PlayerMySelf& hero, const std::vector<LearntSkill>& skills)
{
    for (const LearntSkill& skill : skills) hero.GetSkillManager().AddSkill(skill.id, skill.experience, skill.level);
}

void Handle_Skill_Upgrade(CObject_PlayerMySelf& hero, int id, int level)
{
    if (CObject_Skill* skill = hero.GetSkillManager().GetSkillByID(id))
        skill->SetLevel(level);
    else
        hero.GetSkillManager().AddSkill(id, 0, level);
    Announce(UIEvent::LearnNewSkill, id);
}

void Handle_Skill_ChangeExp(CObject_PlayerMySelf& hero, int id, int experience)
{
    if (CObject_Skill* skill = hero.GetSkillManager().GetSkillByID(id)) skill->SetSkillExp(experience);
}

void Handle_DeleteSkill(CObject_PlayerMySelf& hero, int id)
{
    hero.CharacterStop_AllCommand();
    hero.GetSkillManager().DeleteSkill(id);
    if (hero.m_nDefaultSkill == id) hero.m_nDefaultSkill = 0;
}

void Handle_Skill_SETCD(CObject_PlayerNPC& who, int id, Skip)
{
    CObject_Skill* skill = who.IsMySelf() ? who.GetSkillManager().GetSkillByID(id) : nullptr;
    if (!skill) return;
    skill->SetLastUseTime(GetMSTime());
    Announce(UIEvent::SkillCD, id, skill->GetCD());
}

// It was refused: he may try again at once.
void Handle_Skill_UseSkillResult(CObject_PlayerMySelf& hero, int id)
{
    if (CObject_Skill* skill = hero.GetSkillManager().GetSkillByID(id))
        skill->SetLastUseTime(GetMSTime() - skill->GetCD());
}

void Handle_SetPKMode(CObject_PlayerMySelf& hero, int mode)
{
    constexpr int attribute = 48;
    hero.SetAttrib(attribute, mode);
}

struct Placed {
    int cell = -1;
    SkillBar::Cell what;
};

// After a lost line it may tell what lay there before he changed it: that is said again.
void Handle_SYS_ShortBox(CObject_PlayerMySelf& hero, const std::vector<Placed>& placed)
{
    SkillBar& bar = RoleData<SkillBar>();
    for (const auto& [cell, what] : placed) {
        stage::Log::line("ShowSystemSkillID: %d", int(what.id));
        if (cell < 0 || cell > SkillBar::kUsual || bar.placed[cell]) continue;
        bar.cells[cell] = what;
        if (what.kind != SkillBar::Skill || what.id < 0) continue;
        if (cell == SkillBar::kUsual) hero.m_nDefaultSkill = int(what.id);
        const CObject_Skill* skill = hero.GetSkillManager().GetSkillByID(int(what.id));
        RetainSkillTexture(int(what.id), skill ? skill->GetLevel() : 1);
    }
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Skill_Use, 0, Ignored, "%l%d%l%d%d%d", "%d%d%d%d%d"},
    {CMD_Skill_Learn, 1, Ignored, "%d%d", "%d%d"},
    {CMD_Skill_List, 2, On<Handle_Skill_List>, "", "%[%d%d%d%d%d%d%d]"},
    {CMD_Skill_Upgrade, 3, On<Handle_Skill_Upgrade>, "%d", "%d%d", SENT::Once},
    {CMD_Skill_Action, 4, On<Handle_Skill_Action>, "", "%l%l%d%d"},
    {CMD_Skill_Damage, 5, On<Handle_Skill_Damage>, "", "%d%l%l%d%d"},
    {CMD_13574, 6, Ignored, "", "%l%d%d"},
    {CMD_Skill_EndSing, 7, Ignored, "", "%l%d"},
    {CMD_Skill_ChangeExp, 8, On<Handle_Skill_ChangeExp>, "", "%d%d"},
    {CMD_Skill_Hit_Action, 10, On<Handle_Skill_Hit_Action>, "", "%l"},
    {CMD_Skill_Dodge, 11, On<Handle_Skill_Dodge>, "", "%l"},
    {CMD_Skill_Crit, 12, On<Handle_Skill_Crit>, "", "%l"},
    {CMD_Skill_LostTarget, 13, On<Handle_Skill_LostTarget>, "%l", "%l"},
    {CMD_Skill_SETCD, 16, On<Handle_Skill_SETCD>, "", "%l%d%d"},
    {CMD_SetPKMode, 17, On<Handle_SetPKMode>, "%d", "%d"},
    {CMD_FindTarget, 20, On<Handle_FindTarget>, "", "%l%d"},
    {CMD_SetShortBox, 22, Ignored, "%d%d%l", "", SENT::Surely},
    {CMD_SYS_ShortBox, 23, On<Handle_SYS_ShortBox>, "", "%[%d%d%l]"},
    {CMD_DeleteSkill, 25, On<Handle_DeleteSkill>, "", "%d"},
    {CMD_OpenSkill, 26, Ignored, "%d%d", "%d"},
    {CMD_Skill_Upgrade_By_YB, 27, Ignored, "%d", "%d", SENT::Once},
    {CMD_Skill_UseSkillResult, 28, On<Handle_Skill_UseSkillResult>, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModSkill, kCmds);

// The own player uses a skill

void CModSkill::OnUseSkill(int64_t caster, int skill, int64_t target, int x, int y)
{
    Request_Skill_Use({.caster = caster, .skill = skill, .target = target, .tile = {x, y}});
}

static void Cast(CObject_PlayerMySelf& hero, const SSkillCast& cast)
{
    HudData& hud = RoleData<HudData>();
    const _DBC_SKILL* row = Row<_DBC_SKILL>(cast.skill);
    hero.m_HeldHit.reset();
    if (row && row->clientFirst == 1) {
        PlaySelfActor(cast);
        PlaySelfSenceEffect(cast);
        PlaySelfFlyEffect(cast);
        if (row->hitEffect > 0 && row->flyEffect > 0)
            hero.m_HeldHit = cast;
        else
            PlaySelfHitEffect(cast);
    }
    Send<CMD_Skill_Use>(cast.caster, cast.skill, cast.target, cast.tile.x, cast.tile.y, hero.GetDirINT());
    if (hud.armedSkill == cast.skill) hud.armedSkill = hero.m_nAutoSkill = -1;
    if (CObject_Skill* skill = hero.GetSkillManager().GetSkillByID(cast.skill))
        skill->SetLastUseTime(GetMSTime(), false);
    if (cast.target > 0 && row && row->repeats == 0 && !hud.fightsByHimself) hero.SetAutoAttack(false);
}

int CModSkill::Request_Skill_Use(const SSkillCast& cast)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return 0;
    const CObject_Skill* skill = hero->GetSkillManager().GetSkillByID(cast.skill);
    if (!skill) {
        Notice(kSkillNotLearnt);
        return 1;
    }
    const _DBC_SKILL* row = skill->GetTemplate();
    const auto use = skill->IsCanUseSkill(true);
    if (use == CObject_Skill::Usable) Cast(*hero, cast);
    if (!row || GetMSTime() - skill->GetLastUseTime() < row->coolDown) return 0;
    const bool waits = use == CObject_Skill::CoolingDown && row->release == RELEASE_Target;
    if (use == CObject_Skill::NoMp || (waits && hero->GetJob() == JOB_Warrior))
        Request_Skill_NearAttack(cast.target);
    else if (waits && cast.skill != hero->m_nDefaultSkill)
        hero->OnClickSkillBox(hero->m_nDefaultSkill);
    return 0;
}

int CModSkill::Request_Skill_NearAttack(int64_t target)
{
    constexpr int armed = 11, unarmed = 12;
    CObject_PlayerMySelf* hero = GetHero();
    CObject_Skill* skill = hero ? hero->GetSkillManager().GetSkillByID(0) : nullptr;
    if (!skill || skill->IsCanUseSkill(true) != CObject_Skill::Usable) return -1;
    Send<CMD_Skill_LostTarget>(target);
    const CObject* who = CObjectManager::GetMe()->FindServerObject(target);
    hero->SendAttackCommand({.skill = 0, .target = who ? who->GetID() : -1});
    PlaySelfHitEffect({.caster = hero->GetServerID(), .skill = 0, .target = target});
    const CObject_Bag* worn = CObject_Bag::GetBag(BAG_Equipment);
    PlaySpecialSound(worn && worn->GetItemByUIPos(WORN_Weapon) ? armed : unarmed);
    skill->SetLastUseTime(GetMSTime());
    return 1;
}

int CModSkill::Request_SetPkMode(int mode) { return Send<CMD_SetPKMode>(mode); }

// What the server has placed itself before the first scene needn't go back.
int CModSkill::Request_SetShortBox(int cell, int kind, int64_t id)
{
    const CWorldManager* world = CWorldManager::GetMe();
    if (!world || world->GetMapID() < 0) return -1;
    if (cell >= 0 && cell <= SkillBar::kUsual) RoleData<SkillBar>().placed[cell].Begin();
    return Send<CMD_SetShortBox>(cell, kind, id);
}

int CModSkill::Request_Skill_List() { return Send<CMD_Skill_List>(); }

int CModSkill::Request_Skill_Learn(int skill, int value) { return Send<CMD_Skill_Learn>(skill, value); }

int CModSkill::Request_Skill_Upgrade(int skill) { return Send<CMD_Skill_Upgrade>(skill); }

int CModSkill::Request_Skill_Upgrade_By_YB(int skill) { return Send<CMD_Skill_Upgrade_By_YB>(skill); }

int CModSkill::Request_OpenSkill(int skill, int value) { return Send<CMD_OpenSkill>(skill, value); }

void CModSkill::OnPlaySelfHitEffect(int64_t caster, int skill, int64_t target, int x, int y)
{
    PlaySelfHitEffect({.caster = caster, .skill = skill, .target = target, .tile = {x, y}});
}
