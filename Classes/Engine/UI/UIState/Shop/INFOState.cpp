#include "INFOState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Shop/PaidIngots.h"
#include "Game/Object/Shop/RechargeEvents.h"

namespace {

constexpr Numbered kAmounts{"Button_", 0, 7};

bool IsClosedHere()
{
    return std::ranges::any_of(Rows<_DBC_SERVER>(), [](const _DBC_SERVER& server) {
        return server.id == LoginData::s_nLoginServerID && server.isIngot == 1;
    });
}

void Pay(int yuan)
{
    auto* platform = CPlatformHelper::sharedHelper();
    StringMap order{{"money", tostring(yuan)}};
    platform->getParam("pay", order);
    platform->call("pay", order);
}

} // namespace

void CINFOState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CINFOState::OnShow},
        {UIEvent::PayWait, &CINFOState::OnPayWait},
        {CMD_CanDrawYBCount, &CINFOState::ShowMyMoney},
        {CMD_DrawYbRebate, &CINFOState::ShowIngotReturn, true},
        {{"Pic_Content&Button_", kAmounts.first, kAmounts.last}, UI_CLICK, &CINFOState::OnChangeMoney},
        {"Pic_Content&Button_GetIngot", UI_CLICK, [] { ModPlayer()->Request_DrawYB(); }},
        {"Pic_Discount&Button_GoActive", UI_CLICK, &CINFOState::OnGoActive},
    });
}

void CINFOState::OnShow()
{
    const int shop = CPlatformHelper::sharedHelper()->IsAppStore() ? 2 : 1;
    m_Amounts.clear();
    for (const auto& row : Rows<_DBC_INFOR_INGOT>())
        if (row.shop == shop) m_Amounts.push_back(row.yuan);
    for (auto [button, yuan] : Ctrl("Pic_Content").Fill(m_Amounts, kAmounts)) {
        button["Text_Yuan"]["Text_Num"].Caption(yuan);
        button.Selected(button.index == m_nChosen);
    }
    ShowMyMoney();
    OnPayWait(false);
    RoleData<RechargeEvents>().dayReturn.rebates.clear(); // an event that is over answers nothing
    ShowIngotReturn(false);
    ModActive()->Request_DrawYbRebate(0);
}

void CINFOState::ShowMyMoney()
{
    const int waiting = RoleData<PaidIngots>().waiting;
    Ctrl("Pic_Content", "Text_Money").Text(Coloured(2, tostring(waiting)));
    Ctrl("Pic_Content", "Button_GetIngot").Enabled(true);
    Ctrl("Pic_Content", "Button_GetIngot", "Ani_Go").Play(waiting > 0);
}

void CINFOState::ShowIngotReturn(bool shown)
{
    const DayReturn& event = RoleData<RechargeEvents>().dayReturn;
    bool pays = event.ingots[0] > 0;
    for (int n = kAmounts.first; n <= kAmounts.last; ++n) {
        const int* rebate = At(event.rebates, n);
        const bool has = shown && rebate && *rebate > 0;
        const CtrlRef badge = Ctrl("Pic_Content", kAmounts[n], "Static_Return");
        badge.Visible(has);
        if (has) badge["Text_Num"].Caption(*rebate);
        pays |= has;
    }
    Ctrl("Pic_Discount").Visible(shown && pays);
}

void CINFOState::OnChangeMoney(int n)
{
    constexpr NOTICE noAmount{82};
    constexpr int inTheChatToo = 4;
    m_nChosen = n;
    for (int i = kAmounts.first; i <= kAmounts.last; ++i) Ctrl("Pic_Content", kAmounts[i]).Selected(i == n);
    if (RefusedOnCrossServer() || Rows<_DBC_SERVER>().empty()) return; // nobody knows whether one can pay here
    if (IsClosedHere()) return SendMsgTips(inTheChatToo, "充值系统暂未开放,给您带来的不便请谅解");
    const int* yuan = At(m_Amounts, n);
    if (!yuan || *yuan <= 0) return Notice(noAmount);
    Pay(*yuan);
}

void CINFOState::OnGoActive()
{
    HideForm();
    Open(WND_OpenServiceState, COpenServiceState::PAGE_DayReturn);
}
