// Monsters, NPCs, pets and companions, and the base of all players: life, names, target, state and skills.
#pragma once
#include "Game/Object/Character.h"

class CBloodProcess;
class CNPCHeadTip;
class CNPCName;
class CSkillManager;
class CSurfaceMgr;

class CObject_PlayerNPC : public CObject_Character {
    KERNEL_CLASS(CObject_PlayerNPC)

    CObject_PlayerNPC();
    ~CObject_PlayerNPC() override;
    void Initial(void*) override;
    void CreateRenderInterface() override;
    void SetPosition(fVector3) override;

    // Life
    int GetHp() const { return m_nHp; }
    virtual void SetHp(int);
    int GetMaxHp() const { return m_nMaxHp; }
    virtual void SetMaxHp(int);
    int GetMp() const { return m_nMp; }
    virtual void SetMp(int);
    int GetMaxMp() const { return m_nMaxMp; }
    virtual void SetMaxMp(int);
    bool IsDie() const override;
    void SetDead(bool) override;
    bool IsDelete() const; // its corpse has lain long enough

    // Who it is. What stands over its head follows by itself.
    const std::string& GetCharName() const { return m_CharName; }
    void SetCharName(const std::string&);
    const std::string& GetShowName() const { return m_ShowName; }
    void SetShowName(const std::string&); // with colours and lines
    int GetNameColor() const { return m_nNameColor; }
    void SetNameColor(int colour); // red in the lowest byte
    int GetLevel() const { return m_nLevel; }
    virtual void SetLevel(int);
    int GetVipLevel() const { return m_nVipLevel; }
    void SetVipLevel(int);
    int GetCircle() const { return m_nCircle; } // how often he was reborn
    void SetCircle(int);
    int GetPeeragesLevel() const { return m_nPeeragesLevel; }
    void SetPeeragesLevel(int);
    uint32_t GetTopTitles() const { return m_nTopTitles; }
    void SetTopTitles(uint32_t);
    const std::string& GetTitle() const { return m_Title; }
    void SetTitle(const std::string&, bool picture = false);
    bool IsTitlePicture() const { return m_bTitlePicture; }
    const std::string& GetFactionName() const { return m_FactionName; }
    void SetFactionName(const std::string&);
    int GetPKValue() const { return m_nPKValue; }
    void SetPKValue(int);
    void SetHeadTip(int); // 1 to 3: a mark over the head

    int GetSex() const { return m_nSex; }
    void SetSex(int sex) { m_nSex = sex; }
    int GetJob() const { return m_nJob; }
    void SetPlayerJob(int job) { m_nJob = job; }
    int64_t GetOwnerID() const { return m_nOwnerID; } // the player whose pet or companion it is
    void SetOwnerID(int64_t id) { m_nOwnerID = id; }
    bool IsMine() const; // of the own player
    int GetGuildID() const { return m_nGuildID; }
    void SetGuildID(int id) { m_nGuildID = id; }
    int GetCampMod() const { return m_nCamp; }
    void SetCampMod(int camp) { m_nCamp = camp; }
    int GetCommom() const { return m_nCommon; }
    void SetCommom(int value) { m_nCommon = value; }
    int GetMerit() const { return m_nMerit; }
    void SetMerit(int merit) { m_nMerit = merit; }
    int GetRobotFlag() const { return m_nRobot; }
    void SetRobotFlag(int robot) { m_nRobot = robot; }
    int GetFootPrintID() const { return m_nFootPrintID; }
    void SetFootPrintID(int id) { m_nFootPrintID = id; }

    bool HasState(int) const override;
    uint32_t GetState() const { return m_nState; }
    virtual void SetState(uint32_t mask);
    bool IsCanMove() const;
    bool IsRun() const override { return m_bRun; }

    // Its body
    void UpdateBody(const SBody&) override;
    void UpdateModle(int action, bool anew);
    void SetVisible(bool) override;
    void SetSelected(bool);
    void SetCloak(bool);
    virtual void SetSwingActor(int id, bool redraw);
    virtual void RidePetOn(int) {}
    virtual void RidePetDown() {}
    void RideOnOrDown(int ride); // below 1: down
    virtual void SetCurrentRideID(int) {}
    virtual int GetCurrentRideID() const { return 0; }
    void SetLayerValue(int value) { m_nClass = value; }

    // Fighting
    int GetTargetID() const { return m_nTargetID; }
    virtual void SetTargetID(int);
    void SetLastAttackID(int64_t who, int skill = -1);
    int64_t GetLastAttackID() const { return m_nLastAttackID; }
    virtual void OnUnderAttack(CObject_PlayerNPC& attacker);
    void Attack(const SCommand_Object&) override;
    bool IsCanBreakAttack() const override;
    void SetBreakAttack(bool) override;
    void AddBuff(int);
    void RemoveBuff(int);
    const std::vector<int>& Buffs() const { return m_Buffs; }
    void PlaySound(int);
    void CountMonsterKill();

    CSkillManager& GetSkillManager() { return *m_pSkillManager; }
    CSurfaceMgr& GetSurfaceMgr() { return *m_pSurfaceMgr; }
    CBloodProcess* GetBloodProcess() { return m_pBlood.get(); } // null for who has no bar: talking NPCs and stalls

    static inline int m_ShaBaKeFactionID = 0; // the guild that holds the castle

protected:
    TILE_LIST StandsAmong() const override { return LIST_Npcs; }

    std::vector<int> m_Buffs;
    std::string m_CharName, m_ShowName, m_Title, m_FactionName;
    bool m_bTitlePicture = false, m_bRun = true, m_bCloak = false;
    int m_nHp = 0, m_nMaxHp = 0, m_nMp = 0, m_nMaxMp = 0;
    int m_nLevel = 0, m_nVipLevel = 0, m_nCircle = 0, m_nPeeragesLevel = 0, m_nPKValue = 0, m_nNameColor = 0xFFFFFF;
    uint32_t m_nTopTitles = 0, m_nState = 0;
    int m_nSex = 0, m_nJob = 0, m_nGuildID = 0, m_nCamp = -1, m_nCommon = -1, m_nMerit = 0, m_nRobot = 0;
    int m_nFootPrintID = 0, m_nHeadTip = -1, m_nClass = 3;
    int64_t m_nOwnerID = 0, m_nLastAttackID = -1, m_nDeathTime = -1;
    int m_nLastSkill = -1, m_nTargetID = -1;
    std::unique_ptr<CSkillManager> m_pSkillManager;
    std::unique_ptr<CSurfaceMgr> m_pSurfaceMgr;
    std::unique_ptr<CNPCName> m_pName;
    std::unique_ptr<CNPCHeadTip> m_pHeadTip;
    std::unique_ptr<CBloodProcess> m_pBlood;
};
