#include "Engine/UI/Control/StaticTextInfo.h"

#include "Engine/Base/Records/Skin.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/Xml.h"
#include "Engine/UI/UIResource.h"
#include "Stage/Fonts.h"
#include "Stage/Frame.h"
#include "Stage/TextLines.h"
#include "Stage/Utf8.h"

#include <rapidxml/rapidxml.hpp>

using stage::Ref;

namespace {

constexpr int kMostLevels = 64;

enum Kind { ANIMATE = 5, TEXT = 19, PICTURE = 22, UNDERLINED = 35 };

std::string_view Value(const rapidxml::xml_node<>& element, const char* name)
{
    const auto* attribute = element.first_attribute(name);
    return attribute ? std::string_view(attribute->value(), attribute->value_size()) : "";
}

// A line ends with its character, or with "\n" written out.
bool TakeLineEnd(std::string_view& text)
{
    const size_t length = text.starts_with('\n') ? 1 : text.starts_with("\\n") ? 2 : 0;
    text.remove_prefix(length);
    return length > 0;
}

stage::Size SizeOf(const _DBC_UI_EFFECT& animation)
{
    auto& frames = stage::FrameStore::get();
    frames.load(std::string(animation.sheet));
    const auto first = frames.find(std::string(animation.frame) + "_0.png");
    return first ? first->whole : stage::Size();
}

} // namespace

CStaticTextInfo::CStaticTextInfo(const CCtrlDef& control, bool centred)
    : m_Control(control),
      m_bCentred(centred),
      m_fWidth(control.attribute.cx)
{}

Ref<CCtrlDef> CStaticTextInfo::parseXMLString(std::string_view runs)
{
    m_pRoot = Ref<CCtrlDef>::make();
    m_pRoot->kind = TEXT;
    m_pRoot->attribute.enable = false;
    m_pRoot->text = Ref<CLayoutText>::make();
    m_pRoot->text->text = std::string("<p>").append(runs) + "</p>";
    if (XmlLevels(m_pRoot->text->text) > kMostLevels) return nullptr;
    rapidxml::xml_document<> document;
    try {
        document.parse<0>(m_pRoot->text->text.data());
    } catch (const rapidxml::parse_error&) {
        return nullptr;
    }
    NewLine(0);
    for (const Element* element = document.first_node()->first_node(); element; element = element->next_sibling()) {
        const std::string_view name(element->name(), element->name_size());
        if (name == "Text") Text(*element);
        if (name == "Pic") Picture(*element);
        if (name == "Ani") Animation(*element);
    }
    Finish();
    return m_pRoot->attribute.cy > 0 ? m_pRoot : nullptr;
}

// What a run leaves open comes from the control.
CCtrlDef CStaticTextInfo::RunOf(const Element& element) const
{
    CCtrlDef run;
    run.kind = Value(element, "underline") == "true" ? UNDERLINED : TEXT;
    run.attribute.id = Value(element, "id");
    run.font = m_Control.font;
    if (const auto name = Value(element, "name"); !name.empty()) run.font.name = name;
    if (const int size = ToInt(Value(element, "size"))) run.font.size = uint8_t(size);
    if (const int colour = ToInt(Value(element, "color"))) run.font.color = colour;
    run.attribute.piccolor = run.font.color;
    run.attribute.cy = float(stage::Fonts::lineHeight(run.font.name, run.font.size));
    return run;
}

void CStaticTextInfo::Text(const Element& element)
{
    const CCtrlDef run = RunOf(element);
    struct Reach {
        std::string_view rest;
        float width = 0;
    };
    std::string_view text = Value(element, "text"); // not placed yet
    Reach read{text}, cut{text};                    // how far it is read, and the last place where the line may end
    char32_t before = 0;
    const auto place = [&](Reach end, std::string_view next) {
        PlaceText(run, text.substr(0, end.rest.data() - text.data()), end.width);
        read = cut = {text = next};
        before = 0;
    };
    while (!read.rest.empty()) {
        std::string_view rest = read.rest;
        if (TakeLineEnd(rest)) {
            place(read, rest);
            if (!m_Control.attribute.singleline) NewLine(float(m_Control.attribute.linedis));
            continue;
        }
        const char32_t character = stage::Utf8::take(rest);
        if (stage::mayPart(before, character)) cut = read;
        const auto bytes = read.rest.substr(0, read.rest.size() - rest.size());
        const float width = read.width + stage::Fonts::measure(run.font.name, run.font.size, bytes).w;
        if (!Fits(width) && m_fPen + read.width > 0) {
            const bool isLong = m_fPen == 0 && cut.width == 0; // a word that no line holds
            const Reach end = isLong ? read : cut;
            place(end, end.rest);
            NewLine(float(m_Control.attribute.linedis));
            continue;
        }
        read = {rest, width};
        before = character;
    }
    place(read, read.rest);
}

