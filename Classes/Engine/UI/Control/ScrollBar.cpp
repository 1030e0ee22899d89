#include "Engine/UI/Control/ScrollBar.h"

#include "Stage/Log.h"

namespace {

constexpr int kHorizontal = 0, kVertical = 1;
constexpr int kShownWhenNeeded = 1; // other types never show
constexpr float kShortest = 20;     // points

} // namespace

void CScrollBar::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_nDirection = a.scrolldir;
    m_nShowType = a.scrollbarshowtype;
    m_pTrack = Piece(a.sliderbg);
    m_pThumb = Piece(a.silderprogress);
    Resize({a.cx, a.cy});
}

stage::Ref<stage::NineSlice> CScrollBar::Piece(std::string_view picture)
{
    const std::string path(picture);
    auto piece = stage::NineSlice::make(path);
    if (!piece) {
        stage::Log::line("Create Button Failed %s   pic : %s", Name().c_str(), path.c_str());
        return nullptr;
    }
    piece->anchor({0, 0});
    attach(piece);
    return piece;
}

void CScrollBar::Resize(stage::Size size)
{
    this->size(size);
    if (m_pTrack) m_pTrack->size(size);
    if (m_pThumb) m_pThumb->size(size);
}

void CScrollBar::UpdateScrollBar(float ratio, float position)
{
    if (!m_pThumb) return;
    const bool shown = ratio < 1 && m_nShowType == kShownWhenNeeded;
    m_pThumb->visible(shown);
    if (m_pTrack) m_pTrack->visible(shown);
    if (!shown || (m_nDirection != kHorizontal && m_nDirection != kVertical)) return;

    const bool across = m_nDirection == kHorizontal;
    const float whole = across ? size().w : size().h;
    float start = whole * (across ? position : 1 - position), length = whole * ratio;
    if (start < 0) length += std::exchange(start, 0);
    length = std::max(std::min(length, whole - start), kShortest);
    start = std::min(start, whole - length);
    m_pThumb->size(across ? stage::Size{length, size().h} : stage::Size{size().w, length});
    m_pThumb->position(across ? stage::Vec{start, 0} : stage::Vec{0, start});
}
