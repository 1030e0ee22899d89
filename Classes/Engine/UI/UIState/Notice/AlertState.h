// Short notices: at the hero's feet on top of what is told in passing, and over a window at its title.
#pragma once
#include "Engine/UI/UIState/Notice/FloatingLines.h"

class CAlertState : public CFloatingTexts {
public:
    CAlertState();
    void ShowNoteInfo(const std::string& text, bool skipRepeatCheck);

private:
    CFloatingTexts* Below() override;
    void OnChangeArea(std::string_view area);
};
