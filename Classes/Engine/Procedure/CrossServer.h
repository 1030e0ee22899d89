// The way to another server for a while, and back.
#pragma once

class CCrossServerMgr {
public:
    void Tick();
    void ReloginCrossServer();
};
CCrossServerMgr* GetCrossServerMgr();
