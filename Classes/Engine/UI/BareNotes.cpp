#include "Engine/UI/BareNotes.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/CtrlDef.h"
#include "Engine/UI/UIEventEx.h"

namespace {

enum Kind {
    Dialog,
    Slider,
    DirSlider,
    RectTouch,
    TableView,
    ScrollList,
    DownBox,
    EditBox,
    Card,
    BatchNode,
    CDTimer,
    Progress,
    Animate,
    StaticText,
    ScrollView,
    Picture,
    Button,
    Static,
    Image,
};

// The grid of all windows, and their frames from the smallest on.
constexpr float kMargin = 20, kGap = 10, kTouch = 74, kTitle = 70, kFoot = 94, kAnswer = 170;
constexpr float kWell = 6; // from the edge of a list's ground to its rows
struct Frame {
    std::string_view name;
    float w, h;
};
constexpr Frame kFrames[] = {{"Box", 560, 320}, {"Half", 490, 560}, {"Wide", 640, 560}, {"Full", 960, 560}};
constexpr const Frame &kHalf = kFrames[1], &kFull = kFrames[3];

bool Begins(std::string_view name, std::initializer_list<std::string_view> any)
{
    return std::ranges::any_of(any, [&](std::string_view begin) { return name.starts_with(begin); });
}

bool Ends(std::string_view name, std::initializer_list<std::string_view> any)
{
    return std::ranges::any_of(any, [&](std::string_view end) { return name.ends_with(end); });
}

// The first that fits.
Kind KindOf(const CBareNotes& n, bool first, bool inRow)
{
    if (first || n.name.find("Dialog") != std::string::npos) return Dialog;
    if (n.Hears(UI_CHANGED)) return Slider;
    if (n.Hears(UI_SWIPE_UP, UI_SWIPE_UP_LEFT)) return DirSlider;
    if (n.Hears(UI_AREA_IN, UI_AREA_OUT)) return RectTouch;
    if (n.Hears(UI_CELL) || n.Has({84, 85, 86, 87, 88, 89})) return TableView;
    if (n.Has({35, 37, 64})) return Begins(n.name, {"Button_"}) ? DownBox : ScrollList;
    if (n.Hears(UI_TEXT_CHANGED) || n.Hears(UI_EDIT_FOCUS) || n.Has({17, 74, 75}) || (n.read && !n.filled) ||
        Begins(n.name, {"Edit"}) || Ends(n.name, {"Namebox", "Box_Num_Value"}))
        return EditBox;
    if (n.Has({65})) return Card;
    if (n.Has({38, 39, 40, 41, 42})) return BatchNode;
    if (n.Has({25})) return CDTimer;
    if (n.Has({44})) return Progress;
    if (n.Has({21, 23})) return Animate;
    if (n.Has({15, 16}) && (n.rich || !n.filled)) return StaticText;
    if (n.Has({12, 13, 46, 47, 48}) || Begins(n.name, {"Scroll", "View_"})) return ScrollView;
    if (n.Has({51, 71}) || (n.Has({60}) && !n.IsTouched())) return Picture;
    if (n.Has({50}) || n.IsTouched() || n.name.find("Button") != std::string::npos || (inRow && !n.parts.empty()))
        return Button;
    return n.Has({ATTR_PIC}) && !n.filled && n.parts.empty() ? Image : Static;
}

// Side by side with another window.
int SideOf(int window)
{
    constexpr int left[] = {11, 12, 51, 53, 95, 104, 162, 177}, right[] = {7, 8, 52, 60};
    constexpr int kCentre = 1, kLeft = 2, kRight = 6; // of "postype"
    if (std::ranges::count(left, window)) return kLeft;
    return std::ranges::count(right, window) ? kRight : kCentre;
}

bool IsOnMainScreen(int window)
{
    constexpr int all[] = {5, 13, 14, 39, 43, 45, 65, 135, 211, 214, 215, 216, 217};
    return std::ranges::count(all, window) > 0;
}

struct Box {
    float x, top, w, h;
};

// An element with its attributes, and what stands in it.
class Element {
public:
    Element(std::string_view kind, std::string_view like = "") : m_Kind(kind), m_Like(like) {}
    Element(std::string_view kind, const CBareNotes* notes, Box box, float roomHeight) : m_Kind(kind)
    {
        if (notes) Set("id", notes->name);
        At(box, roomHeight);
        Set("cx", box.w);
        Set("cy", box.h);
    }
    Element& At(Box box, float roomHeight)
    {
        if (box.x != 0) Set("x", box.x);
        if (const float y = roomHeight - box.top - box.h; y != 0) Set("y", y);
        return *this;
    }
    Element& Set(const char* key, std::string_view value)
    {
        m_Attributes += " " + std::string(key) + "=\"" + std::string(value) + "\"";
        return *this;
    }
    Element& Set(const char* key, float value) { return Set(key, std::string_view(tostring(int(value)))); }
    Element& Add(const std::string& element)
    {
        m_Inside += "  " + strReplace(element.substr(0, element.size() - 1), "\n", "\n  ") + "\n";
        return *this;
    }
    std::string Text() const
    {
        const std::string open = "<" + m_Kind + m_Like;
        if (m_Attributes.empty() && m_Inside.empty()) return open + "/>\n";
        return open + ">" + (m_Attributes.empty() ? "" : "<Attribute" + m_Attributes + "/>") +
               (m_Inside.empty() ? "" : "\n") + m_Inside + "</" + m_Kind + ">\n";
    }

private:
    std::string m_Kind, m_Like, m_Attributes, m_Inside;
};

// "Button_Apply" says "Apply".
std::string_view WordOf(std::string_view name) { return name.substr(name.find('_') + 1); }

std::string_view StemOf(std::string_view name) { return name.substr(0, name.find_last_not_of("0123456789") + 1); }

// Numbered controls look alike: each is all that any of them was asked to be.
void MakeAlike(CBareNotes& notes)
{
    std::map<std::string_view, CBareNotes> families;
    for (const auto& part : notes.parts)
        if (const auto stem = StemOf(part->name); stem != part->name) families[stem].Merge(*part);
    for (const auto& part : notes.parts) {
        const auto visible = part->visible;
        if (const auto family = families.find(StemOf(part->name)); family != families.end())
            part->Merge(family->second);
        part->visible = visible;
        MakeAlike(*part);
    }
}

// Lays the controls of a window in rows and writes them down.
class Writer {
public:
    explicit Writer(int window) : m_nWindow(window) {}

