// A row of a scroll list, and the element types that add nothing to a plain control.
#pragma once
#include "Engine/UI/UIObject.h"

class CListItem : public CUIObject {
public:
    int RowIndex() const override { return m_nIndex; }
    void SetRowIndex(int index) { m_nIndex = index; }

private:
    int m_nIndex = -1;
};

class CListNode : public CUIObject {};
