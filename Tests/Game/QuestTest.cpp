// Quests: their texts, and how the main quest leads the hero.
#include "Engine/Base/Records/Quest.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Guide.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Records/Text.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Guild/GuildEscort.h"
#include "Game/Object/Quest/QuestAward.h"
#include "Game/Object/Quest/QuestLines.h"
#include "Game/Object/Screen/HudData.h"
#include "Tests/World/WorldFixture.h"

namespace {

using Target = CQuestObj::_Target;
constexpr int kWolf = 1, kMain = CQuestObj::Main, kSide = 1;

// Puts the hero on tile 20, 20 of the village and plays the server through Reply, so quests change
// only by what it tells.
class Quests : public test::WorldTest {
protected:
    Quests()
    {
        // The scene names that places in quest texts are looked up by; any other name is unknown.
        table<_DBC_SCENE_CITY>(701, {"1\t村庄", "2\t山谷"});
        hero.m_nMapID = 1;
        hero.m_nSceneKind = 0;
        world.SetMapID(1);
        hero.SetSpeed(400);
        hero.SetHp(10);
        hero.SetTilePosition(20, 20);
    }
    ~Quests() override { ReleaseRoleData(); }
    // Takes two replies, the quest and then its people: the farmer gives it, and the headman at
    // 24, 18 in scene 1 takes it back. With needed 0 the quest is done at once.
    static void Accept(int id, int type, int kind, int target, int needed = 1)
    {
        Reply(CMD_AcceptQuest, id, type, "赶走狼", 0, needed, kind, target, "去[赶走]狼", 0, 1, 0, 0);
        Reply(CMD_GetQuest_NPCInfo, id, 0, 1, 5, 6, "村庄", "农夫", 2001, 1, 24, 18, "村庄", "村长");
    }
    static std::string Way() // the last one
    {
        // A way that was never set, or was cleared, reads "0: 0, 0 ", which the tests use for "he
        // wasn't sent anywhere".
        const auto& [scene, tile, name, quest, mayFly] = RoleData<CQuestObj::SWay>();
        return std::to_string(scene) + ": " + std::to_string(tile.x) + ", " + std::to_string(tile.y) + " " + name;
    }

    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1001);
};

} // namespace

TEST(QuestText, LosesItsMarks)
{
    // The second form keeps some marks for the display and also picks out a link. A doubled #
    // becomes one in the plain text and stays doubled in the other. A bracket that is never closed
    // stays as it is.
    const struct {
        const char *text, *plain, *linked;
    } cases[] = {
        {"<(nred)>text[1]", "redtext1", "redtext1"},
        {"<(x12)>a<#c007#b", "ab", "a#c007#b"},
        {"a##b#c", "a#bc", "a##b#c"},
        {"杀$c1234$/3", "杀数量:3", "杀数量:3"},
        {"a\\nb", "a\\nb", "ab"},
        {"Go/MTown:12:34>", "Go", "Go"},
        {"</M>", "</M>", "</M>"},
        {"3/10 (a", "3/10 (a", "3/10 (a"},
        {"$c12", "c12", "c12"},
        {"", "", ""},
    };
    for (const auto& [text, plain, linked] : cases) {
        CQuestObj::SLink link;
        EXPECT_EQ(CQuestObj::ProcessContentStr(text), plain) << text;
        EXPECT_EQ(CQuestObj::ProcessContentStr(text, link), linked) << text;
    }
    CQuestObj::SLink link;
    // What follows the two numbers is ignored.
    CQuestObj::ProcessContentStr("/MTown:12:34:x>", link);
    EXPECT_EQ(link.scene, "Town");
    EXPECT_EQ(link.tile, (tagPOINT{12, 34}));

    using Pieces = std::vector<std::string>;
    // An empty piece between two & is kept, but text after the last option is dropped, and so is
    // an option without its end. Text that starts with neither & nor $ gives no pieces.
    EXPECT_EQ(CQuestObj::GetNPCDialogueStr("&A&&B<#BN1>x"), (Pieces{"A", "", "<#BN1>"}));
    EXPECT_EQ(CQuestObj::GetNPCDialogueStr("$Hello<#B1@a><#B2@b> <#B3"), (Pieces{"$Hello", "<#B1@a>", "<#B2@b>"}));
    EXPECT_EQ(CQuestObj::GetNPCDialogueStr("A"), Pieces{});
}

