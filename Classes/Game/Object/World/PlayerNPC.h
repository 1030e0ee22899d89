// Monsters, NPCs, pets and companions, and the base of all players: life, names, target, state and skills.
#pragma once
#include "Game/Object/World/Character.h"

class CBloodProcess;
class CNPCHeadTip;
class CNPCName;
class CSkillManager;
class CSurfaceMgr;
struct _DBC_NPC_TEMPLATE;

class CObject_PlayerNPC : public CObject_Character {
    KERNEL_CLASS(CObject_PlayerNPC)

    CObject_PlayerNPC();
    ~CObject_PlayerNPC() override;
    void Initial(void*) override;
    void CreateRenderInterface() override;
    void SetPosition(fVector3) override;
    const _DBC_NPC_TEMPLATE* GetTemplate() const; // null for players and companions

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
    bool IsDelete() const;                                         // its corpse has lain long enough
    void ReceiveDamage(const CObject_PlayerNPC& attacker, int by); // without the server: nobody calls it yet
    void SetGod(bool god) { m_bGod = god; }                        // nothing hurts it

    // Who it is. What stands over its head follows by itself.
    const std::string& GetCharName() const { return m_CharName; }
    void SetCharName(const std::string& name) { Show(m_CharName, name); }
    const std::string& GetShowName() const { return m_ShowName; }
    virtual void SetShowName(const std::string&);                   // a player's has colours and lines
    const std::string& GetInforName() const { return m_InforName; } // of a stall: what it offers
    void SetInforName(const std::string& name) { m_InforName = name; }
    int GetNameColor() const { return m_nNameColor; }                        // -1: as its kind has it
    void SetNameColor(int colour) { Show(m_nNameColor, colour & 0xFFFFFF); } // red in the lowest byte
    int GetLineColor() const { return m_nLineColor; } // of a player's first line, 0xRRGGBB; -1: as his name says
    int GetLevel() const { return m_nLevel; }
    virtual void SetLevel(int level) { Show(m_nLevel, int(int16_t(level))); }
    int GetVipLevel() const { return m_nVipLevel; }
    void SetVipLevel(int level) { Show(m_nVipLevel, level); }
    int GetCircle() const { return m_nCircle; } // how often he was reborn
    void SetCircle(int circle) { Show(m_nCircle, circle); }
    int GetPeeragesLevel() const { return m_nPeeragesLevel; }
    void SetPeeragesLevel(int level) { Show(m_nPeeragesLevel, level); }
    uint32_t GetTopTitles() const { return m_nTopTitles; }
    void SetTopTitles(uint32_t titles) { Show(m_nTopTitles, titles); }
    const std::string& GetTitle() const { return m_Title; }
    void SetTitle(const std::string&, bool picture = false);
    bool IsTitlePicture() const { return m_bTitlePicture; }
    const std::string& GetFactionName() const { return m_FactionName; }
    void SetFactionName(const std::string& name) { Show(m_FactionName, name); }
    bool HasRedFaction() const { return m_bRedFaction; }
    void NameFaction(const std::string& name) // news of it
    {
        Show(m_bRedFaction, true);
        SetFactionName(name);
    }
    int GetPKValue() const { return m_nPKValue; }
    void SetPKValue(int value) { m_nPKValue = value; }
    void SetHeadTip(int tip) { m_nHeadTip = tip; } // 1 to 3: a mark over the head

    int GetSex() const { return m_nSex; }
    void SetSex(int sex) { m_nSex = sex; }
    int GetJob() const { return m_nJob; }
    void SetPlayerJob(int job) { m_nJob = job; }
    int64_t GetOwnerID() const { return m_nOwnerID; } // the player whose pet or companion it is
    void SetOwnerID(int64_t id) { m_nOwnerID = id; }
    bool IsMine() const;     // of the own player
    bool IsStranger() const; // another player or his companion, and no monster that looks like one
    int GetGuildID() const { return m_nGuildID; }
    void SetGuildID(int id) { m_nGuildID = id; }
    int GetTeamID() const { return m_nTeamID; } // below 1: he is in none
    void SetTeamID(int id) { m_nTeamID = id; }
    int GetCampMod() const { return m_nCamp; }
    void SetCampMod(int camp) { m_nCamp = camp; }
    int GetCommom() const { return m_nCommon; } // 1: who fights for his guild spares him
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
    void UpdateHitBody(); // it is hit, and stands again
    void SetVisible(bool) override;
    void SetBodyColor(int colour); // 0xRRGGBB, as poison shows; 0: its own
    bool IsTinted() const { return m_bTinted; }
    void SetSelected(bool);
    void SetCloak(bool);
    void TickCovering(); // whether somebody stands before it
    bool IsWeapon() const { return m_pRenderInterface && m_pRenderInterface->GetPart(tEntityNode::Weapon); }
    virtual void SetSwingActor(int id, bool) { m_nSwingActorID = id & 0xFFFF; }
    virtual void RidePetOn(int) {}
    virtual void RidePetDown() {}
    void RideOnOrDown(int ride); // below 1: down
    virtual void SetCurrentRideID(int) {}
    virtual int GetCurrentRideID() const { return 0; }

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
    static void OnCamShake();
    void PlayNuEffect(); // his anger flies to the own player
    void FaceToPlayer(); // for ten seconds, while it has nothing to do: nobody wants it yet
    void GirlMove();     // to the own player

