#include "GiveGift.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Reward/GiftCodes.h"

void CGiveGift::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CGiveGift::OnShow},
        {CMD_ValidateCardFlag, &CGiveGift::UpdateValidateCardButtonState},
        {"ButtonClose", UI_CLICK, &CGiveGift::OnClose},
        {"Button_InSure", UI_CLICK, &CGiveGift::OnClickAwordInsure},
        {{"Static_GiftGive&AwordItem_List", 1, 2}, UI_CLICK, &CGiveGift::OnItem},
        // A layout may offer the presents one by one.
        {{"Static_GiftGive&Button_GetGiftBag", 1, 3}, UI_CLICK, &CGiveGift::OnClickGetGiftBag},
        {"Static_GiftGive&Static_InputNum&Button_Cancel", UI_CLICK, &CGiveGift::OnClickAwordCancel},
    });
}

void CGiveGift::OnShow()
{
    ModActive()->Request_ValidateCardFlag();
    OnClickAwordCancel();
    UpdateValidateCardButtonState();
    Ctrl("Edit_Input").Caption("");
    ShowAwordItem();
}

void CGiveGift::ShowAwordItem()
{
    for (int list = 1; list <= 2; ++list) {
        std::vector<const _DBC_AWARDITEM*> awards;
        for (const auto& row : Rows<_DBC_AWARDITEM>())
            if (row.list == list) awards.push_back(&row);
        for (auto [row, award] : Ctrl("Static_GiftGive", Numbered{"AwordItem_List"}[list]).Fill(awards))
            ShowItem(row["Item_Button"], LookOf(award->item, award->count));
    }
}

void CGiveGift::UpdateValidateCardButtonState()
{
    for (int kind = 1; kind <= 3; ++kind)
        Ctrl("Static_GiftGive", Numbered{"Button_GetGiftBag"}[kind]).Enabled(!RoleData<GiftCodes>().IsUsed(kind));
}

// The server tells what comes of it.
void CGiveGift::OnClickAwordInsure()
{
    constexpr int ofPublisher = 3;
    ModActive()->Request_ValidateCode(ofPublisher, Ctrl("Edit_Input").Caption());
    HideForm();
}

void CGiveGift::OnClickGetGiftBag()
{
    const CtrlRef panel = Ctrl("Static_GiftGive", "Static_InputNum");
    panel.Visible(true);
    panel["Edit_Input"].Caption("");
}

void CGiveGift::OnClickAwordCancel() { Ctrl("Static_GiftGive", "Static_InputNum").Visible(false); }
