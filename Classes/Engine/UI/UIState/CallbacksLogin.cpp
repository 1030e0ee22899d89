#include "CallbacksLogin.h"

#include "Engine/Procedure/AllMgr.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UIObjectManager.h"

void OnBackLogin()
{
    OnHeroLoginBack();
    UIManager()->HideState(WND_ActiveBeginBoxState);
}

void OnCloseGame() { AllMgr()->ReleaseMgr(); }
void OnVersionUpdata() { AllMgr()->ReleaseMgr(); }
void OnDownLoad() { CGameProcedure::ReLoadDownRes(); }
void OnContinueUnzip() { CGameProcedure::ReLoadDownRes(); }
void OnContinueEnterGame() { CGameProcedure::s_pProcAssets->endDownLoadAndStartGame(); }
