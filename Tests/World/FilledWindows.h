// Any window, as a player comes to see it.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/Message.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIState/Guild/FactionAccessState.h"
#include "Engine/UI/UIState/Guild/FactionToolTipState.h"
#include "Engine/UI/UIState/OtherPlayer/PopupState.h"
#include "Engine/UI/UIState/Screen/FindItemState.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UIState/Skill/SkillNoticeState.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Bag/NewItems.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace test {

// The server may have something to say first.
inline void Announced(WND window)
{
    FLASH_MSG about;
    if (about.SetCMD(CMD_SendStringMsg, "%s%d", std::string(), int(window))) Net()->SendCmdMsg(&about);
}

// Some are about something or somebody.
inline void OpenFilled(WND window)
{
    constexpr int kGood = 360, kGuildGood = 335, kGuild = 10, kStranger = 5001;
    constexpr stage::Vec kHere{500, 300};
    const auto bag = ItemsOf(BAG_Main);
    const int64_t own = bag.empty() ? -1 : bag.front()->id;
    const std::vector<TipButton> buttons{{BTN_Buy, [] {}}};
    const auto* stranger = CObjectManager::GetMe()->FindServerObject<CObject_Character>(kStranger);
    switch (window) {
    case WND_MainState:
    case WND_SkillBarState:
        return CMainState::SetMode(HUD_Functions);
    case WND_MenuState:
        return ShowPlayerMenu(kHere, {.name = "小青"}, {BTN_LookAtEquip, BTN_Whisper, BTN_AddFriend, BTN_Trade});
    case WND_ToolTipState:
        return ShowItemTip(kHere, StoryOf(kGood), buttons);
    case WND_FactionToolTipState:
        return FactionToolTipState()->Explain(kHere, StoryOf(kGood), buttons);
    case WND_SingleChatState:
        return DoWithPlayer(BTN_Chat, {.name = "小青", .job = 1, .sex = 1, .level = 35});
    case WND_ConsignItemState:
        return Open(window, 0, own);
    case WND_BatchUse:
        return Open(window, own);
    case WND_GetOutItem:
        return Open(window, 1, 0, 0, kGood, 3);
    case WND_FactionCardState:
        Open(WND_FactionState); // which asks for all guilds
        return Open(window, kGuild, true);
    case WND_FactionRuleState:
    case WND_FactionEditState:
        return Open(window, 1);
    case WND_FactionAccessState:
        return Open(window, ACCESS_ToDepot, own);
    case WND_FactionShopBuyState:
        return Open(window, kGuildGood, 1);
    case WND_OtherTargetState:
        return stranger ? GetHero()->SetTargetID(stranger->GetID()) : void();
    case WND_FindItemState:
        FindItemState()->m_nFocusObjID = GetHero()->GetID();
        return FindItemState()->OnClickSelect();
    case WND_NewItemBox:
    case WND_NoobGiftState:
        return OfferWhatFits();
    case WND_SkillNoticeState:
        SkillNoticeState()->m_nSkillID = 1;
        return Open(window);
    default:
        return Open(window);
    }
}

} // namespace test
