// Fights by itself for the own player, and looks after his companions.
#pragma once
#include "Game/Object/Map/TileGrid.h"

class CObject;
class CObject_ItemBox;
class CObject_PlayerMySelf;
class CObject_PlayerNPC;
struct SFight;

class CAI_PlayerMySelf {
public:
    explicit CAI_PlayerMySelf(CObject_PlayerMySelf& owner) : m_Owner(owner) {}
    void Logic();
    void StartAnew();                                      // he leaves nobody alone any more
    void LeaveAlone(const CObject&, bool forGood = false); // or for a while
    static void HeroLogic();                               // drinks for the companions

private:
    using Tiles = std::vector<tagPOINT>;

    void UseItems() const;
    void PoolLogic();
    void UseSkill();
    SFight Seen() const;

    // While he fights by himself
    void Fight();
    bool IsHunting() const;
    bool IsCanValidTarget(const CObject_PlayerNPC*) const;
    bool AttackOn(tagPOINT);
    bool HuntOn(const Tiles&);
    bool ReturnToQuest();
    void Choose(const CObject_PlayerNPC&);
    bool Act(const CObject_PlayerNPC&); // false: he gives it up
    void GoOnAttacking();               // only what he attacks already, and who is near

    // What he can't have doesn't hold him up.
    template <class F> CObject_PlayerNPC* FirstOf(const std::vector<int>& ids, F&& fits) const;
    bool GivesUp(const CObject& goal);
    void Relent();
    bool IsBusy() const;

    const CObject_ItemBox* Drop() const; // the nearest one, if the bag has room; null: none that he may take
    bool Collect();
    void PickItem(const CObject_ItemBox&);

    // The round over the map, when nobody is left to fight
    void NextPoint();
    void NextHuntingPoint();
    void WalkTo(tagPOINT);
    void CheckPoint();

    CObject_PlayerMySelf& m_Owner;
    int m_nPoint = 0;                   // of the round, the next one
    bool m_bMayGoOn = true;             // to it
    bool m_bWalks = false;              // there
    tagPOINT m_Point = kNoTile;         // to which he went last
    std::map<int, int64_t> m_LeftAlone; // since then
    int m_nGoal = -1;                   // before which he has stood idle
    int64_t m_nIdleSince = 0, m_nLastTried = 0;
    int64_t m_nWalkedAt = 0; // on the way to the point
    int64_t m_nLastScan = 0, m_nLastPick = 0, m_nLastRepeat = 0, m_nLastRefill = 0;
};

bool IsSpecialObj(int monster);             // by its template: nothing to fight
bool IsNotSelectObj(int monster);           // by its template: it can't even be chosen
bool IsAttackObj(int object);               // may the own player attack it?
bool CanBeChosen(const CObject_PlayerNPC&); // as a target