    CSkillManager& GetSkillManager() const { return *m_pSkillManager; }
    CSurfaceMgr& GetSurfaceMgr() { return *m_pSurfaceMgr; }
    CBloodProcess* GetBloodProcess() const { return m_pBlood.get(); } // null without a bar: talking NPCs and stalls

    static inline int m_ShaBaKeFactionID = 0; // the guild that holds the castle

protected:
    TILE_LIST StandsAmong() const override { return LIST_Npcs; }
    void CharacterLogic_OnStopped(bool standUp) override;
    void Tick_Idle(int elapsed) override;
    void Tick_UpdateEffect() override;
    void Tick_BloodNum() override;
    void TickHeadTip() override;
    SBody Filled(const SBody&) const; // with the action and the direction that it has
    void DrawCloud();
    void LieDown();        // after a dead body has been drawn
    virtual void OnFall(); // once for each death
    bool IsKilledByHero() const;
    void NameChanged(); // or anything else that stands over the head
    template <class T> void Show(T& value, const T& now)
    {
        if (std::exchange(value, now) != now) NameChanged();
    }

    template <class R>
    SAnimation Dress(const R& row, const ActionCells& cells, const SBody& body, SENCELAYER layer) const
    {
        SAnimation dress = GetFaceAnimation(cells, row.folder, body.action, body.direction);
        dress.anew = body.anew;
        dress.keepSeconds = row.keep;
        dress.layer = layer;
        if (body.mode == RES_Load) dress.whenLoaded = Redraw;
        dress.loadedKey = GetServerID();
        return dress;
    }
    static void Redraw(int64_t owner, int64_t mode); // a picture has come, or can't

    std::string m_CharName, m_ShowName;
    int m_nLineColor = -1, m_nSex = 0, m_nJob = 0, m_nFootPrintID = 0;
    bool m_bRun = true;

private:
    void DrawGirl(const SBody&);
    void ShowThrough();
    void StopFaceToPlayer();
    void HpChanged() const;
    void Die();
    void StartToDead();
    void Rebirth();
    void OnHitEffect();

    std::vector<int> m_Buffs;
    const _DBC_NPC_TEMPLATE* m_pTaken = nullptr; // from which it has its first values
    std::string m_Title, m_FactionName, m_InforName;
    bool m_bRedFaction = false;
    bool m_bTitlePicture = false, m_bCloak = false, m_bCovered = false, m_bGod = false, m_bFalls = false;
    bool m_bTinted = false;
    int m_nHp = 0, m_nMaxHp = 0, m_nMp = 0, m_nMaxMp = 0;
    int m_nLevel = 0, m_nVipLevel = 0, m_nCircle = 0, m_nPeeragesLevel = 0, m_nPKValue = 0, m_nNameColor = -1;
    uint32_t m_nTopTitles = 0, m_nState = 0;
    int m_nGuildID = 0, m_nTeamID = 0, m_nCamp = -1, m_nCommon = -1, m_nMerit = 0, m_nRobot = 0, m_nHeadTip = -1;
    int64_t m_nOwnerID = 0, m_nLastAttackID = -1, m_nDeathTime = -1;
    int m_nLastSkill = -1, m_nTargetID = -1, m_nKills = 0;
    int64_t m_nFacesSince = 0; // the player; 0: it doesn't
    int m_nOwnDirection = 0;

    std::unique_ptr<CSkillManager> m_pSkillManager;
    std::unique_ptr<CSurfaceMgr> m_pSurfaceMgr;
    std::unique_ptr<CNPCName> m_pName;
    std::unique_ptr<CNPCHeadTip> m_pHeadTip;
    std::unique_ptr<CBloodProcess> m_pBlood;
};
