#include "Host/Window/Controls.h"

#include "Engine/UI/Form.h"
#include "Stage/Screen.h"

namespace {

stage::Vec middleOf(const CUIObject& control)
{
    using namespace stage;
    const Vec at = control.toDesign({control.size().w / 2, control.size().h / 2}), border = Screen::border();
    return {at.x * Screen::scale() + border.x, Screen::pixels().h - at.y * Screen::scale() - border.y};
}

} // namespace

std::optional<stage::Vec> host::Window::find(std::string path)
{
    std::ranges::replace(path, '/', '&');
    for (CForm* form : CForm::Shown()) { // the one on top first
        CUIObject* control = CtrlRef(CtrlSpot{form})[path].Control();
        if (control && control->isVisible()) return middleOf(*control);
    }
    return std::nullopt;
}
