// The wheel of events: a light runs round its prizes.
#pragma once
#include "EventPage.h"

class CEventWheelPage : public CEventPage {
public:
    explicit CEventWheelPage(CUIState& hub) : CEventPage(hub, "Static_LuckWheel") {}
    void Draw() override;
};
