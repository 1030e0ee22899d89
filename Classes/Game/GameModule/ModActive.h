// Activities, events and their rewards.
#pragma once

class CModActive {
public:
    // ModActive.cpp

    // ModActiveAirPlane.cpp

    // ModActiveArena.cpp
    int Request_GetCombatRanking(int first, int last);

    // ModActiveCastle.cpp

    // ModActiveCodes.cpp

    // ModActiveEggs.cpp

    // ModActiveEvents.cpp

    // ModActiveGifts.cpp
    int Request_GetNewManWelfare(int entry);

    // ModActiveInvest.cpp

    // ModActiveLock.cpp

    // ModActiveMail.cpp

    // ModActiveNews.cpp

    // ModActiveOffline.cpp
    int Request_GetLogOutExp(); // what was earned while he was away

    // ModActiveRanks.cpp

    // ModActiveRecharge.cpp

    // ModActiveRedPacket.cpp

    // ModActiveSalary.cpp

    // ModActiveSale.cpp

    // ModActiveTower.cpp

    // ModActiveWorldCup.cpp

    // ModActiveWorship.cpp
};
CModActive* ModActive();
