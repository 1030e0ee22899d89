/*
 * Feeds replies of the server into the guild code and checks the state that is left, the text made
 * from it and the requests that go out. The fixture holds a hero and the shared guild system; most
 * state lives there or in the role data, so both are cleared after a test. Requests are read back
 * from a local server that answers nothing, while the replies are put in by hand, which keeps the
 * order of the two under the test's control.
 */
#include "ClientNet/Source/JsonRecords.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/Records/Text.h"
#include "Engine/Base/TableNames.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Chat/ChatLines.h"
#include "Game/Object/Guild/Faction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildEscort.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/RoleData.h"
#include "Tests/LocalServer/GameServer.h"
#include "Tests/World/WorldFixture.h"

using namespace test;

namespace {

constexpr int kHero = 7;

class Guild : public WorldTest {
protected:
    Guild()
    {
        hero.m_nRoleID = kHero;
        hero.SetCharName("侠客");
    }
    // The guild system and the role data are shared, so what one test leaves in them would be
    // found by the next.
    ~Guild() override
    {
        guild.Release();
        ReleaseRoleData();
    }

    // The members come unsorted and the hero last, so that the sorting shows. The title 9 is
    // beyond the highest, which is 8.
    void Known() // he leads it
    {
        hero.SetGuildID(3);
        Reply(CMD_GetGuildInfo, SelfGuildInfo{.myPosition = GUILD_Leader, .name = "青云会", .leaderName = "侠客"});
        Reply(CMD_GetMemberList,
              std::vector<GuildMember>{{.id = 1, .name = "阿木"},
                                       {.id = 2, .online = 1, .name = "小青", .title = 9},
                                       {.id = 3, .position = GUILD_HallMaster, .name = "大牛", .title = 7},
                                       {.id = 4, .position = GUILD_ViceLeader, .online = 1, .name = "小红"},
                                       {.id = kHero, .position = GUILD_Leader, .name = "侠客"}});
    }
    std::string Names() const
    {
        std::string names;
        for (const GuildMember& member : guild.members) names += member.name + " ";
        return names;
    }

    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
    CGuildSystem& guild = *GetGuildSystem();
};

} // namespace

TEST_F(Guild, IsLedBeforeItIsJoinedAndGoesAsAWhole)
{
    EXPECT_FALSE(guild.IsMySelfGuildLeader() || guild.IsOperationPermit());
    Known();
    // The hero leads the list, then come those online and then the others, both groups in the
    // order of arrival. Rank doesn't count: 大牛 is a hall master and still stands behind 阿木.
    EXPECT_EQ(Names(), "侠客 小青 小红 阿木 大牛 ");
    EXPECT_EQ(hero.GetFactionName(), "青云会");
    EXPECT_TRUE(guild.IsMySelfGuildLeader() && guild.IsOperationPermit() && guild.IsOperationPermit("小红"));
    // A hall master may not do what a vice leader may, and a name that isn't in the list has no
    // rights.
    EXPECT_FALSE(guild.IsOperationPermit("大牛") || guild.IsOperationPermit("谁"));
    EXPECT_EQ(guild.FindPlayerByID(2)->title, 8);
    EXPECT_EQ(guild.FindPlayerByID(3)->title, 7);

    Reply(CMD_GuildSetMemberTitle, 2, 5);
    // A negative title changes nothing, so the 5 stays; 99 is cut down to 8; the reply for the
    // unknown member 99 is passed over.
    Reply(CMD_GuildSetMemberTitle, 2, -1);
    Reply(CMD_GuildSetMemberTitle, 3, 99);
    Reply(CMD_GuildSetMemberTitle, 99, 5);
    Reply(CMD_SetSbkRewardRate, 2, 40);
    EXPECT_EQ(guild.FindPlayerByID(2)->title, 5);
    EXPECT_EQ(guild.FindPlayerByID(3)->title, 8);
    EXPECT_EQ(guild.FindPlayerByID(2)->sbkAwardRate, 40);

    // The list and the hero carry the name separately. Both have to change before the leader is
    // recognised again.
    guild.Rename("侠客", "大侠");
    hero.SetCharName("大侠");
    EXPECT_TRUE(guild.IsMySelfGuildLeader() && guild.IsOperationPermit());

    // Code 1 is for joining and code 2 for leaving. 阿木 is in the list already and must not appear
    // twice.
    Reply(CMD_AddOrLeaveGuild, 1, 1, "阿木", 0, 0, 0, 0);
    Reply(CMD_AddOrLeaveGuild, 2, 2, "小青", 0, 0, 0, 0);
    EXPECT_EQ(Names(), "大侠 小红 阿木 大牛 ") << "only who has left is gone";

    // The hero's guild ends in two ways: by a plain reply, or by a reply that he himself has left.
    // Both must clear the same things, so the values are set anew in each round.
    for (const bool told : {true, false}) {
        Known();
        RoleData<FactionInfo>().facts.post = 3;
        Reply(CMD_GuildBuildLevel, 4, 4, 4, 4);
        told ? Reply(CMD_NoGuild) : Reply(CMD_AddOrLeaveGuild, 2, kHero, "侠客", 0, 0, 0, 0);
        // The buildings fall back to level 1, not to 0.
        EXPECT_EQ(std::tuple(hero.GetGuildID(), hero.GetFactionName(), Names(), guild.self.myPosition,
                             RoleData<FactionInfo>().facts.post, RoleData<GuildBuildings>().shop),
                  std::tuple(0, "", "", GUILD_Member, 0, 1));
    }
}

