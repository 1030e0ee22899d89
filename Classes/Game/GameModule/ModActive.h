// Activities, events and their rewards.
#pragma once

class CModActive {
public:
    int Request_GetLogOutExp(); // what was earned while he was away
    int Request_GetNewManWelfare(int entry);
    int Request_GetCombatRanking(int first, int last);
};
CModActive* ModActive();
