#include "AllShowButtonState.h"

#include "MainState.h"

void CAllShowButtonState::registerAllCallFunc()
{
    constexpr auto whole = [] { CMainState::SetMode(HUD_Fight); };
    Bind({{"AllShow", UI_CLICK, whole}});
}
