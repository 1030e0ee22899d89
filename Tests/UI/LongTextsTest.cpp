// What others word themselves can be as long as a message allows: every window has room for it.
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIState.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/UI/Measure.h"
#include "Tests/World/TownFixture.h"

using LongTexts = test::TownTest;

static const test::Alone alone("LongTexts");

// Names that were taken for more than that: each has a colour's code before its first letter.
static std::string Misread(CUIObject& control)
{
    if (!control.isVisible()) return "";
    std::string misread;
    for (const auto& node : control.children())
        if (const auto* label = dynamic_cast<const CStrokeLabel*>(node.get()))
            if (const size_t at = label->text().find("坏");
                at != std::string::npos && !label->text().substr(0, at).ends_with("001"))
                misread += control.Name() + " misreads " + label->text() + "\n";
    for (CUIObject* child : control.Children()) misread += Misread(*child);
    return misread;
}

TEST_F(LongTexts, HaveRoomInEveryWindow)
{
    Enter(R"(
import importlib, pathlib
for file in sorted(pathlib.Path(Town.__file__).parent.glob('*.py')): importlib.import_module(file.stem)
hero.long = True
)");
    for (const CWindow& window : AllWindows()) {
        FLASH_MSG about;
        if (about.SetCMD(CMD_SendStringMsg, "%s%d", std::string(), int(window.id))) Net()->SendCmdMsg(&about);
        UIManager()->ShowState(window.id);
        Frames(6);
        if (CForm* form = UIManager()->GetDialog(window.id)->Form(); form && UIManager()->IsFormShow(window.id))
            EXPECT_EQ(test::LostIn(*form) + Misread(*form), "") << window.name;
        if (window.id != WND_GroundState) UIManager()->HideState(window.id);
    }
}
