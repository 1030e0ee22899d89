// How a thing would look on the player: Open(WND_EquipPreviewState, tid).
#pragma once
#include "Engine/UI/UIState.h"

class CEquipPreviewState : public CUIState {
public:
    CEquipPreviewState() : CUIState("Dialog_EquiPreview_Form") {}
    void registerAllCallFunc() override;

private:
    void SetPreViewTID(int tid);
    void Walk(bool walks) const;
    int m_nFootprints = 0;
};