void CStaticTextInfo::PlaceText(const CCtrlDef& run, std::string_view text, float width)
{
    CCtrlDef piece = run;
    piece.attribute.caption = text;
    piece.attribute.cx = width;
    Place(piece);
}

void CStaticTextInfo::Picture(const Element& element)
{
    CCtrlDef piece;
    piece.kind = PICTURE;
    piece.attribute.id = Value(element, "id");
    piece.attribute.pic = Value(element, "pic");
    const auto texture = stage::TextureStore::get().add(std::string(piece.attribute.pic));
    if (!texture) return;
    piece.attribute.cx = texture->size().w;
    piece.attribute.cy = texture->size().h;
    PlaceWhole(piece);
}

void CStaticTextInfo::Animation(const Element& element)
{
    CCtrlDef piece;
    piece.kind = ANIMATE;
    piece.attribute.aniid = ToInt(Value(element, "id"));
    piece.attribute.isaniplay = true;
    const auto* animation = _getAnimation(piece.attribute.aniid);
    if (!animation) return;
    const stage::Size size = SizeOf(*animation);
    piece.attribute.cx = size.w;
    piece.attribute.cy = size.h;
    PlaceWhole(piece);
}

void CStaticTextInfo::PlaceWhole(const CCtrlDef& piece)
{
    if (!Fits(piece.attribute.cx) && m_fPen > 0) NewLine(0);
    Place(piece);
}

bool CStaticTextInfo::Fits(float width)
{
    const CAttribute& a = m_Control.attribute;
    const float end = m_fPen + width;
    if (a.growright) m_fWidth = std::max(m_fWidth, std::min(end, a.maxwidth));
    return a.singleline || end <= m_fWidth;
}

void CStaticTextInfo::NewLine(float distance)
{
    if (m_pLine) m_fTop = m_pLine->attribute.y - distance;
    m_fPen = 0;
    auto line = Ref<CCtrlDef>::make();
    m_pLine = line.get();
    line->kind = TEXT;
    line->attribute.enable = false;
    line->attribute.y = m_fTop;
    m_pRoot->children.push_back(line);
}

// All stand on the same ground. What has an id takes touches.
void CStaticTextInfo::Place(const CCtrlDef& piece)
{
    const bool isEmpty = piece.attribute.cx <= 0;
    if (isEmpty && m_fPen > 0) return;
    CAttribute& line = m_pLine->attribute;
    line.cy = m_fPen > 0 ? std::max(line.cy, piece.attribute.cy) : piece.attribute.cy;
    line.y = m_fTop - line.cy;
    if (isEmpty) return; // it keeps the line open until something else stands there
    auto placed = Ref<CCtrlDef>::make(piece);
    placed->attribute.x = m_fPen;
    placed->attribute.enable = !piece.attribute.id.empty();
    if (placed->attribute.enable) line.enable = m_pRoot->attribute.enable = true;
    m_pLine->children.push_back(placed);
    line.cx = m_fPen += piece.attribute.cx;
}

// Lines were placed below the corner; now the last one stands on it.
void CStaticTextInfo::Finish()
{
    CAttribute& root = m_pRoot->attribute;
    root.cx = m_fWidth;
    root.cy = -m_pLine->attribute.y;
    for (const auto& child : m_pRoot->children) {
        CAttribute& line = child->attribute;
        line.y += root.cy;
        if (m_bCentred) line.x = (m_fWidth - line.cx) / 2;
    }
}
