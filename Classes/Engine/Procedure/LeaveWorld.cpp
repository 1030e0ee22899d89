#include "LeaveWorld.h"

#include "ClientNet/Source/Requests.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Procedure/AllMgr.h"
#include "Engine/Procedure/CrossServer.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/Object/Login/LoginData.h"
#include "Render/RenderObj/RenderSystem.h"

void LeaveWorld()
{
    SaveUserDefualtInfo();
    CRenderSystem::RemoveSenceLayerAllChild(LAYER_CURSOR, true);
    if (UIManager()) UIManager()->ForgetAll();
    AllMgr()->ReleaseObjMgr();
    GetCrossServerMgr()->Stop();
    LoginData::m_IsReLogin = false;
    Requests().Leave(false);
}

void OnHeroLoginBack()
{
    const CGameProcedure* active = CGameProcedure::s_pProcActive;
    if (active && active == CGameProcedure::s_pProcAssets) return; // he is on his way there
    LeaveWorld();
    CGameProcedure::ReLoginEnd();
    CGameProcedure::SetActiveProc(CGameProcedure::s_pProcLogIn, true); // its window is closed by now
    CPlatformHelper::sharedHelper()->call("server");
    SYSTEM_STATE_BREAK_FLAG = true;
}
