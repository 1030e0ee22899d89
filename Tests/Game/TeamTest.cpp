/*
 * Sends server messages to the team and to the friend lists and reads back who is in them. Both
 * systems are shared by the whole program, so each fixture releases its own when a test ends. In
 * the team the hero's entry follows the hero object itself, while the others change only by
 * messages. Friends are kept in one list for each relation, chosen by the bits of a flag word.
 */
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Tests/World/WorldFixture.h"

namespace {

constexpr int kHero = 7;

// The fields stand in the order in which the message carries them, so moving one changes what is
// sent.
struct Joins {
    int64_t body = 0;
    int id;
    std::string name;
    int level = 30, job = 1, hp = 50, mp = 40, maxHp = 100, maxMp = 80;
    int unread9 = 0, unread10 = 0, unread11 = 0, unread12 = 0, sex = 1, unread14 = 0;
};

class Team : public test::WorldTest {
protected:
    Team()
    {
        hero.m_nRoleID = kHero;
        hero.SetCharName("侠客");
    }
    ~Team() override { team.Release(); }

    std::string Names() const
    {
        std::string names;
        for (const TeamMember& member : team.GetMembers()) names += member.name + " ";
        return names;
    }
    // The id is that of the team; with 0 the rows make no team.
    static void Comes(int id, const std::vector<Joins>& rows) { Reply(CMD_AddTeamMember, 0, rows, kHero, 0, id, 0, 0); }

    // The hero must exist before the constructor's body runs, since that gives him his id and
    // name.
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
    CPlayerTeamSystem& team = *GetPlayerTeamSystem();
};

} // namespace

TEST_F(Team, HasEachMemberOnceAndTheHeroAsHeIs)
{
    Reply(CMD_AddMember, std::vector<Joins>{{.id = 1, .name = "阿木"}});
    EXPECT_EQ(Names(), "") << "without a team nobody joins";

    // The second 阿木 repeats a name and the last row has the id -1, so neither gets in. Id 1 stays,
    // as the kick further down shows.
    Comes(5, {{.id = kHero, .name = "侠客"},
              {.id = 1, .name = "阿木"},
              {.id = 2, .name = "阿木"},
              {.id = -1, .name = "鬼"}});
    EXPECT_EQ(Names(), "侠客 阿木 ");
    // No message is sent for these changes: the team has to show the new name and health by
    // itself.
    hero.SetCharName("大侠");
    hero.SetMaxHp(90);
    hero.SetHp(60);
    EXPECT_EQ(team.FindPlayerByID(kHero)->hp, 60);
    Reply(CMD_AddMember, std::vector<Joins>{{.id = kHero, .name = "大侠"}, {.id = 3, .name = "小青"}});
    EXPECT_EQ(Names(), "大侠 阿木 小青 ");

    // The first number tells what follows: 1 is health, 2 is mana, and 3 must change nothing.
    // After it come the value, its maximum and the member.
    Reply(CMD_Team_HPMP, 1, 20, 200, 3);
    Reply(CMD_Team_HPMP, 2, 30, 300, 3);
    Reply(CMD_Team_HPMP, 3, 1, 1, 3);
    Reply(CMD_TeamMemberLevel, 3, 31);
    Reply(CMD_TeamMemberOffLine, 3);
    const TeamMember girl = *team.FindPlayerByName("小青");
    EXPECT_EQ(std::tuple(girl.hp, girl.maxHp, girl.mp, girl.maxMp, girl.level, girl.online),
              std::tuple(20, 200, 30, 300, 31, false));

    // An id that nobody has must neither crash nor change the team.
    for (const CMD unknown : {CMD_KickMember, CMD_DeleteMember, CMD_TeamMemberOnLine}) Reply(unknown, 99);
    Reply(CMD_SetCaption, 3);
    EXPECT_EQ(team.GetCaptionID(), 3);
    Reply(CMD_KickMember, 1);
    EXPECT_EQ(Names(), "大侠 小青 ");
    // When the hero himself is taken out, the whole team ends, though 小青 was still in it.
    Reply(CMD_DeleteMember, kHero);
    EXPECT_EQ(Names(), "");
    EXPECT_FALSE(team.HasTeam());

    Comes(5, {{.id = 1, .name = "阿木"}});
    Comes(0, {{.id = 1, .name = "阿木"}});
    EXPECT_FALSE(team.HasTeam()) << "0 is no team";
}

namespace {

class Friends : public testing::Test {
protected:
    Friends() { StartModules(); }
    ~Friends() override { GetFriendSystem()->Release(); }

    // Bit n of the flags puts the person into list n.
    static void Told(int flags, int id, const std::string& mood)
    {
        struct Person {
            int flags, id;
            std::string name;
            int job, level, grade;
            std::string mood;
            int sex, online, intimacy;
        };
        Reply(CMD_UpdataSocial, std::vector<Person>{{flags, id, "阿木", 1, 30, 0, mood, 0, 1, 9}});
    }
    // Each list he is in adds its number as one digit, so "06" means lists 0 and 6.
    static std::string Lists(int id) // in which he is
    {
        std::string lists;
        for (int relation = 0; relation < RELATION_Count; ++relation)
            if (GetFriendSystem()->GetRelation(id, RELATION(relation))) lists += std::to_string(relation);
        return lists;
    }
};

} // namespace

TEST_F(Friends, EnterTheListsOfTheirFlagsAndLeaveThemWhenReplaced)
{
    Told(0b1000001, 5, "静");
    EXPECT_EQ(Lists(5), "06");
    // This message adds bit 2 to the lists he has and brings a new level and job. It carries no
    // mood, so the old one has to stay.
    Reply(CMD_ADD_FRIENDINFO, 0b100, 5, "阿木", 31, 2, 0, 0, 10);
    EXPECT_EQ(Lists(5), "026") << "he leaves none";
    const FriendRelation& master = *GetFriendSystem()->GetRelation("阿木", RELATION_Master);
    EXPECT_EQ(std::tuple(master.level, master.job, master.mood), std::tuple(31, 2, "静"));
    EXPECT_FALSE(GetFriendSystem()->GetSocialFlag(5, RELATION_Friend));

    // Replacing only takes away: flags 1 and then 2 leave him in no list, not in list 1. With -1
    // he is told into all seven, but replaced by -1 he leaves them all.
    const struct {
        int told, replaced;
        std::string before, after;
    } cases[] = {
        {0b1000001, 1, "06", "0"}, {-1, 1 << 3, "0123456", "3"}, {1, 0, "0", ""}, {1, -1, "0", ""}, {1, 2, "0", ""}};
    for (const auto& [told, replaced, before, after] : cases) {
        GetFriendSystem()->Release();
        Told(told, 5, "");
        EXPECT_EQ(Lists(5), before);
        Reply(CMD_ReplaceFriendInfo, replaced, 5);
        EXPECT_EQ(Lists(5), after) << told << " " << replaced;
    }
}
