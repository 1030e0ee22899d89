// Asks whether a piece that beats what he wears shall take its place.
#pragma once
#include "Engine/UI/UIState.h"

class CMSGEquipShowState : public CUIState {
public:
    CMSGEquipShowState() : CUIState("Dialog_MsgBox_EquipShow") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnCancel();
};
