// The team that the player is in.
#pragma once

class CPlayerTeamSystem {
public:
    void Release();
};
CPlayerTeamSystem* GetPlayerTeamSystem();
