// An empty window that never got its layout.
#pragma once
#include "Engine/UI/UIState.h"

class CPaoPaoState : public CUIState {};
