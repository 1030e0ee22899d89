#include "MagicWeaponPage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/EquipSelectState.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/Magic/Mod_MagicItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemLink.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Magic/MagicAttributes.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "MagicCells.h"

static constexpr Numbered kBeads{"Equip_MagicBead", 0, 4};

void CMagicWeaponPage::registerAllCallFunc()
{
    Bind({
        {CMD_HandGetMagicItemData, &CMagicWeaponPage::Draw},
        {CMD_HandMagicItemBattle, &CMagicWeaponPage::Draw},
        {CMD_HandUpgradeMagicItem, &CMagicWeaponPage::DrawGrowth},
        {CMD_HandMagicItemBreak, &CMagicWeaponPage::DrawGrowth},
        {Every(1000), &CMagicWeaponPage::DrawGrowth}, // an answer may never have come
        {UIEvent::UpdateMagicPower, &CMagicWeaponPage::Draw},
        {UIEvent::UpdateItem, &CMagicWeaponPage::Draw},
        {kBeads, UI_CLICK, &CMagicWeaponPage::OnBead},
        {"Button_Input", UI_CLICK, &CMagicWeaponPage::OnFeed, CMod_MagicItem::FEED_Once},
        {"Button_OneKeyInput", UI_CLICK, &CMagicWeaponPage::OnFeed, CMod_MagicItem::FEED_ToNextLevel},
        {"Button_UseItem", UI_CLICK, &CMagicWeaponPage::OnDrug},
        {"Button_Cost", UI_CLICK, &CMagicWeaponPage::OnCost},
        {"Button_TakeOff", UI_CLICK, &CMagicWeaponPage::OnTakeOff},
        {"Button_Break", UI_CLICK, &CMagicWeaponPage::OnBreak},
        {"Button_ChangeWeapon", UI_CLICK, &CMagicWeaponPage::OnChange},
    });
}

void CMagicWeaponPage::Draw()
{
    constexpr int fullyGrown = 140;
    constexpr Client_GlobalParamID feeds{45};
    const CObject_Item* weapon = WornMagicWeapon();
    ShowWeaponSheet(Ctrl(), weapon);
    for (int slot = kBeads.first; slot <= kBeads.last; ++slot) ShowBead(Ctrl(kBeads[slot]), BeadInSlot(slot));
    Ctrl("Static_Name").Caption(weapon ? weapon->GetName() : "");
    Ctrl("Static_Level").Caption(weapon ? tostring(weapon->level) : "");
    Ctrl("Static_Battle").Caption(weapon ? RoleData<MagicBeads>().battlePower : 0);
    Ctrl("Static_Attrib_Num").Caption(GetHero() ? GetHero()->m_Attrib.nMagicPower : 0);
    Ctrl("Static_Item_Num").Caption(" X " + tostring(CObject_Bag::GetBagItemNumber(GetParamByType(feeds))));
    const auto skills = GetMagicWeaponSkill(weapon ? weapon->tid : 0, weapon ? weapon->level : 0);
    for (int n = 0; n < 2; ++n)
        Ctrl(Numbered{"Static_Skill"}[n + 1])
            .Text(skills[n].id > 0 ? ShowBaseAttrib(skills[n].id, skills[n].value) : "");

    const bool isFull = weapon && weapon->level >= fullyGrown;
    const auto* next = weapon && !isFull ? Row<_DBC_MAGICLEVEL>(int64_t(weapon->level) + 1) : nullptr;
    const int exp = next ? std::min(weapon->durability, int(next->exp)) : 0;
    Ctrl("Static_Num").Caption(isFull ? "灵力已满" : next ? tostring(exp) + "/" + tostring(next->exp) : "");
    Ctrl("Progress_Exp").Percent(isFull ? 1 : exp, next ? int(next->exp) : 1);
    DrawGrowth();
}

void CMagicWeaponPage::DrawGrowth()
{
    for (const char* button : {"Button_OneKeyInput", "Button_Break"})
        Ctrl(button).Enabled(!RoleData<MagicBeads>().grows);
}

void CMagicWeaponPage::OnBead(const Tap& tap, int slot)
{
    const CObject_Item* bead = BeadInSlot(slot);
    if (bead) ShowItemTip(tap.at, StoryOf(bead), {{BTN_ShowInChat, [link = FormatEquip(bead)] { ShowInChat(link); }}});
}

void CMagicWeaponPage::OnFeed(int way)
{
    if (RefusedWithoutWeapon()) return;
    const bool asked = ModMagicItem()->Request_UpgradeMagicItem(CMod_MagicItem::FEED(way)) > 0;
    if (asked && way == CMod_MagicItem::FEED_ToNextLevel) RoleData<MagicBeads>().grows.Begin();
    DrawGrowth();
}

void CMagicWeaponPage::OnDrug()
{
    if (!RefusedWithoutWeapon()) ModMagicItem()->Request_UseMagicWeaponDrug();
}

void CMagicWeaponPage::OnCost(const Tap& tap)
{
    constexpr int cost = 56;
    ShowTips(tap.at, GetDescriptionString(cost));
}

void CMagicWeaponPage::OnTakeOff()
{
    if (!RefusedWithoutWeapon() && !RefusedWithoutRoom())
        ModMagicItem()->Request_TakeOnMagicItem(CMod_MagicItem::WEAR_Off, WornMagicWeapon()->id, 0);
}

void CMagicWeaponPage::OnBreak()
{
    if (RefusedWithoutWeapon()) return;
    if (ModMagicItem()->Request_MagicItemBreak() > 0) RoleData<MagicBeads>().grows.Begin();
    DrawGrowth();
}

void CMagicWeaponPage::OnChange() { PickItem({PICK_MagicWeapon}, UseForMagic); }
