#include "ExitBox.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/AllMgr.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Settings/ExitPrompt.h"

// Empty when nothing goes on.
static std::string RunningActivities()
{
    std::string names;
    for (const auto& activity : Rows<_DBC_ACTIVE>())
        if (IsRunning(activity, ServerNow())) names += Coloured(7, activity.name) + ",";
    return names.empty() ? "" : "活动：" + names + "{002正在进行中!}\\n";
}

void CExitBox::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CExitBox::OnShow},
        {CMD_ExitPrompt, &CExitBox::Draw},
        {"Button_Exit", UI_CLICK, &CExitBox::OnExit},
        {"Button_LoginBack", UI_CLICK, &CExitBox::OnLoginBack},
        {"Button_Change", UI_CLICK, &CExitBox::OnChange},
    });
}

void CExitBox::OnShow()
{
    ModPlayer()->Request_ExitPrompt();
    Ctrl("Button_Exit").Visible(!CPlatformHelper::sharedHelper()->IsCheckVersion());
    Draw();
}

void CExitBox::Draw() { Ctrl("Static_Red&Infor").Text(RoleData<ExitPrompt>().text + RunningActivities()); }

void CExitBox::OnExit() { AllMgr()->ReleaseMgr(); }

void CExitBox::OnLoginBack()
{
    HideForm();
    OnHeroLoginBack();
}

void CExitBox::OnChange()
{
    if (RefusedOnCrossServer()) return;
    HideForm();
    LeaveWorld();
    ModPlayer()->Request_BackSelectRole();
    Open(WND_ChangeRoleWaitState);
}
