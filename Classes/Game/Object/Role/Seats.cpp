#include "Seats.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/AskAgain.h"

void AskForLooks(const std::vector<SeatHolder>& holders)
{
    for (const SeatHolder& holder : holders) {
        if (holder.role <= 0) continue;
        Questions::Add({CMD_LookRankingsPlayerInfo}); // its answer isn't the rankings'
        EventManager()->SetGameEvent(REQUEST_LookRankingsPlayerInfo, holder.role, holder.name);
    }
}
