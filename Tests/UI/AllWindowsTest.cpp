#include "Engine/Base/DataBaseSystem.h"
#include "Engine/UI/UIFactory.h"
#include "Stage/Log.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/UI/Measure.h"
#include "Tests/UI/WindowFixture.h"

using namespace test;

namespace {

class AllWindowsTest : public WindowTest, public testing::WithParamInterface<CWindow> {
protected:
    AllWindowsTest()
    {
        surface(1000, 600);
        CDataBaseSystem::OpenEarly();
        CDataBaseSystem::OpenAllDataSync();
        StartModules();
    }

    void wait(double seconds)
    {
        for (double past = 0; past < seconds; past += 0.1) {
            step(0.1);
            manager.Tick();
        }
    }
    void collect(CUIObject& control, std::vector<std::pair<int, int>>& all)
    {
        for (const CCallFunc& binding : control.Bindings()) all.emplace_back(control.CtrlId(), binding.eventCode);
        for (CUIObject* child : control.Children()) collect(*child, all);
    }
    void send(CUIObject& control, int event)
    {
        if (event != UI_CLICK && event != UI_DOWN) return control.Send(event);
        const Vec middle = control.toDesign({control.size().w / 2, control.size().h / 2});
        if (control.isVisible()) tap(middle.x, middle.y);
    }
    CUIObjectManager manager;
};

std::string nameOf(const testing::TestParamInfo<CWindow>& window) { return window.param.name; }

} // namespace

void PrintTo(const CWindow& window, std::ostream* out) { *out << window.name; }

// Whatever is touched, in a window without any data, leads to no error; and it opens again when its layout is gone.
TEST_P(AllWindowsTest, TakesEveryTouchAndOpensAgain)
{
    const WND id = GetParam().id;
    manager.ShowState(id);
    wait(1);
    CUIState* window = manager.GetDialog(id);
    ASSERT_TRUE(window);
    if (!GetXmlPath(GetParam().form)) return; // questions and bubbles take theirs from elsewhere
    ASSERT_TRUE(window->Form());
    for (const int reply : window->Replies())
        EXPECT_TRUE(BaseModuleMgr()->IsHandled(reply)) << reply << " never comes: its row is Ignored";
    EXPECT_EQ(FaultsOf(*window->Form()), "");
    std::vector<std::pair<int, int>> bound;
    collect(*window->Form(), bound);
    for (const auto& [control, event] : bound) {
        if (!manager.IsFormShow(id)) manager.ShowState(id); // it may close itself
        if (CUIObject* found = CUIObject::Find(control)) send(*found, event);
        wait(0.1);
    }
    manager.HideState(id);
    wait(1);
    manager.removeAllHideStateEx();
    EXPECT_FALSE(manager.IsExistForm(id));
    wait(10);
    manager.ShowState(id);
    wait(1);
    EXPECT_TRUE(manager.IsExistForm(id));
}

INSTANTIATE_TEST_SUITE_P(, AllWindowsTest, testing::ValuesIn(AllWindows().begin(), AllWindows().end()), nameOf);
