#include "CrossServer.h"

#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/ServerNet.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/Connect.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

constexpr float kPercent[] = {0, 30, 60, 80, 100}; // by step
constexpr int kLastStep = 4;

int64_t Seconds() { return GetMSTime() / 1000; }

} // namespace

CCrossServerMgr* GetCrossServerMgr()
{
    static auto& manager = *new CCrossServerMgr;
    return &manager;
}

void CCrossServerMgr::StartCrossServerLogic(const std::string& address, int port, CrossServerLogin login)
{
    CGameProcedure::ReLoginEnd(); // one way at a time
    LoginData::testNum = 0;
    LoginData::s_LoginIP = address;
    LoginData::s_LoginPort = port;
    m_Login = std::move(login);
    if (CObject_PlayerMySelf* hero = GetHero()) {
        hero->m_nSceneKind = -1;                // the next scene is a new one, whatever its number
        hero->m_bCrossServer = m_Login.isGuest; // that server says it, too, but the line may end before
    }

    stage::Log::line("StartCrossServerLogic,close socket:%d", Net()->Socket());
    Net()->ShutDown();
    Requests().Leave(true); // who is sent elsewhere has been heard
    Unheard().OnLost();
    SOCKET_BREAK_FLAG = false;
    Open(WND_LoadingState);
    m_nStartTime = Seconds();
    m_bLoggedIn = false;
    NextStep(1);
}

void CCrossServerMgr::NextStep(int step)
{
    m_nStep = step;
    Announce(WND_LoadingState, UIEvent::LoadingChange, kPercent[step]);
}

void CCrossServerMgr::Tick()
{
    if (!IsSwitching()) return;
    const int step = int(std::min<int64_t>(Seconds() - m_nStartTime + 1, kLastStep));
    if (step <= m_nStep) return;
    NextStep(step);
    if (step == kLastStep) EndCrossServerLogic();
}

void CCrossServerMgr::EndCrossServerLogic()
{
    if (m_Login.user < 1 || m_Login.role < 1) return OnConnected(false);
    Connect::Start([this](bool connected) { OnConnected(connected); });
}

void CCrossServerMgr::OnConnected(bool connected)
{
    m_nStep = 0;
    if (connected) {
        constexpr int patience = 20; // seconds for the answer
        CGameProcedure::ReLoginAgain(patience);
        return void(ReloginCrossServer());
    }
    OnHeroLoginBack(); // or the loading window would stay for good
    Notice(NOTICE_NotConnected);
}

void CCrossServerMgr::Stop()
{
    if (IsSwitching()) Connect::Stop();
    *this = {};
}

bool CCrossServerMgr::ReloginCrossServer()
{
    if (m_Login.user < 1 || m_Login.role < 1) return false;
    stage::Log::line("EndCrossServerLogic,connect socket:%d", Net()->Socket());
    ModPlayer()->Request_CrossServerLogin(m_Login.key, m_Login.user);
    ModPlayer()->Request_EnterGame(m_Login.user, m_Login.role);
    return m_bLoggedIn = true;
}

void CCrossServerMgr::OnActorEnterScene()
{
    LoginData::testNum = 0;
    if (!std::exchange(m_bLoggedIn, false)) return;
    CGameProcedure::ReLoginEnd();
    for (const WND window : {WND_LoadingState, WND_DailyState, WND_InterServiceState}) Close(window);
}
