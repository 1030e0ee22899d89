// The map: its tiles, its ground and what lies where.
#pragma once
#include "Engine/Base/Kernel.h"

class CWorldManager : public tNode {
    KERNEL_CLASS(CWorldManager)

    void ReleaseObjQueue();
    void IndexTables(); // NPCs, teleports and monsters by map, once the tables are there
};
