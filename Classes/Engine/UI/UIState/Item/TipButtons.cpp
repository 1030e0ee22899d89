#include "TipButtons.h"

#include "Engine/Base/Records/Text.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState.h"
#include "Stage/Log.h"

namespace {

constexpr int kLastInTips = 2000; // those of menus look as their layout says

const _DBC_TOOLTIP* LookOf(const _DBC_TOOLTIP& button) { return Row<_DBC_TOOLTIP>(ToInt(button.look)); }

bool CanShow(TIP_BUTTON id)
{
    const auto* row = Row<_DBC_TOOLTIP>(id);
    return row && (id > kLastInTips || LookOf(*row));
}

} // namespace

CTipButtons::CTipButtons(CUIState& window, const CtrlPath& below, const Numbered& slots, std::string_view words)
    : CUIPiece(window, below),
      m_Slots(slots),
      m_Words(words)
{}

void CTipButtons::registerAllCallFunc() { Bind({{m_Slots, UI_CLICK, &CTipButtons::OnButton}}); }

void CTipButtons::Set(std::vector<TipButton> buttons)
{
    m_Buttons.clear();
    for (TipButton& button : buttons)
        if (Count() < m_Slots.Count() && CanShow(button.id))
            m_Buttons.push_back(std::move(button));
        else
            stage::Log::line("AddTooltip Button Fail the id %d", button.id);
    static int shown = 0;
    Ctrl().Shows(++shown); // a finger that rests on a button meant what was told of before
    for (auto [slot, button] : Ctrl().Fill(m_Buttons, m_Slots)) {
        const auto* row = Row<_DBC_TOOLTIP>(button.id);
        slot[m_Words].Pic(row->picture);
        if (button.id > kLastInTips) continue;
        slot.Pic(LookOf(*row)->look);
        slot.Set<ATTR_PIC_LIGHT>(LookOf(*row)->picture);
    }
}

// The window closes first: what the button does may open it again.
void CTipButtons::OnButton(int n)
{
    const TipButton* button = At(m_Buttons, n - m_Slots.first);
    if (!button) return;
    const auto press = button->press;
    m_Window.OnClose();
    if (press) press();
}
