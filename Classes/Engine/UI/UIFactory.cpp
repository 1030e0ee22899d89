#include "Engine/UI/UIFactory.h"

#include "AllControls.h"
#include "AllStates.h"
#include "Engine/UI/Form.h"
#include "Engine/UI/UIObjectManager.h"
#include "Stage/Log.h"

namespace {

// The window's class isn't written yet: its name once, as for a missing body.
CUIState* Later(const char* name)
{
    static std::set<std::string> said;
    if (said.insert(name).second) stage::Log::line("not built yet: %s", name);
    return nullptr;
}

} // namespace

CUIState* NewState(int id)
{
    switch (id) {
#define UI_STATE(id, name, accessor, form)                                                                             \
    case id:                                                                                                           \
        return new C##name;
#define UI_LATER(id, name, accessor, form)                                                                             \
    case id:                                                                                                           \
        return Later(#name);
#include "Engine/UI/UIStateList.inl"
#undef UI_STATE
#undef UI_LATER
    }
    return nullptr;
}

FORM FormOf(int state)
{
    switch (state) {
#define UI_STATE(id, name, accessor, form)                                                                             \
    case id:                                                                                                           \
        return FORM_##form;
#define UI_LATER(id, name, accessor, form)                                                                             \
    case id:                                                                                                           \
        return FORM_##form;
#include "Engine/UI/UIStateList.inl"
#undef UI_STATE
#undef UI_LATER
    }
    return FORM_None;
}

const char* GetXmlPath(int form)
{
    switch (form) {
#define FORM(id, name, file)                                                                                           \
    case id:                                                                                                           \
        return file;
#include "Engine/UI/UIFormList.inl"
#undef FORM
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
    C##name* accessor() { return static_cast<C##name*>(UIManager()->GetState(id)); }
#define UI_LATER(id, name, accessor, form)
#include "Engine/UI/UIStateList.inl"
#undef UI_STATE
#undef UI_LATER
