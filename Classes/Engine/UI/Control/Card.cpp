#include "Engine/UI/Control/Card.h"

using stage::Motion;

void CCard::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    m_fHalf = def.attribute.delaytime / 2;
}

void CCard::OnCardOpen(bool open)
{
    for (auto& run : m_Turning)
        if (run) std::exchange(run, nullptr)->stop();
    m_bOpen = m_bWish = open;
    ShowFace();
}

void CCard::OnSetAniPlay(bool open)
{
    m_bWish = open;
    if (!m_Turning[0]) Turn();
}

void CCard::Turn()
{
    if (m_bWish == m_bOpen || Children().size() < 2) return;
    CUIObject &gone = *Children()[m_bOpen ? 0 : 1], &next = *Children()[m_bOpen ? 1 : 0];
    next.visible(false);
    m_Turning = {gone.run(Motion::row({Motion::flip(0, 90, m_fHalf), Motion::hide()})),
                 next.run(Motion::row({Motion::wait(m_fHalf), Motion::show(), Motion::flip(270, 360, m_fHalf),
                                       Motion::call(*this, [this](Node&) { finish(); })}))};
}

// What was asked for meanwhile comes next.
void CCard::finish()
{
    m_Turning = {};
    m_bOpen = !m_bOpen;
    ShowFace();
    Turn();
}

void CCard::ShowFace()
{
    if (Children().size() < 2) return;
    Children()[0]->visible(m_bOpen);
    Children()[1]->visible(!m_bOpen);
}

// Showing a window shows all there is in it, the other face too.
void CCard::OnSetAllVisibled(bool visible)
{
    CUIObject::OnSetAllVisibled(visible);
    if (visible) OnCardOpen(m_bWish);
}
