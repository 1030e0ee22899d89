#include "Engine/UI/Control/StaticText.h"

#include "Engine/UI/Control/StaticTextInfo.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/Skin.h"
#include "Stage/Log.h"

using stage::Picture;
using stage::Vec;

namespace {

constexpr int kCentred = 1;
constexpr float kMayStickOut = 10; // points, at the top

bool HasCorners(const CAttribute& a) { return a.capwidth > 0 || a.caphight > 0; }

bool HasOneLine(const CCtrlDef& def)
{
    const CAttribute& a = def.attribute;
    return !a.growdown && a.maxheight <= 0 && a.cy < 2 * float(def.font.size);
}

stage::Ref<CCtrlDef> LinesOf(const CCtrlDef& control, bool centred, std::string_view runs)
{
    return CStaticTextInfo(control, centred).parseXMLString(runs);
}

// Where one line alone has room, a second one would push the first words out: both are written smaller, if that helps.
stage::Ref<CCtrlDef> InOneLine(const CCtrlDef& control, bool centred, std::string_view runs)
{
    constexpr int kLeast = 12; // points
    const float room = control.attribute.cy + kMayStickOut;
    const auto lines = LinesOf(control, centred, runs);
    if (!lines || lines->attribute.cy <= room) return lines;
    for (CCtrlDef smaller = control; --smaller.font.size >= kLeast;)
        if (const auto line = LinesOf(smaller, centred, runs); line && line->attribute.cy <= room) return line;
    return lines;
}

} // namespace

void CStaticText::Create(CUIObject* parent, const CCtrlDef& def)
{
    CUIObject::Create(parent, def);
    const CAttribute& a = def.attribute;
    m_pDef = &def;
    m_nAlignH = a.textalignmentH;
    m_nAlignV = a.textalignmentV;
    m_Place = position();
    if (a.pic != Skin::kNothing) CreateBackground();
    if (a.caption.empty()) return;
    std::vector<CTextLable> runs;
    FormatString(a.caption, runs, Markup::Caption);
    OnSetText(_FormatString(runs));
}

void CStaticText::CreateBackground()
{
    const CAttribute& a = m_pDef->attribute;
    const float border = a.borderwidth;
    const std::string pic(a.pic);
    if (HasCorners(a)) {
        m_pBack = Skin::Background(a);
        if (m_pBack) m_pBack->size({a.cx + 2 * border, a.cy + 2 * border});
    } else if (const auto plain = Picture::make(pic)) {
        plain->flip(a.fy, false);
        plain->stretch({a.cx, a.cy});
        m_pBack = plain;
    }
    if (!m_pBack) {
        stage::Log::line("Create Edit Background Failed %s   pic : %s", Name().c_str(), pic.c_str());
        return;
    }
    if (a.piccolor != -1) m_pBack->tint(TintOf(a.piccolor));
    m_pBack->anchor({0, 0});
    m_pBack->position({-border, -border});
    attach(m_pBack, -1);
}

void CStaticText::UpdateBackGroudPic()
{
    if (!m_pBack) return;
    const float width = m_pDef->attribute.cx;
    if (auto* plain = dynamic_cast<Picture*>(m_pBack.get())) return plain->stretch({width, size().h});
    constexpr float kLeastEdge = 2; // points that it reaches beyond the text, above and below
    const float border = m_pDef->attribute.borderwidth, edge = std::max(border, kLeastEdge);
    m_pBack->size({width + 2 * border, size().h + 2 * edge});
    m_pBack->position({-border, -edge});
}

// A touched link speaks for itself, without the line and the paragraph that it stands in.
void CStaticText::SetEvent(const UIEventEx& event)
{
    const UIEventEx* line = event.getParam();
    const UIEventEx* link = line ? line->getParam() : nullptr;
    CUIObject::SetEvent(link ? *link : event);
}

void CStaticText::OnSetX(float x)
{
    m_Place.x = x;
    position({x, position().y});
}

void CStaticText::OnSetY(float y)
{
    m_Place.y = y;
    position({position().x, y});
}

void CStaticText::OnSetPosition(Vec point)
{
    m_Place = point;
    position(point);
}

// What was set is wrapped anew.
void CStaticText::OnSetCX(float width)
{
    if (width == m_pDef->attribute.cx) return;
    const auto def = stage::Ref<CCtrlDef>::make(*m_pDef);
    def->attribute.cx = width;
    m_pDef = def;
    if (const std::string text = std::exchange(m_strText, {}); !text.empty()) OnSetText(text);
}