    std::string Window(const CBareNotes& window)
    {
        std::string out = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<Layout><Form>";
        if (IsOnMainScreen(m_nWindow)) out += "<Attribute layer=\"1\"/>";
        out += "\n";
        for (const auto& dialog : window.parts) out += Root(*dialog, window.parts.size() > 1);
        return out + "</Form></Layout>\n";
    }

private:
    struct Placed {
        const CBareNotes* notes;
        Kind kind;
        Box box;
    };

    // What stands at the foot of a window: pages to turn, or up to three answers.
    struct Foot {
        std::vector<const CBareNotes*> parts;
        bool turns = false;
        bool Has(const CBareNotes& part) const { return std::ranges::count(parts, &part) > 0; }
        float Width() const { return float(parts.size()) * (kAnswer + kGap) - kGap; }
    };
    static constexpr std::string_view kPager[] = {"Button_PrevPage", "Text_Counter", "Button_NextPage"};
    static Foot FootOf(const CBareNotes& dialog)
    {
        Foot pager{.turns = true}, answers;
        for (const auto& part : dialog.parts) {
            if (std::ranges::count(kPager, part->name)) pager.parts.push_back(part.get());
            if (part->parts.empty() && KindOf(*part, false, false) == Button && !IsInTitle(*part) &&
                !part->Has({ATTR_SELECTED}) && StemOf(part->name) == part->name)
                answers.parts.push_back(part.get());
        }
        if (pager.parts.size() == std::size(kPager)) return pager;
        return answers.parts.size() <= 3 ? answers : Foot();
    }

