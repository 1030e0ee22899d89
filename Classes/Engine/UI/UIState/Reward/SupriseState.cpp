#include "SupriseState.h"

void CSupriseState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CSupriseState::OnShow},
    });
}
