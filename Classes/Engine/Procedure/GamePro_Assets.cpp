#include "GamePro_Assets.h"

#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Json.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Loading/LoadingAssetsState.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Login/LoginData.h"
#include "Stage/Log.h"
#include "Stage/Workers.h"

namespace {

constexpr int64_t kPause = 3'000; // milliseconds between two requests
constexpr const char* kServerPackage = "updatapacket";

template <class... V> void Change(ASSET_TYPE phase, const V&... values)
{
    Announce(WND_LoadingAssetsState, UIEvent::LoadingAssetsChange, phase, values...);
}

template <class... V> void Complain(const std::string& text, const V&... values)
{
    Announce(WND_LoadingAssetsState, UIEvent::LoadingAssetsError, text, values...);
}

} // namespace

void CGamePro_Assets::Init()
{
    if (LoginData::m_bAutoLogin) {
        stage::Log::line("init token");
        SetStatus(LoadingLogin);
        return;
    }
    UIManager()->ShowState(WND_LoadingAssetsState);
    if (!m_bLoadPt)
        SetStatus(LoadingPt);
    else if (m_bFailed)
        Begin();
}

void CGamePro_Assets::Release() { Close(WND_LoadingAssetsState); }

void CGamePro_Assets::Tick()
{
    CGameProcedure::Tick();
    if (m_bFailed && m_nNextRequest && GetMSTime() >= *m_nNextRequest) Begin();
    switch (m_nStatus) {
    case LoadingPt:
        LoadingPtLogic();
        break;
    case MainPackage:
        SetStatus(SubPackage);
        break;
    case SubPackage:
        if (m_bFailed || !m_Chunk.Current().empty()) break;
        CAssetsMgr::GetMe()->Save(m_Chunk.getLocalSavePath());
        m_nStatus = LoadingServerList;
        Begin();
        break;
    case LoadingEnterGame:
        ReLoginEnd();
        SetActiveProc(s_pProcLogIn);
        m_nStatus = None;
        break;
    default:
        break;
    }
}

void CGamePro_Assets::SetStatus(STATUS status)
{
    End();
    m_nStatus = status;
    Begin();
}

void CGamePro_Assets::End()
{
    switch (m_nStatus) {
    case LoadingPt:
        Change(ASSET_PlatformLoaded);
        break;
    case SubPackage: // whatever comes now, the server's package is wanted
        m_nStatus = None;
        SetStatus(LoadingServerList);
        break;
    case LoadingLogin:
        Change(ASSET_LoggedIn);
        break;
    case LoadingServerList:
        ServerListEnd();
        break;
    default:
        break;
    }
}

void CGamePro_Assets::Begin()
{
    m_bFailed = false;
    m_nNextRequest.reset();
    switch (m_nStatus) {
    case LoadingPt:
        UIManager()->ShowState(WND_LoadingAssetsState);
        Change(ASSET_LoadPlatform);
        CSoundEngine::GetMe()->PlayLoadingBackMusic("music/map/denglu.mp3");
        break;
    case SubPackage:
        Change(ASSET_CheckResources);
        m_bFailed = !m_Chunk.Begin(m_strVersionList, *this);
        if (m_bFailed) Complain("资源信息数据错误,请联系GM");
        if (!m_Chunk.Current().empty()) LoadingAssetsState()->SetLoadState(CLoadingAssetsState::LoadingPackages);
        break;
    case LoadingLogin:
        LoadingAssetsState()->SetLoadState(CLoadingAssetsState::LoggingIn);
        Change(ASSET_LoginBegins);
        CPlatformHelper::sharedHelper()->call("login");
        break;
    case LoadingServerList:
        m_bComes = false;
        CAssetsMgr::SetChunkResSearchPath();
        CAssetsMgr::RequestServerResInfoZIP(m_ResServerURL + "/" + kServerPackage + ".zip",
                                            CAssetsMgr::GetChuckResPath(), kServerPackage, this);
        break;
    default:
        break;
    }
}

