// The soul stones (here also diamonds, or gems) in one's own equipment: five holes for each place where something is
// worn.
#pragma once
#include "ClientNet/Source/Unheard.h"

class CObject_Item;

class CDiamondSystem {
public:
    static constexpr bool kGoesWithLine = true;
    enum OWNER { OWNER_Player, OWNER_Hero };
    static constexpr int kSlots = 17, kHoles = 5;
    using CDiamond = std::array<int, kHoles>; // the gem's template in 15 bits, and a flag above them

    int GetValidSlot(int owner, int slot) const; // the first free hole to which none comes, -1 without one
    void Await(int owner, int slot, int hole) { m_Coming[{owner, slot, hole}].Begin(); }
    int GetDiamond(int owner, int slot, int hole) const; // the gem's template; 0: none, or no such hole
    const CDiamond* GetDiamond(int owner, int slot) const;
    bool IsHoleOpened(int owner, int slot, int hole, int) const { return IsHole(owner, slot, hole); }
    bool IsActive(int owner, int slot, int hole, const CObject_Item* item) const; // the gem works on what is worn there
    bool SetDiamond(int owner, int slot, int hole, int gem);                      // false when there is no such hole

private:
    static bool IsHole(int owner, int slot, int hole)
    {
        return owner >= 0 && owner < 2 && slot >= 0 && slot < kSlots && hole >= 0 && hole < kHoles;
    }
    std::array<std::array<CDiamond, kSlots>, 2> m_Diamonds{};
    std::map<std::array<int, 3>, Waiting> m_Coming;
};
CDiamondSystem* GetDiamondSystem();

// RoleData<StonePlace>(): where the next stone is set. The page of soul stones chooses it.
struct StonePlace {
    int hero = 0; // the companion who wears the piece; 0: the player himself
    int slot = 0;

    CDiamondSystem::OWNER Owner() const
    {
        return hero == 0 ? CDiamondSystem::OWNER_Player : CDiamondSystem::OWNER_Hero;
    }
    int Character() const;             // as the server knows him
    const CObject_Item* Piece() const; // null: nothing is worn there
};

bool HasStone(const CObject_Item& worn); // by the player
int GetHasEquipUIPos();                  // the first of his twelve places whose piece has none; 0 without one

std::vector<CObject_Item*> SoulStones(); // those that aren't set in
int GetNextLevelStoneID(int stone);      // what three of them become; -1: nothing

// As the server tells them.
struct SlotDiamonds {
    int slot = 0;
    std::array<int, CDiamondSystem::kHoles> gems{};
};

// Those of the player whom one looks at.
struct OtherDiamonds {
    int value = 0;
    std::vector<SlotDiamonds> slots;
};
