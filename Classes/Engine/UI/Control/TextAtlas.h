// Digits and signs from a picture of equal cells.
#pragma once
#include "Engine/UI/Control/TextBM.h"

class CTextAtlas : public CTextBM {
public:
    void Create(CUIObject* parent, const CCtrlDef& def) override;
    void OnSetCaption(std::string_view text) override;
    void OnSetAX(float x) override;
    void OnSetAY(float y) override;

private:
    bool m_bCounts = false; // the number of items in a cell, which ends at its edge
    size_t m_nLength = 0;
};
