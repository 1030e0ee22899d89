// What the server and the client tell in passing, on the main screen.
#pragma once
#include "Engine/UI/UIState/Notice/FloatingLines.h"

class CUpNoticeState : public CFloatingTexts {
public:
    CUpNoticeState() : CFloatingTexts("Dialog_UpNotice") {}
    void AddNoticeMsg(const std::string& text); // unless it waits already
};
