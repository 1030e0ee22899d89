// What a character says, in a bubble over its head.
#pragma once
#include "Engine/UI/UIObject.h"

class CTalkBubble {
public:
    explicit CTalkBubble(const std::string& text);
    ~CTalkBubble();
    bool Tick(stage::Vec place, int elapsed); // false: it has been there long enough

private:
    stage::Ref<CUIObject> m_Bubble; // null without its template
    int m_nAge = 0;
};
