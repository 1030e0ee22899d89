#include "NewDay.h"

#include "Engine/Base/Rand.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/AskAgain.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Map/MapFlights.h"
#include "Game/Object/World/PlayerMySelf.h"

void NewDayTick()
{
    constexpr int longest = 60'000; // milliseconds: not everybody's client asks in the same second
    static int day = 0;             // until the server has told it
    static int64_t next = 0;        // when they ask; 0: they have
    const int today = ServerNow().day;
    const int before = std::exchange(day, today);
    if (before != 0 && before != today) {
        RoleData<MapFlights>() = {};
        if (GetHero()) GetHero()->m_nDigTime = 0;
        next = GetMSTime() + RandInt(1, longest);
    }
    if (next == 0 || GetMSTime() < next) return;
    next = 0;
    ModTown()->Request_SysServerTime(); // who shows the date draws it anew
    AskAgain();
}
