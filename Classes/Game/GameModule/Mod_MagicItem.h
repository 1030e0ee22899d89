// Magic weapons and magic beads.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CMod_MagicItem : public CBaseModule {
public:
    void Init() override;
};
CMod_MagicItem* ModMagicItem();
