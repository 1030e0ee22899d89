#include "ChangeName.h"

#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"

void CChangeName::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CChangeName::OnShow},
        {"Button_Enter", UI_CLICK, &CChangeName::OnClickChangeNameSure},
        {"Button_Cancel", UI_CLICK, &CChangeName::OnClose},
        {"Button_Close", UI_CLICK, &CChangeName::OnClose},
    });
}

// Whether the name is free and decent is the server's to say.
void CChangeName::OnClickChangeNameSure()
{
    const std::string name = Ctrl("Edit_Input").Caption();
    if (name.empty()) return Notice(NOTICE_NoName);
    if (name.find(' ') != name.npos) {
        Ctrl("Edit_Input").Caption("");
        return Notice(NOTICE_BlankInName);
    }
    ModActive()->Request_PlayerChangeName(m_nCard, name);
    HideOnceSaid();
}
