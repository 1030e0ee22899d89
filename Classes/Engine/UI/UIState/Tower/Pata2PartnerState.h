// Partners whom the player can call to his side.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState.h"

class CPata2PartnerState : public CUIState {
public:
    CPata2PartnerState() : CUIState("Dialog_Pata2Partner") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a call costs ingots

private:
    void Draw();
    void OnPartnerList(const Tap& tap);
    Waiting m_Comes;
    int m_nCalled = 0; // the last one
};
