#include "MagicCells.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Records/Quality.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/MagicAttributes.h"
#include "Game/Object/Magic/MagicBeads.h"

// Both have a row for each template with its stars or quality.
template <class R> static const R* RowOf(const CObject_Item* item)
{
    return item ? Row<R>(int64_t(item->tid) * 100 + item->circle) : nullptr;
}

std::string BeadName(const CObject_Item& bead)
{
    const auto* row = RowOf<_DBC_MAGIC_ITEM>(&bead);
    return row ? std::string(row->name) : bead.GetName();
}

bool IsMagicWeapon(const CObject_Item& item) { return item.GetType() == ITEM_MagicWeapon; }

void ShowBead(const CtrlRef& cell, const CObject_Item* bead)
{
    constexpr int room = 6; // three characters
    const auto* row = RowOf<_DBC_MAGIC_ITEM>(bead);
    const auto* effect = row ? Row<_DBC_MAGIC_EFFECT>(row->effect) : nullptr;
    cell["MagicBreadModle"].Set<ATTR_POS>({30, 30});
    cell["MagicBreadModle"].Loop(effect ? &effect->animation : nullptr);
    cell["Static_Grid"].Pic(bead && !effect ? CObject_Item::GetItemIconPath(bead->tid) : ""); // better than nothing
    cell["Text_Name"].Text(bead ? "{" + GetBeadColor(bead->circle) + ShortText(BeadName(*bead), room) + "}"
                                : std::string());
    cell["Pic_Bind"].Pic(bead && bead->bound ? 11013 : 0);
    cell["Pic_Lock"].Pic(bead && bead->bound ? kBeadMark : 0);
    cell.Shows(bead ? bead->id : -1);
}

void ShowMagicWeapon(const CtrlRef& place, const CObject_Item* weapon)
{
    const auto* row = RowOf<_DBC_MAGIC_WEAPON>(weapon);
    place.Loop(row ? &row->animation : nullptr);
}

void ShowWeaponSheet(const CtrlRef& page, const CObject_Item* weapon, const CObject_Item* gives, std::string_view end)
{
    const auto part = [&](std::string_view name) { return page[std::string(name).append(end)]; };
    static constexpr const char* kGives[] = {"Static_Attrib_PhyAttack", "Static_MagAttack", "Static_WizardAttack",
                                             "Static_PhysicsDefense", "Static_MagicDefense"};
    constexpr int mostStars = 10;
    const auto* star = Row<_DBC_STRONGSTAR>(1);
    std::string stars;
    for (int n = 0; star && weapon && n < std::min(weapon->circle, mostStars); ++n) stars += star->star;
    for (const CtrlRef& place : {part("Star_Num"), part("Static_Star")["Star_Num"]}) place.Text(stars);
    ShowMagicWeapon(part("MagicWeaponModle"), weapon);
    part("Static_None").Visible(!weapon);
    for (int group = 0; group < int(std::size(kGives)); ++group)
        part(kGives[group])
            .Caption(
                gives ? tostring(GetMagicWeaponAttribute(MAGIC_GROUP(group), gives->circle, gives->level, gives->tid))
                      : "");
}

std::vector<int64_t> ShowFromBag(const CtrlRef& page, const Numbered& cells, bool (*fits)(const CObject_Item&))
{
    std::vector<int64_t> ids;
    auto things = ItemsOf(BAG_Main);
    std::erase_if(things, [&](const CObject_Item* item) { return !fits(*item); });
    things.resize(size_t(cells.Count()));
    for (int n = 0; n < cells.Count(); ++n) {
        const CObject_Item* item = things[size_t(n)];
        ShowBagCell(page[cells[cells.first + n]], item, false);
        if (item) ids.push_back(item->id);
    }
    return ids;
}

bool RefusedWithoutWeapon()
{
    constexpr NOTICE noWeapon{251};
    if (!WornMagicWeapon()) Notice(noWeapon);
    return !WornMagicWeapon();
}

void UseForMagic(int64_t id)
{
    const CObject_Item* item = FindItem(id);
    if (!item) return;
    if (IsMagicWeapon(*item) && !item->bound) return Confirm(BOX_BindsMagicWeapon, {}, {id});
    EventManager()->SetGameEvent(REQUEST_UseItem, id);
}
