// Ranking lists of the strongest, the highest and the richest.
#pragma once

class CModTop {
public:
    int Request_GetPowerTopInfo(int value);
    int Request_GetLevelTopInfo(int value);
    int Request_GetMoneyTopInfo(int value);
};
CModTop* ModTop();
