#include "Expression.h"

#include "Engine/Base/Records/Text.h"
#include "Stage/Screen.h"

void CExpression::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CExpression::Draw},
        {"Ani_List", UI_CLICK, &CExpression::OnFace},
    });
}

void CExpression::Draw()
{
    for (auto [cell, face] : Ctrl("Ani_List").Fill(Rows<_DBC_EXPRESSION>(), {""}, {"Ani_", 1, 6})) {
        cell.Set<ATTR_ANI_PIC>(face.animation);
        cell.Set<ATTR_PARAM_STRING>(face.code);
    }
}

void CExpression::Ask(stage::Vec at, std::function<void(const std::string& code)> chosen)
{
    m_Chosen = std::move(chosen);
    ShowForm();
    const CtrlRef panel = Ctrl();
    const stage::Size screen = stage::Screen::design();
    const float width = panel.Get<ATTR_CX>(), height = panel.Get<ATTR_CY>();
    panel.Set<ATTR_POS>({std::clamp(at.x - width / 2, 0.0f, std::max(screen.w - width, 0.0f)),
                         std::clamp(at.y, 0.0f, std::max(screen.h - height, 0.0f))});
}

void CExpression::OnFace(const Tap& tap)
{
    const std::string code = tap.ctrl.Get<ATTR_PARAM_STRING>();
    if (code.empty()) return;
    HideForm();
    if (const auto chosen = std::exchange(m_Chosen, nullptr)) chosen(code);
}

void PickFace(stage::Vec at, std::function<void(const std::string& code)> chosen)
{
    Expression()->Ask(at, std::move(chosen));
}
