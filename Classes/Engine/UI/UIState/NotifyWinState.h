// The tracker of quests and activities beside the world.
#pragma once
#include "Engine/UI/UIStates.h"

class CNotifyWinState {
public:
    bool IsActivityShown() const;
    void CloseActivityUI();
};
