// One item, known by its 64-bit id.
#pragma once

class CObject_Item {
public:
    static void Release();               // all of them end
    static void DeleteTargetPlayerMap(); // of players that were looked at
};
