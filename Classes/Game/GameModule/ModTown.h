// Scenes: entering one, what appears, moves and leaves there, teleports, dungeons and bosses.
#pragma once
#include "Game/Object/TileGrid.h"

class CModTown {
public:
    // ModTownDungeon.cpp
    int Request_SysServerTime(); // ServerNow() has it when the reply is here
    int Request_GetBossInfo();
    int Request_GetFubenTimes(); // how often he may enter each dungeon

    // ModTownEntry.cpp
    int Request_EnterTown(int scene);
    int Request_EnterTownWithZone(int town, int zone); // zone: -1 for any

    // ModTownMove.cpp
    int Request_SorvanMoveTo(tagPOINT from, int direction, int length, int speed); // the own player's step
    int Request_StopMove(tagPOINT at, int speed);

    // ModTownView.cpp
};
CModTown* ModTown();
