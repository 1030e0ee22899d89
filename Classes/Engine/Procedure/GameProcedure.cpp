#include "GameProcedure.h"

#include "ClientNet/Source/Message.h"
#include "ClientNet/Source/ModuleMgr.h"
#include "ClientNet/Source/ServerNet.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/EventSystem.h"
#include "Engine/Base/InputSystem.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Procedure/CrossServer.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Screen/NetDelay.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Render/RenderObj/RenderSystem.h"

namespace {

// A burst of messages is spread over several frames, but not what has come while the phone slept.
constexpr int kMainMessages = 16;
constexpr size_t kBacklog = 1'000;
constexpr int64_t kDelayedMilliseconds = 45;

// Whoever is on his way to the login hears nothing more: it would fill what has just been emptied.
bool IsLeaving()
{
    using P = CGameProcedure;
    return P::s_pProcActive != P::s_pProcPrev && P::s_pProcActive == P::s_pProcLogIn;
}

// The windows hear of every reply by themselves, once its handler has taken it in.
void Handle(FLASH_MSG* message)
{
    Net()->SetTickTime(GetMSTime());
    const int reply = BaseModuleMgr()->OnCMD(message);
    if (reply != 0) Announce(UIEvent::Reply, reply);
    g_FreeClientMsg(message);
}

void ProMainMsg()
{
    const int most = BaseModuleMgr()->GetFlagMsgCount() < kBacklog ? kMainMessages : INT_MAX;
    for (int i = 0; i < most && !IsLeaving(); ++i) {
        FLASH_MSG* message = BaseModuleMgr()->GetFlashMsg();
        if (!message) return;
        Handle(message);
    }
}

void ProDelayMsg()
{
    const int64_t start = GetMSTime();
    while (GetMSTime() - start <= kDelayedMilliseconds && !IsLeaving()) {
        FLASH_MSG* message = BaseModuleMgr()->GetDalayFlashMsg();
        if (!message) return;
        Handle(message);
    }
}

// While the phone slept the line may have died, which nobody tells. One that lives is kept, also a slow one: a trade
// may wait at it. It is known by what comes later than all that has waited for him to wake. A server needn't answer the
// checks in front of the world, nor each of them in it; one that never has may just be silent.
void LookAfterLine()
{
    const float asleep = Unheard().Heard() > 0 ? 10'000 : 45'000; // milliseconds; the latter end any silent line
    static int64_t woke = 0, patience = 0;
    if (TimeSystem() && TimeSystem()->FrameTime() > asleep) {
        Net()->SetTickTime(woke = GetMSTime());
        patience = 2'000 + 2 * std::clamp<int64_t>(RoleData<NetDelay>().delay, 0, 4'000); // that may count the nap
        if (GetHero()) Unheard().Await();
    }
    if (!GetHero() || Unheard().IsAway() || Net()->TickTime() > woke + patience) woke = 0;
    if (woke == 0) return;
    const int64_t quiet = GetMSTime() - Net()->TickTime();
    if (std::min(quiet, Unheard().Silence()) > patience) return Net()->ShutDown();
    if (quiet > 1'000) Unheard().Await();
    if (Unheard().WantsCheck()) ModActive()->Request_NetCheck();
}

} // namespace

bool CGameProcedure::SetActiveProc(CGameProcedure* procedure, bool anew)
{
    if (!procedure) return false;
    if (procedure != s_pProcActive) {
        s_pProcPrev = std::exchange(s_pProcActive, procedure);
        return true;
    }
    if (!anew) return false;
    procedure->Release();
    procedure->Init();
    return true;
}

void CGameProcedure::TickActive()
{
    if (s_pProcPrev != s_pProcActive) {
        if (s_pProcPrev) s_pProcPrev->Release();
        if (s_pProcActive) s_pProcActive->Init();
        s_pProcPrev = s_pProcActive;
    }
    if (s_pProcActive) s_pProcActive->Tick();
    if (CSoundEngine::GetMe()) CSoundEngine::GetMe()->Tick();
}

void CGameProcedure::MainLoop()
{
    CPlatformHelper::sharedHelper()->TickProCallBackInfo();
    TickActive();
    if (EventSystem()) EventSystem()->ProcessAllEvent();
    ProMainMsg();
    ProDelayMsg();
    LookAfterLine();
    NGuideMgr()->Logic();
    SpriteBatchProcess()->Tick();
}

void CGameProcedure::Tick()
{
    tNode* const systems[] = {TimeSystem(), RenderSystem(),          InputSystem(),
                              UIManager(),  CObjectManager::GetMe(), CWorldManager::GetMe()};
    for (tNode* system : systems)
        if (system) system->Tick();
    CAssetsMgr::GetMe()->Tick();
    GetCallBackFunctionMgr()->Tick();
    GetCrossServerMgr()->Tick();
}

void CGameProcedure::ProcessActiveInput()
{
    if (s_pProcActive && s_pProcActive == s_pProcPrev) s_pProcActive->ProcessInput();
}

bool CGameProcedure::IsCanEnterGame()
{
    return CDataBaseSystem::IsAllLoadOver() && CAssetsMgr::GetMe()->IsCanEnterGame();
}

void CGameProcedure::ReLoadDownRes() { SetActiveProc(s_pProcAssets, true); }
