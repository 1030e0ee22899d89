// Answers about the connection, the download and the account. Most come before there is a hero.
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/StoredSettings.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/AllMgr.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Guide/NewManState.h"
#include "Engine/UI/UIState/Loading/DownloadResourceAwardState.h"
#include "Engine/UI/UIState/Login/CharSelectState.h"
#include "Engine/UI/UIState/Settings/BanRoleState.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Settings/CharacterLock.h"
#include "Game/Object/World/PlayerMySelf.h"

const CCallBack Callbacks::OnBackLogin = [] {
    OnHeroLoginBack();
    Close(WND_ActiveBeginBoxState);
};
const CCallBack Callbacks::OnUpdateMapChunk = [] { // there is one chunk
    LeaveWorld();
    CGameProcedure::ReLoginEnd();
    SYSTEM_STATE_BREAK_FLAG = true;
    Net()->ShutDown();
    AssetsManager::s_bIsLoadRes = true;
    CGameProcedure::s_pProcAssets->FetchPackages();
    CGameProcedure::SetActiveProc(CGameProcedure::s_pProcAssets);
};
const CCallBack Callbacks::OnOpenChunkUI = [] { DownloadResourceAwardState()->ShowDownloadResource(); };
const CCallBack Callbacks::OnUpdateMapChunk1 = [] {
    CLoadingResState::value = 1;
    CLoadingResState::SaveLoadingResState();
    CAssetsMgr::GetMe()->DownLoadAllRes();
};
const CCallBack Callbacks::OnRetrunLogin = [] { // the scene comes again
    constexpr float kPercent = 10;
    UIManager()->ShowState(WND_LoadingState);
    Announce(WND_LoadingState, UIEvent::LoadingChange, kPercent);
    Close(WND_LoadingAssetsState);
    CGameProcedure::SetActiveProc(CGameProcedure::s_pProcEnter);
};
const CCallBack Callbacks::OnCloseGame = [] { AllMgr()->ReleaseMgr(); };
const CCallBack Callbacks::OnDownLoad = [] { CGameProcedure::ReLoadDownRes(); };
const CCallBack Callbacks::OnDeleteRole = [](int user, int role) { CharSelectState()->Delete(user, role); };
const CCallBack Callbacks::OnContinueUnzip = [] { CGameProcedure::ReLoadDownRes(); };
const CCallBack Callbacks::OnContinueEnterGame = [] { CGameProcedure::s_pProcAssets->endDownLoadAndStartGame(); };
const CCallBack Callbacks::OnReLogin = [] {
    LoginData::m_IsReLogin = GetHero() != nullptr; // whose scene is still there
    CGameProcedure::ReLoginStart();
};
const CCallBack Callbacks::OnBanRole_CancelSetQueston = [] { BanRoleState()->OnClose(); };
const CCallBack Callbacks::OnBanRole_FindPasswordYes = [](const std::string& answer) {
    ModActive()->Request_RemoveArchive(answer);
};
const CCallBack Callbacks::OnBanRole_FindPasswordNo = [] {
    if (GetHero() && GetHero()->IsLocked()) Open(WND_BanRoleState, CharacterLock::Locked);
};
const CCallBack Callbacks::OnLoginBreakNotice = [] { // he may have been half way in
    OnHeroLoginBack();
    CPlatformHelper::sharedHelper()->call("relogin");
};
const CCallBack Callbacks::OnDownLoadRes = [] { SetDownLoad(true); };
const CCallBack Callbacks::OnNotDownLoadRes = [] { SetDownLoad(false); };
const CCallBack Callbacks::OnRemoveSystemNotice = [] { RemoveSystemSet(); };
const CCallBack Callbacks::OnOldManStartGame = [] { CNewManState::StartGame(); };
const CCallBack Callbacks::OnVersionUpdata = [] { AllMgr()->ReleaseMgr(); };
