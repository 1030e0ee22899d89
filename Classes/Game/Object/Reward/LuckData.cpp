#include "LuckData.h"

void TreasureHouse::TakeOut(int row, int column, int count)
{
    const bool isOnPage = row >= 0 && row < kRows && column >= 0 && column < kColumns;
    const size_t index = isOnPage ? size_t(row) * kColumns + size_t(column) : goods.size();
    if (index >= goods.size()) return;
    goods[index].count -= count;
    if (goods[index].count <= 0) goods[index] = {};
}