static const test::Alone alone("Quests");

TEST_F(Quests, TheMainQuestLeadsThereAndBack)
{
    Accept(7, kSide, Target::Hunt, kWolf);
    Accept(8, kMain, Target::Hunt, kWolf, 2);
    // The square brackets around the marked words are gone.
    EXPECT_EQ(CQuestObj::GetQuest(8)->m_Content, "去赶走狼");
    Reply(CMD_AddTargetDescription, 7, 1, 9, 9, 0, "狼", "赶走狼");
    EXPECT_EQ(Way(), "0: 0, 0 ") << "nobody sets out for another";
    Reply(CMD_AddTargetDescription, 8, 1, 30, 20, 0, "狼", "赶走狼");
    EXPECT_EQ(Way(), "1: 30, 20 狼");

    Reply(CMD_UpdataQuestTarget, 8, kWolf, 1, 0);
    EXPECT_TRUE(RoleData<HudData>().fightsByHimself) << "one more";
    // Cleared so that a second order to set out would show.
    RoleData<CQuestObj::SWay>() = {};
    Reply(CMD_AddTargetDescription, 8, 1, 30, 20, 0, "狼", "赶走狼");
    EXPECT_EQ(Way(), "0: 0, 0 ") << "told again after a lost line, it doesn't call him away";
    // The number is high enough but belongs to another monster, so it must not count.
    Reply(CMD_UpdataQuestTarget, 8, kWolf + 1, 2, 0);
    EXPECT_FALSE(CQuestObj::GetQuest(8)->CanFinish()) << "of something else";
    // The second of two wolves: the fighting stops and the way leads to the headman named in
    // Accept.
    Reply(CMD_UpdataQuestTarget, 8, kWolf, 2, 0);
    EXPECT_FALSE(RoleData<HudData>().fightsByHimself);
    EXPECT_EQ(Way(), "1: 24, 18 村长");
    EXPECT_EQ(CQuestObj::CanFinishQuestID(), 8);

    Reply(CMD_FinishQuest, 8);
    EXPECT_FALSE(CQuestObj::GetMainQuest());
    // The last value is the server's answer: 1 keeps the quest, 0 removes it.
    Reply(CMD_GiveupQuest, 7, 1);
    EXPECT_TRUE(CQuestObj::GetQuest(7)) << "refused";
    Reply(CMD_GiveupQuest, 7, 0);
    EXPECT_FALSE(CQuestObj::GetQuest(7));
}

TEST_F(Quests, ABeginnerIsShownHisFirstOneBeforeHeSetsOut)
{
    constexpr int scene = 3, quest = 8;
    // Scene 3 belongs to quest 8.
    table<_DBC_NOOB_GUIDE_COND>(5249, {"3\t8"});
    hero.SetLevel(1);
    // At level 1 the guide shows before the quest has even arrived. At level 5 it takes quest 8
    // among the accepted ones.
    EXPECT_TRUE(IsShowNewMan(scene));
    hero.SetLevel(5);
    EXPECT_FALSE(IsShowNewMan(scene)) << "he has done it";
    Accept(quest, kMain, Target::Hunt, kWolf);
    EXPECT_TRUE(IsShowNewMan(scene));
    EXPECT_FALSE(IsShowNewMan(scene + 1));
    Reply(CMD_AddTargetDescription, quest, 1, 30, 20, 0, "狼", "赶走狼");
    // The same description sends him off in the test before, but not while he is still to be shown
    // the guide.
    EXPECT_EQ(Way(), "0: 0, 0 ");
}

