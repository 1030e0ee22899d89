#include "Mod_MagicItem.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr int kSuccess = 1;

std::array<int64_t, 4> Growth()
{
    const CObject_Item* weapon = WornMagicWeapon();
    if (!weapon) return {};
    return {weapon->id, weapon->circle, weapon->level, weapon->durability};
}

void Handle_HandGetMagicItemData(const std::vector<ItemRow>& rows)
{
    const auto before = Growth();
    RoleData<KnownItems>().magicWeapon.clear();
    Append(RoleData<KnownItems>().magicWeapon, rows);
    if (Growth() != before) RoleData<MagicBeads>().grows.End(); // else it was asked for before he let it grow
    RoleData<MagicBeads>().come = {};
}

void Handle_HandGetMagicBagData(const std::vector<ItemRow>& rows)
{
    RoleData<KnownItems>().magicBread.clear();
    Append(RoleData<KnownItems>().magicBread, rows);
    std::erase_if(RoleData<MagicBeads>().chosen,
                  [](int64_t id) { return !FindIn(RoleData<KnownItems>().magicBread, id); });
}

// What has changed is asked for again.
enum CHANGED { WEAPON = 1, BAG = 2, BOTH = 3 };
template <CHANGED What> void OnSuccess(int result)
{
    if (result != kSuccess) return;
    if (What & WEAPON) ModMagicItem()->Request_GetMagicItemData();
    if (What & BAG) ModMagicItem()->Request_GetMagicBagData();
}

// A bead that was refused has left its place free, but another one may be on its way there: only the server knows.
void Handle_HandTakeOnMagicItem(int result)
{
    if (result != kSuccess) ModMagicItem()->Request_GetMagicItemData();
    OnSuccess<BOTH>(result);
}

void Handle_HandMagicItemBreak(int result)
{
    if (result != kSuccess) RoleData<MagicBeads>().grows.End();
}

void Handle_HandUpgradeMagicItem(int result)
{
    Handle_HandMagicItemBreak(result);
    OnSuccess<WEAPON>(result);
}

void Handle_HandDevourMagicBead(int result)
{
    if (result == kSuccess) RoleData<MagicBeads>().chosen.clear();
    OnSuccess<BOTH>(result);
}

void Handle_HandHuntingResult(const std::vector<int>& levels, int result, Skip)
{
    MagicBeads& beads = RoleData<MagicBeads>();
    beads.huntFailed = result != kSuccess;
    if (!beads.huntFailed) beads.huntLevels = levels;
}

void Handle_HandMagicItemBattle(int power) { RoleData<MagicBeads>().battlePower = power; }

// Weapons of the first kinds grow no further.
bool IsFullyGrown(const CObject_Item& weapon)
{
    constexpr int lastOfThem = 2'197, mostLevel = 139;
    return weapon.tid <= lastOfThem && weapon.level > mostLevel;
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_HandTakeOnMagicItem, 1, On<Handle_HandTakeOnMagicItem>, "%d%l%d", "%d"},
    {CMD_HandGetMagicItemData, 2, On<Handle_HandGetMagicItemData>, "", "%[" ITEM_ROW "]"},
    {CMD_HandGetMagicBagData, 3, On<Handle_HandGetMagicBagData>, "", "%[" ITEM_ROW "]"},
    {CMD_HandUpgradeMagicItem, 4, On<Handle_HandUpgradeMagicItem>, "%d", "%d"},
    {CMD_HandHunting, 8, On<OnSuccess<BAG>>, "%d%d%d%d", "%d", SENT::Once},
    {CMD_HandDevourMagicBead, 9, On<Handle_HandDevourMagicBead>, "%d%d%l%[%l]", "%d", SENT::Once},
    {CMD_HandLockMagicBead, 10, On<OnSuccess<BAG>>, "%l", "%d"},
    {CMD_HandHuntingResult, 11, On<Handle_HandHuntingResult>, "", "%[%d]%d%d"},
    {CMD_HandMagicItemBreak, 12, On<Handle_HandMagicItemBreak>, "", "%d", SENT::Once},
    {CMD_HandMagicItemBattle, 13, On<Handle_HandMagicItemBattle>, "", "%d"},
    {CMD_UseMagicWeaponDrug, 14, Ignored, "", ""},
    {CMD_HandDeletMagicBead, 15, On<OnSuccess<BOTH>>, "%l", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModMagicItem, kCmds);

int CMod_MagicItem::Request_GetMagicItemData() { return Send<CMD_HandGetMagicItemData>(); }

int CMod_MagicItem::Request_GetMagicBagData() { return Send<CMD_HandGetMagicBagData>(); }

int CMod_MagicItem::Request_UpgradeMagicItem(FEED way)
{
    constexpr NOTICE fullyGrown{218};
    const ItemList& weapon = RoleData<KnownItems>().magicWeapon;
    if (weapon.empty() || !IsFullyGrown(*weapon.front())) return Send<CMD_HandUpgradeMagicItem>(int(way));
    Notice(fullyGrown);
    return 0;
}

int CMod_MagicItem::Request_MagicItemBreak() { return Send<CMD_HandMagicItemBreak>(); }

int CMod_MagicItem::Request_UseMagicWeaponDrug() { return Send<CMD_UseMagicWeaponDrug>(); }

int CMod_MagicItem::Request_TakeOnMagicItem(WEAR way, int64_t item, int slot)
{
    return Send<CMD_HandTakeOnMagicItem>(int(way), item, slot);
}

int CMod_MagicItem::Request_HandHunting(int level, HUNT hunt, bool ingots)
{
    const bool higher = hunt == HUNT_One && level != 1;
    return Send<CMD_HandHunting>(level, int(hunt), int(ingots), int(higher));
}

int CMod_MagicItem::Request_DevourMagicBead(int64_t target, const std::vector<int64_t>& beads)
{
    enum { Chosen = 1, AsManyAsFit };
    return Send<CMD_HandDevourMagicBead>(int(beads.empty() ? AsManyAsFit : Chosen), 1, target, beads);
}

int CMod_MagicItem::Request_LockMagicBead(int64_t bead) { return Send<CMD_HandLockMagicBead>(bead); }

int CMod_MagicItem::Request_DeletMagicBead(int64_t bead) { return Send<CMD_HandDeletMagicBead>(bead); }
