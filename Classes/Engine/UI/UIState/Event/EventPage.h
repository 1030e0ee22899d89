// What the pages of the event hub share.
#pragma once
#include "Engine/UI/UIPages.h"

// By itself it shows what its layout says. From each page a button may lead to the recharge window.
class CEventPage : public CUIPage {
public:
    CEventPage(CUIState& hub, const char* panel) : CUIPage(hub, panel) {}
    void Draw() override {}

protected:
    void BindAll() final;
};

void ComeIntoView(const CtrlRef& list, int row); // from 0; what is above it can be reached
std::string LeftText(int64_t seconds);           // "01小时05分钟", in the last hour "59分钟07秒"
