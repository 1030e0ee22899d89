// Walks to another map, gate by gate.
#pragma once

class CCrossMapWalk {
public:
    void Release();
};
CCrossMapWalk* GetCrossMapWalkMgr();
