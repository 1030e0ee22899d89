#include "RechargeAward.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/World/PlayerMySelf.h"

void CRechargeAward::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRechargeAward::OnShow},
        {CMD_AchieveAwards, &CRechargeAward::OnAwardTaken}, // first: the others draw the award as taken
        {UIEvent::UpdateAchieve, &CRechargeAward::Draw},
        {UIEvent::UpdateExtractionIngots, &CRechargeAward::Draw},
    });
    for (const std::string_view panel : {m_Kind.panel, m_Kind.other}) {
        const std::string slots = std::string(panel) + "&Button_Item";
        Bind({
            {{slots, 1, m_Kind.slots}, UI_CLICK, &CRechargeAward::OnSelectItem},
            {CtrlPath(panel, "Button_GoToVoucherCenter"), UI_CLICK, &CRechargeAward::OnGoToVoucherCenter},
            {CtrlPath(panel, "Button_GetAward"), UI_CLICK, &CRechargeAward::OnGetAward},
        });
    }
}

int CRechargeAward::GetRechargeAchieveID() const
{
    int last = -1;
    for (int n = 1; m_Kind.stage(n) > 0; ++n) {
        last = m_Kind.stage(n);
        if (!GetAchieveSystem()->IsAchieveGiveAwards(last)) break;
    }
    return last;
}

int CRechargeAward::GetRechargeNextAchieveID(int id) const
{
    int n = 1;
    while (m_Kind.stage(n) > 0 && m_Kind.stage(n) != id) ++n;
    if (m_Kind.stage(n) <= 0) return -1;
    for (++n; m_Kind.stage(n) > 0; ++n)
        if (!GetAchieveSystem()->IsAchieveGiveAwards(m_Kind.stage(n))) return m_Kind.stage(n);
    return 0;
}

void CRechargeAward::OnShow() { ShowTypeUI(m_Kind.byStage ? GetRechargeAchieveID() : m_Kind.first); }

void CRechargeAward::ShowTypeUI(int achievement)
{
    const CAchieveSystem& achieved = *GetAchieveSystem();
    m_nAchievement = achievement;
    m_bTaken = achieved.IsAchieveGiveAwards(achievement);
    const bool isFirst = achievement == m_Kind.first;
    Ctrl(m_Kind.panel).Visible(isFirst);
    Ctrl(m_Kind.other).Visible(!isFirst);

    const CtrlRef panel = Ctrl(isFirst ? m_Kind.panel : m_Kind.other);
    for (auto [slot, gift] : panel.Fill(GiftsOf(achievement), {"Button_Item", 1, m_Kind.slots})) {
        ShowItem(slot, LookOf(gift->item, gift->count), {"Pic_Grid", "Text_Num"});
        if (m_Kind.advertises) slot["Ani_Grid"].Play(true);
    }
    const int paid = GetHero() ? GetHero()->m_Attrib.nExtractionIngots : 0;
    panel["Text_ExtractionMoney"].Caption(paid);
    panel["Text_D_Money"].Caption(std::max(achieved.GetRechargeNeedMoney(achievement) - paid, 0));
    const bool isFinished = achieved.IsAchieveFinished(achievement);
    panel["Button_GoToVoucherCenter"].Visible(!isFinished);
    panel["Button_GetAward"].Visible(isFinished);
    panel["Button_GetAward"].Enabled(!m_bTaken);
}

void CRechargeAward::OnAwardTaken()
{
    if (!m_bTaken && GetAchieveSystem()->IsAchieveGiveAwards(m_nAchievement)) OnClose();
}

void CRechargeAward::OnGetAward() { ModPlayer()->Request_AchieveAwards(m_nAchievement); }

void CRechargeAward::OnSelectItem(const Tap& tap)
{
    const int tid = int(tap.ctrl.Get<ATTR_PARAM_INT64>());
    if (!m_Kind.advertises) return OnItem(tap);
    std::vector<TipButton> buttons;
    OfferPreview(buttons, tid);
    if (tid > 0) ShowItemTip(tap.at, StoryOf(tid), std::move(buttons));
}
