#include "MagicWeapon.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Forging/ForgingPage.h"
#include "Game/GameModule/Magic/Mod_MagicItem.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "Game/Object/RoleData.h"
#include "MagicCells.h"

namespace {

constexpr struct {
    const char* model;
    float x, y;
} kModels[] = {{"Static_WeaponAttribute&MagicWeaponModle", 310, 320},
               {"Static_WeaponAdd&MagicWeaponModle", 205, 315},
               {"Static_WeaponCompose&MagicWeaponModle", 340, 310},
               {"Static_WeaponChange&MagicWeaponModle", 230, 390},
               {"Static_WeaponChange&MagicWeaponModle1", 720, 390}};

std::vector<int64_t> WeaponsInBag()
{
    std::vector<int64_t> ids;
    for (const CObject_Item* item : ItemsOf(BAG_Main))
        if (IsMagicWeapon(*item)) ids.push_back(item->id);
    return ids;
}

} // namespace

void CMagicReadPage::registerAllCallFunc() { Bind({{"Button_Enter", UI_CLICK, &CMagicReadPage::OnEnter}}); }

void CMagicReadPage::Draw()
{
    m_Window.Ctrl("Button_WeaponAdd").Selected(true); // it belongs to the beads
    Ctrl("Static_MagicWeaponRead", "Infor1").Lines(Rows<_DBC_MAGICDES>(), [](const auto& row) { return row.text; });
}

void CMagicWeapon::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMagicWeapon::OnShow},
        {UIEvent::UpdateItem, &CMagicWeapon::OnBag},
        {CMD_EquipOptypeResult, &CMagicWeapon::OnResult},
        {"Button_Help", UI_CLICK, WND_HelpState, 23},
        {"Button_Close", UI_CLICK, &CMagicWeapon::OnClose},
    });
}

void CMagicWeapon::OnShow(int page)
{
    ModMagicItem()->Request_GetMagicItemData();
    ModMagicItem()->Request_GetMagicBagData();
    m_InBag = WeaponsInBag();
    for (const auto& [model, x, y] : kModels) Ctrl(model).Set<ATTR_POS>({x, y});
    OpenPage(page > MAGIC_Weapon && page <= MAGIC_Change ? page : MAGIC_Weapon);
}

// One that was put on has left it, one that was taken off has come.
void CMagicWeapon::OnBag()
{
    const auto before = std::exchange(m_InBag, WeaponsInBag());
    if (m_InBag == before) return;
    ModMagicItem()->Request_GetMagicItemData();
    ModMagicItem()->Request_GetMagicBagData(); // its beads may have gone there
}

void CMagicWeapon::OnResult(int)
{
    const int done = RoleData<ForgingData>().outcome.operation;
    if (done != FORGING_MakeMagicWeapon && done != FORGING_ChangeMagicWeapon) return;
    ShowForgingResult(*this);
    ModMagicItem()->Request_GetMagicItemData();
}

int CMagicWeapon::OnGetMagicWeaponChangeConsume(int value)
{
    return ModItem()->Request_GetEquipItemConsume({{0, value}}, FORGING_ChangeMagicWeapon, {});
}

void CMagicWeapon::OnClose()
{
    RoleData<MagicBeads>().target = 0;
    HideForm();
}
