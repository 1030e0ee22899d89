// What one sees of a skill before the server has answered, when its row allows that.
#pragma once

class CObject_PlayerNPC;
struct SSkillCast;
struct SSurfaceRequest;

constexpr int kMissileSpeed = 60, kEffectSpeed = 80; // as the server counts speeds

bool HasShown(int64_t caster, int skill); // the own player did, before the server answered

// Also what others do.
void PlayAction(CObject_PlayerNPC& caster, const SSkillCast& cast); // the caster's own movement
void ShowEffect(CObject_PlayerNPC* on, const SSurfaceRequest& effect);
void ShowOnGround(CObject_PlayerNPC& caster, SSurfaceRequest effect);

void PlaySelfActor(const SSkillCast& cast);
void PlaySelfSenceEffect(const SSkillCast& cast);
void PlaySelfFlyEffect(const SSkillCast& cast);
void PlaySelfHitEffect(const SSkillCast& cast);
