#include "WorldCupState.h"

#include "Engine/Base/UserCenter.h"

void CWorldCupState::registerAllCallFunc() { Bind({{"Button_Close", UI_CLICK, &CWorldCupState::OnCloseWorldCup}}); }

void CWorldCupState::OnCloseWorldCup()
{
    HideForm();
    RXUserCenter::GetMe()->init();
}