TEST_F(Quests, APlaceMayStandInTheText)
{
    Accept(8, kMain, Target::Hunt, kWolf);
    // The reply itself names no scene or tile. Both come from the text, where 山谷 is scene 2.
    Reply(CMD_AddTargetDescription, 8, 0, 0, 0, 0, "狼", "去/M山谷:12:34>");
    EXPECT_EQ(Way(), "2: 12, 34 狼");
    RoleData<CQuestObj::SWay>() = {};
    // Drops the quests, but the knowledge that he was already sent there must outlive it, or each
    // reconnection would pull him away.
    ReleaseLineData();
    Accept(8, kMain, Target::Hunt, kWolf);
    Reply(CMD_AddTargetDescription, 8, 0, 0, 0, 0, "狼", "去/M山谷:12:34>");
    EXPECT_EQ(Way(), "0: 0, 0 ") << "told again after a lost line, it doesn't call him away";
    // No scene has this name, so the target stays without one.
    Reply(CMD_AddTargetDescription, 8, 0, 0, 0, 0, "狼", "去/M天上:1:1>");
    EXPECT_EQ(CQuestObj::GetQuest(8)->m_Target.scene, 0);
}

TEST_F(Quests, OnlyWhatTheMainQuestMeansStirsHim)
{
    // The target's number is 1 in each case, but it means a monster only when hunting. With
    // nothing left to do the headman matters instead.
    const struct {
        int kind, needed;
        bool monster, nobody, elder;
    } cases[] = {
        {Target::Hunt, 1, true, false, false},
        {Target::Collect, 1, false, false, false}, // the item with the same number
        {Target::HuntLevel, 1, false, false, false},
        {Target::Gather, 1, false, false, false},
        {Target::Hunt, 0, false, false, true}, // done
    };
    for (const auto& c : cases) {
        // The quest of the case before would otherwise still be there.
        ReleaseRoleData();
        Accept(8, kMain, c.kind, kWolf, c.needed);
        EXPECT_EQ(CQuestObj::IsMainQuestRelateObj(kWolf, ""), c.monster) << c.kind;
        EXPECT_EQ(CQuestObj::GetHuntedMonster(), c.monster ? kWolf : -1) << c.kind;
        // The number matches nobody, so the name alone decides.
        EXPECT_EQ(CQuestObj::IsMainQuestRelateObj(-999, "村长"), c.elder) << c.kind;
        // Now the quest has no one to take it back, and an empty name must not match that.
        Reply(CMD_GetQuest_NPCInfo, 8, 0, 0, 0, 0, "", "", 0, 0, 0, 0, "", "");
        EXPECT_FALSE(CQuestObj::IsMainQuestRelateObj(-999, "")) << "nobody takes it back";
    }
}

TEST_F(Quests, ListsOfThoseHeMayAcceptReplaceEachOther)
{
    using Row = std::tuple<int, std::string, int>;
    // Quest 1 comes twice, and the first one is kept.
    Reply(CMD_CanAcceptQuest, std::vector<Row>{{1, "a", 3}, {2, "b", 0}, {1, "c", 1}});
    ASSERT_EQ(RoleData<CQuestObj::SLists>().acceptable.size(), 2u);
    EXPECT_EQ(CQuestObj::GetCanAcceptQuest(1)->m_Name, "a");
    EXPECT_EQ(CQuestObj::GetCanAcceptQuestByType(kMain)->m_nID, 2);
    using Award = std::array<int, 5>;
    // Fills in the offer that is already listed. The second number of an award is its item.
    Reply(CMD_GetCanAcceptQuestInfo, 2, 0, "b", "story", 0, kWolf, 3, "text", "狼",
          std::vector<Award>{{0, 360, 1, 1, 0}});
    EXPECT_EQ(CQuestObj::GetCanAcceptQuest(2)->m_Content, "story");
    EXPECT_EQ(CQuestObj::GetCanAcceptQuest(2)->m_Rewards.at(0).item, 360);
    Accept(2, kMain, Target::Hunt, kWolf);
    EXPECT_FALSE(CQuestObj::GetCanAcceptQuest(2)) << "he has it";
    // A list replaces the one before, so an empty one withdraws all offers.
    Reply(CMD_CanAcceptQuest, std::vector<Row>{});
    EXPECT_FALSE(CQuestObj::GetCanAcceptQuest(1));

    ReleaseLineData();
    EXPECT_FALSE(CQuestObj::GetQuest(2)) << "after a lost connection all of them come again";
}

