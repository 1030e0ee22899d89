#include "TipButtons.h"

#include "Engine/Base/Records/Text.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState.h"
#include "Stage/Log.h"

static const _DBC_TOOLTIP* LookOf(const _DBC_TOOLTIP* button)
{
    return button ? Row<_DBC_TOOLTIP>(ToInt(button->look)) : nullptr;
}

CTipButtons::CTipButtons(CUIState& window, const CtrlPath& list, int most, int columns)
    : CUIPiece(window, {}),
      m_List(list),
      m_nMost(most),
      m_nColumns(columns)
{}

void CTipButtons::registerAllCallFunc() { Bind({{m_List, UI_CLICK, &CTipButtons::OnButton}}); }

void CTipButtons::Set(std::vector<TipButton> buttons)
{
    m_Buttons.clear();
    for (TipButton& button : buttons)
        if (Count() < m_nMost && LookOf(Row<_DBC_TOOLTIP>(button.id)))
            m_Buttons.push_back(std::move(button));
        else
            stage::Log::line("AddTooltip Button Fail the id %d", button.id);
    const CtrlRef list = Ctrl()[m_List];
    for (auto [cell, button] : list.Fill(m_Buttons, {}, {"Button_", 1, m_nColumns})) {
        const auto* row = Row<_DBC_TOOLTIP>(button.id);
        const auto* look = LookOf(row);
        cell.Pic(look->look);
        cell.Set<ATTR_PIC_LIGHT>(look->picture);
        cell["Pic"].Pic(row->picture);
    }
    list.ToTop();
}

// The window closes first: what the button does may open it again.
void CTipButtons::OnButton(const Tap& tap)
{
    const TipButton* button = At(m_Buttons, tap.index);
    if (!button) return;
    const auto press = button->press;
    m_Window.OnClose();
    if (press) press();
}
