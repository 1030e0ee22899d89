#include "PetState.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Ride/ModPet.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

CPetState::CPetState() : CUIState("Dialog_Pet")
{
    OnEvent({
        {UIEvent::HeroState, &CPetState::ComeOrGo},
        {UIEvent::PlayerEnterGame, &CPetState::ComeOrGo},
    });
}

void CPetState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CPetState::OnShow},
        {"Button_Mian", UI_CLICK, &CPetState::OnClickMain},
        {"Button_Change", UI_CLICK, &CPetState::OnChange},
        {"Button_CallBack", UI_CLICK, &CPetState::OnCallBack},
        {"Button_Upground", UI_CLICK, &CPetState::OnUpground},
        {Outside("Dialog_Pet"), UI_DOWN, &CPetState::Unfold, false},
    });
}

void CPetState::ComeOrGo()
{
    const bool comes = GetHero() && GetHero()->HasState(STATE_HasPet);
    comes ? ShowForm() : HideForm();
}

void CPetState::OnShow()
{
    m_bFights = false;
    DrawChange();
    Unfold(false);
    m_Hint.Hide();
}

void CPetState::Unfold(bool unfolded)
{
    m_bUnfolded = unfolded;
    for (const char* button : {"Button_Change", "Button_CallBack", "Button_Upground"}) Ctrl(button).Visible(unfolded);
    if (unfolded) m_Hint.Hide();
}

// The server tells nothing of it.
void CPetState::OnChange()
{
    if (ModPet()->Request_ChangePetBattleState() <= 0) return; // the line is lost
    m_bFights = !m_bFights;
    DrawChange();
}

void CPetState::DrawChange()
{
    constexpr int kFight = 39001, kFollow = 39002; // what a tap leads to
    Ctrl("Button_Change", "Pic_Name").Pic(m_bFights ? kFollow : kFight);
}

void CPetState::OnCallBack() { ModPet()->Request_CallBackPet(); }

// Who isn't asked any more may have tapped twice.
void CPetState::OnUpground()
{
    constexpr int64_t pause = 1'000; // milliseconds
    constexpr BOX asks{20136};
    if (IsNoShowAgain(asks) && GetMSTime() - m_nRaised < pause) return Notice(NOTICE_TooSoon);
    m_nRaised = GetMSTime();
    Confirm(asks);
}