TEST_F(Quests, AnEscortWalksToItsGoal)
{
    using Award = std::array<int, 3>;
    // The title decides: with an empty one no escort begins.
    const auto start = [](const char* title) {
        Reply(CMD_DartActiveInfo, int64_t(5), "清雅妃", 2, 1, 30, 31, "村长", 600, title,
              std::vector<Award>(4, {2, 0, 900}));
    };
    const auto& activity = RoleData<LimitedActivity>();
    start("");
    EXPECT_FALSE(activity.IsEscort());
    start("护送");
    EXPECT_EQ(Way(), "1: 30, 31 村长");
    // Four awards are sent, but the text has room for two.
    EXPECT_EQ(activity.name, "{002护送}{014(清雅妃)}");
    EXPECT_EQ(activity.text,
              "{003目的地:}{002村庄--村长}\\n{003护送奖励:}\\n{007经验: }{002X900}\\n{007经验: }{002X900}");
    RoleData<CQuestObj::SWay>() = {};
    start("护送");
    EXPECT_EQ(RoleData<CQuestObj::SWay>().name, "") << "after a lost line he goes on with what he did";
    Reply(CMD_DartAdvUIInfo, 1, 0, 1, "护国公主", 1, 3, 5, 2, std::vector<Award>(3), 1, "村长", 0, 0, 0);
    EXPECT_EQ(RoleData<GuildEscort>().belle.awards.size(), 2u) << "one too many";
    Reply(CMD_DartOver);
    EXPECT_FALSE(activity.IsEscort());
    start("护送");
    // Another activity takes over the display, so the end of the escort must not wipe it.
    Reply(strEnterActivityScene{"守城", 600, {}, {}, "守住城门"});
    Reply(CMD_DartOver);
    EXPECT_EQ(activity.name, "守城") << "what began last is told, and goes on";
    start("护送");
    // Closing the activity's window must leave the escort alone, even after news of progress.
    Reply(strChangeActivityProgress{{{7}}});
    Reply(strCloseActivityWind());
    EXPECT_TRUE(activity.IsEscort()) << "he still has to find the way";
}

TEST_F(Quests, SayWhatIsToBeDone)
{
    // Each kind has a text for the log and one for the tracker; when the second is empty the first
    // serves for both. Numbers with a slash lead to the notices below, one of which is chosen by
    // the target.
    table<_DBC_QUEST_TARGET>(5243, {"0\t打败%s\t打%s", "2\t去见%s\t见%s", "5\t升到%d级\t", "9\t901/902\t",
                                    "10\t做%s%d次\t", "12\t在%s采集\t", "37\t903/904\t", "42\t坐骑%d阶%d星\t"});
    table<_DBC_CLIENT_NOTICE>(5229, {"901\t%s里%d级", "902\t%s里任意", "903\t强化%d次", "904\t升星%d次"});
    // Levels with id 0 take the second notice, "any". Forging takes the one its id counts to, so 3
    // finds none. Riding has ten stars to a rank, and a full rank isn't carried over: 20 is rank 1
    // with 10 stars. An unknown kind shows its own text, in the log only, and "0" counts as no
    // text.
    const struct {
        Target target;
        const char *log, *tracker;
    } cases[] = {
        {{.kind = Target::Hunt, .id = kWolf, .name = "头狼"}, "打败头狼", "打头狼"},
        {{.kind = Target::Meet}, "", ""},
        {{.kind = Target::ReachLevel, .needed = 30}, "升到30级", "升到30级"},
        {{.kind = Target::HuntLevel, .id = 5, .scene = 2}, "山谷里5级", "山谷里5级"},
        {{.kind = Target::HuntLevel, .id = 0, .scene = 2}, "山谷里任意", "山谷里任意"},
        {{.kind = Target::HuntLevel, .id = 5, .scene = 9}, "", ""},
        {{.kind = Target::DoQuests, .id = 99, .needed = 3}, "做每日任务3次", "做每日任务3次"},
        {{.kind = Target::Gather, .id = 1}, "在村庄采集", "在村庄采集"},
        {{.kind = Target::Forge, .id = 2, .needed = 4}, "升星4次", "升星4次"},
        {{.kind = Target::Forge, .id = 3, .needed = 4}, "", ""},
        {{.kind = Target::Ride, .needed = 20}, "坐骑1阶10星", "坐骑1阶10星"},
        {{.kind = 77, .text = "问问村长"}, "问问村长", ""},
        {{.kind = 77, .text = "0"}, "", ""},
    };
    for (const auto& [target, log, tracker] : cases) {
        CQuestObj quest;
        quest.m_Target = target;
        EXPECT_EQ(GetQuestDescription(quest, TEXT_Log), log);
        EXPECT_EQ(GetQuestDescription(quest, TEXT_Tracker), tracker);
    }
    const struct {
        const char *text, *name, *shown;
    } offers[] = {{"赶走狼", "狼", "赶走狼"}, {"0", "狼", "打败狼(0/3)"}, {"0", "0", ""}};
    // The quest's own text comes first. Without it the target is described with its count, and
    // without a name either there is nothing to say.
    for (const auto& [text, name, shown] : offers) {
        CQuestObj quest;
        quest.m_Target = {.kind = Target::Hunt, .needed = 3, .text = text, .name = name};
        EXPECT_EQ(ShowCanAcceptQuestTarget(quest), shown) << text << name;
    }
}

