// The player's clones: what one is worth, and practice for it.
#pragma once
#include "Engine/UI/UIState.h"

struct _DBC_CLONE;

class CCloneState : public CUIState {
public:
    CCloneState() : CUIState("Dialog_Clone") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw();
    void OnClickClones(const Tap& tap);
    void OnPractice();
    std::vector<const _DBC_CLONE*> m_Clones;
};
