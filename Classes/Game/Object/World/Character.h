// Everything in the world that is alive: NPCs and monsters, players, companions. It runs one command after the other.
#pragma once
#include "Game/Object/World/CharacterLook.h"
#include "Game/Object/World/Object.h"
#include "Game/Object/World/ObjectCommand.h"

class CTalkBubble;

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
    LOGIC_Attack,
    LOGIC_Practice_Sit,
};

// What a state does to a character. There are 31.
enum CHARACTER_STATE {
    STATE_Protected = 1,
    STATE_Mounted = 2,
    STATE_Stall = 4, // frozen, too
    STATE_InCombatToo = 6,
    STATE_CantFight = 7, // by himself
    STATE_CantMove = 8,
    STATE_CantMoveToo = 9,
    STATE_CantAct = 14,
    STATE_Transformed = 17,
    STATE_RefusesMoves = 19, // the own player's
    STATE_CantRide = 22,
    STATE_HasPet = 25,
    STATE_InCombat = 30,
};

// How a body is drawn anew. Without an action or a direction it keeps its own.
struct SBody {
    int action = -1, direction = -1;
    std::function<void()> whenOver; // the end of an action that plays once
    bool anew = false;
    RES_MODE mode = RES_Load;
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

    virtual void ChangeMapTile(tagPOINT /*from*/, tagPOINT /*to*/) {} // by walking
    void SetSpeed(int server);                                        // milliseconds for a tile
    int GetSpeed() const { return m_nSpeed; }                         // map points in a second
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
    float GetModelHigh() const; // for what stands over the head; 0 without a picture
    float GetModelWith() const;

    // What it does
    bool PushCommand(const SCommand_Object&) override;
    bool OnCommand(const SCommand_Object&) override;
    void ResetLogicCount() { m_nLogicCount = -1; } // the server counts the commands anew
    ENUM_CHARACTER_LOGIC CharacterLogic_Get() const { return m_Logic; }
    bool IsLogicStopped() const { return m_bLogicStopped; }
    void CharacterLogic_Stop(bool standUp);
    virtual void CharacterStop_AllCommand() {}
    void OnMoveStop();
    void CleanupLogicCommandList() { m_Queue.clear(); }
    void StandUp();
    void Sit() { Draw(ACTION_Sit); }
    void SetPractice() { Draw(ACTION_Practice); }
    virtual void SitPractice() {} // after a minute without anything to do
    virtual bool IsCanBreakAttack() const { return true; }
    virtual void SetBreakAttack(bool) {}
    virtual bool SendAttackCommand(const SCommand_Object& attack, bool immediately = false);
    void SetFightState(bool on) { m_nFightTime = on ? 5'000 : 0; }
    bool IsFighting() const { return m_nFightTime > 0; }
    void SetLogicSpeed(float);

    // For commands that nobody gives yet, see COMMAND.
    bool DoSimulantCommand(const SCommand_Object&); // at once, unless it casts
    bool ModifyMoveCommand(int logicCount, int points, std::span<const WORLD_POS> nodes);
    bool IsLogicReady(int logicCount) const;
    // Of a cast: its blow has fallen, and another command may end it.
    void OnAnimationHit() { m_bHit = m_Logic == LOGIC_MagicSend; }
    void OnAnimationCanBreak() { m_bCanBreak = m_Logic == LOGIC_MagicSend; }
    void OnAnimationEnd() { m_bAnimationEnded = true; }

    void Talk(const std::string& text);

protected:
    virtual void CharacterLogic_OnStopped(bool standUp);
    virtual void Tick_Idle(int elapsed);
    virtual void Tick_UpdateEffect() {}
    virtual void Tick_Skill() {}
    virtual void Tick_BloodNum() {}
    virtual void TickHeadTip() {}
    virtual void Attack(const SCommand_Object&) {}
    virtual void OnMoveStarted(const SCommand_Object&) {}
    virtual void OnMoveEnded() {}
    virtual void OnArrived() {}

    void NewActor();                         // in place of what it had, and without a picture yet
    void HoldAttack(const SCommand_Object&); // until the running one may be broken
    void ProcessLogicCommand();
    void Draw(ACTION_STATE);

    int m_nAction = ACTION_Idle;
    int m_nActorID = -1, m_nBodyEffectID = -1, m_nWeaponActorID = -1, m_nWeaponEffectID = -1, m_nRideActorID = -1;
    int m_nSwingActorID = -1, m_nMagicWeaponActorID = -1;
    int m_nSpeed = 0;

private:
    using Command = CObjectCommand_Logic;

    // Commands come in
    void TakeLogicCommand(const SCommand_Object&);
    void TakeStop(const SCommand_Object&);
    void ChangeTime(int logicCount, int by);
    void CheckMoveStop();
    void Queue(const SCommand_Object&);
    Command* FindLogicCommand(int logicCount);

    // begin,
    bool DoLogicCommand(Command);
    bool Become(Command&&, ENUM_CHARACTER_LOGIC); // true: it has begun
    void CharacterLogic_Set(ENUM_CHARACTER_LOGIC);
    bool Start_Move(Command&&);
    bool Start_Attack(Command&&);
    bool Start_Dead(Command&&);
    void Start_Idle();

    // go on (false: there is nothing to go on with)
    bool TickLogic(int elapsed);
    bool Tick_Action();
    bool FindWay();
    bool Tick_Move(int elapsed);
    bool Tick_MagicCharge(uint32_t elapsed);
    bool Tick_MagicChannel(uint32_t elapsed);
    bool Tick_MagicSend(int elapsed);
    bool Tick_Ability(uint32_t elapsed);
    bool Tick_Dead();
    bool Tick_Attack();
    void MoveStep(fVector2);
    float FaceSpeed() const;

    // and end.
    void End_Move();

    NPC_TYPE m_NpcType = NPC_Player;
    int m_nTemplateID = 0;
    bool m_bDead = false;
    int m_nFightTime = 0;
    std::unique_ptr<CTalkBubble> m_Bubble;

    std::deque<Command> m_Queue; // by their numbers
    std::optional<Command> m_Current, m_HeldAttack;
    ENUM_CHARACTER_LOGIC m_Logic = LOGIC_Idle;
    bool m_bLogicStopped = false, m_bAnimationEnded = false, m_bHit = false, m_bCanBreak = false;
    int m_nLogicCount = -1, m_nLastMoveCount = -1; // of the last command, and of the last walk
    float m_fLogicSpeed = 1, m_fClock = 0;         // milliseconds in an attack, or dead
    uint32_t m_nElapsed = 0, m_nRemaining = 0;     // of what takes its time
    size_t m_nNode = 0;                            // of the way, to which it walks
    fVector2 m_SegmentEnd;
    int64_t m_nIdleSince = 0;
    enum DYING { Alive, Lying, Fading, Gone } m_Dying = Alive;
};

// By the monster's template. All false without a row.
bool g_IsPersonMonster(int monster); // it looks and moves like a person
bool g_IsBossMonster(int monster);
bool g_IsShowTarget(int monster);
