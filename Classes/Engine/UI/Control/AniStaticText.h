// Rich text whose lines come one after the other, each with an entrance of its own, and go by themselves.
#pragma once
#include "Engine/UI/Control/StaticText.h"

class CAniStaticText : public CStaticText {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void OnSetText(std::string_view) override {}
    void OnAppendText(std::string_view runs) override;

private:
    void update();
    void Animate(CUIObject& line);

    std::deque<std::string> m_Waiting;
    stage::Slot m_Update;
    int m_nAniType = 0, m_nFadeTime = 0; // seconds
};
