#include "MenuState.h"

#include "Engine/UI/UIEvents.h"
#include "Stage/Screen.h"

void CMenuState::registerAllCallFunc()
{
    Bind({
        {Outside("Dialog_Menu"), UI_DOWN, &CMenuState::OnClose},
        {UIEvent::TargetChanged, &CMenuState::OnTarget},
    });
}

void CMenuState::OnTarget(int now)
{
    if (m_nTarget != -1 && m_nTarget != now) HideForm();
}

void CMenuState::Show(stage::Vec at, std::vector<TipButton> buttons, int target)
{
    constexpr int kInRow = 4;
    constexpr float kRow = 95, kFrames = 120;
    ShowForm();
    m_nTarget = target;
    m_Buttons.Set(std::move(buttons));
    const int count = m_Buttons.Count(), rows = (count + kInRow - 1) / kInRow;
    for (int n = 0; n < count; ++n) Ctrl(kItems[kItems.first + n]).Set<ATTR_Y>(float(rows - 1 - n / kInRow) * kRow);
    const CtrlRef menu = Ctrl(), first = Ctrl(kItems[1]), last = Ctrl(kItems[std::min(count, kInRow)]);
    const stage::Size screen = stage::Screen::design(),
                      size{first.Get<ATTR_X>() + last.Get<ATTR_X>() + last.Get<ATTR_CX>(), float(rows) * kRow};
    menu.Set<ATTR_CX>(size.w);
    menu.Set<ATTR_CY>(size.h);
    menu.Set<ATTR_POS>({std::min(at.x, screen.w - size.w),
                        target != -1 ? screen.h - kFrames - size.h : std::min(at.y, screen.h - size.h)});
}

void ShowMenu(stage::Vec at, std::vector<TipButton> buttons, int target)
{
    MenuState()->Show(at, std::move(buttons), target);
}