TEST_F(Guild, OthersAreListedPageByPage)
{
    // The defaults describe a guild at war for another 90,000 seconds, so the rows below give just
    // what differs.
    struct Row {
        std::string notice;
        int id, ranking = 1, members = 3, most = 50, relation = 2, atWar = 1, seconds = 90'000;
        std::string name, leader;
        int level = 2;
    };
    int64_t now = 5'000; // microseconds
    stage::Host::clock([&] { return now; });
    Reply(CMD_AllGuildInfo, 2, 7,
          std::vector<Row>{{.id = 1, .name = "白虎堂", .leader = "甲"},
                           {.id = 2, .name = "飞雪阁"},
                           {.id = 3, .members = 0, .name = "听雨楼", .leader = "乙"},
                           {.id = 4, .relation = 0, .atWar = 0, .name = "百草谷", .leader = "丙"}});
    // 飞雪阁 has no leader and 听雨楼 no members; both are dropped, which leaves two of four.
    ASSERT_EQ(guild.guilds.size(), 2) << "broken ones aren't shown";
    EXPECT_EQ(std::pair(guild.page, guild.pages), std::pair(2, 7));
    // 90,000 seconds are 25 hours; the hours run on past a day.
    EXPECT_EQ(GuildState(guild.guilds[0]), "宣战(25:00:00)");
    EXPECT_EQ(GuildState(guild.guilds[1]), "正常");
    // This is 90,000 seconds in microseconds, so the war is over at the very moment its time runs
    // out, without another reply.
    now += 90'000'000'000;
    EXPECT_EQ(GuildState(guild.guilds[0]), "正常");
    // Until here the clock reads a local variable of this test by reference.
    stage::Host::clock(nullptr);

    // A guild that was found replaces the whole list and makes it page 1 of 1, whatever page was
    // open before.
    Reply(CMD_FindGuild, 5, 6, 0, 50, 1, 0, 0, "铁剑门", "丁");
    ASSERT_EQ(guild.guilds.size(), 1);
    EXPECT_EQ(guild.guilds[0].name + GuildRelation(guild.guilds[0].relation), "铁剑门联盟");
    EXPECT_EQ(std::pair(guild.page, guild.pages), std::pair(1, 1));
    // The id -1 stands for no result and empties the list.
    Reply(CMD_FindGuild, -1, 0, 0, 0, 0, 0, 0, "", "");
    EXPECT_TRUE(guild.guilds.empty()) << "none has that name";
}

