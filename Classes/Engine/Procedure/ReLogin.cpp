// The way back after a lost connection.
#include "ClientNet/Source/ModuleMgr.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/Records/MsgBox.h"
#include "Engine/Base/Records/Server.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/Downloader.h"
#include "Engine/Load/VersionCheck.h"
#include "Engine/Procedure/AllMgr.h"
#include "Engine/Procedure/Connect.h"
#include "Engine/Procedure/CrossServer.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Loading/LoadingState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"
#include "Stage/Workers.h"

namespace {

constexpr int64_t kPause = 10'000;                       // milliseconds between two attempts
constexpr int kMostAttempts = 99'999'999, kMostAway = 6; // on another server, which may have closed

constexpr int kPatience = 20; // seconds for each answer on the way back
int64_t s_nBeginsAnew = 0;    // when all begins anew, as GetMSTime counts; 0: nothing has been asked
int64_t s_nCameBack = 0;      // when he came back the last time

void Start();

bool WaitForTurn(const std::stop_token& stop)
{
    for (int64_t left; (left = LoginData::s_LastAutoTime + kPause - GetMSTime()) >= 0;)
        if (!stage::Workers::Pause(std::chrono::milliseconds(left + 1), stop)) return false;
    return !stop.stop_requested();
}

int TryAgain(const std::string& address, int port, int most, const std::stop_token& stop)
{
    while (LoginData::testNum < most && WaitForTurn(stop)) {
        ++LoginData::testNum;
        CAssetsMgr::GetMe()->SendThreadTips("您与网络断开连接，当前正在给您重连！", TIP_Rising);
        LoginData::s_LastAutoTime = GetMSTime();
        AskForNewVersion([](bool wanted) { // beside it: another host may be slow
            if (wanted) Ask(BOX_NewVersion);
        });
        const int socket = Net()->Prepare(address, port, stop);
        if (socket >= 0) return socket;
    }
    return -1;
}

// On another server for a while, or about to arrive there.
bool IsAway() { return GetHero() && (GetHero()->m_bCrossServer || GetCrossServerMgr()->IsArriving()); }

void ComeBack()
{
    CGameProcedure::ReLoginAgain(kPatience);
    AllMgr()->ReleaseReloginObjMgr();
    if (IsAway() && GetCrossServerMgr()->ReloginCrossServer())
        GetHero()->m_nSceneKind = -1;
    else
        ModPlayer()->Request_LoginServer();
}

// To his own server, by the ordinary login.
bool GoHome()
{
    const auto* home = First<_DBC_SERVER>(&_DBC_SERVER::id, LoginData::s_nLoginServerID);
    if (!home || !IsAway()) return false;
    GetCrossServerMgr()->Stop();
    GetHero()->m_bCrossServer = false;
    GetHero()->m_nSceneKind = -1; // the next scene is a new one, whatever its number
    LoginData::s_LoginIP = home->ip;
    LoginData::s_LoginPort = home->port;
    LoginData::testNum = 0;
    Start();
    return true;
}

void GiveUp()
{
    CGameProcedure::ReLoginEnd();
    LoginData::testNum = 0;
    OnHeroLoginBack();
    SendMsgTips(TIP_Rising, "亲,自动连接失败，请检查网络哦！");
}

void ReLoginConnectCallBack(int socket)
{
    if (socket < 0) {
        if (!GoHome()) GiveUp();
    } else if (Net()->MakeCurrent(socket)) {
        Net()->SetTickTime(GetMSTime());
        ComeBack();
    } else { // lost again meanwhile
        SOCKET_BREAK_FLAG = false;
        Start();
    }
}

void Start()
{
    const int most = IsAway() ? kMostAway : kMostAttempts;
    Connect::Start([=, address = LoginData::s_LoginIP, port = LoginData::s_LoginPort](
                       const std::stop_token& stop) { return TryAgain(address, port, most, stop); },
                   ReLoginConnectCallBack);
}

} // namespace

void CGameProcedure::ReLoginStart()
{
    if (LoginData::m_bAutoLogin) {
        stage::Log::line("the auto logining ! so not start");
        return;
    }
    stage::Log::line("start relogin connet");
    LoginData::m_bAutoLogin = true; // the attempts are counted until he is there: a server may take him and say nothing
    if (!AssetsManager::s_bIsLoadRes && UIManager()) LoadingState()->m_bCanReturnLogin = true;
    if (Net()->Socket() >= 0) Net()->ShutDown();
    SOCKET_BREAK_FLAG = false; // closing it would start the next re-login
    Start();
}

// Two phones with one account would throw each other out without end.
bool CGameProcedure::ReLoginAsks()
{
    constexpr int64_t soon = 60'000; // milliseconds
    constexpr int most = 3;
    static int cuts = 0;
    cuts = s_nCameBack > 0 && GetMSTime() - s_nCameBack < soon ? cuts + 1 : 0;
    const auto* question = cuts < most ? nullptr : First<_DBC_MSG_BOX>(&_DBC_MSG_BOX::onOK, "OnReLogin");
    if (!question) return false;
    cuts = 0;
    Ask(BOX(int(question->id)));
    return true;
}

void CGameProcedure::ReLogin()
{
    if (Net()->Socket() >= 0) ModPlayer()->Request_LoginServer();
    LoginData::s_LastAutoTime = GetMSTime();
}

void CGameProcedure::ReLoginEnterGame()
{
    s_nCameBack = GetMSTime();
    ReLoginAgain(kPatience);
    ModPlayer()->Request_EnterGame(LoginData::m_nReloginUID, LoginData::m_nSelectRoleID);
    LoginData::m_bAutoLogin = false;
}

void CGameProcedure::ReLoginAgain(int seconds) { s_nBeginsAnew = GetMSTime() + int64_t(seconds) * 1'000; }

// The scene looks as always, but nobody hears him.
void CGameProcedure::ReLoginTick()
{
    if (s_nBeginsAnew == 0 || GetMSTime() < s_nBeginsAnew) return;
    ReLoginEnd();
    Net()->ShutDown();
    BaseModuleMgr()->ClearFlashMsg(); // an answer that comes now is no answer to the next attempt
    ReLoginStart();
}

void CGameProcedure::ReLoginEnd()
{
    s_nBeginsAnew = 0;
    LoginData::m_bAutoLogin = false;
    AssetsManager::s_bIsLoadRes = false;
    Connect::Stop();
    Close(WND_LoadingNotice);
}
