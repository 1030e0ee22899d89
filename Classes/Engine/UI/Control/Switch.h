// Tells its window whether something was switched on. It has no look, place or name of its own.
#pragma once
#include "Engine/UI/UIObject.h"

class CSwitch : public CUIObject {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override {}
    using CUIObject::SetEvent;
    void SetEvent(bool on) { SetEvent(UIEventParamBool(UI_CHANGED, on)); }
};
