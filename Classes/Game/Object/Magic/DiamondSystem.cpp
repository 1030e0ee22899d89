#include "DiamondSystem.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/SpecialItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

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
    for (int hole = 0; IsHole(owner, slot, hole); ++hole) {
        const auto coming = m_Coming.find({owner, slot, hole});
        if (GetDiamond(owner, slot, hole) == 0 && !(coming != m_Coming.end() && coming->second)) return hole;
    }
    return -1;
}

bool CDiamondSystem::SetDiamond(int owner, int slot, int hole, int gem)
{
    if (!IsHole(owner, slot, hole)) return false;
    if (gem != 0) m_Coming.erase({owner, slot, hole});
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

int StonePlace::Character() const { return hero != 0 || !GetHero() ? hero : GetHero()->GetID(); }

const CObject_Item* StonePlace::Piece() const
{
    const CObject_Bag* worn = CObject_Bag::FindBag(BAG_Equipment);
    if (hero == 0) return worn ? worn->GetItemByUIPos(WORN_First + slot) : nullptr;
    const Hero_Obj* companion = GetHeroSystem()->GetHero(hero);
    return companion ? companion->GetHeroItemByPos(slot + 1) : nullptr;
}

bool HasStone(const CObject_Item& worn)
{
    const auto* gems = GetDiamondSystem()->GetDiamond(CDiamondSystem::OWNER_Player, worn.uiPos - WORN_First);
    return gems && std::ranges::any_of(*gems, [](int gem) { return (gem & kGem) != 0; });
}

int GetHasEquipUIPos()
{
    constexpr int kPlaces = 12;
    for (int slot = 0; slot < kPlaces; ++slot)
        if (const CObject_Item* piece = StonePlace{0, slot}.Piece(); piece && !HasStone(*piece)) return slot;
    return 0;
}

std::vector<CObject_Item*> SoulStones()
{
    auto stones = ItemsOf(BAG_Stones);
    std::erase_if(stones, [](const CObject_Item* item) { return !IsHunStone(item->GetType()); });
    return stones;
}

// Levels of a kind follow each other in the table; behind the last one stands another kind.
int GetNextLevelStoneID(int stone)
{
    constexpr int highest = 10;
    const auto *row = Row<_DBC_HUNSHI>(stone), *next = Row<_DBC_HUNSHI>(int64_t(stone) + 1);
    if (!row || !next || row->level >= highest) return -1;
    return next->kind == row->kind && next->level == row->level + 1 ? int(next->id) : -1;
}
