// What others word themselves can be as long as a message allows: every window has room for it.
#include "Engine/UI/Form.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIState.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/UI/Measure.h"
#include "Tests/World/TownFixture.h"

using LongTexts = test::TownTest;

static const test::Alone alone("LongTexts");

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
            EXPECT_EQ(test::LostIn(*form), "") << window.name;
        if (window.id != WND_GroundState) UIManager()->HideState(window.id);
    }
}
