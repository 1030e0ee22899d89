#include "SaveCoinState.h"

#include "Engine/Base/GameEventMannager.h"

constexpr NOTICE kTooManyCoins{107};

CSaveCoinState::CSaveCoinState()
    : CSaveCoinState({"Dialog_SaveCoin",
                      "Edit_Coin",
                      MONEY_Coin,
                      {5000, 10000, 20000, 50000},
                      kTooManyCoins,
                      [](int amount, bool) { return amount > 2'000'000'000; }})
{}

void CSaveCoinState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSaveCoinState::OnShow},
        {"Button_In", UI_CLICK, &CSaveCoinState::OnWay, WAY_In},
        {"Button_Out", UI_CLICK, &CSaveCoinState::OnWay, WAY_Out},
        {{"Button_check", 1, kTyped}, UI_CLICK, &CSaveCoinState::OnAmount},
        {"Button_OK", UI_CLICK, &CSaveCoinState::OnOK},
    });
}

void CSaveCoinState::OnShow()
{
    OnWay(WAY_In);
    OnAmount(kTyped);
    Ctrl(m_Kind.edit).Caption("");
}

void CSaveCoinState::OnWay(int way)
{
    m_nWay = way;
    Choose(way - WAY_In, {{"Button_In"}, {"Button_Out"}});
}

void CSaveCoinState::OnAmount(int button)
{
    m_nButton = button;
    Choose(button, {"Button_check", 1, kTyped});
}

void CSaveCoinState::OnOK()
{
    const bool typed = m_nButton == kTyped;
    const int amount = typed ? Ctrl(m_Kind.edit).Number() : m_Kind.amounts[m_nButton - 1];
    if (m_Kind.refuses(amount, typed)) return Notice(m_Kind.refusal);
    EventManager()->SetGameEvent(REQUEST_WarehouseMoneyOp, m_nWay, m_Kind.money, amount);
    HideOnceSaid();
}
