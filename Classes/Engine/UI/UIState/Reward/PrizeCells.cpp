#include "PrizeCells.h"

void ShowPrizes(const CtrlRef& place, const Numbered& cells, const std::vector<ItemLook>& prizes,
                const CellNames& names)
{
    for (int n = cells.first; n <= cells.last; ++n) {
        const ItemLook* prize = At(prizes, n - cells.first);
        ShowItem(place[cells[n]], prize ? *prize : ItemLook(), names);
    }
}

void ShowLight(const CtrlRef& place, const Numbered& cells, int lit)
{
    constexpr int bright = 255, faint = 100;
    for (int n = cells.first; n <= cells.last; ++n)
        for (const char* part : {"Button_Grid", "Pic_Grid"})
            place[cells[n]][part].Set<ATTR_ALPHA>(lit == 0 || n == lit ? bright : faint);
}
