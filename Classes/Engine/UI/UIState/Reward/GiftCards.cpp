#include "GiftCards.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Reward/GiftCodes.h"

static constexpr Numbered kButtons{"Button_GetGiftBag", 1, 3}, kLists{"AwordItem_List", 1, 2};

void CGiftCards::registerAllCallFunc()
{
    Bind({
        {CMD_ValidateCardFlag, &CGiftCards::UpdateValidateCardButtonState},
        {kLists, UI_CLICK, &CGiftCards::OnClickAword},
        {kButtons, UI_CLICK, &CGiftCards::OnClickGetGiftBag},
        {"Static_InputNum&Button_InSure", UI_CLICK, &CGiftCards::OnClickAwordInsure},
        {"Static_InputNum&Button_Cancel", UI_CLICK, &CGiftCards::OnClickAwordCancel},
    });
}

void CGiftCards::Show()
{
    ModActive()->Request_ValidateCardFlag();
    OnClickAwordCancel();
    UpdateValidateCardButtonState();
    ShowAwordItem();
}

void CGiftCards::ShowAwordItem()
{
    for (int list = kLists.first; list <= kLists.last; ++list) {
        std::vector<const _DBC_AWARDITEM*> awards;
        for (const auto& row : Rows<_DBC_AWARDITEM>())
            if (row.list == list) awards.push_back(&row);
        for (auto [row, award] : Ctrl(kLists[list]).Fill(awards))
            ShowItem(row["Item_Button"], LookOf(award->item, award->count));
    }
}

void CGiftCards::UpdateValidateCardButtonState()
{
    for (int card = kButtons.first; card <= kButtons.last; ++card)
        Ctrl(kButtons[card]).Enabled(!RoleData<GiftCodes>().IsUsed(card));
}

void CGiftCards::OnClickGetGiftBag(int card)
{
    m_nCard = card;
    Ctrl("Static_InputNum").Visible(true);
    Ctrl("Static_InputNum", "Edit_Input").Caption("");
}

// The server tells what comes of it.
void CGiftCards::OnClickAwordInsure()
{
    const std::string code = Ctrl("Static_InputNum", "Edit_Input").Caption();
    if (ModActive()->Request_ValidateCode(m_nCard, code) > 0) OnClickAwordCancel();
}

void CGiftCards::OnClickAwordCancel() { Ctrl("Static_InputNum").Visible(false); }
