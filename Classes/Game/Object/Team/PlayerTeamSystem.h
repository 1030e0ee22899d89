// The team that the player is in. "Caption" in old names is its captain.
#pragma once

class CObject_PlayerOther;

struct TeamMember {
    int id = -1; // his role's
    std::string name;
    int level = -1, job = -1, sex = -1;
    int hp = -1, mp = -1, maxHp = -1, maxMp = -1;
    bool online = true;
};
TeamMember MemberOf(const CObject_PlayerOther& who); // any player, as he is now

class CPlayerTeamSystem {
public:
    void Release();

    bool HasTeam() const { return m_nTeam != 0; }
    int GetCaptionID() const { return m_nCaptain; } // -1: there is none
    std::vector<TeamMember> GetMembers() const;     // the own player first, as he is now
    std::optional<TeamMember> FindPlayerByID(int id) const;
    std::optional<TeamMember> FindPlayerByName(const std::string& name) const;
    bool IsTeamMember(const std::string& name) const { return FindPlayerByName(name).has_value(); }

    // What the server tells.
    bool CreateTeam(int team, int captain);
    bool AddTeamMember(const TeamMember& member); // false: he is known already, or there is no team
    void RemoveSingleMember(int id);              // the own player's: there is no team any more
    void GetServerResponseKickMember(int id);
    void GetServerResponseCaption(int id);
    TeamMember* FindOther(int id); // null for the own player
    void Rename(const std::string& from, const std::string& to);

    // What the player wants: only a captain may, and leaving is asked first.
    void SetCaption(int id);
    void KickMember(int id);
    void DestoryTeam();
    void LeaveTeam();

private:
    bool IsCaptain() const; // else he is told so

    int m_nTeam = 0, m_nCaptain = -1;
    std::vector<TeamMember> m_Others;
};
CPlayerTeamSystem* GetPlayerTeamSystem();
