#include "Engine/UI/UIFactory.h"

#include "AllControls.h"
#include "AllStates.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIObjectManager.h"
#include "NotYet.h"

namespace {

// Only this file sees the headers of all windows, so it alone can tell which are written.
template <class T>
concept Declared = requires { sizeof(T); };
template <class T>
concept Written = Declared<T> && std::derived_from<T, CUIState>;

void SayLater(const char* name)
{
    static std::set<std::string> said;
    if (said.insert(name).second) stage::Log::line("not built yet: %s", name);
}

template <class T> constexpr CWindow Window(WND id, const char* name, FORM form)
{
    if constexpr (Written<T>)
        return {id, name, form, []() -> CUIState* { return new T; }};
    else
        return {id, name, form, nullptr};
}

// What others call already of a window that isn't written does nothing, on one object.
template <class T> T* Access(WND id, const char* name)
{
    if constexpr (Written<T>) {
        return static_cast<T*>(UIManager()->GetState(id));
    } else {
        SayLater(name);
        if constexpr (Declared<T>) return &Neutral<T&>();
        return nullptr;
    }
}

const CWindow* Find(WND id)
{
    const auto found = std::ranges::find(AllWindows(), id, &CWindow::id);
    return found == AllWindows().end() ? nullptr : &*found;
}

} // namespace

std::span<const CWindow> AllWindows()
{
    static constexpr CWindow kWindows[] = {
#define UI_STATE(id, name, accessor, form) Window<C##name>(WND_##name, #name, FORM_##form),
#include "Engine/UI/UIStateList.inl"
#undef UI_STATE
    };
    return kWindows;
}

CUIState* NewState(WND id)
{
    const CWindow* window = Find(id);
    if (window && !window->create) SayLater(window->name);
    return window && window->create ? window->create() : nullptr;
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
    C##name* accessor() { return Access<C##name>(WND_##name, #name); }
#include "Engine/UI/UIStateList.inl"
#undef UI_STATE
