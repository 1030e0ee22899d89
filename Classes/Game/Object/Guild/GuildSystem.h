// The own guild with its members and those who would like to be one, and the server's guilds, page by page.
#pragma once
#include "Engine/UI/UITexts.h"

class CObject_PlayerMySelf;

enum GUILD_POST : int { GUILD_Member, GUILD_HallMaster, GUILD_ViceLeader, GUILD_Leader };

struct GuildMember {
    int id = -1, sex = -1, level = 1, job = 1;
    GUILD_POST position = GUILD_Member;
    int online = 0;
    int unread1 = 0;
    std::string name;
    int unread2 = 0;
    int power = 0;
    int title = 0; // see CGuildSystem::titles
    int contribution = 0, contributionTotal = 0;
    int sbkAwardRate = 0; // his part of the castle's awards
    std::string lastOnline;
};

struct SelfGuildInfo {
    int ranking = 0;
    GUILD_POST myPosition = GUILD_Member;
    int unread1 = -1;
    std::string name, leaderName, unread2;
    std::string innerNotice, outerNotice; // for members, and for all others
    int unread3 = -1;
    int memberMax = 100, memberCount = 0, money = 0;
    std::string unread4;
    std::array<int, 5> awards{};
    std::string chatNotice;
    int todayContribution = 0;
    int welfare = 1; // 1: it can be taken
};

struct ReviewListInfo { // who would like to be a member
    int id = -1;
    int64_t actorHandle = 0;
    int sex = -1, level = -1, unread = -1, job = -1;
    std::string name;
    int online = 0; // only then he can be accepted
};

struct GuildFacts {
    int id = -1, ranking = 0, memberCount = 1, memberMax = 1;
    int relation = 0; // to the own one; 1: an ally, 2: an enemy
    int warDeclared = 0, warTime = 0;
    std::string name, leaderName;
};
struct NormalGuildInfo : GuildFacts {
    std::string notice;
    int level = 1;
    Countdown war; // until it is over
};

// Of which guilds he reads: a page of all or of one relation, or the one that he looks for. After a lost line he reads
// on.
struct ListedGuilds {
    int page = 1;
    int relation = 0; // 3: those without one, 0: all
    std::string name;
};

class CGuildSystem {
public:
    void Release() { *this = {}; }
    void Leave(CObject_PlayerMySelf& hero);                      // he has none any more, and his windows go
    void Rename(const std::string& from, const std::string& to); // a member has a new name

    bool IsMySelfGuildLeader() const;
    bool IsOperationPermit() const; // the own player leads the guild, or helps to
    bool IsOperationPermit(std::string_view member) const;
    const GuildMember* FindPlayerByName(std::string_view name) const; // null: he is no member
    GuildMember* FindPlayerByID(int id);                              // likewise
    bool CanAcceptAll() const;                                        // of the applicants

    int Contribution() const { return std::max(totalContribution, 0); } // that he can spend
    int TitleOf(int told) const;                                        // its place among the titles
    void SetMembers(std::vector<GuildMember> all);                      // the leader comes first, then who is online
    void SetGuilds(int page, int pages, std::vector<NormalGuildInfo> guilds);

    SelfGuildInfo self;
    int totalContribution = -1; // not told yet
    std::vector<GuildMember> members;
    std::vector<ReviewListInfo> applicants;

    std::vector<NormalGuildInfo> guilds; // of the page, or the one that was found
    int page = 1, pages = 1;

    // All members stand under the first, those without a title under the last. The guild may rename the others.
    std::array<std::string, 9> titles{"全部",   "掌门人", "副掌门", "冲锋营", "前军营",
                                      "中坚营", "后勤营", "援护营", "无封号"};
};
CGuildSystem* GetGuildSystem();
bool RefusedToMembers(); // what only the leader and the vice leader may do; with a notice

// How windows write it.
std::string GuildRelation(int relation);
std::string GuildState(const NormalGuildInfo& guild); // whether it is at war, and for how long
std::string GuildCoins(int64_t amount);               // "12金345铜"
