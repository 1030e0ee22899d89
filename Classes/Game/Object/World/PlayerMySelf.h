// The character that the user plays.
#pragma once
#include "Game/Object/Fight/ActionStatus.h"
#include "Game/Object/Fight/AutoFight.h"
#include "Game/Object/Role/HeroAttrib.h"
#include "Game/Object/Skill/Skill.h"
#include "Game/Object/World/PlayerOther.h"

enum class DEED { None, Walk, Travel, Talk, Gather, Fight, Dig }; // Travel: over several maps

class CObject_PlayerMySelf : public CObject_PlayerOther {
    KERNEL_CLASS(CObject_PlayerMySelf)

    CObject_PlayerMySelf() { s_pMyself = this; }
    ~CObject_PlayerMySelf() override { s_pMyself = nullptr; }
    void Tick() override;
    void SetPosition(fVector3) override; // the view and the ground go with him
    void SetTargetID(int) override;
    void SetHp(int) override;
    void SetState(uint32_t) override;
    void ChangeMapTile(tagPOINT from, tagPOINT to) override;
    bool PushCommand(const SCommand_Object&) override;
    void CharacterStop_AllCommand() override;
    void SitPractice() override;
    void SetCurrentRideID(int) override;
    void OnDamage(int by, int64_t attacker);                  // he hears it
    int GetShowFlags() const { return m_Attrib.nSocialMask; } // what the player wants to be seen of him
    // By the server's number, and tells of it. Gives what it is more than before.
    template <class T> int64_t SetAttrib(int id, T value);
    static void ShowChange(int attribute, double by, bool floats); // else it is a line of the chat
    bool IsLocked() const;                                         // he needs the password to go on
    void ShowLock() const;                                         // or hides it
    void SetPingFlag();                                            // hides the other players, or shows them again
    void GoToQuestLater(int quest);                                // in a second
    static bool IsNewMan();                                        // he is still led through the game
    void NewManGift();                                             // a new level, or a rebirth, may bring him things
    uint32_t GetDefaultRideID();                                   // 0: none
    void SetDefaultRideID(int id);
    int GetDefaultRideTID() { return int(uint16_t(GetDefaultRideID())); }
    int GetDefaultRideEffectID() { return int(GetDefaultRideID() >> 16); }

    // What he does. Each deed begins here, which ends all others. While he is occupied only the player begins one.
    void Begin(DEED);
    void BreakOff(); // somebody has moved him away from it
    void Pause();    // nobody hears him: on a way, and in a mine, he only stops
    void GoOn();     // the scene is there
    bool Does(DEED deed) const { return m_Deed == deed; }
    int Turns() const { return m_nTurns; } // how often he has turned to something else; blows don't count
    bool IsOccupied() const;               // he talks, gathers or digs, or is dead
    bool IsFree() const;                   // and isn't on a way either
    void Answered() { m_nAsked = 0; }
    void LeadToQuest(int quest); // by itself: as soon as he isn't

    // Skills, as the buttons for them ask
    void OnClickSkillBox(int skill);
    void OnClickTargetSkill(const CObject_Skill&);
    bool UseWithoutTarget(const CObject_Skill&); // false for one that needs a target
    void RequestUseSkill(int skill, int64_t target, tagPOINT tile);
    bool IsCanUseSkill(int skill, bool show) const { return GetCanUseSkill(skill, show) == CObject_Skill::Usable; }
    CObject_Skill::USE GetCanUseSkill(int skill, bool show) const;
    bool SendAttackCommand(const SCommand_Object&, bool immediately = false) override;
    void PlayHeldHit(); // the blow that waited for his missile
    std::optional<SSkillCast> m_HeldHit;

    // Ore, a blow every half second
    void EnterAutoDig();
    bool IsInMine() const;
    bool HoldsPickaxe() const;
    int m_nDigTime = 0; // milliseconds, today

    int m_nSceneKind = -1, m_nMapID = -1;
    bool IsInDungeon() const { return m_nSceneKind == 1; }
    bool m_bCrossServer = false; // plays on another server for a while
    int64_t m_nCreateTime = 0;

    // Where he walks to, in map points, and what he acts on when he is there: an object's name, or "Any".
    struct SDestination {
        fVector2 point;
        int map = -1, object = -1;
        std::string name;
    } m_Destination;
    bool m_bWalking = false;
    bool m_bFightsOn = false; // when he is back after a lost line
    int64_t m_nArrivalTime = 0;
    int64_t m_nCrossMapTime = -1; // when the next map of his travel was there
    int m_nHuntedMonster = -1;    // its template
    int m_nConfirmedGuard = -1;   // whom he is sure to attack
    bool m_bFliesToTalk = false;  // and has heard no words yet
    int m_nBloodPool = 0;         // hit points that the server has in store for him
    int m_nAutoSkill = -1, m_nDefaultSkill = 0;
    int64_t m_nLastStrike = 0; // with any skill

    static inline CObject_PlayerMySelf* s_pMyself = nullptr;

    CObj_HeroAttrib m_Attrib;
    CActionStatusMachine m_Actions{*this};
    CAI_PlayerMySelf m_AI{*this};

protected:
    void OnMoveStarted(const SCommand_Object&) override;
    void OnMoveEnded() override;
    void OnArrived() override;

private:
    bool IsOnMap();
    void TickQuestWalks();
    void DigTick();
    void CrossMapTick();
    void PickUpAround(tagPOINT);

    const char* WhyNot(int skill) const; // null: he may
    void BasicAttack();
    void OnClickPosSkill(const CObject_Skill&);
    bool IsOutOfReach(const CObject_Skill&) const;
    bool CanCapture(const CObject_PlayerNPC*) const;
    CObject_PlayerNPC* LivingTarget() const;

    struct SQuestWalk {
        int64_t due;
        int quest;
    };
    std::deque<SQuestWalk> m_QuestWalks;
    DEED m_Deed = DEED::None;
    int m_nTurns = 0;
    int64_t m_nAsked = 0;        // for words, or a herb; 0: he has his answer
    uint32_t m_nDefaultRide = 0; // with its effect in the upper half
    int64_t m_nLastDig = 0;
    bool m_bOffMap = false;
    bool m_bPaused = false; // on his way to m_Destination
};

inline CObject_PlayerMySelf* GetHero() { return CObject_PlayerMySelf::s_pMyself; } // null before a scene is entered
