// The stick. A finger on it leads the own player tile by tile, while the other thumb fights.
#pragma once
#include "Engine/Base/Geometry.h"
#include "Engine/UI/UIState.h"
#include "Game/Object/Map/TileGrid.h"

class CRemoteState : public CUIState {
public:
    CRemoteState();
    void registerAllCallFunc() override;
    void Tick() override;
    void OnEnd(); // the finger is gone, or a lesson begins

private:
    void OnShow();
    void OnStart(const Tap& tap);
    void OnDrag(const Tap& tap);
    void OnHidden();
    void OnContinueRemote();
    void OnChangeFunction();
    void DrawMode();
    void ShowHow(bool show);
    bool Leads(stage::Vec finger);
    void Steer();
    void LetGo();
    void PlaceKnob();
    fVector2 FromMiddle(stage::Vec point) const;

    fVector2 m_Finger;           // where it was last, from the stick's middle
    tagPOINT m_Target = kNoTile; // to which he was sent last
    bool m_bWaits = false;       // for words, or for a herb: his first step ends it, not a thumb that rests there
    bool m_bKnown = false;       // a newcomer is shown how it works
    int64_t m_nChanged = 0;      // when this button has changed the main screen
};
