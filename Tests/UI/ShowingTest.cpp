#include "Engine/Base/DataBaseSystem.h"
#include "Engine/UI/EditLayout.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

// Notes when it is told that it is shown or hidden, and may do something about it at once.
struct Shy : CUIState {
    explicit Shy(WND id = WND_HelpState, FORM form = FORM_Help) : CUIState("Dialog_Sample") { Initial(id, form); }
    void registerAllCallFunc() override { Bind({{UI_SHOWN, &Shy::Note, "+"}, {UI_HIDDEN, &Shy::Note, "-"}}); }
    void Note(std::string_view text)
    {
        log += text;
        if (text == "+" && onShow) std::exchange(onShow, nullptr)();
    }
    void Close()
    {
        log += "x";
        HideForm();
    }
    std::string log;
    std::function<void()> onShow;
};

constexpr const char* kSlides = R"(
    <Dialog><Attribute id="Dialog_Sample" cx="300" cy="200" postype="8" delaytime="0.3" visible="true"/>
        <Dialog><Attribute id="Page" cx="300" cy="200"/><Button><Attribute id="Button_Go" cx="50" cy="50" soundid="0"/></Button></Dialog>
    </Dialog>)";

class ShowingTest : public WindowTest {
protected:
    ShowingTest() { layout("HelpForm.xml", kSlides); }
    void wait(double seconds)
    {
        for (double past = 0; past < seconds; past += 0.025) step();
    }
};

} // namespace

TEST_F(ShowingTest, EndsAsAskedLastAndTellsInTurn)
{
    const struct {
        const char* wishes; // s: show, h: hide, d: drop the layout, 1: a while
        const char* told;
        bool shown;
    } cases[] = {
        {"s1", "+", true},     {"s1s1", "+", true},    {"s1h1", "+-", false},     {"sh1", "+-", false},
        {"shs1", "+-+", true}, {"s1hs1", "+-+", true}, {"s1hsh1", "+-+-", false}, {"s1d", "+-", false},
        {"s1hd", "+-", false}, {"s1ds1", "+-+", true}, {"sd", "+-", false},       {"s1hds1", "+-+", true},
        {"hh1", "", false},
    };
    for (const auto& c : cases) {
        Shy window;
        for (const char wish : std::string(c.wishes)) {
            if (wish == 's') window.ShowForm();
            if (wish == 'h') window.HideForm();
            if (wish == 'd') window.RemoveForm();
            wish == '1' ? wait(0.5) : step();
        }
        EXPECT_EQ(window.log, c.told) << c.wishes;
        EXPECT_EQ(window.IsFormShow(), c.shown) << c.wishes;
        if (window.Form()) EXPECT_EQ(window.Ctrl().Control()->visible(), c.shown) << c.wishes;
    }
}

TEST_F(ShowingTest, AWindowMayChangeItsMindWhileItIsBeingShown)
{
    const struct {
        void (CUIState::*then)();
        const char* told;
        bool hasForm;
    } cases[] = {
        {&CUIState::HideForm, "+-", true},
        {&CUIState::RemoveForm, "+-", false},
        {&CUIState::ReLoadForm, "+-+", true},
        {&CUIState::ShowForm, "+", true},
    };
    for (const auto& c : cases)
        for (const bool again : {false, true}) { // the first time, and when the layout is there already
            Shy window;
            if (again) {
                window.ShowForm();
                window.HideForm();
                wait(0.5);
                window.log.clear();
            }
            window.onShow = [&] { (window.*c.then)(); };
            window.ShowForm();
            wait(0.5);
            EXPECT_EQ(window.log, c.told) << again;
            EXPECT_EQ(window.IsExistForm(), c.hasForm) << again;
        }
}

TEST_F(ShowingTest, BuiltBeforehandItStaysUnseen)
{
    Shy window;
    window.PreLoadForm();
    wait(0.5);
    EXPECT_TRUE(window.IsExistForm() && !window.IsFormShow() && window.log.empty());
    window.ShowForm();
    EXPECT_EQ(window.log, "+");
    window.PreLoadForm(); // again, as after a lost line
    EXPECT_TRUE(window.IsFormShow());
}

TEST_F(ShowingTest, AClosingWindowTakesTouchesAndPassesNoneOn)
{
    Shy window;
    window.ShowForm();
    wait(0.5);
    window.Ctrl("Page", "Button_Go").Control()->Bind(CCallFunc(UI_CLICK, window, window, Binding::Of(&Shy::Close)));
    for (int i = 0; i < 3; ++i) tap(75, 25);
    EXPECT_EQ(window.log, "+x-");
}

