// A guild to which the hero belongs.
#pragma once
#include "Game/Object/Guild/GuildSystem.h"
#include "Tests/UI/ItemWindows.h"

namespace test {

class GuildWindowTest : public ItemWindowTest {
protected:
    GuildWindowTest()
    {
        hero.SetCharName("侠客");
        hero.m_nRoleID = 1;
    }
    ~GuildWindowTest() override { GetGuildSystem()->Release(); }

    void belong(GUILD_POST post, int count = 3) // with b, who leads it if he doesn't, c and so on
    {
        const bool leads = post == GUILD_Leader;
        hero.SetGuildID(3);
        reply(CMD_GetGuildInfo,
              SelfGuildInfo{
                  .myPosition = post, .name = "青云会", .leaderName = leads ? "侠客" : "b", .memberCount = count});
        std::vector<GuildMember> members{{.id = 1, .position = post, .online = 1, .name = "侠客", .title = 1}};
        for (int n = 2; n <= count; ++n)
            members.push_back(
                {.id = n, .online = 1, .name = std::string(1, char('a' + n - 1)), .title = n == 2 ? 3 : 0});
        if (!leads) members[1].position = GUILD_Leader;
        reply(CMD_GetMemberList, members);
    }
    struct GuildRow {
        std::string notice = "以武会友";
        int id = 0, ranking = 1, members = 3, most = 50, relation = 0, atWar = 0, seconds = 0;
        std::string name, leader = "甲";
        int level = 2;
    };
    void guilds(const std::vector<GuildRow>& rows) { reply(CMD_AllGuildInfo, 2, 7, rows); }
};

} // namespace test
