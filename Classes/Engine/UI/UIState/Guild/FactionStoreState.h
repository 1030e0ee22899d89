// What members have laid down for each other, beside the own bag.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionStoreState : public CUIState {
public:
    CFactionStoreState() : CUIState("Dialog_FactionStore") {}
    void registerAllCallFunc() override;
    void HideForm() override;

private:
    void OnShow();
    void Draw();
    void DrawRecord();
    void OnSelectItem(const Tap& tap, int cell);
    void OnDoubleClick(int cell);
};
