// Everything in the world that is alive: NPCs and monsters, players, companions. It runs one command after the other.
#pragma once
#include "Game/Object/Object.h"
#include "Game/Object/ObjectCommand.h"

class CObject_PlayerNPC;
class CUIObject;
struct _DBC_MONSTER_TEMPLATE;

enum ACTION_STATE {
    ACTION_Idle,
    ACTION_Run,
    ACTION_Attack,
    ACTION_Magic,
    ACTION_Dead,
    ACTION_Sit,
    ACTION_Practice,
    ACTION_BeAttacked,
    ACTION_Walk,
};

enum ENUM_CHARACTER_LOGIC {
    LOGIC_Idle,
    LOGIC_Action,
    LOGIC_Move,
    LOGIC_MagicCharge,
    LOGIC_MagicChannel,
    LOGIC_MagicSend,
    LOGIC_Ability,
    LOGIC_Dead,
    LOGIC_Stall,
    LOGIC_Attack,
    LOGIC_Practice_Sit,
};

// Where the pictures of a body come from.
enum RES_MODE {
    RES_Fetch = 0,  // what must still be downloaded gives way to a placeholder
    RES_Load = 1,   // the body asks again when they are there
    RES_Cached = 3, // what isn't loaded gives way to a placeholder
};
enum BODY_PART { BODY_All, BODY_Clothes, BODY_Weapon, BODY_Ride, BODY_Swing };

// How a body is drawn anew. Without an action or a direction it keeps its own.
struct SBody {
    int action = -1, direction = -1;
    std::function<void()> whenOver; // the end of an action that plays once
    bool anew = false;
    RES_MODE mode = RES_Load;
    BODY_PART part = BODY_All;
};

class CObject_Character : public CObject_Dynamic {
    KERNEL_CLASS(CObject_Character)

    CObject_Character();
    ~CObject_Character() override;
    void Initial(void*) override;
    void Tick() override;
    void Release() override;
    bool CanbeSelect() const override { return true; }

    NPC_TYPE GetNpcType() const override { return m_NpcType; }
    void SetNpcType(NPC_TYPE type) { m_NpcType = type; }
    int GetTemplateID() const { return m_nTemplateID; } // its row, in the table of its kind
    void SetTemplateID(int id) { m_nTemplateID = id; }

    void SetPosition(fVector3) override;
    virtual void ChangeMapTile(tagPOINT /*from*/, tagPOINT /*to*/) {}
    void SetSpeed(int server);                // as the server counts it: milliseconds for a tile
    int GetSpeed() const { return m_nSpeed; } // map points in a second
    virtual bool IsRun() const { return true; }
    virtual void SetRunFlag(bool /*run*/) {}
    virtual bool IsDie() const { return m_bDead; }
    virtual void SetDead(bool dead) { m_bDead = dead; }
    virtual bool HasState(int) const { return false; }

    // Its body
    virtual void UpdateBody(const SBody&) {}
    void SetFaceDir(int action, float angle);
    using CObject::SetFaceDir;
    int GetCurrentAction() const { return m_nAction; }
    virtual void SetActorID(int); // with the effect around the body in its upper half
    int GetActorID() const { return m_nActorID; }
    virtual void SetCharModelEffectID(int);
    int GetCharModelEffectID() const { return m_nBodyEffectID; }
    void SetWeaponActorID(int id) { m_nWeaponActorID = id; }
    int GetWeaponActorID() const { return m_nWeaponActorID; }
    void SetWeaponEffectID(int id) { m_nWeaponEffectID = id; }
    int GetWeaponEffectID() const { return m_nWeaponEffectID; }
    int GetRideActorID() const { return m_nRideActorID; }
    int GetSwingActor() const { return m_nSwingActorID; }
    void SetMagicWeaponActor(int id) { m_nMagicWeaponActorID = id; }
    int GetMagicWeaponActor() const { return m_nMagicWeaponActorID; }
    bool IsOnRideStatus() const { return m_pRenderInterface && m_pRenderInterface->IsOnRideStatus(); }
    void SetNoRes(int state) { m_nNoRes = state; }
    float GetModelHigh() const; // for what stands over the head
    float GetModelWith() const;
    void CreateRenderInterface() override;

    // What it does
    bool PushCommand(const SCommand_Object&) override;
    bool OnCommand(const SCommand_Object&) override;
    bool IsLogicReady(int logicCount) const;
    ENUM_CHARACTER_LOGIC CharacterLogic_Get() const { return m_Logic; }
    bool IsLogicStopped() const { return m_bLogicStopped; }
    void CharacterLogic_Stop(bool standUp);
    virtual void CharacterStop_AllCommand() {}
    void OnMoveStop();
    void CleanupLogicCommandList();
    void StandUp();
    void Sit();
    virtual void SitPractice() {} // after a minute without anything to do
    virtual bool IsCanBreakAttack() const { return true; }
    virtual void SetBreakAttack(bool) {}
    virtual bool SendAttackCommand(const SCommand_Object& attack, bool immediately = false);
    void SetFightState(bool on) { m_nFightTime = on ? 5'000 : 0; }
    bool IsFighting() const { return m_nFightTime > 0; }
    void SetLogicSpeed(float);

    void Talk(const std::string& text); // a bubble over its head

protected:
    virtual void CharacterLogic_OnStopped(bool standUp);
    virtual void Tick_Idle(int elapsed);
    virtual void Tick_UpdateEffect() {}
    virtual void Tick_Skill() {}
    virtual void Tick_BloodNum() {}
    virtual void TickHeadTip() {}
    virtual void Attack(const SCommand_Object&) {}

    int m_nAction = ACTION_Idle;
    int m_nActorID = -1, m_nBodyEffectID = -1, m_nWeaponActorID = -1, m_nWeaponEffectID = -1, m_nRideActorID = -1;
    int m_nSwingActorID = -1, m_nMagicWeaponActorID = -1;
    int m_nNoRes = 0;
    int m_nSpeed = 0;

private:
    NPC_TYPE m_NpcType = NPC_Player;
    int m_nTemplateID = 0;
    bool m_bDead = false, m_bLogicStopped = false;
    ENUM_CHARACTER_LOGIC m_Logic = LOGIC_Idle;
    int m_nFightTime = 0;
};

// By the monster's template. All false without a row.
bool g_IsPersonMonster(int monster); // it looks and moves like a person
bool g_IsBossMonster(int monster);
bool g_IsShowTarget(int monster);
