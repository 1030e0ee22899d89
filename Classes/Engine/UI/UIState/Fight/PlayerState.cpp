#include "PlayerState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Game/Object/Fight/AutoFightRules.h"

void CPlayerState::registerAllCallFunc()
{
    Bind({
        {"Button_Peace", UI_CLICK, &CPlayerState::OnChosePKType, SAttacker::Peace},
        {"Button_Team", UI_CLICK, &CPlayerState::OnChosePKType, SAttacker::Team},
        {"Button_Faction", UI_CLICK, &CPlayerState::OnChosePKType, SAttacker::Guild},
        {"Button_Evil", UI_CLICK, &CPlayerState::OnChosePKType, SAttacker::Evil},
        {"Button_All", UI_CLICK, &CPlayerState::OnChosePKType, SAttacker::All},
    });
}

// The server decides.
void CPlayerState::OnChosePKType(int mode)
{
    EventManager()->SetGameEvent(REQUEST_SetPkMode, mode);
    HideOnceSaid();
}
