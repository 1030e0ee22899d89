#include "SkillShow.h"

#include "Engine/Base/Records/Skill.h"
#include "Game/Object/HudData.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/PlayerMySelf.h"
#include "Game/Object/SkillRules.h"
#include "Game/Object/Surface.h"
#include "Game/Object/WorldEffects.h"
#include "Game/Object/WorldManager.h"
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

void Show(CObject_PlayerNPC* on, const SSurfaceRequest& request)
{
    constexpr int hit = 16, womanHit = 17;
    if (!on || request.effect <= 0) return;
    if (request.effect == kSoundOnly)
        PlaySpecialSound(on->GetSex() == 1 ? womanHit : hit);
    else
        on->GetSurfaceMgr().AddEffect(request);
}

} // namespace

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
    constexpr int speed = 80, firstOfMap = 50'001;
    const auto* row = RowOf(cast);
    CObject_PlayerNPC* caster = Find(cast.caster);
    const CObject_Skill* skill = caster ? caster->GetSkillManager().GetSkillByID(cast.skill) : nullptr;
    const auto* level = skill ? skill->GetSkillLevelInfo() : nullptr;
    if (!row || !level || level->effect <= 0) return;
    if (level->effect < firstOfMap) {
        Show(caster, {.type = row->type,
                      .effect = level->effect,
                      .keepTime = kKeepTime,
                      .onGround = true,
                      .tile = cast.tile,
                      .flySpeed = speed});
    } else {
        const stage::Vec place = InScene(CentreOf(cast.tile));
        PlayTousleEffect(level->effect, caster, {.place = {place.x, place.y}, .atCreature = false});
    }
}

void PlaySelfFlyEffect(const SSkillCast& cast)
{
    constexpr int missile = 60, other = 80;
    const auto* row = RowOf(cast);
    if (!row) return;
    const bool flies = row->flyKind == 2 || row->flyKind == SURFACE_Flying;
    Show(Find(flies ? cast.caster : cast.target), {.type = row->flyKind,
                                                   .effect = row->flyEffect,
                                                   .keepTime = kKeepTime,
                                                   .target = cast.target,
                                                   .flySpeed = flies ? missile : other});
}

void PlaySelfHitEffect(const SSkillCast& cast)
{
    constexpr int speed = 80;
    if (const auto* row = RowOf(cast))
        Show(Find(cast.target), {.type = SURFACE_Once,
                                 .effect = row->hitEffect,
                                 .keepTime = kKeepTime,
                                 .target = cast.target,
                                 .flySpeed = speed});
}
