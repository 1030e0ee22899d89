// Everything that stands where the player has tapped, to choose from.
#pragma once
#include "Engine/UI/UIState.h"

class CObject_Character;

class CFindItemState : public CUIState {
public:
    CFindItemState() : CUIState("Dialog_MainFind") {}
    void registerAllCallFunc() override;
    void OnClickSelect(); // opens the list
    int m_nFocusObjID = 0;

private:
    void Draw();
    void OnChoose(const Tap& tap);
    void OnPickUpAll();

    std::vector<int64_t> m_Found; // the server's ids
};

std::vector<CObject_Character*> ObjectsAround(int object); // that can be meant; people first, then their enemies
