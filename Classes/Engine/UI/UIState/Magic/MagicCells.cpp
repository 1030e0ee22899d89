#include "MagicCells.h"

#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Magic.h"
#include "Game/Object/Item/Item.h"

// Both have a row for each template with its stars or quality.
template <class R> static const R* RowOf(const CObject_Item* item)
{
    return item ? Row<R>(int64_t(item->tid) * 100 + item->circle) : nullptr;
}

void ShowBead(const CtrlRef& cell, const CObject_Item* bead)
{
    const auto* row = RowOf<_DBC_MAGIC_ITEM>(bead);
    const auto* effect = row ? Row<_DBC_MAGIC_EFFECT>(row->effect) : nullptr;
    cell["MagicBreadModle"].Loop(effect ? &effect->animation : nullptr);
    cell["Static_Grid"].Pic(bead && !effect ? CObject_Item::GetItemIconPath(bead->tid) : ""); // better than nothing
    cell.Shows(bead ? bead->id : -1);
}

void ShowMagicWeapon(const CtrlRef& place, const CObject_Item* weapon)
{
    const auto* row = RowOf<_DBC_MAGIC_WEAPON>(weapon);
    place.Loop(row ? &row->animation : nullptr);
}
