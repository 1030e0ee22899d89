// Answers about the connection, the download and the account. Most come before there is a hero.
#include "Engine/Base/StoredSettings.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Procedure/AllMgr.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Callbacks.h"
#include "Engine/UI/UIState/DownloadResourceAwardState.h"
#include "NotYet.h"

const CCallBack Callbacks::OnBackLogin = [] {
    OnHeroLoginBack();
    UIManager()->HideState(WND_ActiveBeginBoxState);
};
const CCallBack Callbacks::OnUpdateMapChunk = NOT_YET_CALL(OnUpdateMapChunk);
const CCallBack Callbacks::OnOpenChunkUI = [] { DownloadResourceAwardState()->ShowDownloadResource(); };
const CCallBack Callbacks::OnUpdateMapChunk1 = [] {
    CLoadingResState::value = 1;
    CLoadingResState::SaveLoadingResState();
    CAssetsMgr::GetMe()->DownLoadAllRes();
};
const CCallBack Callbacks::OnRetrunLogin = NOT_YET_CALL(OnRetrunLogin);
const CCallBack Callbacks::OnCloseGame = [] { AllMgr()->ReleaseMgr(); };
const CCallBack Callbacks::OnDownLoad = [] { CGameProcedure::ReLoadDownRes(); };
const CCallBack Callbacks::OnDeleteRole = NOT_YET_CALL(OnDeleteRole);
const CCallBack Callbacks::OnContinueUnzip = [] { CGameProcedure::ReLoadDownRes(); };
const CCallBack Callbacks::OnContinueEnterGame = [] { CGameProcedure::s_pProcAssets->endDownLoadAndStartGame(); };
const CCallBack Callbacks::OnReLogin = NOT_YET_CALL(OnReLogin);
const CCallBack Callbacks::OnBanRole_CancelSetQueston = NOT_YET_CALL(OnBanRole_CancelSetQueston);
const CCallBack Callbacks::OnBanRole_FindPasswordYes = NOT_YET_CALL(OnBanRole_FindPasswordYes);
const CCallBack Callbacks::OnBanRole_FindPasswordNo = NOT_YET_CALL(OnBanRole_FindPasswordNo);
const CCallBack Callbacks::OnLoginBreakNotice = NOT_YET_CALL(OnLoginBreakNotice);
const CCallBack Callbacks::OnDownLoadRes = NOT_YET_CALL(OnDownLoadRes);
const CCallBack Callbacks::OnNotDownLoadRes = NOT_YET_CALL(OnNotDownLoadRes);
const CCallBack Callbacks::OnRemoveSystemNotice = NOT_YET_CALL(OnRemoveSystemNotice);
const CCallBack Callbacks::OnOldManStartGame = NOT_YET_CALL(OnOldManStartGame);
const CCallBack Callbacks::OnVersionUpdata = [] { AllMgr()->ReleaseMgr(); };
