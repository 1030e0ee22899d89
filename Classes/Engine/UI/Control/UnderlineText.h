// A text with a line below it, as links have it.
#pragma once
#include "Engine/UI/Control/TextTTF.h"

class CUnderlineText : public CTextTTF {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    bool IsButton() const override { return true; }
    bool Hides(const CUIObject&) const override { return true; }
};
