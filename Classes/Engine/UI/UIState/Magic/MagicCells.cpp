#include "MagicCells.h"

#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Records/Quality.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Magic/MagicAttributes.h"
#include "Game/Object/Magic/MagicBeads.h"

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
    cell["Pic_Bind"].Pic(bead && bead->bound ? 11013 : 0);
    cell["Pic_Check"].Visible(false); // where some are chosen, their window shows it
    cell.Shows(bead ? bead->id : -1);
}

void ShowMagicWeapon(const CtrlRef& place, const CObject_Item* weapon)
{
    const auto* row = RowOf<_DBC_MAGIC_WEAPON>(weapon);
    place.Loop(row ? &row->animation : nullptr);
}

void ShowWeaponSheet(const CtrlRef& page, const CObject_Item* weapon)
{
    static constexpr const char* kGives[] = {"Static_Attrib_PhyAttack", "Static_MagAttack", "Static_WizardAttack",
                                             "Static_PhysicsDefense", "Static_MagicDefense"};
    constexpr int mostStars = 10;
    const auto* star = Row<_DBC_STRONGSTAR>(1);
    std::string stars;
    for (int n = 0; star && weapon && n < std::min(weapon->circle, mostStars); ++n) stars += star->star;
    page["Star_Num"].Text(stars);
    ShowMagicWeapon(page["MagicWeaponModle"], weapon);
    for (int group = 0; group < int(std::size(kGives)); ++group)
        page[kGives[group]].Caption(
            weapon ? tostring(GetMagicWeaponAttribute(MAGIC_GROUP(group), weapon->circle, weapon->level, weapon->tid))
                   : "");
}

bool RefusedWithoutWeapon()
{
    constexpr NOTICE noWeapon{251};
    if (!WornMagicWeapon()) Notice(noWeapon);
    return !WornMagicWeapon();
}
