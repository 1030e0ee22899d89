#include "SampleTooltipState.h"

#include "Engine/UI/Form.h"
#include "Engine/UI/TouchDispatcher.h"

using stage::Vec;

namespace {

constexpr float kMostHeight = 500, kRight = 1000, kTop = 580;
constexpr float kEdge = 10, kForClosing = 40; // round the text, and beside it
constexpr float kLower[] = {0, 100, 30};      // by SHIFT

} // namespace

void CSampleTooltipState::ShowTips(Vec at, std::string_view text, SHIFT shift)
{
    CreateForm();
    m_nExplained = TouchDispatcher().Touched();
    const CtrlRef dialog = Ctrl(), view = Ctrl("ScrollBar"), content = view["TXT_Type"], close = Ctrl("Button_Close");
    content.Text(text);
    const float w = content.Get<ATTR_CX>(), h = content.Get<ATTR_CY>(), seen = std::min(h, kMostHeight);
    view.Set<ATTR_CX>(w);
    view.Set<ATTR_CY>(seen);
    view.ToTop();
    dialog.Set<ATTR_CX>(w + 2 * kEdge + kForClosing);
    dialog.Set<ATTR_CY>(seen + 2 * kEdge);
    view.Set<ATTR_POS>({kEdge, kEdge});

    const float width = dialog.Get<ATTR_CX>(), height = dialog.Get<ATTR_CY>();
    at.x = std::min(at.x, kRight - width);
    at.y = std::max(std::min(at.y, kTop - height), 0.0f) - kLower[shift];
    dialog.Set<ATTR_POS>(at);
    close.Set<ATTR_POS>({width - close.Get<ATTR_CX>() + kEdge, height - close.Get<ATTR_CY>() + kEdge});
    ShowForm();
    if (Form()) Form()->Explain(m_nExplained);
}

void CSampleTooltipState::Tick()
{
    if (!IsFormShow() || m_nExplained == 0) return;
    const auto* explained = static_cast<CForm*>(CUIObject::Find(m_nExplained));
    if (!explained || !explained->Visible()) HideForm(); // hidden layouts are dropped each second
}