    std::string Root(const CBareNotes& dialog, bool oneOfMany)
    {
        const int side = SideOf(m_nWindow);
        const bool framed = !oneOfMany && !IsOnMainScreen(m_nWindow);
        const Foot foot = framed ? FootOf(dialog) : Foot();
        std::vector<const CBareNotes*> content;
        for (const auto& part : dialog.parts)
            if (!(framed && IsInTitle(*part)) && !foot.Has(*part)) content.push_back(part.get());
        const float around = (framed ? kTitle : kMargin) + (foot.parts.empty() ? kMargin : kFoot);

        std::vector<Placed> placed;
        const auto fits = [&](float w, float h) {
            float used = 0;
            placed = Flow(content, w - 2 * kMargin, false, used);
            const bool wide =
                std::ranges::any_of(placed, [&](const Placed& part) { return part.box.w > w - 2 * kMargin; });
            return !wide && used + around <= h && foot.Width() <= w - kMargin;
        };
        const Frame* frame = side != 1 ? &kHalf
                             : framed  ? std::ranges::find_if(kFrames, [&](const Frame& f) { return fits(f.w, f.h); })
                                       : &kFull;
        if (frame == std::end(kFrames)) frame = &kFull;
        float scale = 1; // what doesn't fit is seen from further away
        while (!fits(frame->w / scale, frame->h / scale) && scale > 0.2f) scale -= 0.1f;
        const float w = frame->w / scale, h = frame->h / scale;

        Fill(placed, w - 2 * kMargin, h - around);

        const std::string name(frame->name);
        Element element("Dialog", " copyattr=\"" + name + "Window\"");
        element.Set("id", dialog.name).Set("visible", "true");
        if (side != 1) element.Set("postype", float(side));
        if (oneOfMany) element.Set("touchenable", "false");
        if (scale < 1) { // the anchor brings it to where it would stand in its full size
            element.Set("cx", w)
                .Set("cy", h)
                .Set("sx", std::string_view(tofstring(scale)))
                .Set("sy", std::string_view(tofstring(scale)));
            element.Set("ax", std::string_view(tofstring((scale - 1) / (2 * scale))))
                .Set("ay", std::string_view(tofstring((scale - 1) / (2 * scale))));
        }
        if (framed && scale < 1) {
            element.Add(Element("Panel", nullptr, {0, 0, w, h}, h).Text());
            element.Add(Element("Title", nullptr, {0, 0, w, 60}, h).Set("caption", WordOf(dialog.name)).Text());
        } else if (framed) {
            element.Add(Element(name + "Frame").Text());
            element.Add(Element(name + "Title").Set("caption", WordOf(dialog.name)).Text());
        }
        for (const auto& part : dialog.parts)
            if (framed && IsInTitle(*part))
                element.Add(Element(part->name == kClose ? "Close" : "Help")
                                .At({part->name == kClose ? w - kTouch : 0, 0, kTouch, kTouch}, h)
                                .Text());
        for (Placed& part : placed) {
            part.box.x += kMargin;
            part.box.top += framed ? kTitle : kMargin;
        }
        WriteAll(element, placed, h);
        AddFoot(element, foot, w);
        return element.Text();
    }

    // A list that stands below all else takes the room that is left.
    static void Fill(std::vector<Placed>& placed, float width, float height)
    {
        const auto bottom = [](const Placed& part) { return part.box.top + part.box.h; };
        const auto lowest = std::ranges::max_element(placed, {}, bottom);
        if (lowest == placed.end() || (lowest->kind != ScrollList && lowest->kind != TableView)) return;
        lowest->box.h = std::max(lowest->box.h, height - lowest->box.top);
        const float top = lowest->box.top;
        if (std::ranges::none_of(placed, [&](const Placed& part) { return &part != &*lowest && bottom(part) > top; }))
            lowest->box.w = width;
    }

