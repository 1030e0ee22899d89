// A row of a scroll list, and the element types that add nothing to a plain control.
#pragma once
#include "Engine/UI/UIObject.h"

class CListItem : public CUIObject {};
class CListNode : public CUIObject {};
