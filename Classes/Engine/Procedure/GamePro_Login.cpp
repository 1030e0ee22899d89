#include "GamePro_Login.h"

#include "ClientNet/Source/ModuleMgr.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/EventSystem.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/AsyncLoadMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/Load/VersionCheck.h"
#include "Engine/Procedure/Connect.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kUnderMaintenance{256};
constexpr Client_GlobalParamID kFreeMemory{34};     // megabytes that pictures leave free
constexpr Client_GlobalParamID kWindowInterval{35}; // milliseconds between two that load in the background
constexpr Client_GlobalParamID kMapInterval{36};
constexpr Client_GlobalParamID kResourceInterval{37};

constexpr NOTICE kRegisterNotConnected{188}, kNotRegistered{189};

constexpr int64_t kPatience = 5'000;        // milliseconds for the answer about updates,
constexpr int64_t kVersionPatience = 2'000; // for that about versions,
constexpr int64_t kMostPatience = 15'000;   // and for the server's
constexpr int kMostChecks = 3;
constexpr int kMaintenance = 2; // a server's state

void Say(const std::string& text) { Announce(WND_LoginState, UIEvent::CheckUpdate, text); }

void CheckForUpdate() { CPlatformHelper::sharedHelper()->call("checkupdate"); }

void LimitPictures()
{
    CMyTextureCache::s_nMemoryLimit = GetParamByType(kFreeMemory);
    CAsyncLoadMgr::GetMe()->SetUIInterValTime(GetParamByType(kWindowInterval));
    CAsyncLoadMgr::GetMe()->SetMapInterValtime(GetParamByType(kMapInterval));
    CAsyncLoadMgr::GetMe()->SetResInterValTime(GetParamByType(kResourceInterval));
}

} // namespace

void CGamePro_Login::Init()
{
    m_nStatus = None;
    if (!LoginData::m_bAutoLogin) {
        stage::Log::line("the not auto login Loginstatue shut down");
        Net()->ShutDown();
    }
    BaseModuleMgr()->ClearFlashMsg(); // what still came for whoever has left
    if (m_nEntered++ == 0) {          // the packages come first; then the way leads here again
        SetActiveProc(s_pProcAssets);
        UIManager()->ShowState(WND_LoadingAssetsState);
        s_pProcAssets->SetStatus(CGamePro_Assets::SubPackage);
    } else {
        UIManager()->ShowState(WND_LoginState);
        stage::Log::line("CGamePro_Login::Init");
    }
    if (CObject_PlayerMySelf* hero = GetHero()) CObjectManager::GetMe()->DestroyObject(hero);
    CSoundEngine::GetMe()->PlayBackgroundMusic(0, true);
    if (LoginData::m_bAutoLogin) ReLogin();
    LimitPictures();
}

void CGamePro_Login::Release()
{
    Close(WND_LoginState);
    TextureCache()->ForgetAhead();
    stage::Log::line("CGamePro_Login::Release");
}

void CGamePro_Login::Tick()
{
    CGameProcedure::Tick();
    const int64_t waited = GetMSTime() - m_nStatusTime;
    if (m_nStatus >= EnterGame && waited > kMostPatience) {
        m_nStatus = None;
        if (Net()->Socket() < 0) Connect::Stop(); // else an answer still counts, until he tries again
        Notice(NOTICE_NotConnected);
    }
    if (m_nStatus >= EnterGame && IsCut()) GiveUp({NOTICE_NotConnected});
    if (m_nStatus == CheckVersion && waited > kVersionPatience) SetStatus(EnterGame); // he is asked again in the world
    if (m_nStatus == CheckUpdate) CheckUpdateLogic();
    if (m_nStatus == SubPackage && m_Chunk.Current().empty()) {
        CAssetsMgr::GetMe()->Save(m_Chunk.getLocalSavePath());
        SetStatus(EnterGame);
    }
}

// The server's last words are heard first, in the frame after the cut.
bool CGamePro_Login::IsCut()
{
    const bool cut = Net()->Socket() >= 0 && SOCKET_BREAK_FLAG;
    return std::exchange(m_bCut, cut) && cut;
}

