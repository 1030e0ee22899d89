// What one of the guild's buildings is good for, and what can be done there.
#pragma once
#include "Engine/UI/UIState/Item/ToolTipState.h"

class CFactionToolTipState : public CToolTipState {
public:
    void OnClose() override { HideForm(); }
    void Explain(stage::Vec at, const ItemStory& story, std::vector<TipButton> buttons);
};
