// How magic weapons and their beads look in a window: they move.
#pragma once
#include "Engine/UI/UIPiece.h"

class CObject_Item;

constexpr int kBeadMark = 32001; // a picture: locked, or ticked

std::string BeadName(const CObject_Item& bead); // each quality may have its own
bool IsMagicWeapon(const CObject_Item& item);

void ShowBead(const CtrlRef& cell, const CObject_Item* bead); // in a BeadCell; null: an empty one
void ShowMagicWeapon(const CtrlRef& place, const CObject_Item* weapon);
// With its stars and what it gives, in controls whose names end so; what another one gives, if that is told.
void ShowWeaponSheet(const CtrlRef& page, const CObject_Item* weapon, const CObject_Item* gives, std::string_view end);
inline void ShowWeaponSheet(const CtrlRef& page, const CObject_Item* weapon)
{
    ShowWeaponSheet(page, weapon, weapon, "");
}
bool RefusedWithoutWeapon();    // with a notice
void UseForMagic(int64_t item); // a weapon is put on, though "use" in the bag may only lead here

// What fits, in the bag's order, in cells that are all seen; gives their ids.
std::vector<int64_t> ShowFromBag(const CtrlRef& page, const Numbered& cells, bool (*fits)(const CObject_Item&));
