#include "Host/Window/Controls.h"

#include "Engine/Procedure/GameProcedure.h"
#include "Engine/UI/Control/Button.h"
#include "Engine/UI/Control/ScrollView.h"
#include "Engine/UI/EditLayout.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIObjectManager.h"
#include "Stage/Screen.h"

namespace {

stage::Vec middleOf(const CUIObject& control)
{
    using namespace stage;
    const Vec at = control.toDesign({control.size().w / 2, control.size().h / 2}), border = Screen::border();
    return {at.x * Screen::scale() + border.x, Screen::pixels().h - at.y * Screen::scale() - border.y};
}

// What is scrolled out of a list isn't where it seems to be.
bool isScrolledAway(const CUIObject& control)
{
    const stage::Vec middle = control.toDesign({control.size().w / 2, control.size().h / 2});
    for (const CUIObject* around = control.Parent(); around; around = around->Parent()) {
        const stage::Size view = around->size();
        const bool scrolls = dynamic_cast<const CScrollView*>(around);
        if (scrolls && !stage::Box{0, 0, view.w, view.h}.has(around->toNode(middle))) return true;
    }
    return false;
}

// What has no name is found as if it weren't there: a frame, or the button that fills a row.
void addButtons(CUIObject& around, const std::string& path, std::string_view picture, std::string& all)
{
    for (CUIObject* control : around.Children()) {
        if (!control->isVisible()) continue;
        const std::string own = control->Name().empty() ? path : path + "/" + control->Name();
        const bool isButton = dynamic_cast<const CButton*>(control) && !isScrolledAway(*control);
        const std::string line = "\n  " + own.substr(std::min<size_t>(1, own.size()));
        if (isButton && (picture.empty() || control->OnGetPic() == picture) && !all.ends_with(line)) all += line;
        addButtons(*control, own, picture, all);
    }
}

CUIObject* seen(std::string path)
{
    std::ranges::replace(path, '/', '&');
    for (CForm* form : CForm::Shown()) { // the one on top first
        CUIObject* control = CtrlRef(CtrlSpot{form})[path].Control();
        if (control && control->isVisible() && !isScrolledAway(*control)) return control;
    }
    return nullptr;
}

} // namespace

std::optional<stage::Vec> host::Window::find(const std::string& path)
{
    const CUIObject* control = seen(path);
    return control ? std::optional(middleOf(*control)) : std::nullopt;
}

bool host::Window::chosen(const std::string& path)
{
    CUIObject* control = seen(path);
    return control && control->OnGetSelected();
}

std::string host::Window::buttons(std::string_view picture)
{
    std::string all;
    for (CForm* form : CForm::Shown()) {
        if (!form->Visible()) continue;
        addButtons(*form, "", picture, all);
        if (form->Darkens()) break;
    }
    return all;
}

void host::Window::chooseControls() { EditLayout().Turn(!EditLayout().IsOn()); }
void host::Window::moveControl(int key, bool faster) { EditLayout().CtrlMoved(key, faster); }

void host::Window::readLayouts()
{
    CUITypeDefineMgr::sharedUITypeDefineMgr()->ReLoad();
    CDefCtrlMgr::sharedDefCtrlMgr()->ReLoad();
    if (UIManager()) UIManager()->ReLoadUI();
}

void host::Window::readTables() { CGameProcedure::LoadTables(); }
