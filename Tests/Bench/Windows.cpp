// Windows: opened from a file of 500 controls beside the parser alone, a control by its path beside a hash map, and an
// event that few of all windows listen to.
#include "Engine/Base/Text.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Files.h"
#include "Stage/Loop.h"
#include "Tests/Bench/Beside.h"
#include "Tests/Bench/Stage.h"

#include <rapidxml/rapidxml.hpp>

namespace {

constexpr int kGroups = 50; // of ten controls

struct Window : CUIState {
    Window() : CUIState("Dialog") { Initial(WND_HelpState, FORM_Help); }
    void registerAllCallFunc() override { Bind({{{"Group", 0, kGroups - 1}, UI_CLICK, &Window::OnClick}}); }
    void OnClick(int group) { m_nLast = group; }
    int m_nLast = 0;
};

// As a layout is written by hand, with eight keys a control.
std::string Layout()
{
    std::string text = "<Layout><Form><Dialog><Attribute id=\"Dialog\" cx=\"1000\" cy=\"600\" visible=\"true\"/>\n";
    for (int group = 0; group < kGroups; ++group) {
        text += "<Dialog><Attribute id=\"Group" + tostring(group) + "\" cx=\"100\" cy=\"100\"/>\n";
        for (int n = 0; n < 9; ++n)
            text +=
                "<Static><Attribute id=\"Static" + tostring(n) +
                "\" x=\"10\" y=\"20\" cx=\"80\" cy=\"40\" caption=\"等级\" textalignmentH=\"1\" touchenable=\"false\"/>"
                "<Font FontSize=\"20\" FontColor=\"255255255\"/></Static>\n";
        text += "</Dialog>\n";
    }
    return text + "</Dialog></Form></Layout>\n";
}

void Prepare()
{
    static const bool once = [] {
        Stage::get().use();
        const std::string folder = std::string(SOURCE) + "build/bench/windows/";
        stage::Files::makeFolder(folder + "UI");
        stage::Files::replace(folder + "UI/HelpForm.xml", Layout());
        stage::Host::folders(std::string(SOURCE) + "Resources/", folder);
        stage::Files::searchFirst(folder);
        static auto& root = *new stage::Ref(stage::Ref<stage::Node>::make());
        CRenderSystem::InitSenceLayer(*root);
        stage::Loop::show(root);
        CState::setEventRecordDelegate(CUIEventRecord::shareUIEventRecord());
        return true;
    }();
    (void)once;
}

void OpenWindow(benchmark::State& state)
{
    Prepare();
    const std::string bytes = Layout();
    const auto open = [] {
        auto window = std::make_unique<Window>();
        window->ShowForm();
        return window;
    };
    const auto parse = [&] {
        auto text = std::make_unique<std::string>(bytes);
        auto document = std::make_unique<rapidxml::xml_document<>>();
        document->parse<0>(text->data());
        return std::pair(std::move(text), std::move(document));
    };
    Beside(state, open, parse);
}
BENCHMARK(OpenWindow)->UseManualTime()->Unit(benchmark::kMicrosecond);

void ControlByPath(benchmark::State& state)
{
    Prepare();
    stage::Files::replace(std::string(SOURCE) + "build/bench/windows/UI/HelpForm.xml", R"(<L><Form>
        <Dialog><Attribute id="Dialog" visible="true"/><Dialog><Attribute id="Page_Bag"/><Dialog>
        <Attribute id="Button_Item"/><Static><Attribute id="Static_Grid"/></Static></Dialog></Dialog></Dialog></Form></L>)");
    Window window;
    window.ShowForm();
    std::unordered_map<std::string_view, int> names;
    for (const char* name : {"Dialog", "Page_Bag", "Button_Item", "Static_Grid"}) names[name] = 1;
    constexpr int kTimes = 1000;
    const auto set = [&] {
        for (int i = 0; i < kTimes; ++i) window.Ctrl("Page_Bag", "Button_Item", "Static_Grid").Set<ATTR_X>(float(i));
        return 0;
    };
    const auto find = [&] {
        for (int i = 0; i < kTimes; ++i)
            for (const char* name : {"Dialog", "Page_Bag", "Button_Item", "Static_Grid"})
                benchmark::DoNotOptimize(names.find(name)->second += i);
        return 0;
    };
    Beside(state, set, find);
}
BENCHMARK(ControlByPath)->UseManualTime();

// A list of 1,000 rows with five texts each, drawn anew, beside the same settings by names and attributes.
void DrawList(benchmark::State& state)
{
    Prepare();
    std::string row = "<ListItem><Attribute id=\"Item\" cx=\"300\" cy=\"40\"/>";
    constexpr const char* kTexts[] = {"Text_Name", "Text_Sex", "Text_Job", "Text_Level", "Text_Power"};
    for (const char* name : kTexts) row += std::string("<TextTTF><Attribute id=\"") + name + "\"/></TextTTF>";
    stage::Files::replace(std::string(SOURCE) + "build/bench/windows/UI/HelpForm.xml",
                          R"(<L><Form><Dialog><Attribute id="Dialog" visible="true"/><ScrollList>
        <Attribute id="List" cx="300" cy="400"/>)" +
                              row + "</ListItem></ScrollList></Dialog></Form></L>");
    Window window;
    window.ShowForm();
    const std::vector<int> players(1000);
    std::string names[1000];
    for (int i = 0; i < 1000; ++i) names[i] = tostring(i);
    int round = 0;
    const auto fill = [&] {
        const std::string text = tostring(++round);
        for (auto [row, player] : window.Ctrl("List").Fill(players))
            for (const char* name : kTexts) row[name].Caption(text);
        return 0;
    };
    const auto set = [&] {
        const std::string text = tostring(++round);
        for (const std::string& row : names)
            for (const char* name : kTexts) window.SetAttr(ATTR_CAPTION, text, "Dialog", "List", row, name);
        return 0;
    };
    fill();
    Beside(state, fill, set);
}
BENCHMARK(DrawList)->UseManualTime();

// The same windows listen on both sides.
void NamedEvent(benchmark::State& state)
{
    Prepare();
    CUIObjectManager few, all;
    for (const WND id : {WND_AlertState, WND_SkillBoxBarState, WND_MiniMapState}) few.GetState(id);
    for (const CWindow& window : AllWindows()) all.GetState(window.id);
    const auto raise = [](CUIObjectManager& manager) {
        return [&manager] {
            const SParam area[kEventValues] = {std::string()};
            for (int i = 0; i < 1000; ++i) manager.Deliver(WND_All, UIEvent::ChangeArea, area);
            return 0;
        };
    };
    Beside(state, raise(all), raise(few));
}
BENCHMARK(NamedEvent)->UseManualTime();

} // namespace
