// What one sees of a skill before the server has answered, when its row allows that.
#pragma once

class CObject_PlayerNPC;
struct SSkillCast;

void PlayAction(CObject_PlayerNPC& caster, const SSkillCast& cast); // the caster's own movement, also of others
void PlaySelfActor(const SSkillCast& cast);
void PlaySelfSenceEffect(const SSkillCast& cast);
void PlaySelfFlyEffect(const SSkillCast& cast);
void PlaySelfHitEffect(const SSkillCast& cast);