TEST_F(Quests, AreTrackedInTheOrderOfWhatMattersMost)
{
    using Row = std::tuple<int, std::string, int>;
    Accept(1, 7, Target::Hunt, kWolf);
    Accept(2, 3, Target::Hunt, kWolf);
    Accept(3, 3, Target::Hunt, kWolf, 0);
    Accept(4, kMain, Target::Hunt, kWolf);
    Reply(CMD_CanAcceptQuest,
          std::vector<Row>{{5, "a", 7}, {6, "b", kSide}, {7, "c", kSide}, {8, "d", 9}, {9, "e", kMain}});
    std::string order;
    for (const CQuestObj* quest : GetTrackedQuests()) order += std::to_string(quest->m_nID);
    // The main quest 4 and the main offer 9 lead. Then come the accepted ones, the finished 3
    // before 2 and 1, and after them the offers 6, 5 and 8. Only the first side offer is shown, so
    // 7 is missing.
    EXPECT_EQ(order, "49321658");
    EXPECT_EQ(GetCurrentQuest()->m_nID, 4);

    // Needs nothing more, so its details tell where to hand it in and to whom.
    Accept(10, kMain, Target::Meet, 0, 0);
    CQuestObj& done = *CQuestObj::GetQuest(10);
    EXPECT_EQ(GetQuestDetailDesc(done), "{002地点:}{014村庄}\\n{009回复:}[007村长]");
    // Without a place there is nothing to tell, even though the name is still known.
    done.m_Finisher.place.clear();
    EXPECT_EQ(GetQuestDetailDesc(done), "");
}

TEST_F(Quests, SomeAreDoneInAWindow)
{
    Accept(1, kMain, Target::ReachLevel, 0, 30);
    Accept(2, kMain, Target::Forge, 2);
    Accept(3, kMain, Target::Hunt, kWolf);
    // One level short, so the window is still of use; at 30 the target is reached and it no longer
    // is.
    hero.SetLevel(29);
    EXPECT_TRUE(CQuestObj::IsOperationUI(1, true));
    hero.SetLevel(30);
    EXPECT_FALSE(CQuestObj::IsOperationUI(1, true));
    EXPECT_TRUE(CQuestObj::IsOperationUI(2, true));
    EXPECT_FALSE(CQuestObj::IsOperationUI(3, true));
    // A row can give a quest its window by number: quest 3 is a hunt and has none by its kind.
    table<_DBC_QUEST_OP_UI>(5239, {"3\tOnCloseGame", "1\tOnNobody"});
    EXPECT_TRUE(CQuestObj::IsOperationUI(3, true));
    EXPECT_FALSE(CQuestObj::IsOperationUI(1, true));
}
