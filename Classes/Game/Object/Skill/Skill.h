// The skills of one character.
#pragma once
#include "Game/Object/World/ObjectCommand.h"

class CObject_PlayerNPC;
struct _DBC_SKILL;
struct _DBC_SKILL_LEVEL;

// One use of a skill, with whom it comes from and whom it is meant for, by their server ids. 0: nobody, the tile
// counts.
struct SSkillCast {
    int64_t caster = 0;
    int skill = 0;
    int64_t target = 0;
    tagPOINT tile{};
};

class CObject_Skill {
public:
    CObject_Skill(CObject_PlayerNPC& owner, int id) : m_Owner(owner), m_nID(id) {}
    int GetSkillID() const { return m_nID; }
    int GetLevel() const { return m_nLevel; }
    void SetLevel(int);
    int GetSkillExp() const { return m_nExp; }
    void SetSkillExp(int exp) { m_nExp = exp; }
    const _DBC_SKILL* GetTemplate() const;
    const _DBC_SKILL_LEVEL* GetSkillLevelInfo() const; // null without a row
    int GetDistance() const;                           // in tiles
    int GetCD() const;                                 // milliseconds
    int GetSkillIcon() const;
    int GetMaxExp() const; // for the next level; 0 at the last

    // From the table of upgrades; -1 without a row.
    int GetMaxLevel() const;
    int GetUpgradeExp() const;
    int GetCostExp() const;
    int GetRate() const;

    enum USE { Usable = 1, CoolingDown, NoMp, NoRage, CommonCoolDown, Forbidden, NoCaster, NotLearnt = 9 };
    USE IsCanUseSkill(bool show) const;                   // show: tells the player why not
    void SetLastUseTime(int64_t, bool isAnswered = true); // the common cool-down of all skills begins, too
    void OnLost();                                        // what the server hasn't answered was no use
    int64_t GetLastUseTime() const { return m_nLastUseTime; }
    void UseSkill(int64_t target); // the caster's side of it: he turns, strikes or casts, and it flashes

private:
    void Face(const CObject_PlayerNPC& target) const;
    void DrawAction(const _DBC_SKILL_LEVEL&) const;
    void ShowEffect(int effect, int64_t target) const;

    CObject_PlayerNPC& m_Owner;
    int m_nID, m_nLevel = 0, m_nExp = 0;
    int64_t m_nLastUseTime = 0;
    bool m_bAnswered = true;
    static inline int64_t m_nLastCommonUseTime = 0;
};

class CSkillManager {
public:
    explicit CSkillManager(CObject_PlayerNPC& owner);
    ~CSkillManager();
    bool IsLearn(int id) const { return GetSkillByID(id); }
    CObject_Skill* GetSkillByID(int id) const;           // null: not learnt
    CObject_Skill* AddSkill(int id, int exp, int level); // null, here and below, without a template
    CObject_Skill* GetOrCreateSkill(int id, int level);  // the own player has only what he has learnt
    void DeleteSkill(int id);
    void UseSkill(int id, int64_t target);
    const std::map<int, std::unique_ptr<CObject_Skill>>& All() const { return m_Skills; }

    bool IsCanBreakAttack() const { return m_bCanBreak; }
    void SetBreakAttack(bool can) { m_bCanBreak = can; }

private:
    CObject_Skill* NewSkill(int id);

    CObject_PlayerNPC& m_Owner;
    std::map<int, std::unique_ptr<CObject_Skill>> m_Skills;
    bool m_bCanBreak = true;
};