void CGamePro_Login::SetStatus(STATUS status)
{
    if (status == SubPackage && m_nStatus != CheckUpdate) return; // he has changed his mind
    m_nStatus = status;
    m_nStatusTime = GetMSTime();
    if (status == CheckVersion)
        AskForNewVersion([this](bool wanted) {
            if (m_nStatus != CheckVersion) return;
            SetStatus(wanted ? None : EnterGame);
            if (wanted) Ask(BOX_NewVersion);
        });
    if (status == CheckUpdate) {
        m_nChecks = 0;
        if (m_nEntered > 1) {
            CheckForUpdate();
            Say("检查更新");
        }
    }
    // A faulty list is no reason to stay outside.
    if (status == SubPackage) m_Chunk.Begin(m_strVersionList, *this, CPlatformHelper::sharedHelper()->GetVersion());
    if (status == EnterGame) OnLogin();
}

void CGamePro_Login::CheckUpdateLogic()
{
    if (m_nEntered > 1 && GetMSTime() - m_nStatusTime <= kPatience) return;
    m_nStatusTime = GetMSTime();
    if (m_nEntered > 1 && m_nChecks++ < kMostChecks)
        CheckForUpdate();
    else
        SetStatus(EnterGame);
}

void CGamePro_Login::OnLogin()
{
    const auto* server = First<_DBC_SERVER>(&_DBC_SERVER::id, LoginData::s_nLoginServerID);
    if (!server) return SetStatus(None);
    if (server->state == kMaintenance) { // some are let in
        Notice(kUnderMaintenance);
        SendMsgTips(TIP_Rising, "当前服务器正在维护，请稍后登录!");
    }
    Connect::Start([this](bool connected) { OnConnected(connected); });
}

void CGamePro_Login::OnConnected(bool connected)
{
    if (!connected) return GiveUp({NOTICE_NotConnected});
    const PlatformAccount& account = CGamePro_Assets::m_Account;
    LoginData::s_szUserID = account.userId;
    LoginData::s_szGameUser = account.userId + "_" + account.channel;
    LoginData::s_nTime = int(GetMSTime() / 1000);
    LoginData::s_szKey = Md5(tostring(LoginData::s_nTime) + tostring(LoginData::s_nLoginServerID) + account.channel +
                             LoginData::s_szGameUser + Config("LoginKey"));
    if (ModPlayer()->Request_LoginServer() <= 0) GiveUp({}); // nobody knows who he is
}

void CGamePro_Login::OnRegister(const std::string& account, const std::string& password)
{
    SetStatus(Register);
    Connect::Start([=, this](bool connected) {
        if (!connected) return GiveUp({kRegisterNotConnected, kNotRegistered});
        ModPlayer()->Request_Register(account, password);
    });
}

void CGamePro_Login::GiveUp(std::initializer_list<NOTICE> why)
{
    for (const NOTICE notice : why) Notice(notice);
    Announce(WND_LoginState, UIEvent::LoginStatus, 1, 0);
}

void CGamePro_Login::ChangeToCharacterSel()
{
    using enum GAME_EVENT_ID;
    EventSystem()->PushEvents(
        {GAMELOGIN_CLOSE_SYSTEM_INFO, GAMELOGIN_CLOSE_COUNT_INPUT, GAMELOGIN_OPEN_SELECT_CHARACTOR});
    SetActiveProc(s_pProcCharSel);
    s_pProcCharSel->m_strUserName = m_strUserName;
}

void CGamePro_Login::onSuccess()
{
    if (m_nStatus == SubPackage) m_Chunk.OnSuccess();
}

void CGamePro_Login::onFail()
{
    if (m_nStatus != SubPackage) return;
    if (const std::string package = m_Chunk.Current(); !package.empty())
        CAssetsMgr::GetMe()->SendThreadTips("亲，下载资源" + package + "失败,请稍后重新启动或联系GM", TIP_Rising);
    m_Chunk.OnFail();
}

void CGamePro_Login::onError(ErrorCode code)
{
    if (code == NETWORK && AssetsManager::s_bIsLoadRes) AssetsManager::s_bIsAutoDownLoadRes = true;
    if (const std::string package = m_Chunk.Current(); code == NOT_FOUND && !package.empty())
        Say("没有找到文件" + package + ".zip,请联系客服");
}

void CGamePro_Login::onProgress(int percent)
{
    if (m_nStatus == SubPackage) Say("资源" + m_Chunk.Current() + "加载进度(" + tostring(percent) + "%)");
}

void CGamePro_Login::onUnZipProgress(int percent)
{
    if (m_nStatus == SubPackage) Say("资源" + m_Chunk.Current() + "解压进度(" + tostring(percent) + "%)");
}
