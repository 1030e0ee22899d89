#include "GiveGift.h"

#include "Game/GameModule/ModActive.h"

void CGiveGift::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CGiveGift::OnShow},
        {"Button_InSure", UI_CLICK, &CGiveGift::OnClickAwordInsure},
    });
}

void CGiveGift::OnShow()
{
    Ctrl("Edit_Input").Caption("");
    m_Cards.Show();
}

// The server tells what comes of it.
void CGiveGift::OnClickAwordInsure()
{
    constexpr int ofPublisher = 3;
    ModActive()->Request_ValidateCode(ofPublisher, Ctrl("Edit_Input").Caption());
    HideOnceSaid();
}
