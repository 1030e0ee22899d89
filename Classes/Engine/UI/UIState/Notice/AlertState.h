// Short notices that float in the middle of the screen.
#pragma once
#include "Engine/UI/UIState/Notice/FloatingLines.h"

class CAlertState : public CFloatingTexts {
public:
    CAlertState();
    void ShowNoteInfo(const std::string& text, bool skipRepeatCheck);

private:
    void OnChangeArea(std::string_view area);
};
