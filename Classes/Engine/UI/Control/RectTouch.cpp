#include "Engine/UI/Control/RectTouch.h"

#include "Engine/UI/Skin.h"
#include "Stage/Log.h"

using stage::Box;
using stage::Log::line;

void CRectTouch::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_Hole = {a.tx, a.ty, a.tw, a.th};
    const auto picture = Skin::Background(a);
    if (!picture || !Cut("ArtRes/UI/share/stencil.png")) return line("Create RectTouch Background fail ");
    if (a.piccolor != -1) picture->tint(TintOf(a.piccolor));
    picture->anchor({0, 0});
    picture->size({a.cx, a.cy});
    m_pMask = stage::Ref<stage::Cutout>::make();
    m_pMask->size({a.cx, a.cy});
    m_pMask->inverted(true);
    m_pMask->stencil(m_pStencil);
    m_pMask->attach(picture);
    attach(m_pMask);
}

// The corners of the hole keep their size.
bool CRectTouch::Cut(std::string_view path)
{
    const std::string file(path);
    const auto texture = path.empty() ? nullptr : stage::TextureStore::get().add(file);
    if (!texture) return false;
    const auto [w, h] = texture->size();
    m_pStencil = stage::NineSlice::make(file, {0, 0, w, h}, {w / 2, h / 2, 1, 1});
    m_pStencil->anchor({0, 0});
    m_strStencil = file;
    PlaceHole();
    return true;
}

void CRectTouch::PlaceHole()
{
    if (!m_pStencil) return;
    m_pStencil->size({m_Hole.w, m_Hole.h});
    m_pStencil->position({m_Hole.x, m_Hole.y});
}

void CRectTouch::OnSetTouchArea(Box hole)
{
    constexpr float kLeastWidth = 48, kLeastHeight = 49; // what the corners need
    m_Hole = {hole.x, hole.y, std::max(hole.w, kLeastWidth), std::max(hole.h, kLeastHeight)};
    PlaceHole();
}

void CRectTouch::OnSetStencil(std::string_view path)
{
    if (m_pMask && path == m_strStencil) return;
    if (!m_pMask || !Cut(path)) return line("Change RectTouch Stencil fail ");
    m_pMask->stencil(m_pStencil);
}

void CRectTouch::OnSetVisibled(bool visible)
{
    if (m_pMask) m_pMask->visible(visible);
}

bool CRectTouch::OnTouchDown(const stage::Touch& touch)
{
    if (!CUIObject::OnTouchDown(touch)) return false;
    m_bInside = m_Hole.has(touch.at);
    line("------------------------is touch %s, cur posx : %f posy : %f ", m_bInside ? "in " : "out", touch.at.x,
         touch.at.y);
    Send(m_bInside ? UI_AREA_IN : UI_AREA_OUT);
    return true;
}
