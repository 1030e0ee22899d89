// Stage challenges.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModMission : public CBaseModule {
public:
    void Init() override;
    int Request_EnterSections(int stage);
};
CModMission* ModMission();
