#include "PlayerState.h"

#include "Engine/Base/GameEventMannager.h"

void CPlayerState::registerAllCallFunc()
{
    Bind({
        {"Button_Peace", UI_CLICK, &CPlayerState::OnChosePKType, 0},
        {"Button_Team", UI_CLICK, &CPlayerState::OnChosePKType, 1},
        {"Button_Faction", UI_CLICK, &CPlayerState::OnChosePKType, 2},
        {"Button_Evil", UI_CLICK, &CPlayerState::OnChosePKType, 3},
        {"Button_All", UI_CLICK, &CPlayerState::OnChosePKType, 4},
    });
}

// The server decides.
void CPlayerState::OnChosePKType(int mode)
{
    EventManager()->SetGameEvent(REQUEST_SetPkMode, mode);
    HideOnceSaid();
}
