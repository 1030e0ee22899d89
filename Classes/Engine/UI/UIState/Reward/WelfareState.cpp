#include "WelfareState.h"

#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/World/ModTown.h"

void CWelfareState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CWelfareState::OnShow},
    });
}

void CWelfareState::OnShow()
{
    OpenPage(m_Activity);
    ModTown()->Request_SysServerTime();
    ModPlayer()->Request_AchieveData();
}
