/*
 * Asks for a name and sends the request to found a guild. Each change is kept in m_Name, so a
 * window closed halfway shows the text again; only a request that went out clears it.
 */
#include "FactionCreateState.h"

#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Guide/OpenSystems.h"
#include "Game/Object/Shop/ShopGoods.h"

constexpr int kFoundingItem = 314; // a template

void CFactionCreateState::registerAllCallFunc()
{
    constexpr auto buy = [] { BuyGoodsByItemTID(kFoundingItem); };
    Bind({
        {UI_SHOWN, &CFactionCreateState::OnShow},
        {"Edit_Input", UI_TEXT_CHANGED, &CFactionCreateState::OnTyped},
        {"Button_Create", UI_CLICK, &CFactionCreateState::OnCreate},
        {"Button_Buy", UI_CLICK, buy},
    });
}

void CFactionCreateState::OnShow() { Ctrl("Edit_Input").Caption(m_Name); }

void CFactionCreateState::OnTyped() { m_Name = Ctrl("Edit_Input").Caption(); }

void CFactionCreateState::OnCreate()
{
    constexpr NOTICE tooEarly{62};
    const std::string name = Ctrl("Edit_Input").Caption();
    if (name.empty()) return Notice(NOTICE_NoName);
    // One space anywhere is enough: "Red Moon" is refused.
    if (name.find(' ') != name.npos) return Notice(NOTICE_NameRefused);
    if (!HasOpened(SYSTEM_Guild)) return Notice(tooEarly);
    // Without the founding item the notice about it opens instead, and the name stays.
    if (CObject_Bag::GetBagItemNumber(kFoundingItem) == 0) return Open(WND_MaterialsNotice, kFoundingItem);
    if (ModFaction()->Request_CreateGuild(name) <= 0) return; // the line is lost
    // Must come before OnShow, which writes m_Name into the edit and so empties it.
    m_Name.clear();
    OnShow();
    HideForm();
}
