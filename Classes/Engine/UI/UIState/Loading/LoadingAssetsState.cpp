#include "Engine/UI/UIState/Loading/LoadingAssetsState.h"

#include "Engine/Base/SoundEngine.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/AirPlane/AirPlane.h"
#include "Engine/UI/UITexts.h"

namespace {

constexpr int kStopped = -100; // steps until the landscape moves on
constexpr float kPace = 2;

constexpr const char* kPhases[] = {"加载平台信息",
                                   "加载平台信息成功",
                                   "检查版本更新",
                                   "检查资源更新",
                                   "资源加载进度(%d%%)",
                                   "主资源下载进度(%d%%)",
                                   "主资源解压进度(%d%%)",
                                   "资源解压进度(%d%%)",
                                   "",
                                   "",
                                   "",
                                   "",
                                   "加载游戏数据进度(%d%%)",
                                   "加载服务器列表成功"};

std::string TextOf(int phase, int percent, bool quiet)
{
    const bool isPackage = phase >= ASSET_DownloadPackage && phase <= ASSET_UnzipPackage;
    if (phase < 0 || phase >= int(std::size(kPhases)) || (quiet && isPackage)) return "";
    return FormatClientString(kPhases[phase], {percent});
}

} // namespace

CLoadingAssetsState::CLoadingAssetsState() : CUIState("Dialog_LoadingAssets")
{
    OnEvent({
        {UIEvent::LoadingAssetsChange, &CLoadingAssetsState::OnLoadingChange},
        {UIEvent::LoadingAssetsError, &CLoadingAssetsState::OnShowErrorInfo},
    });
}

void CLoadingAssetsState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CLoadingAssetsState::OnShow},
        {UI_HIDDEN, &CLoadingAssetsState::OnHide},
        {"ScrollPicture", UI_DOWN, &CLoadingAssetsState::OnStopScroll},
        {"airplane", UI_CLICK, &CLoadingAssetsState::OnAirPlane},
    });
}

void CLoadingAssetsState::OnShow()
{
    if (m_bPassing) CSoundEngine::GetMe()->PlayBackgroundMusic(0, true);
    Ctrl("Loading").Percent(0, 100);
    m_nScroll = 1;
    Ctrl("ScrollPicture").Clear();
    Ctrl("ScrollPicture").Add("Landscape");
    Ctrl("StaticText_Content1").Caption("客户端版本:" + CGamePro_Assets::m_ClientVersion);
    SetLoadState(Opened);
}

void CLoadingAssetsState::OnHide()
{
    m_nScroll = 0;
    Ctrl("ScrollPicture").Clear();
}

void CLoadingAssetsState::SetLoadState(LOAD_STATE state)
{
    if (state <= LoadingServers) OnLoadingFlag(state == Passing);
    if (state != LoadingServers) return;
    Ctrl("Text").Visible(true);
    Ctrl("Text").Caption("玩命加载服务器信息");
}

void CLoadingAssetsState::OnLoadingFlag(bool passing)
{
    for (const char* name : {"Picture_banben", "Picture_server", "ScrollPicture", "StaticText_Content1",
                             "StaticText_Content2", "airplaneblack", "airplane"})
        Ctrl(name).Visible(passing);
    m_bPassing = passing;
}

// The last percent takes its time, and 100 begins the next phase.
void CLoadingAssetsState::OnLoadingChange(int phase, int percent)
{
    const int shown = percent % 100;
    const bool almost = shown == 99;
    Ctrl("Text").Caption(almost ? "加载中，请稍后.." : TextOf(phase, percent, m_bQuiet));
    if (!m_bPassing) OnLoadingFlag(true);
    Ctrl("Loading").Percent(shown, 100);
    for (const char* name : {"Picture_Loading", "Loading"}) Ctrl(name).Visible(shown > 0 && !almost);
    for (const char* name : {"TextShow", "Picture_showbg"}) Ctrl(name).Visible(shown > 0);
}

void CLoadingAssetsState::OnShowErrorInfo(std::string_view text) { Ctrl("Text").Caption(text); }

void CLoadingAssetsState::Tick()
{
    if (!IsFormShow() || m_nScroll++ <= 0 || !m_bPassing) return;
    const CtrlRef picture = Ctrl("ScrollPicture");
    picture.Set<ATTR_OFFSET_X>(picture.Get<ATTR_OFFSET_X>() - kPace);
}

void CLoadingAssetsState::OnStopScroll() { m_nScroll = kStopped; }

void CLoadingAssetsState::OnAirPlane()
{
    AirPlaneState()->SetAirPlayType(0);
    UIManager()->ShowState(WND_AirPlane);
}
