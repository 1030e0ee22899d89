// A row of a scroll list, and the element types that add nothing to a plain control.
#pragma once
#include "Engine/UI/UIObject.h"

class CListItem : public CUIObject {
public:
    void OnSetSelected(bool selected) override // it has no look of its own
    {
        for (CUIObject* child : Children()) child->OnSetSelected(selected);
    }
    bool OnGetSelected() override { return std::ranges::any_of(Children(), &CUIObject::OnGetSelected); }
};
class CListNode : public CUIObject {};
