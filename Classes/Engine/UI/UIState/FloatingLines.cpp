#include "Engine/UI/UIState/FloatingLines.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIObjectManager.h"
#include "Stage/Log.h"

namespace {

constexpr Numbered kLines{"TXT_Contxt_", 1, 3};
constexpr int64_t kBetween = 1000, kShown = 3000, kIdle = 3500; // milliseconds
constexpr float kGap = 5;

// The usual colour of a line.
std::string Coloured(std::string_view markup) { return "{007" + std::string(markup) + "}"; }

} // namespace

void CFloatingLines::registerAllCallFunc() { Bind({{UI_SHOWN, &CFloatingLines::OnShow}}); }

void CFloatingLines::Release()
{
    Forget();
    CUIState::Release();
}

void CFloatingLines::Forget()
{
    m_Waiting.clear();
    m_Shown.clear();
}

void CFloatingLines::Wait(std::string_view markup) { m_Waiting.push_back(Coloured(markup)); }

bool CFloatingLines::IsWaiting(std::string_view markup) const
{
    return std::ranges::find(m_Waiting, Coloured(markup)) != m_Waiting.end();
}

void CFloatingLines::KeepLatest(size_t waiting)
{
    while (m_Waiting.size() > waiting) m_Waiting.pop_front();
}

void CFloatingLines::OnShow()
{
    m_Shown.clear();
    for (int n = kLines.first; n <= kLines.last; ++n) Ctrl(kLines[n]).Visible(false);
}

void CFloatingLines::Tick()
{
    if (UIManager()->IsFormShow(WND_LoadingState)) return;
    if (!m_Waiting.empty() && !IsFormShow()) ShowForm();
    if (!IsExistForm()) return m_Waiting.clear(); // nobody could read them
    if (!IsFormShow()) return;
    const int64_t now = GetMSTime();
    if (now - m_nLastShown < kBetween) return;
    Retire(now);
    if (!m_Waiting.empty())
        ShowNext(now);
    else if (now - m_nLastShown >= kIdle)
        HideForm();
}

void CFloatingLines::Retire(int64_t now)
{
    std::erase_if(m_Shown, [&](const Line& line) {
        if (now - line.since < kShown) return false;
        Ctrl(line.control).Text("");
        Ctrl(line.control).Visible(false);
        return true;
    });
}

void CFloatingLines::ShowNext(int64_t now)
{
    const std::string name = FreeControl();
    if (name.empty()) return;
    const CtrlRef ctrl = Ctrl(name);
    ctrl.Visible(true);
    ctrl.Text(m_Waiting.front());
    m_nLastShown = now;
    const float room = Ctrl().Get<ATTR_CY>();
    const float stack = Height();
    stage::Log::line("size %f  %f", double(room), double(stack));
    if (stack > room && ctrl.Get<ATTR_CY>() <= room) { // when older ones have gone
        ctrl.Text("");
        ctrl.Visible(false);
        return;
    }
    m_Waiting.pop_front();
    m_Shown.push_back({name, now});
    Stack();
}

std::string CFloatingLines::FreeControl() const
{
    for (int n = kLines.first; n <= kLines.last; ++n)
        if (!Ctrl(kLines[n]).Get<ATTR_VISIBLE>()) return kLines[n];
    stage::Log::line("error::******************* not find the visibale controll**************");
    return "";
}

float CFloatingLines::Height() const
{
    float height = 0;
    for (int n = kLines.first; n <= kLines.last; ++n)
        if (Ctrl(kLines[n]).Get<ATTR_VISIBLE>()) height += Ctrl(kLines[n]).Get<ATTR_CY>();
    return height;
}

// The newest line lies at the bottom.
void CFloatingLines::Stack()
{
    float y = 0;
    for (const Line& line : m_Shown | std::views::reverse) {
        const CtrlRef ctrl = Ctrl(line.control);
        if (!ctrl.Get<ATTR_VISIBLE>()) continue;
        ctrl.Set<ATTR_Y>(y);
        y += ctrl.Get<ATTR_CY>() + kGap;
    }
}
