// The tracker of quests and activities beside the world.
#pragma once

class CNotifyWinState {
public:
    bool IsActivityShown() const;
    void CloseActivityUI();
};
CNotifyWinState* NotifyWinState();
