#include "Engine/UI/UIState/NewItemBox.h"

#include "NotYet.h"

void CNewItemBox::IsUseItem() NOT_YET(CNewItemBox::IsUseItem)
