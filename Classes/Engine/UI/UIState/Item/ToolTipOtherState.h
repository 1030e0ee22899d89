// What something is that lies in no bag of one's own: a reward, a good, what another wears, a link in the chat.
#pragma once
#include "TipPanel.h"

class CToolTipOtherState : public CTipPanel {
public:
    CToolTipOtherState() : CTipPanel("Dialog_Tip_Other") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void OnTouch(const Tap& tap);
};