    static void AddFoot(Element& window, const Foot& foot, float width)
    {
        if (foot.turns) {
            window.Add(Element("PageBack").Set("x", width / 2 - 122).Text());
            window.Add(Element("PageCount").Set("x", width / 2 - 48).Text());
            window.Add(Element("PageNext").Set("x", width / 2 + 48).Text());
            return;
        }
        float x = (width - foot.Width()) / 2;
        for (const CBareNotes* part : foot.parts) {
            const bool main = part == foot.parts.front();
            window.Add(Element(main ? "AnswerMain" : "Answer")
                           .Set("id", part->name)
                           .Set("x", x)
                           .Set("caption", WordOf(part->name))
                           .Text());
            x += kAnswer + kGap;
        }
    }

    // Of numbered controls with much in them only the first is written out.
    void WriteAll(Element& around, const std::vector<Placed>& parts, float room)
    {
        std::map<std::string_view, std::string_view> written;
        for (const Placed& part : parts) {
            const std::string& name = part.notes->name;
            const std::string text = Write(part, room);
            const bool numbered = StemOf(name) != name, isLong = std::ranges::count(text, '\n') > 1;
            const auto [first, isFirst] = written.emplace(StemOf(name), name);
            if (!numbered || !isLong || isFirst) {
                around.Add(text);
                continue;
            }
            const std::string kind = text.substr(1, text.find_first_of(" >") - 1);
            Element same(kind, " inherit=\"" + std::string(first->second) + "\"");
            around.Add(same.Set("id", name).Set("x", part.box.x).Set("y", room - part.box.top - part.box.h).Text());
        }
    }

    // Places them from left to right and from the top down; gives the height they take.
    static std::vector<const CBareNotes*> PartsOf(const CBareNotes& notes)
    {
        std::vector<const CBareNotes*> parts;
        for (const auto& part : notes.parts) parts.push_back(part.get());
        return parts;
    }
    std::vector<Placed> Flow(const std::vector<const CBareNotes*>& parts, float width, bool inRow, float& height)
    {
        std::vector<Placed> placed;
        const auto pages = PagesOf(parts);
        float x = 0, top = 0, line = 0, pagesTop = -1, pagesHeight = 0;
        const auto align = [&] { // what is low stands in the middle beside buttons
            for (Placed& part : placed)
                if (part.box.top == top && line <= kTouch) part.box.top += (line - part.box.h) / 2;
        };
        for (const auto& part : parts) {
            const Kind kind = KindOf(*part, false, inRow);
            const stage::Size size = SizeOf(*part, kind, width);
            const bool page = std::ranges::count(pages, part) > 0;
            if (x > 0 && (x + size.w > width || (page && pagesTop < 0))) {
                align();
                x = 0;
                top += line + kGap;
                line = 0;
            }
            if (page) { // all of them lie in one place
                if (pagesTop < 0) pagesTop = top;
                placed.push_back({part, kind, {0, pagesTop, size.w, size.h}});
                pagesHeight = std::max(pagesHeight, size.h);
                top = std::max(top, pagesTop + pagesHeight + kGap);
                continue;
            }
            placed.push_back({part, kind, {x, top, size.w, size.h}});
            x += size.w + kGap;
            line = std::max(line, size.h);
        }
        align();
        height = top + line;
        return placed;
    }

    static constexpr std::string_view kClose = "Button_Close", kHelp = "Button_Help";
    static bool IsInTitle(const CBareNotes& part)
    {
        return part.parts.empty() && (part.name == kClose || part.name == kHelp);
    }

