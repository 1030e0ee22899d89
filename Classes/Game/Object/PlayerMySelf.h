// The character that the user plays.
#pragma once
#include "Game/Object/ActionStatus.h"
#include "Game/Object/AutoFight.h"
#include "Game/Object/HeroAttrib.h"
#include "Game/Object/PlayerOther.h"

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
    void CharacterStop_AllCommand() override;
    void SitPractice() override;
    int GetShowFlags() const; // what the player wants to be seen of him

    // Skills
    void OnClickSkillBox(int skill);
    void RequestUseSkill(int skill, int64_t target, tagPOINT tile);
    bool SendAttackCommand(const SCommand_Object&, bool immediately = false) override;
    void PlayHeldHit(); // the blow that waited for his missile

    int m_nRoleID = 0, m_nSceneKind = -1, m_nMapID = -1;
    bool m_bCrossServer = false; // plays on another server for a while
    int64_t m_nCreateTime = 0;

    // Where he walks to, in map points, and what he acts on when he is there: an object's name, or "Any".
    struct SDestination {
        fVector2 point;
        int map = -1, object = -1;
        std::string name;
    } m_Destination;
    bool m_bWalking = false;
    int64_t m_nArrivalTime = 0;   // seconds
    bool m_bCrossMapWalk = false; // his way leads over several maps
    int64_t m_nCrossMapTime = -1; // when the next of them was there
    int m_nHuntedMonster = -1;    // its template
    int m_nAutoSkill = -1, m_nDefaultSkill = 0;
    bool m_bHideOthers = false;

    static inline CObject_PlayerMySelf* s_pMyself = nullptr;

    CObj_HeroAttrib m_Attrib;
    CActionStatusMachine m_Actions{*this};
    CAI_PlayerMySelf m_AI{*this};

protected:
    void OnMoveStarted(const SCommand_Object&) override;
    void OnMoveEnded() override;
    void OnArrived() override;
};

inline CObject_PlayerMySelf* GetHero() { return CObject_PlayerMySelf::s_pMyself; } // null before a scene is entered
