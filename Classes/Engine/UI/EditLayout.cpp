#include "Engine/UI/EditLayout.h"

#include "Engine/UI/Form.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Render/RenderObj/RenderSystem.h"

using stage::Vec;

CEditLayout& EditLayout()
{
    static auto& one = *new CEditLayout;
    return one;
}

void CEditLayout::AddSelectedCtrl(WND window, std::vector<std::string> path)
{
    m_nWindow = window;
    m_Path = std::move(path);
}

void CEditLayout::CtrlMoved(int key, bool faster)
{
    const CUIState* window = UIManager()->GetDialog(m_nWindow);
    if (!window || !window->Form() || m_Path.empty()) return;
    CtrlRef ctrl(CtrlSpot{window->Form()});
    for (const std::string& name : m_Path | std::views::reverse) ctrl = ctrl[name];
    CUIObject* control = ctrl.Control();
    if (!control) return;

    m_fStep = faster ? m_fStep + 1 : 1;
    Vec by;
    if (key == Left || key == Right) by.x = key == Left ? -m_fStep : m_fStep;
    if (key == Up || key == Down) by.y = key == Up ? m_fStep : -m_fStep;
    if (by == Vec()) return;
    control->OnSetPosition(control->OnGetPosition() + by);
    Mark(control->OnGetWorldRect(), control->OnGetPosition());
}

void CEditLayout::Mark(stage::Box place, Vec at)
{
    if (!m_pFrame || !m_pFrame->parent()) { // a new scene takes it away
        m_pFrame = stage::NineSlice::make("ArtRes/tousle/editselectframe.png");
        m_pPlace = stage::TextBlock::make("", {.size = 30}, {255, 0, 0}, {});
        m_pPlace->position({240, 280});
        CRenderSystem::AddSenceChild(LAYER_CURSOR, m_pFrame);
        CRenderSystem::AddSenceChild(LAYER_CURSOR, m_pPlace);
    }
    m_pPlace->text(std::to_string(int(at.x)) + ", " + std::to_string(int(at.y)) + " ");
    if (!m_pFrame) return;
    m_pFrame->anchor({0, 0});
    m_pFrame->position({place.x, place.y});
    m_pFrame->size({place.w, place.h});
}
