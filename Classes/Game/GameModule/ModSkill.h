// Skills, buffs and the damage they do.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CObject_PlayerMySelf;
class CObject_PlayerNPC;
struct SSkillCast;
struct Skip;

class CModSkill : public CBaseModule {
public:
    void Init() override;

    int Request_Skill_Use(const SSkillCast& cast); // of the own player, who shows it at once
    int Request_Skill_NearAttack(int64_t target);  // the attack that needs no skill; -1 when he can't
    int Request_SetPkMode(int mode);

    // Numbered requests
    void OnUseSkill(int64_t caster, int skill, int64_t target, int x, int y);
    void OnUseSkillNearAttack(int64_t target) { Request_Skill_NearAttack(target); }
    void OnPlaySelfHitEffect(int64_t caster, int skill, int64_t target, int x, int y);

    void Handle_Skill_Action(CObject_PlayerNPC& caster, int64_t target, int tile, int skill);
    void Handle_Skill_Damage(Skip, int64_t attacker, CObject_PlayerNPC& target, int damage, int skill);
    void Handle_Skill_Hit_Action(CObject_PlayerNPC& who);
    void Handle_Skill_Dodge(CObject_PlayerNPC& who);
    void Handle_Skill_Crit(CObject_PlayerNPC& who);

private:
    int Send_Skill_Use(const SSkillCast& cast, int direction);
    void Cast(CObject_PlayerMySelf& hero, const SSkillCast& cast);
};
CModSkill* ModSkill();
