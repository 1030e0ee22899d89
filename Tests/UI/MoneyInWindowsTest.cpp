// Whatever he pays, each open window shows what is left.
#include "Engine/UI/Control/StrokeLabel.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIState.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/World/TownFixture.h"

using MoneyInWindows = test::TownTest;

static const test::Alone alone("MoneyInWindows");

static bool Shows(CUIObject& control, const std::string& amount)
{
    const auto says = [&](const auto& node) {
        const auto* label = dynamic_cast<const CStrokeLabel*>(node.get());
        return label && label->text() == amount;
    };
    const auto shows = [&](CUIObject* child) { return Shows(*child, amount); };
    return control.isVisible() &&
           (std::ranges::any_of(control.children(), says) || std::ranges::any_of(control.Children(), shows));
}

TEST_F(MoneyInWindows, IsWhatHeHas)
{
    Enter(R"(
import importlib, pathlib
for file in sorted(pathlib.Path(Town.__file__).parent.glob('*.py')): importlib.import_module(file.stem)
)");
    constexpr std::pair<int, int> money[] = {{58, 8'181}, {59, 8'282}, {60, 8'383}, {90, 8'484}};
    for (const CWindow& window : AllWindows()) {
        FLASH_MSG about;
        if (about.SetCMD(CMD_SendStringMsg, "%s%d", std::string(), int(window.id))) Net()->SendCmdMsg(&about);
        Frames(2);
        for (const auto& [kind, amount] : money) GetHero()->SetAttrib(kind, amount);
        UIManager()->ShowState(window.id);
        Frames(4);
        for (const auto& [kind, amount] : money) GetHero()->SetAttrib(kind, amount + 1);
        Frames(4);
        CForm* form = UIManager()->GetDialog(window.id)->Form();
        for (const auto& [kind, amount] : money)
            if (form && UIManager()->IsFormShow(window.id))
                EXPECT_FALSE(Shows(*form, std::to_string(amount))) << window.name << " " << kind;
        if (window.id != WND_GroundState) UIManager()->HideState(window.id);
    }
}
