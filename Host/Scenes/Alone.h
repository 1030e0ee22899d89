// One window by itself, without the game round it.
#pragma once
#include "Engine/UI/UIState.h"

namespace host {
void ShowAlone(CUIState& window, const char* layout); // when there are tables and layers
}
