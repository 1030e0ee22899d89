// When a skill can be used.
#pragma once
#include "Game/Object/Skill/Skill.h"

// Where a skill goes, by its row: a button for it uses it so.
enum RELEASE { RELEASE_Target = 0, RELEASE_Place = 2, RELEASE_Self = 3, RELEASE_Direct = 4 };

// Skills that are more than their rows say, and buttons that look like skills.
enum SKILL : int {
    SKILL_Piercing = 3, // this and the next one take the place of the usual blow
    SKILL_Wide = 4,
    SKILL_Capture = 5,
    SKILL_Charge = 6,
    SKILL_Fireball = 7,
    SKILL_Shove = 8,
    SKILL_Thunder = 9,
    SKILL_Transfer = 10,
    SKILL_Burst = 11,
    SKILL_Blaze = 12,
    SKILL_IceStorm = 16,
    SKILL_Poison = 19,
    SKILL_Fire = 20,
    SKILL_Pet = 21,
    SKILL_StrongerPet = 27,
    SKILL_Dig = 46,
    SKILL_WarriorsRage = 56, // these three need all of it, see IsUltimateSkill
    SKILL_MagesRage = 57,
    SKILL_TaoistsRage = 58,
    SKILL_BasicAttack = 999,
    SKILL_CallHero = 1000,
};

// In milliseconds.
int GetSkillCD(const _DBC_SKILL* skill, const _DBC_SKILL_LEVEL* level);

struct SSkillUse {
    const _DBC_SKILL* skill = nullptr;
    const _DBC_SKILL_LEVEL* level = nullptr;
    int64_t sinceLast = 0, sinceAny = 0; // milliseconds since this skill, and since any
    struct Caster {
        int mp = 0;
        uint32_t states = 0;
        bool enraged = false; // as ultimate skills need it
    };
    std::optional<Caster> caster; // none: he has left
};
CObject_Skill::USE IsCanUseSkill(const SSkillUse& use);
constexpr bool IsUltimateSkill(int skill) { return skill >= SKILL_WarriorsRage && skill <= SKILL_TaoistsRage; }
