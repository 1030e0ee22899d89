// The numbers of all windows and layouts, and the way to each window.
#pragma once
#include "Engine/Base/UIValue.h"

enum WND : int {
#define UI_STATE(id, name, accessor, form) WND_##name = id,
#include "Engine/UI/UIStateList.inl"
#undef UI_STATE
    WND_All = -1, // as the target of an event
};

enum class UIEvent : int; // UIEvents.h

enum FORM : int {
    FORM_None = -1,
#define FORM(id, name, file) FORM_##name = id,
#include "Engine/UI/UIFormList.inl"
#undef FORM
};

#define UI_STATE(id, name, accessor, form)                                                                             \
    class C##name;                                                                                                     \
    C##name* accessor();
#include "Engine/UI/UIStateList.inl"
#undef UI_STATE

// The way to the windows from everywhere. Where there are none, as in a tool or a test, nothing happens.

// Shows a window. What it is about reaches its UI_SHOWN rows; if it is shown already, they run again.
void OpenState(WND window, std::initializer_list<SParam> subject);
template <class... S> void Open(WND window, const S&... subject) { OpenState(window, {SParam(subject)...}); }
void Close(WND window); // at once, without asking it
bool IsShowing(WND window);

// Tells news to whoever listens, in the order of the windows' numbers, or to one window alone.
void AnnounceTo(WND window, UIEvent news, const SParam (&values)[kEventValues]);
template <class... V> void Announce(WND window, UIEvent news, const V&... values)
{
    const SParam all[kEventValues] = {values...};
    AnnounceTo(window, news, all);
}
template <class... V> void Announce(UIEvent news, const V&... values) { Announce(WND_All, news, values...); }
