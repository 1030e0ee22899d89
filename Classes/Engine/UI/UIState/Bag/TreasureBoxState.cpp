#include "TreasureBoxState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/RoleData.h"

void CTreasureBoxState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CTreasureBoxState::OnShow},
        {"Item_List", UI_CLICK, &CTreasureBoxState::OnClickTreasureItem},
        {"Button_Select", UI_CLICK, &CTreasureBoxState::OnSelectItem},
    });
}

void CTreasureBoxState::OnShow(int64_t box)
{
    m_nBox = box;
    m_nChosen = 0;
    m_Asks.Ask();
}

bool CTreasureBoxState::IsOffered(int item) const
{
    return item != 0 && std::ranges::count(m_Goods, item, &WishBox::Good::item) > 0;
}

void CTreasureBoxState::AskForGoods() { ModItem()->Request_GetWishItemData(m_nBox); }

void CTreasureBoxState::SetTreasureBoxItem(int command)
{
    m_Goods = command != 0 ? RoleData<WishBox>().goods : std::vector<WishBox::Good>();
    if (command != 0 && !IsOffered(m_nChosen)) m_nChosen = 0;
    Unmark();
    Draw();
    Ctrl("Item_List").ToTop();
}

// Until he has chosen, the first thing is ticked.
void CTreasureBoxState::Draw()
{
    for (auto [cell, good] : Ctrl("Item_List").Fill(m_Goods, {"TreasureItem"}, {"ItemButton", 0, 2})) {
        const ItemLook look = LookOf(good.item, good.count);
        cell.Visible(look.id > 0);
        if (look.id <= 0) continue;
        if (m_nChosen == 0) m_nChosen = good.item;
        ShowItem(cell, look, {"Pic_Grid", "Text_Num"});
        cell["Text_Num"].Caption(good.count);
        cell["Check_Button"].Checked(good.item == m_nChosen, "Pic_Check");
    }
    Ctrl("Button_Select").Enabled(IsOffered(m_nChosen));
}

void CTreasureBoxState::OnClickTreasureItem(const Tap& tap)
{
    const auto* good = At(m_Goods, tap.index);
    if (!good) return;
    m_nChosen = good->item;
    Draw();
    if (tap.part == "Button_Grid") OnItem(tap);
}

void CTreasureBoxState::OnSelectItem()
{
    if (m_nChosen > 0) EventManager()->SetGameEvent(REQUEST_GetChooseWishItem, m_nBox, m_nChosen);
    HideOnceSaid();
}
