// What the server and the client tell in passing: at the hero's feet, and over a window on top of the alerts.
#pragma once
#include "Engine/UI/UIState/Notice/FloatingLines.h"

class CUpNoticeState : public CFloatingTexts {
public:
    CUpNoticeState() : CFloatingTexts("Dialog_UpNotice") {}
    void AddNoticeMsg(const std::string& text); // unless it waits already

private:
    CFloatingTexts* Below() override;
    bool ShowFirst(const CtrlRef& line) override; // a notice goes before: it says why something isn't done

    int m_nLetBy = 0; // notices, which may come without end: who has no magic left hears it with each blow
};
