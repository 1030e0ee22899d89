#include "FactionAureoleState.h"

#include "Engine/UI/UITexts.h"

void CFactionAureoleState::registerAllCallFunc()
{
    Bind({{{"Pic_Item", 1, 6, "Button_Open"}, UI_CLICK, &CFactionAureoleState::OnOpen}});
}

void CFactionAureoleState::OnOpen(int aureole)
{
    constexpr int before = 20054; // a question for each
    const BOX asks{before + aureole};
    Confirm(asks, {GetMsgBoxPrice(asks)}, {aureole});
}
