// Scenes: entering one, what appears, moves and leaves there, teleports, dungeons and bosses.
#pragma once
#include "Game/Object/Map/TileGrid.h"

class CModTown {
public:
    // ModTownDungeon.cpp
    int Request_SysServerTime(); // ServerNow() has it when the reply is here
    int Request_GetBossInfo();
    int Request_GetFubenTimes();                     // how often he may enter each dungeon
    int Request_SetSuggest(const std::string& text); // to those who make the game
    int Request_EnterGuaJiFuBen(int level);
    int Request_GetFunbenCompletedAwards(int kind); // 1 once, 2 twice, which costs

    // ModTownEntry.cpp
    int Request_EnterTown(int scene);
    int Request_EnterTownWithZone(int town, int zone); // zone: -1 for any

    // ModTownMove.cpp
    int Request_MoveTo(const std::vector<tagPOINT>& way); // in map points
    int Request_MapFly(int scene);                        // -1: he may not
    int Request_FlyFeet(int a, int b, int c, int d, int e);
    int Request_SorvanMoveTo(tagPOINT from, int direction, int length, int speed); // the own player's step
    int Request_StopMove(tagPOINT at, int speed);

    // ModTownView.cpp
    int Request_LeaveTown();
};
CModTown* ModTown();
