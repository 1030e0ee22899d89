// Guilds by their ids, each with its members by theirs. Nobody uses it yet: what windows show lies in GuildSystem.h.
#pragma once
#include "Game/Object/RoleData.h"

struct CFactionMember {
    int id = 0;
    std::string name;
    int number = 1;
    int job = -1;

    const char* GetFactionJob() const { return job == 1 ? "首领" : job == 2 ? "副首领" : "成员"; }
};

struct CObject_Faction {
    int id = 0;
    int number1 = 0;
    std::string text1, text2;
    int number2 = 0;

    bool AddMember(const CFactionMember& member) { return members.try_emplace(member.id, member).second; }
    CFactionMember* GetMember(int member) // null when there is none
    {
        const auto found = members.find(member);
        return found == members.end() ? nullptr : &found->second;
    }
    void RemoveMember(int member) { members.erase(member); }

    std::map<int, CFactionMember> members;
};

class CFactionMgr {
public:
    bool AddFaction(const CObject_Faction& guild) { return m_Factions.try_emplace(guild.id, guild).second; }
    CObject_Faction* GetFaction(int id) // null when there is none
    {
        const auto found = m_Factions.find(id);
        return found == m_Factions.end() ? nullptr : &found->second;
    }
    void RemoveFaction(int id) { m_Factions.erase(id); }

    static const char* GetPostion(int type)
    {
        constexpr const char* names[] = {"成员", "护法", "长老", "副首领", "首领"};
        return names[type > 0 && type < int(std::size(names)) ? type : 0];
    }

private:
    std::map<int, CObject_Faction> m_Factions;
};
inline CFactionMgr* FactionMgr() { return &RoleData<CFactionMgr>(); }
