// Prizes in cells that are always there; what has no cell is left out, and cells without a prize are empty. Over some
// of them runs a light.
#pragma once
#include "Engine/UI/UIState/Item/ItemCell.h"

constexpr CellNames kPrizeNames{"Pic_Grid", "Text_Num"};

void ShowPrizes(const CtrlRef& place, const Numbered& cells, const std::vector<ItemLook>& prizes,
                const CellNames& names = kPrizeNames);
template <class P> std::vector<ItemLook> LooksOf(const std::vector<P>& prizes) // of an item, so many
{
    std::vector<ItemLook> looks;
    for (const P& prize : prizes) looks.push_back(LookOf(prize.item, prize.count));
    return looks;
}
void ShowLight(const CtrlRef& place, const Numbered& cells, int lit); // from 1; 0: none runs, and all are lit
