// An empty window: it shows what its layout holds.
#pragma once
#include "Engine/UI/UIState.h"

class CCompetitive : public CUIState {
public:
    CCompetitive() : CUIState("Dialog_Competitive") {}
};