    // Siblings with controls of their own, of which the window shows just one.
    static std::vector<const CBareNotes*> PagesOf(const std::vector<const CBareNotes*>& parts)
    {
        std::vector<const CBareNotes*> pages;
        int shown = 0;
        for (const auto& part : parts) {
            if (part->parts.empty() || !part->visible) continue;
            pages.push_back(part);
            shown += *part->visible;
        }
        if (pages.size() < 2 || shown > 1) pages.clear();
        return pages;
    }

    static const CBareNotes* GridIn(const CBareNotes& n)
    {
        for (const auto& part : n.parts)
            if ((part->name == "Static_Grid" || part->name == "Pic_Grid") && part->parts.empty()) return part.get();
        return nullptr;
    }

    stage::Size SizeOf(const CBareNotes& n, Kind kind, float room)
    {
        switch (kind) {
        case Slider:
            return {300, kTouch};
        case TableView:
        case ScrollList: { // wide enough for a row's parts side by side
            const CBareNotes row = RowOf(n);
            float height = 0, width = 0;
            for (const Placed& part : Flow(PartsOf(row), kFull.w, true, height))
                width = std::max(width, part.box.x + part.box.w);
            return {std::clamp(width + 3 * kGap + 2 * kWell, 300.0f, kFull.w - 2 * kMargin), 260};
        }
        case ScrollView:
            return {std::min(room, 450.0f), 250};
        case EditBox:
            return {std::min(room, 260.0f), kTouch};
        case Progress:
            return {200, 28};
        case CDTimer:
        case Animate:
        case Picture:
        case Image:
        case Card:
        case DirSlider:
            return {kTouch, kTouch};
        case RectTouch:
        case BatchNode:
            return {200, 100};
        case StaticText:
            return {std::min(room, 300.0f), 34};
        case DownBox:
            return {180, kTouch};
        default:
            break;
        }
        if (n.parts.empty()) return kind == Button ? stage::Size{140, kTouch} : stage::Size{140, 34};
        if (kind != Dialog && GridIn(n)) return {kTouch, kTouch};
        float height = 0;
        const auto placed = Flow(PartsOf(n), room - 2 * kGap, false, height);
        float width = 0;
        for (const Placed& part : placed) width = std::max(width, part.box.x + part.box.w);
        return {std::min(room, std::max(width + 2 * kGap, kTouch)), std::max(height + 2 * kGap, kTouch)};
    }

    std::string Write(const Placed& part, float room)
    {
        const CBareNotes& n = *part.notes;
        switch (part.kind) {
        case Dialog:
            return Group("Dialog", part, room, true);
        case Slider:
            return Element("Slide", &n, part.box, room).Text();
        case DirSlider:
            return Element("DirSlider", &n, part.box, room).Text();
        case RectTouch:
            return Element("RectTouch", &n, part.box, room).Text();
        case TableView:
            return Rows("TableView", "TableViewCell", part, room);
        case ScrollList:
            return Rows("ScrollList", "ListItem", part, room);
        case DownBox:
            return Element("Choice", &n, part.box, room).Text();
        case EditBox: {
            constexpr float kFrame = 10; // it lies round the text
            const Box inner{part.box.x + kFrame, part.box.top, part.box.w - 2 * kFrame, part.box.h};
            Element box("Input", &n, inner, room);
            if (Begins(n.name, {"Edit_Pass"})) box.Set("isstar", "true");
            return box.Text();
        }
        case Card:
            return Group("Card", part, room, false);
        case BatchNode:
            return Element("BatchNode", &n, part.box, room).Set("aniid", "1").Text();
        case CDTimer:
            return Element("CDTimer", &n, part.box, room).Text();
        case Progress:
            return Element("Track", nullptr, part.box, room).Text() + Element("BarGold", &n, part.box, room).Text();
        case Animate: {
            Element animation("Animate", &n, part.box, room);
            animation.Set("aniid", "1");
            if (n.Hears(UI_FINISHED)) animation.Set("aniplaytimes", "1");
            return animation.Text();
        }
        case StaticText:
            return Element("Talk", &n, part.box, room).Set("growdown", "true").Text();
        case ScrollView:
            return Element("Well", nullptr, part.box, room).Text() + Group("ScrollView", part, room, false);
        case Picture:
            return Group("Picture", part, room, false);
        case Button:
            if (!n.parts.empty()) return Group("Button", part, room, false);
            return Press(n.Has({ATTR_SELECTED}) ? "Tab" : "Push", part, room).Text();
        case Image:
            return Element("Static", &n, part.box, room).Set("touchenable", "false").Text();
        case Static:
            break;
        }
        if (!n.parts.empty()) return Group("Static", part, room, false);
        return Element("Label", &n, part.box, room).Set("caption", WordOf(n.name)).Text();
    }

