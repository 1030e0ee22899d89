#include "Engine/UI/UIState/Loading/LoadingState.h"

#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Login.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Role/MySelf.h"
#include "Stage/Log.h"

namespace {

constexpr Client_GlobalParamID kNoviceLevel{65}; // above it the player is told what he has earned while he was away

constexpr float kAsked = 10;          // percent: the server has been asked to let the player in
constexpr int64_t kPatience = 10'000; // milliseconds
constexpr float kMarkerGoes = 90;

} // namespace

CLoadingState::CLoadingState() : CUIState("Dialog_Loading")
{
    OnEvent({{UIEvent::LoadingChange, &CLoadingState::OnLoadingChange}});
}

void CLoadingState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CLoadingState::OnShow},
        {"Button_Close", UI_CLICK, &CLoadingState::OnReturnLogin},
    });
}

void CLoadingState::OnShow(bool mayBeRefused)
{
    m_bMayBeRefused = mayBeRefused;
    Ctrl("Button_Close").Visible(m_bCanReturnLogin);
    m_fPercent = 0;
    m_nShowTime = GetMSTime();
    if (mayBeRefused) Unheard().Await();
    Ctrl("Loading").Percent(0, 100);
    stage::Log::line("CLoadingState::OnShow SetAttr( cPercentage )");
    ShowTip();
}

void CLoadingState::ShowTip()
{
    const int tips = int(Rows<_DBC_LOADING_TIP>().size());
    const auto* tip = Row<_DBC_LOADING_TIP>(RandInt(1, std::max(tips - 2, 1)));
    if (!tip) return;
    Ctrl("Tips").Caption(std::string_view(tip->text));
    Ctrl("StaticText_Content1").Caption("客户端版本:" + CGamePro_Assets::m_ClientVersion);
}

// The bar never goes back.
void CLoadingState::OnLoadingChange(float percent)
{
    m_fPercent = percent;
    const CtrlRef bar = Ctrl("Loading"), marker = Ctrl("Picture_LoadingMove");
    percent = std::min(percent, 100.f);
    if (percent < std::max(bar.Get<ATTR_PERCENTAGE>(), 0.f)) return;
    marker.Visible(percent < kMarkerGoes);
    if (percent < kMarkerGoes)
        marker.Set<ATTR_X>(bar.Get<ATTR_X>() + bar.Get<ATTR_CX>() * percent / 100 - marker.Get<ATTR_CX>() / 2);
    bar.Set<ATTR_PERCENTAGE>(percent);
}

// Whatever he waits for may never come. No notice ends it: it may be about something else, and the scene on its way.
void CLoadingState::Tick()
{
    if (IsFormShow() && m_bMayBeRefused && m_fPercent == 0 && !Unheard().MayAnswer(m_nShowTime)) HideForm(); // he stays
    if (!IsFormShow() || GetMSTime() - m_nShowTime < kPatience) return;
    Ctrl("Button_Close").Visible(true);
    if (m_fPercent == kAsked && std::exchange(m_bCanReturnLogin, false)) Ask(BOX_LoginTimeOut);
}

void CLoadingState::HideForm()
{
    if (IsFormShow()) Unask(BOX_LoginTimeOut);
    m_bCanReturnLogin = false;
    CUIState::HideForm();
}

void CLoadingState::OnHide()
{
    HideForm();
    CGamePro_Enter::PlaySceneMusic();
    const SMySelf hero = MySelf();
    const bool isChosen = std::exchange(m_bFromSelectRole, false);
    if (isChosen && (hero.circle > 0 || hero.level > GetParamByType(kNoviceLevel))) {
        UIManager()->ShowState(WND_OnlineState);
        // On a phone the log has only errors from here on; "@olog" in the chat brings the rest back.
        if (!CUIAttribs::s_bTellsUnheard) stage::Log::ordinary(false);
    } else {
        ModActive()->Request_GetLogOutExp();
    }
}

void CLoadingState::OnReturnLogin()
{
    Close(WND_LoadingNotice);
    LeaveWorld();
    HideForm();
    CGameProcedure::ReLoginEnd();
    CGameProcedure::SetActiveProc(CGameProcedure::s_pProcLogIn);
}