TEST_F(ShowingTest, TheOneShownLastIsOnTopOfItsLayer)
{
    layout("FriendForm.xml", "");
    Files::replace(folder() + "UI/Friend.xml",
                   "<L><Form><Attribute layer=\"1\"/>" + std::string(kSlides) + "</Form></L>");
    layout("SkillForm.xml", kSlides);
    Shy help, friends(WND_FriendState, FORM_Friend), skill(WND_SkillState, FORM_Skill);
    for (CUIState* window : {&help, &skill, &friends, &help, &help}) window->ShowForm();
    EXPECT_EQ(CForm::Shown(), std::vector({help.Form(), skill.Form(), friends.Form()}));
    skill.ShowForm();
    EXPECT_EQ(CForm::Shown(), std::vector({skill.Form(), help.Form(), friends.Form()}));
}

TEST_F(ShowingTest, AThousandOpeningsLeaveNothingBehind)
{
    Shy window;
    const auto open = [&] {
        window.ShowForm();
        step();
        window.RemoveForm();
        step();
        return Loop::counts().nodes;
    };
    const int nodes = open();
    for (int i = 0; i < 1000; ++i) open();
    EXPECT_EQ(open(), nodes);
}

TEST_F(ShowingTest, APoppingDialogReturnsToItsPlace)
{
    for (const int type : {0, 11, 12, 20, 40, 60, 80}) {
        layout("HelpForm.xml", R"(<Dialog><Attribute id="Dialog_Sample" x="0.5" y="0.5" cx="300" cy="200" effecttype="1"
            visible="true" postype=")" +
                                   std::to_string(type) + "\"/></Dialog>");
        Shy window;
        std::set<std::pair<float, float>> places;
        for (int i = 0; i < 3; ++i) {
            window.ShowForm();
            wait(0.5);
            const auto place = window.Ctrl().Control()->position();
            places.insert({place.x, place.y});
            window.HideForm();
            wait(0.5);
        }
        EXPECT_EQ(places.size(), 1u) << type;
    }
}

TEST_F(ShowingTest, OnWideScreensControlsHaveOtherPlaces)
{
    CDataBaseSystem::ReLoadData(5242, "INT\tINT\nid\tvalue\n86\t400\n", "ClientGlobalParam.txt");
    const std::string rows = std::to_string(WND_HelpState) + "001\tPage\t70\n7001\tPage\t90\n";
    CDataBaseSystem::ReLoadData(5280, "INT\tSTRING\tFLOAT\nid\tname\tx\n" + rows, "iphoneoffset.txt");
    for (const int width : {400, 399}) {
        Screen::design({float(width), 300});
        Shy window;
        window.ShowForm();
        EXPECT_EQ(window.Ctrl("Page").Get<ATTR_X>(), width == 400 ? 70 : 0);
    }
    CDataBaseSystem::ReLoadData(5280, "INT\tSTRING\tFLOAT\nid\tname\tx\n", "iphoneoffset.txt");
}

TEST_F(ShowingTest, WhatStaysAsItIsCostsNoAllocation)
{
    layout("HelpForm.xml", R"(
        <Dialog><Attribute id="Dialog_Sample" cx="300" cy="200" visible="true"/>
            <Button><Attribute id="Button" cx="50" cy="50" piclight="ArtRes/tousle/alpha.png"/></Button>
            <Static><Attribute id="Static" cx="50" cy="50" caption=" "/></Static>
        </Dialog>)");
    Shy window;
    window.ShowForm();
    constexpr const char* kCaption = "一个比十五个字节长的标题";
    const auto set = [&] {
        for (const char* name : {"Button", "Static"}) {
            const CtrlRef ctrl = window.Ctrl(name);
            ctrl.Caption(kCaption);
            ctrl.Pic("ArtRes/tousle/alpha.png");
            ctrl.Visible(true);
            ctrl.Enabled(true);
            ctrl.Set<ATTR_X>(7);
        }
        step();
    };
    set();
    set();
    const size_t before = allocations();
    for (int i = 0; i < 10; ++i) set();
    EXPECT_EQ(allocations(), before);
}

TEST_F(ShowingTest, AControlIsMovedByHand)
{
    surface(1000, 600);
    CUIObjectManager manager;
    EditLayout().Turn(true);
    manager.ShowState(WND_InputState);
    wait(0.5);
    const CtrlRef button = manager.GetDialog(WND_InputState)->Ctrl("Button_Finish");
    const Vec before = button.Get<ATTR_POS>(), at = button.Control()->toDesign({30, 30});
    tap(at.x, at.y);
    EXPECT_TRUE(manager.IsFormShow(WND_InputState)); // it was chosen, not pressed
    for (const int key : {CEditLayout::Left, CEditLayout::Up, CEditLayout::Up}) EditLayout().CtrlMoved(key, false);
    EditLayout().CtrlMoved(CEditLayout::Right, true);
    EditLayout().CtrlMoved(CEditLayout::Right, true);
    EXPECT_EQ(button.Get<ATTR_POS>(), before + Vec(-1 + 2 + 3, 2));
    EditLayout().Turn(false);
}
