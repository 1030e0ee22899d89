#include "DiamondSystem.h"

#include "Engine/Base/Records/Item.h"
#include "Item.h"
#include "RoleData.h"

static constexpr int kGem = 0x7FFF;

CDiamondSystem* GetDiamondSystem() { return &RoleData<CDiamondSystem>(); }

int CDiamondSystem::GetDiamond(int owner, int slot, int hole) const
{
    return IsHole(owner, slot, hole) ? m_Diamonds[owner][slot][hole] & kGem : 0;
}

const CDiamondSystem::CDiamond* CDiamondSystem::GetDiamond(int owner, int slot) const
{
    return IsHole(owner, slot, 0) ? &m_Diamonds[owner][slot] : nullptr;
}

int CDiamondSystem::GetValidSlot(int owner, int slot) const
{
    for (int hole = 0; IsHole(owner, slot, hole); ++hole)
        if (GetDiamond(owner, slot, hole) == 0) return hole;
    return -1;
}

bool CDiamondSystem::SetDiamond(int owner, int slot, int hole, int gem)
{
    if (!IsHole(owner, slot, hole)) return false;
    int& place = m_Diamonds[owner][slot][hole];
    place = (place & ~kGem) | (gem & kGem);
    return true;
}

bool CDiamondSystem::IsActive(int owner, int slot, int hole, const CObject_Item* item) const
{
    constexpr int kLevel = 1;
    const int gem = GetDiamond(owner, slot, hole);
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row || item->durability == 0 || gem == 0) return false;
    return row->gemsAlwaysActive != 0 || GetItemCondValue(item->tid, kLevel) >= GetItemCondValue(gem, kLevel);
}
