#include "NewDay.h"

#include "Engine/Base/Rand.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/AskAgain.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Map/MapFlights.h"
#include "Game/Object/Reward/GoldEggs.h"
#include "Game/Object/Reward/LuckData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

// As long as he plays: whoever enters later has been told all of the new one.
struct Day {
    int day = 0;      // until the server has told it
    int64_t next = 0; // when open windows ask; 0: they have
};

} // namespace

void NewDayTick()
{
    constexpr int longest = 60'000; // milliseconds: not everybody's client asks in the same second
    auto& [day, next] = RoleData<Day>();
    const int today = ServerNow().day;
    const int before = std::exchange(day, today);
    if (before != 0 && before != today) {
        RoleData<MapFlights>() = {};
        if (GetHero()) GetHero()->m_nDigTime = 0;
        next = GetMSTime() + RandInt(1, longest);
    }
    if (next == 0 || GetMSTime() < next) return;
    next = 0;
    RoleData<GoldEggs>() = {}; // these logs come whole, and would stand there twice
    RoleData<TreasureFinds>() = {};
    ModPlayer()->Request_GetLoginAwardsData();  // he has come today, too
    ModActive()->Request_ChallageMemInfoList(); // here and in the towers he has new tries
    ModActive()->Request_Pata2(PATA2_Open);
    ModActive()->Request_OpenPataSystem();
    ModTown()->Request_SysServerTime(); // who shows the date draws it anew
    AskAgain();
}
