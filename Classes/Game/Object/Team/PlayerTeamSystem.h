// The team that the player is in.
#pragma once

class CPlayerTeamSystem {
public:
    void Release();
    bool IsTeamMember(const std::string& name) const;
};
CPlayerTeamSystem* GetPlayerTeamSystem();
