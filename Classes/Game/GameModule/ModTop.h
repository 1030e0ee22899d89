// Ranking lists.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModTop : public CBaseModule {
public:
    void Init() override;
};
CModTop* ModTop();
