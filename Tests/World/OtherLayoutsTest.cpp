// Whoever runs the game brings window layouts of his own. They have the controls that UIState/Controls.txt names, each
// in the one that it names; what else ours have may be missing there, a list may be a table, and words, pictures and
// effects take touches. With such layouts each window shows what it shows with ours, and hears the same taps. What
// fails here is lost to his players: let the window use a control that is in the list, or do without.
#include "Engine/UI/Control/ScrollView.h"
#include "Stage/Files.h"
#include "Tests/World/OpenWindows.h"

#include <rapidxml/rapidxml.hpp>
#include <rapidxml/rapidxml_print.hpp>

using namespace test;
namespace Files = stage::Files;

namespace {

// What lies elsewhere there than in ours.
constexpr struct {
    const char *layout, *control, *liesIn;
} kElsewhere[] = {
    {"EquipForgingExForm.xml", "List_Level", "Dialog_EquipForge"},
    {"EquipForgingExForm.xml", "List_Target", "Dialog_EquipForge"},
    {"FactionShopBuyForm.xml", "Pic_GoodsIcon", "Dialog_FactionShopBuy"},
};

// Its list lies where others have room for it, and covers what we have there.
constexpr const char* kPlacesElsewhere = "EquipSelectForm.xml";

using Names = std::map<std::string, std::set<std::string>>; // without their numbers, with what they lie in
using Missing = std::map<std::string, bool>; // names that only ours has, and whether it's a frame around others

std::map<std::string, Names> NamesByLayout()
{
    std::map<std::string, Names> all;
    std::istringstream words(Files::read(SOURCE "Classes/Engine/UI/UIState/Controls.txt"));
    Names* names = nullptr;
    std::string around;
    for (std::string word; words >> word;)
        if (word.ends_with(".xml"))
            names = &all[word], around.clear();
        else if (word.ends_with(':'))
            around = word.substr(0, word.size() - 1);
        else
            (*names)[word].insert(around);
    return all;
}

// One of our layouts, as somebody else has it.
class COther {
    using Element = rapidxml::xml_node<>;

public:
    Missing missing;

    COther(const std::string& file, const Names& names) : m_Text(Files::read(Files::root() + "UI/" + file))
    {
        m_Layout.parse<0>(m_Text.data());
        Names lost = names;
        ForEach(m_Layout, [&](Element& control) {
            const std::string name = NameOf(control, names), around = Around(control, names);
            if (name.empty()) return;
            lost.erase(name);
            EXPECT_TRUE(names.at(name).contains(around))
                << file << ": " << name << " lies in " << around << ", but only in our layout";
        });
        for (const auto& [name, places] : lost) ADD_FAILURE() << file << ": only other layouts still have " << name;
        for (const auto& row : kElsewhere)
            if (row.layout == file) Move(row.control, row.liesIn);
        ForEach(m_Layout, [&](Element& element) {
            auto* id = element.first_attribute("id");
            const std::string_view kind = element.name();
            if (kind == "Attribute" && id && !names.contains(KindOf(id->value()))) {
                missing[KindOf(id->value())] |= Holds(*element.parent());
                id->value("");
            }
            if (auto* touches = element.first_attribute("touchenable"); touches && TakesTouches(*element.parent()))
                element.remove_attribute(touches);
            if (kind == "ScrollList") element.name("TableView");
            if (kind == "ListItem") element.name("TableViewCell");
        });
    }
    std::string Text() const
    {
        std::string text;
        rapidxml::print(std::back_inserter(text), m_Layout, rapidxml::print_no_indenting);
        return text;
    }

private:
    template <class F> static void ForEach(Element& element, F change)
    {
        if (element.type() == rapidxml::node_element) change(element);
        for (Element *child = element.first_node(), *next; child; child = next) {
            next = child->next_sibling();
            ForEach(*child, change);
        }
    }
    static bool Holds(const Element& control)
    {
        for (const Element* part = control.first_node(); part; part = part->next_sibling())
            if (const std::string_view kind = part->name(); kind != "Attribute" && kind != "Font") return true;
        return false;
    }
    static bool TakesTouches(Element& control) // panels may let them through, but not one of several dialogs
    {
        if (std::string_view(control.name()) != "Dialog") return !Holds(control);
        return control.previous_sibling("Dialog") || control.next_sibling("Dialog");
    }
    static rapidxml::xml_attribute<>* IdOf(Element& control)
    {
        Element* own = control.first_node("Attribute");
        return own ? own->first_attribute("id") : nullptr;
    }
    static std::string NameOf(Element& control, const Names& names) // if others know it
    {
        const auto* id = IdOf(control);
        const std::string name = id ? KindOf(id->value()) : "";
        return names.contains(name) ? name : "";
    }
    static std::string Around(Element& control, const Names& names)
    {
        std::string name;
        for (Element* each = control.parent(); each && name.empty(); each = each->parent()) name = NameOf(*each, names);
        return name;
    }
    std::vector<Element*> Find(std::string_view name)
    {
        std::vector<Element*> found;
        ForEach(m_Layout, [&](Element& control) {
            if (IdOf(control) && IdOf(control)->value() == name) found.push_back(&control);
        });
        return found;
    }
    void Move(const char* control, const char* into)
    {
        const auto controls = Find(control), places = Find(into);
        ASSERT_FALSE(controls.empty() || places.empty()) << control << " in " << into;
        for (Element* each : controls) each->parent()->remove_node(each);
        places.front()->append_node(controls.front());
    }

    std::string m_Text;
    rapidxml::xml_document<> m_Layout;
};

class OtherLayouts : public OpenWindowsTest {
protected:
    using Sights = std::set<std::string>;

