#include "FactionAureoleState.h"

#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"

void CFactionAureoleState::registerAllCallFunc()
{
    Bind({{{"Pic_Item", 1, 6, "Button_Open"}, UI_CLICK, &CFactionAureoleState::OnOpen}});
}

void CFactionAureoleState::OnOpen(int aureole)
{
    constexpr int before = 20054; // a question for each
    const BOX asks{before + aureole};
    if (IsNoShowAgain(asks)) { // two taps would pay twice for the same light
        if (m_Lit && m_nLit == aureole) return Notice(NOTICE_TooSoon);
        m_Lit.Begin();
        m_nLit = aureole;
    }
    Confirm(asks, {GetMsgBoxPrice(asks)}, {aureole});
}
