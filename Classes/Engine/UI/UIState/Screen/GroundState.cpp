#include "GroundState.h"

#include "Engine/Base/InputSystem.h"
#include "Game/GameModule/Ride/ModPet.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Tower/PlayerRecords.h"

void CGroundState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CGroundState::DrawSweep},
        {Every(300), &CGroundState::DrawSweep},
        {UI_ALL, &CGroundState::ProcessEvent},
    });
}

void CGroundState::DrawSweep() { Ctrl("sd").Play(RoleData<CSaoDangData>().state == CSaoDangData::Sweeping); }

void CGroundState::ProcessEvent(const UIEventEx& event)
{
    CInputSystem* input = InputSystem();
    const stage::Touch* touch = input ? event.getTouch() : nullptr;
    switch (event.getEventID()) {
    case UI_SWIPE_UP:
    case UI_SWIPE_UP_RIGHT:
    case UI_SWIPE_UP_LEFT:
        ModPet()->Request_RideOn();
        break;
    case UI_SWIPE_DOWN_RIGHT:
    case UI_SWIPE_DOWN:
    case UI_SWIPE_DOWN_LEFT:
        ModPet()->Request_RideOff();
        break;
    case UI_DOWN:
        RoleData<HudData>().stickDirection = -1; // he goes where one taps, also while the stick is held
        if (touch) input->OnTouchDown(*touch);
        break;
    case UI_MOVE:
    case UI_MOVE_OUT:
        if (touch) input->OnTouchMove(*touch);
        break;
    case UI_CLICK:
    case UI_RELEASED:
        if (touch) input->OnTouchUp(*touch);
        break;
    case UI_KEY_BACK:
        OnKeyPadBack();
        break;
    case UI_KEY_MENU:
        OnKeyPadMenu();
        break;
    default:
        break;
    }
}
