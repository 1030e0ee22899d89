#include "Seats.h"

#include "Engine/Base/GameEventMannager.h"

void AskForLooks(const std::vector<SeatHolder>& holders)
{
    for (const SeatHolder& holder : holders)
        if (holder.role > 0) EventManager()->SetGameEvent(REQUEST_LookRankingsPlayerInfo, holder.role, holder.name);
}
