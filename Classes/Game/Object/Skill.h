// The skills of one character.
#pragma once
#include "Game/Object/ObjectCommand.h"

class CObject_PlayerNPC;
struct _DBC_SKILL;
struct _DBC_SKILL_LEVEL;

class CObject_Skill {
public:
    CObject_Skill(CObject_PlayerNPC& owner, int id) : m_Owner(owner), m_nID(id) {}
    int GetSkillID() const { return m_nID; }
    int GetLevel() const { return m_nLevel; }
    void SetLevel(int);
    int GetDistance() const; // in tiles
    const _DBC_SKILL* GetTemplate() const;
    const _DBC_SKILL_LEVEL* GetSkillLevelInfo() const; // null without a row

    enum USE { Usable = 1, CoolingDown, NoMp, NoRage, CommonCoolDown, Forbidden, NoCaster, NotLearnt = 9 };
    USE IsCanUseSkill(bool show) const; // show: tells the player why not
    void SetLastUseTime(int64_t);

private:
    [[maybe_unused]] CObject_PlayerNPC& m_Owner;
    int m_nID, m_nLevel = 0;
};

class CSkillManager {
public:
    explicit CSkillManager(CObject_PlayerNPC& owner) : m_Owner(owner) {}
    bool IsLearn(int id) const { return GetSkillByID(id); }
    CObject_Skill* GetSkillByID(int id) const; // null: not learnt
    CObject_Skill* AddSkill(int id, int exp, int level);
    CObject_Skill* GetOrCreateSkill(int id, int level);
    void DeleteSkill(int id);
    void UseSkill(int id, int64_t target, fVector3 at, bool critical = false);
    void StopAllSkill();
    void Tick();

    bool IsCanBreakAttack() const { return m_bCanBreak; }
    void SetBreakAttack(bool can) { m_bCanBreak = can; }

private:
    [[maybe_unused]] CObject_PlayerNPC& m_Owner;
    std::map<int, std::unique_ptr<CObject_Skill>> m_Skills;
    bool m_bCanBreak = true;
};