    // A button with what its bindings need.
    Element Press(const char* kind, const Placed& part, float room)
    {
        const CBareNotes& n = *part.notes;
        Element button(kind, &n, part.box, room);
        if (n.parts.empty()) button.Set("caption", WordOf(n.name));
        const auto hears = [&](int event) { return n.events.contains(event) || m_RowEvents.contains(event); };
        if (hears(UI_DOUBLE_CLICK)) button.Set("enabledoublleclick", "true");
        if (hears(UI_LONG_TOUCH) || hears(UI_LONG_END)) button.Set("enablelongtouch", "true");
        if (hears(UI_DROPPED)) button.Set("enabledrag", "true");
        return button;
    }

    std::string Group(const char* kind, const Placed& part, float room, bool isDialog)
    {
        const CBareNotes& n = *part.notes;
        const float h = part.box.h;
        if (const char* known = isDialog ? nullptr : KnownCell(n)) return Press(known, part, room).Text();
        Element group = part.kind == Button ? Press(kind, part, room) : Element(kind, &n, part.box, room);
        const CBareNotes* grid = isDialog ? nullptr : GridIn(n);
        if (grid) return Cell(group, part, *grid);
        float used = 0;
        if (part.kind == Button) group.Add(Element("Row", nullptr, {0, 0, part.box.w, h}, h).Text());
        auto parts = Flow(PartsOf(n), part.box.w - 2 * kGap, false, used);
        for (Placed& inner : parts) {
            inner.box.x += kGap;
            inner.box.top += kGap;
        }
        WriteAll(group, parts, part.kind == ScrollView ? 0 : h);
        return group.Text();
    }

    // The template of an item's cell that has all of it.
    static const char* KnownCell(const CBareNotes& n)
    {
        for (const char* name : {"Cell", "Award", "BagCell"}) {
            const CCtrlDef* cell = CDefCtrlMgr::sharedDefCtrlMgr()->GetCtrlDef(name);
            const auto isThere = [&](const auto& part) {
                return std::ranges::any_of(cell->children,
                                           [&](const auto& child) { return child->id() == part->name; });
            };
            if (cell && GridIn(n) && std::ranges::all_of(n.parts, isThere)) return name;
        }
        return nullptr;
    }

    // An item's cell: the picture fills it, the rest lies over it in the corners, and only a button there is touched.
    std::string Cell(Element& cell, const Placed& part, const CBareNotes& grid)
    {
        const float w = part.box.w, h = part.box.h;
        cell.Add(Element("ItemFrame", nullptr, {0, 0, w, h}, h).Text());
        cell.Add(
            Element(KindOf(grid, false, false) == Picture ? "Picture" : "ItemPicture", &grid, {8, 8, w - 16, h - 16}, h)
                .Text());
        int corner = 0;
        for (const auto& over : part.notes->parts) {
            if (over.get() == &grid) continue;
            const Box place{corner % 2 ? 4 : w - 44, corner / 2 % 2 ? 4 : h - 28, 40, 24};
            ++corner;
            const Kind kind = KindOf(*over, false, false);
            if (kind == Static) {
                cell.Add(Element("ItemCount", over.get(), place, h).Text());
                continue;
            }
            std::string text = Write({over.get(), kind, place}, h);
            if (kind != Button) text.insert(text.find("/>"), " touchenable=\"false\"");
            cell.Add(text);
        }
        return cell.Text();
    }

