#include "Engine/UI/UIFactory.h"

#include "AllControls.h"
#include "AllStates.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIObjectManager.h"

namespace {

const CWindow* Find(WND id)
{
    const auto found = std::ranges::find(AllWindows(), id, &CWindow::id);
    return found == AllWindows().end() ? nullptr : &*found;
}

} // namespace

std::span<const CWindow> AllWindows()
{
    static constexpr CWindow kWindows[] = {
#define UI_STATE(id, name, accessor, form) {WND_##name, #name, FORM_##form, []() -> CUIState* { return new C##name; }},
#include "Engine/UI/UIStateList.inl"
#undef UI_STATE
    };
    return kWindows;
}

CUIState* NewState(WND id)
{
    const CWindow* window = Find(id);
    return window ? window->create() : nullptr;
}

FORM FormOf(WND state)
{
    const CWindow* window = Find(state);
    return window ? window->form : FORM_None;
}

const char* GetXmlPath(FORM form)
{
    switch (form) {
#define FORM(id, name, file)                                                                                           \
    case id:                                                                                                           \
        return file;
#include "Engine/UI/UIFormList.inl"
#undef FORM
    case FORM_None:
        break;
    }
    return nullptr;
}

stage::Ref<CUIObject> NewControl(int kind)
{
    switch (kind) {
#define CONTROL(element, kind, type)                                                                                   \
    case kind:                                                                                                         \
        return stage::Ref<type>::make();
#include "Engine/UI/ControlList.inl"
#undef CONTROL
    }
    return nullptr;
}

#define UI_STATE(id, name, accessor, form)                                                                             \
    C##name* accessor() { return static_cast<C##name*>(UIManager()->GetState(WND_##name)); }
#include "Engine/UI/UIStateList.inl"
#undef UI_STATE