TEST_F(Guild, AsksForWhatTheHeroMayDo)
{
    // The script swallows the requests, so nothing comes back that could change the state between
    // two steps.
    GameServer server("from GameServer import *\nclass Script(Player):\n    def answer(self, *request): pass\n");
    Net()->Begin();
    Net()->Connect("127.0.0.1", server.Port());
    CModFaction& module = *ModFaction();
    const std::array<std::string, 7> names{"一", "二", "三", "四", "五", "六", "七"};
    const auto with = [&](int place, const char* name) {
        auto changed = names;
        changed[place] = name;
        return changed;
    };
    // None of the requests up to the next name may leave: they have empty names, an id of 0, a
    // name of 35 letters, a negative answer, titles that are empty or double, or need a leader,
    // which the hero isn't yet.
    module.Request_FindGuild("");
    module.Request_CreateGuild("");
    module.Request_ApplyJoin(0);
    module.Request_GuildInfoByName(std::string(35, 'x'));
    module.Request_GuildAgreeRelationship(0, 1, 0);
    module.Request_GuildAgreeRelationship(5, -1, 0);
    module.Request_SetGuildMemo(MEMO_Chat, "");
    module.Request_RemoveMember(5);
    module.Request_LeaderChange(5);
    module.Request_GuildEditTitle(with(3, ""));
    module.Request_GuildEditTitle(with(3, "一"));
    // 34 letters are the most that go out. As requests arrive in order, finding this one first
    // proves that those above were held back.
    module.Request_GuildInfoByName(std::string(34, 'x'));
    EXPECT_EQ(server.Received(), "2636, '" + std::string(34, 'x') + "'") << "nothing before it";
    Known();
    module.Request_LeaderChange(5);
    EXPECT_EQ(server.Received(), "2634, 5");
    Reply(CMD_LeaderChange, 5);
    EXPECT_EQ(server.Received(), "2619") << "what he may do now is told anew";
    EXPECT_EQ(server.Received(), "2614");
    module.RequestSBKSignUp();
    module.Request_SetSBKPosition(3, "阿木");
    EXPECT_EQ(server.Received(), "'strSignUpGuildWar', 47");
    // The name goes before the position here, the other way round than in the call.
    EXPECT_EQ(server.Received(), "'strSetSbkPostion', 52, '阿木', 3");

    // The titles change with the reply and not with the request: result 0 keeps the old ones, 1
    // puts the new ones in force.
    for (const int result : {0, 1}) {
        module.Request_GuildEditTitle(names);
        EXPECT_EQ(server.Received(), "2694, [('一', '二', '三', '四', '五', '六', '七')]");
        Reply(CMD_GuildEditTitle, result);
        EXPECT_EQ(guild.titles[1], result ? "一" : "掌门人");
    }
    // Place 0 means all and place 8 no title; the seven that can be edited lie between them.
    EXPECT_EQ(guild.titles[0] + guild.titles[7] + guild.titles[8], "全部七无封号");
    // Titles equal to those in force aren't sent, so the next request to arrive is the one that
    // brings back the defaults.
    module.Request_GuildEditTitle(names); // they are in force
    module.Request_RenewTitles();
    EXPECT_TRUE(server.Received().starts_with("2694, [('掌门人'"));
    Net()->End();
}

TEST_F(Guild, TellsItsMembers)
{
    table<_DBC_CLIENT_NOTICE>(TBL_ClientNotice, {"221\t%s宣战", "222\t%s结盟", "223\t被拒绝"});
    // Taking the line away lets an empty result mean that the last reply said nothing.
    const auto last = [] {
        auto& lines = RoleData<ChatLists>()[CHANNEL_Guild].lines;
        const ChatLine line = lines.empty() ? ChatLine() : lines.back();
        lines.clear();
        return line.speaker + line.text;
    };
    Reply(CMD_GuildAgreeRelationship, "白虎堂", 0);
    EXPECT_EQ(last(), "") << "only the leader has asked";
    Known();
    Reply(CMD_GuildAgreeRelationship, "白虎堂", 0);
    EXPECT_EQ(last(), "被拒绝");
    Reply(CMD_GuildAgreeRelationship, "白虎堂", 1);
    EXPECT_EQ(last(), "白虎堂结盟");
    Reply(CMD_GuildDeclareWar, "");
    EXPECT_EQ(last(), "");
    Reply(CMD_GuildDeclareWar, "白虎堂");
    EXPECT_EQ(last(), "白虎堂宣战");
    // Three notices have been told to the guild so far, and one of them went to everybody's
    // channel too.
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_All].lines.size(), 1);
    Reply(CMD_GuildChat, "阿木", "你好");
    EXPECT_EQ(last(), "阿木你好");
    // The three numbers become a link to the place, written as 1.20.30.
    Reply(CMD_GuildHelp, "阿木", 1, 20, 30);
    EXPECT_EQ(last(), "{008阿木}在{007#5(1.20.30),}发出求救信息，请点击前往救助！");
    Reply(CMD_GuildDialogVoiceChat, "阿木", Blob("clip"));
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_Guild].lines.back().clip, 1);
}

