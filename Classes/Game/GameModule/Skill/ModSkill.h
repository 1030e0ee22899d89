// Skills, buffs and the damage they do.
#pragma once

struct SSkillCast;

class CModSkill {
public:
    void OnUseSkillNearAttack(int64_t target) { Request_Skill_NearAttack(target); }

    // ModSkill.cpp
    int Request_Skill_Use(const SSkillCast& cast); // of the own player, who shows it at once
    int Request_Skill_NearAttack(int64_t target);  // the attack that needs no skill; -1 when he can't
    int Request_SetPkMode(int mode);
    int Request_SetShortBox(int cell, int kind, int64_t id); // see SkillBar
    int Request_Skill_List();
    int Request_Skill_Learn(int skill, int value);
    int Request_Skill_Upgrade(int skill);
    int Request_Skill_Upgrade_By_YB(int skill); // for ingots
    int Request_OpenSkill(int skill, int value);
    void OnUseSkill(int64_t caster, int skill, int64_t target, int x, int y);
    void OnPlaySelfHitEffect(int64_t caster, int skill, int64_t target, int x, int y);
};
CModSkill* ModSkill();
