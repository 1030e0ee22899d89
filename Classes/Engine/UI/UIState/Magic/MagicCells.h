// How magic weapons and their beads look in a window: they move.
#pragma once
#include "Engine/UI/UIPiece.h"

class CObject_Item;

void ShowBead(const CtrlRef& cell, const CObject_Item* bead); // in a BeadCell; null: an empty one
void ShowMagicWeapon(const CtrlRef& place, const CObject_Item* weapon);
void ShowWeaponSheet(const CtrlRef& page, const CObject_Item* weapon); // with its stars and what it gives
bool RefusedWithoutWeapon();                                           // with a notice
