#include "MoneyState.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "MainState.h"

void CMoneyState::registerAllCallFunc()
{
    constexpr auto market = [] { UIManager()->ShowOrHideState(WND_ConsignState); };
    Bind({
        {UI_SHOWN, &CMoneyState::Draw},
        {UIEvent::HudMode, &CMoneyState::Draw},
        {UIEvent::UpDateMoney, &CMoneyState::DrawMoney},
        {UIEvent::UpdateItem, &CMoneyState::DrawBag},
        {Every(1'000), &CMoneyState::DrawTime},
        {"Button_Show_Main", UI_CLICK, &CMainState::OnChangeUI},
        {"Button_Shop", UI_CLICK, market},
    });
}

void CMoneyState::Draw()
{
    DrawMoney();
    DrawBag();
    DrawTime();
    const bool folded = !IsShowing(WND_MainState); // the functions need their place
    for (const char* control : {"Time_Value", "Bag_Num", "Bag_Num_Value"}) Ctrl(control).Visible(folded);
}

void CMoneyState::DrawMoney()
{
    constexpr int kGold = 10'000; // coins
    if (!GetHero()) return;
    const CObj_HeroAttrib& owned = GetHero()->m_Attrib;
    Ctrl("Coins_Value").Caption(owned.nCoins % kGold);
    Ctrl("Gold_Value").Caption(owned.nCoins / kGold);
    Ctrl("Bind_Gold_Value").Caption(owned.nBindCoins / kGold);
    Ctrl("Ingot_Value").Caption(owned.nIngot);
    Ctrl("Bind_Ingot_Value").Caption(owned.nBindIngot);
}

void CMoneyState::DrawBag()
{
    if (const CObject_Bag* bag = CObject_Bag::GetBag(BAG_Main))
        Ctrl("Bag_Num_Value").Caption(tostring(bag->GetBagValidPosNum()) + "/" + tostring(bag->GetActiveNum()));
}

void CMoneyState::DrawTime()
{
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    Ctrl("Time_Value").Caption(tostring(local.tm_hour, 2) + ":" + tostring(local.tm_min, 2));
}
