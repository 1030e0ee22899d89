#include "SkillShow.h"

#include "Engine/Base/Records/Skill.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Skill/SkillRules.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/Surface.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

namespace {

constexpr int kKeepTime = 400; // milliseconds
constexpr int kSoundOnly = 1;  // an effect that one only hears

CObject_PlayerNPC* Find(int64_t id) { return CObjectManager::GetMe()->FindServerObject<CObject_PlayerNPC>(id); }

const _DBC_SKILL* RowOf(const SSkillCast& cast)
{
    const auto* row = Row<_DBC_SKILL>(cast.skill);
    if (!row) stage::Log::line("pSkillActor failed！");
    return row && row->clientFirst == 1 ? row : nullptr;
}

} // namespace

bool HasShown(int64_t caster, int skill)
{
    const auto* row = Row<_DBC_SKILL>(skill);
    return GetHero() && GetHero()->GetServerID() == caster && row && row->clientFirst == 1;
}

void ShowEffect(CObject_PlayerNPC* on, const SSurfaceRequest& effect)
{
    constexpr int hit = 16, womanHit = 17;
    if (!on || effect.effect <= 0) return;
    if (effect.effect == kSoundOnly)
        PlaySpecialSound(on->GetSex() == 1 ? womanHit : hit);
    else
        on->GetSurfaceMgr().AddEffect(effect);
}

void ShowOnGround(CObject_PlayerNPC& caster, SSurfaceRequest effect)
{
    constexpr int firstOfMap = 50'001;
    effect.onGround = true;
    if (effect.effect < firstOfMap) return ShowEffect(&caster, effect);
    const stage::Vec place = InScene(CentreOf(effect.tile));
    PlayTousleEffect(effect.effect, &caster, {.place = {place.x, place.y}, .atCreature = false});
}

void PlayAction(CObject_PlayerNPC& caster, const SSkillCast& cast)
{
    const auto* row = Row<_DBC_SKILL>(cast.skill);
    CObject_PlayerMySelf* hero = caster.IsMySelf() ? GetHero() : nullptr;
    if (hero && row && row->forgotten && hero->m_nAutoSkill == cast.skill) hero->m_nAutoSkill = -1;
    if (hero && IsUltimateSkill(cast.skill)) CObject_PlayerNPC::OnCamShake();
    const CObject_PlayerNPC* target = Find(cast.target);
    const tagPOINT tile = cast.tile != tagPOINT{} ? cast.tile : target ? target->GetTile() : caster.GetTile();
    caster.SendAttackCommand({.skill = cast.skill, .target = target ? target->GetID() : -1, .at = CentreOf(tile)});
}

void PlaySelfActor(const SSkillCast& cast)
{
    const auto* row = RowOf(cast);
    CObject_PlayerNPC* caster = Find(cast.caster);
    if (!row || !caster || !caster->GetSkillManager().GetOrCreateSkill(cast.skill, 1)) return;
    PlayAction(*caster, cast);
    caster->PlaySound(row->sound);
}

void PlaySelfSenceEffect(const SSkillCast& cast)
{
    const auto* row = RowOf(cast);
    CObject_PlayerNPC* caster = Find(cast.caster);
    const CObject_Skill* skill = caster ? caster->GetSkillManager().GetSkillByID(cast.skill) : nullptr;
    const auto* level = skill ? skill->GetSkillLevelInfo() : nullptr;
    if (!row || !level) return;
    ShowOnGround(*caster, {.type = row->type,
                           .effect = level->effect,
                           .keepTime = kKeepTime,
                           .tile = cast.tile,
                           .flySpeed = kEffectSpeed});
}

void PlaySelfFlyEffect(const SSkillCast& cast)
{
    const auto* row = RowOf(cast);
    if (!row) return;
    const bool flies = row->flyKind == 2 || row->flyKind == SURFACE_Flying;
    ShowEffect(Find(flies ? cast.caster : cast.target), {.type = row->flyKind,
                                                         .effect = row->flyEffect,
                                                         .keepTime = kKeepTime,
                                                         .target = cast.target,
                                                         .flySpeed = flies ? kMissileSpeed : kEffectSpeed});
}

void PlaySelfHitEffect(const SSkillCast& cast)
{
    if (const auto* row = RowOf(cast))
        ShowEffect(Find(cast.target), {.type = SURFACE_Once,
                                       .effect = row->hitEffect,
                                       .keepTime = kKeepTime,
                                       .target = cast.target,
                                       .flySpeed = kEffectSpeed});
}
