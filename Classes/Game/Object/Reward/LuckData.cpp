#include "LuckData.h"

#include "Engine/Base/Records/Item.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemRules.h"

bool PrizeDraw::Pass(int item)
{
    for (size_t n = 0; n + 1 < won.size();) {
        if (won[n].item != item) {
            ++n;
            continue;
        }
        Tell({&won[n], 1});
        won.erase(won.begin() + ptrdiff_t(n));
    }
    return !won.empty() && won.back().item == item;
}

void PrizeDraw::TellAll()
{
    Tell(won);
    won.clear();
}

void PrizeDraw::Tell(std::span<const Prize> prizes)
{
    constexpr size_t mostLines = 200;
    for (const Prize& prize : prizes)
        if (Row<_DBC_ITEM_TEMPLATE>(prize.item)) told.push_back(prize);
    if (told.size() > mostLines) told.erase(told.begin(), told.end() - mostLines);
}

void TreasureHouse::TakeOut(int row, int column, int count)
{
    const bool isOnPage = row >= 0 && row < kRows && column >= 0 && column < kColumns;
    const size_t index = isOnPage ? size_t(row) * kColumns + size_t(column) : goods.size();
    if (index >= goods.size()) return;
    goods[index].count -= count;
    if (goods[index].count <= 0) goods[index] = {};
}

int TreasureHouse::CellsNeeded() const
{
    constexpr int soulStone = 105, stack = 200; // the former have a bag of their own
    int cells = 0;
    for (const Goods& good : goods) {
        const int kind = CObject_Item::GetItemType(good.item);
        if (good.item <= 0 || kind == soulStone) continue;
        cells += IsEquipProp(kind) ? good.count : (good.count + stack - 1) / stack;
    }
    return cells;
}
