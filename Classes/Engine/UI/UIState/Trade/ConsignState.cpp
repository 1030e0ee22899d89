#include "ConsignState.h"

#include "Engine/UI/UIState/Item/ItemCell.h"

void CConsignState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CConsignState::OnShow},
        {UI_HIDDEN, [] { CloseTips(); }},
    });
}
