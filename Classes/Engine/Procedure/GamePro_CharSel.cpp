#include "GamePro_CharSel.h"

#include "Engine/Base/EventSystem.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Procedure/GamePro_CharCreate.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/Login/AccountRoles.h"
#include "Stage/Log.h"

using enum GAME_EVENT_ID;

void CGamePro_CharSel::Init()
{
    UIManager()->ShowState(m_nLoginState == HasNone ? WND_CharCreateState : WND_CharSelectState);
    stage::Log::line("CGamePro_CharSel::Init %s", m_nLoginState == HasNone ? "CHAR_CREATE_STATE" : "CHARSEL_STATE");
}

void CGamePro_CharSel::Release()
{
    Close(WND_CharCreateState);
    Close(WND_CharSelectState);
    RoleData<AccountRoles>().roles.clear();
    CSoundEngine::GetMe()->StopBackgroundMusic(true);
    stage::Log::line("CGamePro_CharSel::Release");
}

void CGamePro_CharSel::ChangeToAccountInput()
{
    EventSystem()->PushEvents(
        {GAMELOGIN_CLOSE_SYSTEM_INFO, GAMELOGIN_OPEN_COUNT_INPUT, GAMELOGIN_CLOSE_SELECT_CHARACTOR});
    ReLoginEnd();
    SetActiveProc(s_pProcLogIn);
}

void CGamePro_CharSel::ChangeToCreateRole()
{
    EventSystem()->PushEvents(
        {GAMELOGIN_OPEN_CREATE_CHARACTOR, GAMELOGIN_CLOSE_SYSTEM_INFO, GAMELOGIN_CLOSE_SELECT_CHARACTOR});
    SetActiveProc(s_pProcCharCreate);
}
