#include "MagicWeaponMake.h"

#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Forging/ForgingPage.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Forging/ForgingNeed.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/RoleData.h"
#include "MagicCells.h"

namespace {

constexpr Numbered kMaterials{"Process_Grid_Stuff", 0, 3};
constexpr Numbered kBag{"Static_BagMagicWeaponGrid&Bag_Grid_", 1, 28};
constexpr Numbered kBagButtons{"Static_BagMagicWeaponGrid&Bag_Grid_", 1, 28, "Button_Grid"};
constexpr NOTICE kOneStays{269};

// Each with one star.
constexpr struct {
    int id;
    const char* name;
} kTypes[] = {{171301, "八宝紫金葫芦"}, {171401, "潇湘无极扇"}, {171501, "真武七星灯"}};

int MaterialOf(const ForgingData::Material& cost) // 0: none
{
    return cost.kind == PRICE_Item && cost.place == 0 && Row<_DBC_ITEM_TEMPLATE>(cost.item) ? cost.item : 0;
}

bool IsForMaking(const CObject_Item& item) { return IsMagicWeapon(item) || IsMagicWeaponMaterial(item.tid); }

} // namespace

void CMagicMakePage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateItem, &CMagicMakePage::DrawBag},
        {kMaterials, UI_CLICK, &CMagicMakePage::OnMaterial},
        {kBagButtons, UI_CLICK, &CMagicMakePage::OnThing},
        {"Button_UseMaterial", UI_CLICK, &CMagicMakePage::OnUnbound},
        {"Button_UseBindMaterial", UI_CLICK, &CMagicMakePage::OnBound},
        {"Button_Make", UI_CLICK, &CMagicMakePage::OnMake},
    });
}

void CMagicMakePage::Draw()
{
    constexpr int story = 30, use = 9;
    Ctrl("Static_Red", "Infor").Text(GetDescriptionString(story));
    Ctrl("Static_Red").ToTop();
    m_Shop.Sell(use);
    Take(TAKES_Unbound);
    m_Type.Clear();
    for (const auto& [id, name] : kTypes) m_Type.Add(name, id);
    m_Type.Choose(kTypes[0].id);
    DrawBag();
}

// It depends on the type alone.
void CMagicMakePage::AskPrice()
{
    const auto* row = Row<_DBC_MAGIC_WEAPON>(m_Type.Value());
    Ctrl("MagicWeaponModle").Loop(row ? &row->animation : nullptr);
    if (row) ModItem()->Request_GetEquipItemConsume({}, FORGING_MakeMagicWeapon, {row->number});
}

void CMagicMakePage::OnPrice(int command)
{
    m_Costs = command != 0 ? RoleData<ForgingData>().weaponPlaces : ForgingData::Places();
    DrawCosts();
    DrawMake();
}

void CMagicMakePage::DrawBag()
{
    m_Shown = ShowFromBag(Ctrl(), kBag, IsForMaking);
    DrawCosts();
}

void CMagicMakePage::DrawCosts()
{
    static constexpr int (*kOwned[])(BAG_TYPE, int) = {CObject_Bag::GetBagUnBindItemNum, CObject_Bag::GetBagBindItemNum,
                                                       CObject_Bag::GetBagItemNum};
    Ctrl("Static_Coin").Caption("");
    for (int n = kMaterials.first; n <= kMaterials.last; ++n) {
        const ForgingData::Material& cost = m_Costs[size_t(n)];
        const int material = MaterialOf(cost);
        if (cost.kind == PRICE_Coins) Ctrl("Static_Coin").Caption(cost.count);
        const CtrlRef cell = Ctrl(kMaterials[n]);
        ShowMaterial(cell, material, {cost.count, kOwned[m_Takes](BAG_Main, material)});
        cell["Static_Num"].Caption(material > 0 ? tostring(cost.count) : "");
    }
}

void CMagicMakePage::Take(TAKES which)
{
    m_Takes = which;
    Ctrl("Button_UseMaterial").Checked(which != TAKES_Bound);
    Ctrl("Button_UseBindMaterial").Checked(which != TAKES_Unbound);
    DrawCosts();
}

void CMagicMakePage::OnUnbound()
{
    if (m_Takes == TAKES_Unbound) return Notice(kOneStays);
    Take(m_Takes == TAKES_Both ? TAKES_Bound : TAKES_Both);
}

void CMagicMakePage::OnBound()
{
    constexpr BOX bindsIt{20167};
    if (m_Takes == TAKES_Unbound) return Confirm(bindsIt);
    m_Takes == TAKES_Bound ? Notice(kOneStays) : Take(TAKES_Unbound);
}

void CMagicMakePage::UseBound()
{
    if (IsOpen()) Take(TAKES_Both);
}

void CMagicMakePage::OnMaterial(const Tap& tap, int cell)
{
    if (const int tid = MaterialOf(m_Costs[size_t(cell)])) ShowItemTip(tap.at, StoryOf(tid));
}

void CMagicMakePage::OnThing(const Tap& tap, int cell)
{
    const int64_t* shown = At(m_Shown, cell - 1);
    const CObject_Item* item = shown ? FindItem(*shown) : nullptr;
    if (!item) return;
    std::vector<TipButton> buttons{{BTN_Use, [id = item->id] { UseForMagic(id); }}};
    OfferPreview(buttons, item->tid);
    ShowItemTip(tap.at, StoryOf(item), std::move(buttons));
}

void CMagicMakePage::OnMake()
{
    constexpr int count = 1;
    const auto* row = Row<_DBC_MAGIC_WEAPON>(m_Type.Value());
    if (!row) return;
    ModItem()->Request_OperateEquip({}, FORGING_MakeMagicWeapon, {row->number, count, m_Takes});
    m_Made.Await();
}
