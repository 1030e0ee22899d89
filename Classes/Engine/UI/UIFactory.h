// Numbers become windows, layouts and controls here.
#pragma once
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIStates.h"

class CUIState;

struct CWindow {
    WND id;
    const char* name; // its class without the C
    FORM form;
    CUIState* (*create)();
};
std::span<const CWindow> AllWindows();
inline constexpr WND kBeforeTheTown[] = {WND_LoginState, WND_CharSelectState, WND_CharCreateState, WND_LoadingState,
                                         WND_LoadingAssetsState};

CUIState* NewState(WND id);                 // null for a number without a window
FORM FormOf(WND state);                     // the layout that the window begins with
const char* GetXmlPath(FORM form);          // null when the layout has no file
stage::Ref<CUIObject> NewControl(int kind); // null for a kind that builds nothing
