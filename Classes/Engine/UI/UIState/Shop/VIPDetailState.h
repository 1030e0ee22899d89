// What each VIP level brings, as its layout says it.
#pragma once
#include "Engine/UI/UIState.h"

class CVIPDetailState : public CUIState {
public:
    CVIPDetailState() : CUIState("Dialog_VIPDetail") {}
};
