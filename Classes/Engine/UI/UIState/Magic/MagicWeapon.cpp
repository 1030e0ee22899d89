#include "MagicWeapon.h"

#include "Engine/Base/Records/Magic.h"
#include "Game/GameModule/Magic/Mod_MagicItem.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "Game/Object/RoleData.h"

void CMagicReadPage::registerAllCallFunc() { Bind({{"Button_Enter", UI_CLICK, &CMagicReadPage::OnEnter}}); }

void CMagicReadPage::Draw()
{
    Ctrl("Static_MagicWeaponRead", "Infor1").Lines(Rows<_DBC_MAGICDES>(), [](const auto& row) { return row.text; });
}

void CMagicWeapon::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMagicWeapon::OnShow},
        {"Button_Close", UI_CLICK, &CMagicWeapon::OnClose},
    });
}

void CMagicWeapon::OnShow(int page)
{
    ModMagicItem()->Request_GetMagicItemData();
    ModMagicItem()->Request_GetMagicBagData();
    OpenPage(page == MAGIC_Beads ? MAGIC_Beads : MAGIC_Weapon);
}

void CMagicWeapon::OnClose()
{
    RoleData<MagicBeads>().target = 0;
    HideForm();
}
