// The team that the player is in.
#pragma once

class CPlayerTeamSystem {
public:
    void Release();
    void AddSelfInfo(); // the own player's values have changed
    bool IsTeamMember(const std::string& name) const;
};
CPlayerTeamSystem* GetPlayerTeamSystem();