void CStaticText::OnSetCY(float height)
{
    const float more = height - size().h;
    if (m_pDef->attribute.growdown && more > 0)
        Grow(more);
    else
        size({size().w, height});
    UpdateBackGroudPic();
    UpdateText();
}

void CStaticText::OnSetCaption(std::string_view text)
{
    const CTextLable run{.type = "Text", .text = std::string(text)};
    OnSetText(text.empty() ? "" : _FormatString({&run, 1}));
}

void CStaticText::OnSetText(std::string_view runs)
{
    if (!runs.empty() && runs == m_strText) return;
    while (!Children().empty()) RemoveText(*Children().back());
    position(m_Place);
    size({m_pDef->attribute.cx, m_pDef->attribute.cy});
    AppendText(runs);
    m_strText = runs;
    UpdateBackGroudPic();
}

void CStaticText::AppendText(std::string_view runs)
{
    m_strText.clear();
    if (runs.empty()) return;
    const bool first = Children().empty() && HasOneLine(*m_pDef);
    const auto def = (first ? InOneLine : LinesOf)(*m_pDef, m_nAlignH != 0, runs);
    if (!def) {
        stage::Log::line("StaticText::Format String Invalid ");
        return;
    }
    size({def->attribute.cx, size().h});
    const float top = Children().empty() ? size().h : Children().back()->position().y - m_pDef->attribute.contentdis;
    def->attribute.y = top - def->attribute.cy;
    CreateObject(*def, this, nullptr);
    const bool centred = m_nAlignV == kCentred;
    const float missing = centred ? TextHeight() - size().h : -def->attribute.y, most = m_pDef->attribute.maxheight;
    if (missing <= 0 && !centred) return;
    if (missing > 0 && m_pDef->attribute.growdown && (most <= 0 || size().h + missing <= most)) Grow(missing);
    UpdateText();
}

float CStaticText::HeightOf(std::string_view runs) const
{
    const auto def = LinesOf(*m_pDef, m_nAlignH != 0, runs);
    return def ? def->attribute.cy + m_pDef->attribute.contentdis : 0;
}

void CStaticText::RemoveText(CUIObject& paragraph)
{
    paragraph.Leave();
    detach(paragraph);
}

// Its top edge stays.
void CStaticText::Grow(float height)
{
    size({size().w, size().h + height});
    position(position() - Vec{0, height});
    UpdateBackGroudPic();
}

float CStaticText::TextHeight() const
{
    float height = 0;
    for (const CUIObject* paragraph : Children()) height += paragraph->size().h + m_pDef->attribute.contentdis;
    return std::floor(std::max(height - m_pDef->attribute.contentdis, 0.0f));
}

void CStaticText::UpdateText()
{
    if (m_nAlignV == kCentred && TextHeight() < size().h)
        CentreText();
    else if (!PlaceFrom(size().h))
        UpdateTextY();
    HideOverflow();
    if (m_nAlignV != kCentred) return;
    float widest = 0;
    for (const CUIObject* paragraph : Children()) widest = std::max(widest, paragraph->size().w);
    for (CUIObject* paragraph : Children()) {
        paragraph->anchor({0.5f, paragraph->anchor().y});
        paragraph->position({widest / 2, paragraph->position().y});
    }
}

// The newest paragraph may be taller than all there is: then its end shows.
void CStaticText::HideOverflow()
{
    if (Children().empty()) return;
    const CUIObject& newest = *Children().back();
    for (CUIObject* line : newest.Children()) {
        const float top = newest.position().y + line->position().y + line->size().h;
        line->visible(top <= size().h + kMayStickOut || line == newest.Children().back());
    }
}

void CStaticText::CentreText() { PlaceFrom((size().h + TextHeight()) / 2); }

// Downward; whether all have room.
bool CStaticText::PlaceFrom(float top)
{
    for (CUIObject* paragraph : Children()) {
        if (top <= paragraph->size().h) return false;
        top -= paragraph->size().h;
        paragraph->position({paragraph->position().x, top});
        top -= m_pDef->attribute.contentdis;
    }
    return true;
}

// Upward from the newest, which always stays.
void CStaticText::UpdateTextY()
{
    float y = 0;
    size_t staying = 0;
    for (CUIObject* paragraph : Children() | std::views::reverse) {
        const float top = y + paragraph->size().h;
        if (staying > 0 && top > size().h + kMayStickOut) break;
        paragraph->position({paragraph->position().x, y});
        y = top + m_pDef->attribute.contentdis;
        ++staying;
    }
    while (Children().size() > staying) RemoveText(*Children().front());
}