    OtherLayouts() { Files::makeFolder(others + "UI"); }
    void Look(CUIObject& control, const std::string& file, Sights& sights)
    {
        static const std::regex numbers("[0-9]+"); // time goes on
        const std::string &name = control.Name(), kind = KindOf(name);
        if (!control.visible()) return;
        bool isOurs = false;
        for (const Missing& ours : {missing[file], missing["DefCtrl.xml"]})
            if (const auto found = ours.find(kind); found != ours.end()) {
                if (!found->second) return;
                isOurs = true;
            }
        if (!isOurs) {
            for (const CCallFunc& binding : control.Bindings())
                sights.insert(name + " hears event " + std::to_string(binding.eventCode));
            for (const std::string& seen : {control.OnGetPic(), control.OnGetCaption()})
                if (!seen.empty()) sights.insert(name + " shows " + std::regex_replace(seen, numbers, "1"));
            for (const float where : {0.2F, 0.5F, 0.8F})
                if (TakesTap(control, where) && file != kPlacesElsewhere)
                    sights.insert(name + " can be tapped at " + std::to_string(where));
            const stage::Node* sprite = control.OnGetSprite(); // of four points where there is nothing to see
            if (sprite && sprite->size().w > 4) sights.insert(name + " shows a picture");
        }
        for (CUIObject* child : control.Children()) Look(*child, file, sights);
    }
    // It gets a finger that comes down there, or a button in it does. Where: 0 is its left end, 1 its right one.
    static bool TakesTap(CUIObject& control, float where)
    {
        if (!control.IsButton() && (!control.IsHeard() || dynamic_cast<CScrollView*>(&control)))
            return false; // rows are buttons
        const CUIObject* taker =
            control.Form()->Taker({.at = control.toDesign({control.size().w * where, control.size().h / 2})});
        const bool passesOn = taker && (taker->IsButton() || !control.IsButton());
        while (passesOn && taker && taker != &control) taker = taker->Parent();
        return taker == &control;
    }
    static void BuildRows(CUIObject& control)
    {
        for (int i = 0; i < control.OnGetListNum(); ++i) control.BuildRow(control.RowAt(i));
        for (size_t i = 0; i < control.Children().size(); ++i) BuildRows(*control.Children()[i]);
    }
    // To a tab where he hasn't been; those that a tab brings come last.
    static bool TurnOn(WND window, std::set<std::string>& turned)
    {
        if (window == WND_MapState) return false; // there a tab sends him on his way
        for (const SButton& tab : ButtonsOf(window) | std::views::reverse) {
            if (!tab.Has("/tab@2x.png")) continue;
            std::string whose = NameOf(window) + tab.path;
            for (CUIObject* row = tab.control; row; row = row->Parent())
                whose += std::to_string(row->OnGetParamINT64());
            if (!turned.insert(whose).second) continue;
            Tap(window, tab.path);
            return true;
        }
        return false;
    }
    // All that the windows show, page by page.
    std::map<WND, Sights> Open(Group group, const std::string& layouts)
    {
        CloseAll();
        for (const WND window : group) UIManager()->ReleaseState(window); // it remembers what he had opened
        Files::searchFirst(layouts);
        CDefCtrlMgr::sharedDefCtrlMgr()->ReLoad();
        OpenPages(group, true);
        std::map<WND, Sights> sights;
        std::set<std::string> turned;
        for (size_t before = SIZE_MAX; before != turned.size(); BeAnswered()) {
            before = turned.size();
            for (const WND window : group)
                if (CForm* form = FormOf(window)) {
                    BuildRows(*form);
                    Look(*form, FileOf(window), sights[window]);
                    if (!TurnOn(window, turned) && std::ranges::count(ground, window) == 0)
                        UIManager()->HideState(window);
                }
        }
        for (const auto& [window, seen] : sights) shown.insert(window);
        return sights;
    }
    static std::string FileOf(WND window)
    {
        const char* path = GetXmlPath(std::ranges::find(AllWindows(), window, &CWindow::id)->form);
        return path ? std::string(path).substr(3) : "";
    }
    // What only ours show, each time. Some move by themselves.
    void Compare(std::vector<WND> windows)
    {
        std::map<WND, Sights> missed;
        for (int times = 0; times < 3 && !windows.empty(); ++times) {
            std::map<WND, Sights> with, without;
            for (const bool isOurs : {times % 2 == 0, times % 2 == 1}) // some say something only now and then
                (isOurs ? with : without) = Open(windows, isOurs ? resources : others);
            std::erase_if(windows, [&](WND window) {
                Sights now, always;
                std::ranges::set_difference(with[window], without[window], std::inserter(now, now.end()));
                std::ranges::set_intersection(times == 0 ? now : missed[window], now,
                                              std::inserter(always, always.end()));
                missed[window] = always;
                return always.empty();
            });
        }
        for (const auto& [window, sights] : missed)
            for (const std::string& sight : sights)
                ADD_FAILURE() << NameOf(window) << ": " << sight << ", but only with our layout";
    }

    std::map<std::string, Missing> missing; // by layout
    const std::string others = folder() + "others/";
    std::set<WND> shown;
};

} // namespace

static const test::Alone alone("OtherLayouts");

TEST_F(OtherLayouts, ShowTheSame)
{
    Play();
    for (const auto& [file, names] : NamesByLayout()) {
        const COther other(file, names);
        missing[file] = other.missing;
        Files::replace(others + "UI/" + file, other.Text());
    }
    windows.insert(windows.end(), ground.begin(), ground.end());
    for (size_t most = 60; most > 0; most /= 5) { // some close others
        for (const Group group : Groups(most)) Compare({group.begin(), group.end()});
        std::erase_if(windows, [&](WND window) { return shown.contains(window); });
    }
}
