#include "Tests/UI/Measure.h"

#include "Engine/UI/Control/ScrollView.h"
#include "Engine/UI/Control/StaticText.h"
#include "Engine/UI/Control/StrokeLabel.h"

namespace {

using stage::Box;

constexpr float kThumb = 74, kLeast = 64, kSlack = 1.5f; // points; the least where a layout shrinks it on purpose
constexpr int kSmallestText = 20;

bool IsPressed(CUIObject& control)
{
    enum { Button = 2, EditBox = 4, DownBoxNode = 12, Slider = 17, DownBox = 30 };
    constexpr int kinds[] = {Button, EditBox, DownBoxNode, Slider, DownBox};
    return control.IsTouchEnable() && control.IsSwallow() && std::ranges::count(kinds, control.Kind()) > 0;
}

Box PlaceOf(const stage::Node& node)
{
    const stage::Vec a = node.toDesign({0, 0}), b = node.toDesign({node.size().w, node.size().h});
    return {a.x, a.y, b.x - a.x, b.y - a.y};
}

bool IsWithin(const Box& inner, const Box& outer)
{
    return inner.x >= outer.x - kSlack && inner.y >= outer.y - kSlack &&
           inner.x + inner.w <= outer.x + outer.w + kSlack && inner.y + inner.h <= outer.y + outer.h + kSlack;
}

bool Overlap(const Box& a, const Box& b)
{
    return std::min(a.x + a.w, b.x + b.w) - std::max(a.x, b.x) > kSlack &&
           std::min(a.y + a.h, b.y + b.h) - std::max(a.y, b.y) > kSlack;
}

// Negative sides when there is nothing in common.
Box Common(const Box& a, const Box& b)
{
    const float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
    return {x, y, std::min(a.x + a.w, b.x + b.w) - x, std::min(a.y + a.h, b.y + b.h) - y};
}

bool IsCutOff(const CStrokeLabel& label)
{
    const stage::Size room = label.room();
    const auto inLine = stage::TextBlock::make(label.text(), label.style(), {}, {});
    if (room.w <= 0 || inLine->size().w <= room.w + kSlack) return false;
    const auto wrapped = stage::TextBlock::make(label.text(), label.style(), {}, {room.w, 0});
    return room.h > 0 && wrapped->size().h > room.h + kSlack;
}

class CMeasure {
public:
    // Whatever has a name lies within the window, a row or the seen part of a list.
    void Look(CUIObject& control, const Box* window, const std::string& path)
    {
        if (!control.isVisible() || control.Name() == "Shade") return;
        const Box place = PlaceOf(control);
        if (window && !control.Name().empty() && !IsWithin(place, *window)) Tell(path, "lies beyond its window");
        for (const auto& node : control.children())
            if (const auto* label = dynamic_cast<const CStrokeLabel*>(node.get())) Read(*label, path);
        if (IsPressed(control)) Press(control, place, path);
        const bool scrolls = dynamic_cast<CScrollView*>(&control);
        const bool isRow = control.RowIndex() >= 0, isWindow = !window && !scrolls && !isRow && control.Parent();
        const std::optional<Box> seen = std::exchange(m_Seen, scrolls ? place : m_Seen);
        for (CUIObject* child : control.Children())
            Look(*child, scrolls ? nullptr : isRow || isWindow ? &place : window, path + "/" + child->Name());
        m_Seen = seen;
    }
    std::string faults;

private:
    struct Pressed {
        CUIObject* control;
        Box place;
        std::string path;
    };
    void Tell(const std::string& path, const std::string& fault) { faults += path + " " + fault + "\n"; }
    void Read(const CStrokeLabel& label, const std::string& path)
    {
        if (label.text().find_first_not_of(' ') == std::string::npos) return;
        if (label.style().size < kSmallestText) Tell(path, "has a text that is too small: " + label.text());
        if (IsCutOff(label)) Tell(path, "cuts off: " + label.text());
    }
    void Press(CUIObject& control, Box place, const std::string& path)
    {
        if (std::min(place.w, place.h) <= 0) return; // the head of a drop-down that has none
        const bool isShrunk = place.w < control.size().w - kSlack;
        const float least = isShrunk ? kLeast : kThumb;
        if (std::min(place.w, place.h) < least - kSlack) Tell(path, "is too small for a thumb");
        if (m_Seen) place = Common(place, *m_Seen);
        for (const Pressed& other : m_Pressed)
            if (Overlap(place, other.place) && !IsIn(control, *other.control)) Tell(path, "lies over " + other.path);
        m_Pressed.push_back({&control, place, path});
    }
    static bool IsIn(const CUIObject& control, const CUIObject& outer)
    {
        for (const CUIObject* at = &control; at; at = at->Parent())
            if (at == &outer) return true;
        return false;
    }
    std::vector<Pressed> m_Pressed;
    std::optional<Box> m_Seen; // of what scrolls
};

} // namespace

std::string test::FaultsOf(CUIObject& form)
{
    CMeasure measure;
    measure.Look(form, nullptr, "");
    return measure.faults;
}

std::string test::LostIn(CUIObject& control)
{
    if (!control.isVisible()) return "";
    std::string lost;
    for (const auto& node : control.children())
        if (const auto* label = dynamic_cast<const CStrokeLabel*>(node.get()))
            if (!label->style().cuts && IsCutOff(*label)) lost += control.Name() + ": " + label->text() + "\n";
    if (dynamic_cast<const CStaticText*>(&control)) {
        constexpr float foot = 4; // of a line, below its letters
        float height = 0;
        for (const CUIObject* paragraph : control.Children()) height += paragraph->size().h;
        if (height > control.size().h + foot) lost += control.Name() + " is higher than its room\n";
    }
    for (CUIObject* child : control.Children()) lost += LostIn(*child);
    return lost;
}
