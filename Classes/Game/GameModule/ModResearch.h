// Research.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModResearch : public CBaseModule {
public:
    void Init() override;
};
CModResearch* ModResearch();
