#include "Engine/UI/UIState/Notice/FloatingLines.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/Control/Dialog.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Stage/Screen.h"

constexpr Numbered kLines{"TXT_Contxt_", 1, 3};
constexpr int64_t kBetween = 1000; // milliseconds
constexpr float kGap = 5;
constexpr int kUsualColour = 7;

void CFloatingLines::registerAllCallFunc() { Bind({{UI_SHOWN, &CFloatingLines::OnShow}}); }

void CFloatingLines::Release()
{
    Forget();
    CUIState::Release();
}

void CFloatingLines::OnShow()
{
    m_Shown.clear();
    for (int n = kLines.first; n <= kLines.last; ++n) Ctrl(kLines[n]).Visible(false);
}

void CFloatingLines::Pause() { m_nLastShown = GetMSTime(); }

void CFloatingLines::Tick()
{
    if (IsShowing(WND_LoadingState)) return;
    if (IsAnyWaiting() && !IsFormShow() && MayCome()) {
        ShowForm();
        if (!IsExistForm()) return Forget(); // nobody could read them
    }
    if (!IsFormShow()) return;
    const int64_t now = GetMSTime();
    if (now - m_nLastShown >= kBetween) {
        Retire(now);
        if (IsAnyWaiting())
            ShowNext(now);
        else if (now - m_nLastShown >= m_Times.idle)
            return HideForm();
    }
    Place(m_Shown, now);
}

void CFloatingLines::Retire(int64_t now)
{
    std::erase_if(m_Shown, [&](const Line& line) {
        if (now - line.since < m_Times.shown) return false;
        Ctrl(line.control).Visible(false);
        return true;
    });
}

void CFloatingLines::ShowNext(int64_t now)
{
    for (int n = kLines.first; n <= kLines.last; ++n) {
        const CtrlRef line = Ctrl(kLines[n]);
        if (line.Get<ATTR_VISIBLE>()) continue;
        m_nLastShown = now;
        Form()->raise(); // above what has come since the last line
        line.Visible(true);
        if (ShowFirst(line)) return m_Shown.push_back({kLines[n], now});
        return line.Visible(false);
    }
}

CFloatingTexts::CFloatingTexts(CtrlPath root, SLineTimes times, float lowest)
    : CFloatingLines(root, times),
      m_fLowest(lowest)
{}

void CFloatingTexts::Forget()
{
    CFloatingLines::Forget();
    m_Waiting.clear();
}

void CFloatingTexts::Wait(std::string_view markup) { m_Waiting.push_back(Coloured(kUsualColour, markup)); }

bool CFloatingTexts::IsWaiting(std::string_view markup) const
{
    return std::ranges::find(m_Waiting, Coloured(kUsualColour, markup)) != m_Waiting.end();
}

void CFloatingTexts::KeepLatest(size_t waiting)
{
    while (m_Waiting.size() > waiting) m_Waiting.pop_front();
}

bool CFloatingTexts::ShowFirst(const CtrlRef& line)
{
    line.Text(m_Waiting.front());
    const float room = Ctrl().Get<ATTR_CY>();
    if (Height() > room && line.Get<ATTR_CY>() <= room) return false;
    m_Waiting.pop_front();
    return true;
}

float CFloatingTexts::Height(float gap)
{
    float height = Below() ? Below()->Height(gap) : 0;
    for (int n = kLines.first; IsFormShow() && n <= kLines.last; ++n)
        if (Ctrl(kLines[n]).Get<ATTR_VISIBLE>()) height += Ctrl(kLines[n]).Get<ATTR_CY>() + gap;
    return height;
}

stage::Box CFloatingTexts::Room()
{
    if (!m_Room && !IsExistForm()) PreLoadForm();
    if (IsExistForm()) m_Room = Ctrl().Get<ATTR_WORLD_RECT>();
    return m_Room.value_or(stage::Box());
}

// What belongs to the main screen has no dialog that takes touches as a whole.
std::vector<stage::Box> CFloatingTexts::Covering()
{
    const stage::Box room = Room();
    std::vector<stage::Box> all;
    for (CForm* form : CForm::Shown())
        for (CUIObject* part : form->Children())
            if (form->OnGetEnabled() && dynamic_cast<CDialog*>(part) && part->IsTouchEnable() &&
                part->OnGetVisibled() && part->OnGetWorldRect().meets(room))
                all.push_back(part->OnGetWorldRect());
    return all;
}

float CFloatingTexts::Lowest()
{
    CFloatingTexts* below = Below();
    return below ? below->Room().y + below->Height(kGap) - Room().y : m_fLowest;
}

// A window at the left is closed where they would stand.
float CFloatingTexts::Left()
{
    constexpr float kLeast = 250; // points that a line needs
    if (Below()) return Below()->Left();
    const stage::Box room = Room();
    float left = room.x;
    for (const stage::Box& window : Covering())
        if (const float end = window.x + window.w; window.x + end < 2 * room.x + room.w)
            if (end + kLeast < stage::Screen::design().w) left = std::max(left, end);
    return left;
}

void CFloatingTexts::Place(const std::deque<Line>& shown, int64_t)
{
    const stage::Box room = Room();
    const float left = Left(), right = left > room.x ? stage::Screen::design().w : room.x + room.w;
    float y = Lowest();
    for (const Line& line : shown | std::views::reverse) {
        Ctrl(line.control).Set<ATTR_X>(left - room.x);
        Ctrl(line.control).Set<ATTR_CX>(right - left);
        Ctrl(line.control).Set<ATTR_Y>(y);
        y += Ctrl(line.control).Get<ATTR_CY>() + kGap;
    }
}
