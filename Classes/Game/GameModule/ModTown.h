// Scenes: entering one, what appears, moves and leaves there, teleports, dungeons and bosses.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"

class CModTown : public CBaseModule {
public:
    void Init() override;
};
CModTown* ModTown();
