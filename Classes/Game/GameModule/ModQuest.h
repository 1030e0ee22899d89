// Quests.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModQuest : public CBaseModule {
public:
    void Init() override;

    int Request_PackageGetAwards(int package);
};
CModQuest* ModQuest();
