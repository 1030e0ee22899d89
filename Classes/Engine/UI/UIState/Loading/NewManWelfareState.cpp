#include "NewManWelfareState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Award.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/Object/World/PlayerMySelf.h"

static constexpr Numbered kGifts{"Button_Item_", 1, 13};

void CNewManWelfareState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CNewManWelfareState::OnShow},
        {kGifts, UI_CLICK, &CNewManWelfareState::OnItem},
        {CMD_PackageInfo, &CNewManWelfareState::OnDownLoadResChange},
        {UIEvent::DownNumChange, &CNewManWelfareState::OnDownLoadResChange},
    });
}

void CNewManWelfareState::OnShow()
{
    SetAwardItem();
    m_Award.Show();
}

void CNewManWelfareState::SetAwardItem()
{
    if (!GetHero()) return;
    int n = kGifts.first;
    for (const auto& gift : Rows<_DBC_NEW_MAN_GIFT>()) {
        if (!ForHero(gift.job, gift.sex)) continue;
        const CtrlRef cell = Ctrl(kGifts[n++]);
        ShowItem(cell, LookOf(gift.item));
        cell["Ani_Grid"].Play(gift.shines == 1);
    }
    for (; n <= kGifts.last; ++n) Ctrl(kGifts[n]).Visible(false);
}

// Once the reward is taken there is nothing left to see.
void CNewManWelfareState::OnDownLoadResChange()
{
    if (IsPackageAwardTaken()) HideForm();
}

void CNewManWelfareState::PlayAniHand(bool play)
{
    const CtrlRef button = Ctrl("Button_Download");
    if (button.Get<ATTR_VISIBLE>()) button["Quest_ArrowDown"].Play(play);
}

void CNewManWelfareState::PlayCloseAniHand(bool play) { Ctrl("Close_ArrowDown").Play(play); }

void CNewManWelfareState::OnClose()
{
    PlayAniHand(false);
    PlayCloseAniHand(false);
    HideForm();
}
