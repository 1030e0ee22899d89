/*
 * Base of what is drawn: it owns a sprite and a slot for each part, and passes changes on to the
 * parts, mostly sparing WeaponEffect.
 */
#include "RenderEntity.h"

#include "Stage/Motion.h"

using stage::Motion;

// Qualified, as a destructor does not reach overrides of derived classes.
CWXObject::~CWXObject() { CWXObject::Destroy(); }

void CWXObject::Destroy()
{
    for (int part = 0; part < PartCount; ++part) Detach_Part(PART(part));
    if (const auto sprite = std::exchange(m_Sprite, nullptr)) sprite->detachSelf();
}

void CWXObject::Attach_Part(PART part, EntityRef entity)
{
    if (!entity) return;
    Detach_Part(part);
    m_Parts[part] = std::move(entity);
}

void CWXObject::Detach_Part(PART part)
{
    // The slot is emptied first, and the part is destroyed even if others still refer to it.
    if (const EntityRef before = std::exchange(m_Parts[part], nullptr)) before->Destroy();
}

void CWXObject::SetVisible(bool visible)
{
    if (m_Sprite) m_Sprite->visible(visible);
    for (const EntityRef& part : m_Parts)
        if (part && part != m_Parts[WeaponEffect]) part->SetVisible(visible);
}

void CWXObject::SetColor(stage::Tint colour)
{
    if (m_Sprite) m_Sprite->tint(colour);
}

void CWXObject::OnMove(stage::Vec to, float seconds, std::function<void()> whenThere)
{
    if (!m_Sprite) return;
    auto arrive = whenThere ? Motion::call([call = std::move(whenThere)](stage::Node&) { call(); }) : nullptr;
    m_Sprite->run(Motion::row({Motion::move(to, seconds), std::move(arrive)}));
    // Runs beside the move: in 2 seconds it grows for one and shrinks for one.
    m_Sprite->run(Motion::row({Motion::scale(1.5f, seconds / 2), Motion::scale(1, seconds / 2)}));
    // Parts get no callback, so whenThere is called for the body alone.
    for (const EntityRef& part : m_Parts)
        if (part && part != m_Parts[WeaponEffect]) part->OnMove(to, seconds);
}
