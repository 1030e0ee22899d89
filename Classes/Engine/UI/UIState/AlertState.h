// Short notices that float in the middle of the screen.
#pragma once

class CAlertState {
public:
    void ShowNoteInfo(const std::string& text, bool skipRepeatCheck);
};
CAlertState* AlertState();
