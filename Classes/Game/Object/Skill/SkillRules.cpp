#include "SkillRules.h"

#include "Engine/Base/Bits.h"
#include "Engine/Base/Records/Skill.h"
#include "Game/Object/World/PlayerNPC.h"

int GetSkillCD(const _DBC_SKILL* skill, const _DBC_SKILL_LEVEL* level)
{
    constexpr int kLeast = 500;
    if (!skill) return kLeast;
    return std::max(kLeast, int(level && level->coolDown >= 1 ? level->coolDown : skill->coolDown));
}

CObject_Skill::USE IsCanUseSkill(const SSkillUse& use)
{
    if (use.sinceLast < GetSkillCD(use.skill, use.level)) return CObject_Skill::CoolingDown;
    if (use.skill && use.sinceAny < use.skill->coolDown) return CObject_Skill::CommonCoolDown;
    if (!use.caster) return CObject_Skill::NoCaster;
    if (use.level && use.caster->mp < use.level->mp) return CObject_Skill::NoMp;
    for (const int state : {STATE_Stall, STATE_CantMoveToo, STATE_CantMove, STATE_Transformed})
        if (IsTrue(int(use.caster->states), state)) return CObject_Skill::Forbidden;
    const bool needsRage = use.skill && IsUltimateSkill(use.skill->id);
    return needsRage && !use.caster->enraged ? CObject_Skill::NoRage : CObject_Skill::Usable;
}
