// What the own player does when he is asked to act on something, to attack, to pick up or to go.
#pragma once
#include "Engine/Base/Geometry.h"
#include "Game/Object/Map/TileGrid.h"

class CObject_PlayerMySelf;
class CObject_PlayerNPC;
class CObject_Skill;

struct CActionMsg {
    enum KIND { None, Act, AttackPlayer, PickUp, GoTo } kind = None;
    int object = -1;
    int x = 0, y = 0; // map points, for GoTo
};

class CActionStatusMachine {
public:
    explicit CActionStatusMachine(CObject_PlayerMySelf& owner) : m_Owner(owner) {}
    bool OnMsg(const CActionMsg&);                  // false: refused
    bool StartMove();                               // to his destination; false when he can't
    bool IsInDoubt(const CObject_PlayerNPC&) const; // the player is asked whether he may attack it

private:
    void FoldMenu(int object) const;
    CObject_Skill* ArmedSkill() const;
    CObject_Skill* UsualSkill() const; // of his automatic attack

    bool Act(int object);
    void TalkTo(const CObject_PlayerNPC&);
    void Gather(const CObject_PlayerNPC&);
    bool AttackMonster(CObject_PlayerNPC&);
    bool AttackPlayer(int object);
    void Use(const CObject_Skill&, const CObject_PlayerNPC& target);
    bool PickUp(int object);

    bool GoTo(fVector2);
    void EndWhatHeDid();
    void WalkTo(tagPOINT, int object = -1);
    void SetOut();
    bool UseAt(const CObject_Skill&, tagPOINT);
    bool DigAt(tagPOINT);

    CObject_PlayerMySelf& m_Owner;
};