// The game goes on meanwhile: he may be flying the aeroplane.
void CGamePro_Assets::LoadingPtLogic()
{
    if (m_bLoadPt || (m_nNextRequest && GetMSTime() < *m_nNextRequest)) return;
    m_nNextRequest = std::numeric_limits<int64_t>::max(); // the answer says when
    stage::Workers::Start([](const std::stop_token& stop) {
        std::string text, list;
        std::optional<Json::Value> info;
        if (AssetsManager::requestEx(CFileInterFace::GetXMLNodeValue("config_sorvan.xml", "PTURL"), text, stop))
            info = ParseJson(text);
        const auto isText = [&](const char* key) { return (*info)[key].isConvertibleTo(Json::stringValue); };
        bool good = info && info->isObject() && isText("spid") && isText("resUrl") && isText("chunkUrl");
        if (!good) stage::Log::line(" get ptinfo failed! %s", text.c_str());
        good = good && AssetsManager::requestEx((*info)["resUrl"].asString() + "/version.txt", list, stop);
        if (stop.stop_requested()) return;
        GetCallBackFunctionMgr()->AddCallBackInfo([=] {
            CGamePro_Assets& assets = *s_pProcAssets;
            assets.m_nNextRequest = GetMSTime() + kPause;
            if (!good) return Complain("请求平台信息失败，正在重新请求！");
            if (!m_Account.hasLogin) m_Account.channel = (*info)["spid"].asString();
            m_ResourseURL = (*info)["resUrl"].asString();
            m_ResServerURL = (*info)["chunkUrl"].asString();
            assets.m_strVersionList = list;
            LoadingAssetsState()->m_bQuiet = false;
            assets.m_bLoadPt = true;
            CPlatformHelper::sharedHelper()->call("pt");
        });
    });
}

void CGamePro_Assets::ServerListEnd()
{
    if (!std::exchange(m_bTables, true)) LoadTables();
    AssetsManager::s_bIsLoadRes = false;
    if (s_pProcActive != this && s_pProcActive != s_pProcLogIn) return; // a publisher logs him in again while he plays
    s_pProcLogIn->m_bNoticeShown = false;
    SetActiveProc(s_pProcLogIn);
    Close(WND_LoadingAssetsState);
    UIManager()->ShowState(WND_LoginState);
    CAssetsMgr::GetMe()->RequestServerVersion();
}

void CGamePro_Assets::FetchPackages()
{
    m_nStatus = SubPackage;
    m_bFailed = true;
}

void CGamePro_Assets::endDownLoadAndStartGame()
{
    m_bFailed = false;
    if (m_nStatus == LoadingServerList) SetStatus(None);
}

void CGamePro_Assets::onSuccess()
{
    stage::Log::line("CGamePro_Assets::onSuccess");
    if (m_nStatus == SubPackage) m_Chunk.OnSuccess();
    if (m_nStatus == LoadingServerList) SetStatus(None);
}

void CGamePro_Assets::onFail()
{
    stage::Log::line("CGamePro_Assets::onFail");
    if (std::exchange(m_bDamaged, false)) Ask(BOX_DamagedPackage); // before that, an answer would be undone here
    if (m_nStatus != SubPackage && m_nStatus != LoadingServerList) return;
    if (m_nStatus == LoadingServerList && m_nNextRequest && !m_bComes && CAssetsMgr::HasLists()) {
        SetStatus(None);
        m_bTables = false; // the old ones do until one comes
        return;
    }
    m_bFailed = true;
    m_Chunk.OnFail();
    Complain(m_nNextRequest ? "资源下载失败，正在重新请求！" : "资源下载失败,请重新启动游戏！");
}

void CGamePro_Assets::onError(ErrorCode code)
{
    m_nNextRequest.reset();
    if (code == NETWORK) m_nNextRequest = GetMSTime() + kPause; // a short dropout is no reason to start anew
    switch (code) {
    case NO_SPACE:
        Ask(BOX_NoSpace);
        break;
    case NETWORK:
        if (AssetsManager::s_bIsLoadRes) AssetsManager::s_bIsAutoDownLoadRes = true;
        break;
    case UNCOMPRESS:
        m_bDamaged = true;
        break;
    case NOT_FOUND:
        if (const std::string package = m_Chunk.Current(); !package.empty())
            Complain("没有找到文件" + package + ".zip,请联系客服", 1);
        break;
    }
}

void CGamePro_Assets::onProgress(int percent)
{
    m_bComes = true;
    if (m_nStatus == MainPackage) Change(ASSET_DownloadMain, percent, m_Chunk.getName());
    if (m_nStatus == SubPackage) Change(ASSET_DownloadPackage, percent, m_Chunk.Current());
    if (m_nStatus == LoadingServerList) Change(ASSET_LoadGameData, percent, "");
}

void CGamePro_Assets::onUnZipProgress(int percent)
{
    if (m_nStatus == MainPackage) Change(ASSET_UnzipMain, percent, "资源包" + m_Chunk.getName());
    if (m_nStatus == SubPackage) Change(ASSET_UnzipPackage, percent, m_Chunk.Current());
    if (m_nStatus == LoadingServerList) Change(ASSET_LoadGameData, percent, "");
}
