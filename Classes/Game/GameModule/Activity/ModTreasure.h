// Buried treasures. Response_… asks the server, as Request_… does elsewhere.
#pragma once

class CModTreasure {
public:
    int Response_GetTreasureInfo();
    int Response_FindTreasure(); // digs where the own player stands
    int Response_AddTreasure();
};
CModTreasure* ModTreasure();
