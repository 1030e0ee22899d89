// Activities, events and their rewards.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

struct CombatRank;

class CModActive : public CBaseModule {
public:
    void Init() override;

    int Request_GetLogOutExp(); // what was earned while he was away
    int Request_GetNewManWelfare(int entry);
    int Request_GetCombatRanking(int first, int last);

    void Handle_ProOffLineInfo(int found, int64_t, int kind); // what went on while the player was away
    void Handle_GetNewManWelfare(int leftTime, int newcomer);
    void Handle_GetCombatRanking(int page, int pages, const std::vector<CombatRank>& players);
};
CModActive* ModActive();
