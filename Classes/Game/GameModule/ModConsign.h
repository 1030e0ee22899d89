// The consignment market.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModConsign : public CBaseModule {
public:
    void Init() override;
};
CModConsign* ModConsign();