TEST_F(Guild, SiegeIsToldOfTodayAlone)
{
    // The reply takes the way through the modules that a real one takes, and the text that it
    // leaves is handed back.
    const auto told = [](std::vector<strSignUpGuildList> sieges) {
        FLASH_MSG message;
        CJSONMSG(strResponseSBKInfo{std::move(sieges)}).SetTo(message);
        BaseModuleMgr()->OnCMD(&message);
        return RoleData<CastleData>().siege;
    };
    constexpr const char* time = "攻城时间 {00220:00-21:00}\\n";
    const strSignUpGuildList nobody, three{.defendGuild = "甲", .AttackGuildArray = {{"乙"}, {"丙"}, {"丁"}}};
    // One day is too few to be accepted, so the text stays empty.
    EXPECT_EQ(told({three}), "");
    // The first entry is today. The siege in the second isn't told, and both sides read as none.
    EXPECT_EQ(told({nobody, three}), time + std::string("守城行会 {002无}\\n攻城行会 {002无}\\n"));
    const std::string all = time + std::string("守城行会 {002甲}\\n攻城行会 {002乙\\n         丙\\n         丁\\n}\\n");
    EXPECT_EQ(told({three, nobody}), all);
    // The text from before stays, so a list of three days is ignored rather than shown as empty.
    EXPECT_EQ(told({nobody, nobody, nobody}), all) << "three days are none";
}

TEST_F(Guild, EscortKeepsTwoAwardsAndItsTime)
{
    using Awards = std::vector<FactionDartAward>;
    auto& escort = RoleData<GuildEscort>();
    // Without a princess there is no escort, so awards that come now are dropped, as are the two
    // incomplete replies after them.
    Reply(CMD_DartAdvLeftTimeAndAward, 60, Awards{{2, 0, 5}});
    Reply(CMD_DartAdvBaseInfo, 1, 20, 30, "", 60, "护送", "村长");
    Reply(CMD_DartAdvBaseInfo, -1, 20, 30, "公主", 60, "护送", "村长");
    EXPECT_TRUE(escort.belle.awards.empty() && escort.activity.empty()) << "nobody has set out";
    escort.belle.princess = "公主"; // is offered
    Reply(CMD_DartAdvLeftTimeAndAward, 60, Awards{{2, 0, 5}});
    EXPECT_EQ(escort.belle.awards.size(), 1);
    Reply(CMD_DartAdvBaseInfo, 1, 20, 30, "公主", 60, "护送", "村长");
    // Three awards arrive and two are kept, while the new 300 seconds replace the 60.
    Reply(CMD_DartAdvLeftTimeAndAward, 300, Awards{{2, 0, 5}, {5, 0, 6}, {6, 0, 7}});
    EXPECT_EQ(escort.belle.awards.size(), 2);
    EXPECT_EQ(RoleData<LimitedActivity>().left.Left(), 300);
    Reply(CMD_NoGuild);
    EXPECT_FALSE(RoleData<LimitedActivity>().Runs()) << "it was for the guild";
}

TEST_F(Guild, MoneyIsPaidOnceTheGuildHasIt)
{
    hero.m_Attrib.nCoins = 700;
    const struct {
        int code;
        // Code 2 is a refusal and takes nothing; a negative amount must not add coins; more than
        // he has leaves 0 and no debt.
        int64_t amount, left;
    } cases[] = {{2, 500, 700}, {1, 500, 200}, {1, -5, 200}, {1, std::numeric_limits<int64_t>::max(), 0}};
    for (const auto& [code, amount, left] : cases) {
        Reply(CMD_Donate_Money, code, amount);
        EXPECT_EQ(hero.m_Attrib.nCoins, left) << amount;
    }
    // 10,000 copper make one gold: 120,345 is 12 gold and 345 copper.
    EXPECT_EQ(GuildCoins(120'345), "12金345铜");
}

TEST_F(Guild, IsKnownByItsId)
{
    CFactionMgr& guilds = *FactionMgr();
    EXPECT_TRUE(guilds.AddFaction({.id = 5, .text1 = "甲"}));
    // A second entry with a known id is refused and the first stays as it was, for guilds and for
    // their members alike.
    EXPECT_FALSE(guilds.AddFaction({.id = 5, .text1 = "乙"}));
    CObject_Faction& first = *guilds.GetFaction(5);
    EXPECT_TRUE(first.AddMember({.id = 7}));
    EXPECT_FALSE(first.AddMember({.id = 7, .job = 1}));
    EXPECT_EQ(first.text1 + first.GetMember(7)->GetFactionJob(), "甲成员");
    first.RemoveMember(7);
    EXPECT_FALSE(first.GetMember(7));
    guilds.RemoveFaction(5);
    EXPECT_FALSE(guilds.GetFaction(5));
    // 4 is the last position with its own name; 5 falls back to that of a plain member.
    EXPECT_EQ(CFactionMgr::GetPostion(4) + std::string(CFactionMgr::GetPostion(5)), "首领成员");
}