    // All rows of a list or table look like one that is everything they were asked to be.
    static CBareNotes RowOf(const CBareNotes& list)
    {
        CBareNotes row;
        for (const auto& each : list.parts) row.Merge(*each);
        return row;
    }

    std::string Rows(const char* kind, const char* rowKind, const Placed& part, float room)
    {
        const CBareNotes& n = *part.notes;
        const Box inner{part.box.x + kWell, part.box.top + kWell, part.box.w - 2 * kWell, part.box.h - 2 * kWell};
        const float width = inner.w - kGap; // beside the bar
        CBareNotes row = RowOf(n);
        row.name = part.kind == TableView ? "cell" : "Item";
        const auto around = std::exchange(m_RowEvents, n.events);
        float used = 0;
        auto placed = Flow(PartsOf(row), width - 2 * kGap, true, used);
        const float height = std::max(used, kTouch) + 6;

        Element list(kind, &n, inner, room);
        const bool across = part.kind == TableView && n.Has({ATTR_OFFSET_X});
        list.Set("scrolldir", across ? "0" : "1").Set("scrollbarV", "Scroll");
        list.Add(Element("Scroll").Text()).Add(Element("Nothing").Set("cx", inner.w).Text());
        Element item(rowKind, &row, {0, 0, width, height}, height);
        item.Add(Element("Row", nullptr, {0, 0, width, height}, height).Text());
        for (Placed& each : placed) {
            each.box.x += kGap;
            each.box.top += (height - used) / 2;
        }
        WriteAll(item, placed, height);
        m_RowEvents = around;
        return Element("Well", nullptr, part.box, room).Text() + list.Add(item.Text()).Text();
    }

    const int m_nWindow;
    std::set<int> m_RowEvents; // what the list around hears of its rows
};

} // namespace

CBareNotes& CBareNotes::Part(std::string_view part)
{
    const auto found = std::ranges::find(parts, part, [](const auto& p) -> const std::string& { return p->name; });
    if (found != parts.end()) return **found;
    parts.push_back(std::make_unique<CBareNotes>());
    parts.back()->name = part;
    return *parts.back();
}

void CBareNotes::Merge(const CBareNotes& other)
{
    events.insert(other.events.begin(), other.events.end());
    attributes.insert(other.attributes.begin(), other.attributes.end());
    if (other.visible) visible = other.visible;
    filled |= other.filled, read |= other.read, rich |= other.rich;
    for (const auto& part : other.parts) Part(part->name).Merge(*part);
}

bool CBareNotes::Has(std::initializer_list<int> any) const
{
    return std::ranges::any_of(any, [&](int attribute) { return attributes.contains(attribute); });
}

bool CBareNotes::Hears(int first, int last) const
{
    const auto event = events.lower_bound(first);
    return event != events.end() && *event <= std::max(first, last);
}

bool CBareNotes::IsTouched() const
{
    return Hears(UI_DOWN, UI_CANCELLED) || Hears(UI_DOUBLE_CLICK, UI_LONG_END) || Hears(UI_DROPPED);
}

bool CBareNotes::Tells(int attribute)
{
    static const std::set<int> telling = {12, 13, 15, 16, 17, 21, 23, 25, 35, 37, 38, 39, 40, 41, 42, 44,
                                          46, 47, 48, 50, 51, 64, 65, 71, 74, 75, 84, 85, 86, 87, 88, 89};
    return telling.contains(attribute);
}

std::string BareLayoutOf(const CBareNotes& window, int id)
{
    CBareNotes alike;
    alike.Merge(window);
    MakeAlike(alike);
    return Writer(id).Window(alike);
}
