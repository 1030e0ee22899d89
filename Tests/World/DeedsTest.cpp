// Whatever the own player does, and whatever comes between.
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Map/CrossMapWalk.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/World/Table.h"
#include "Tests/World/TownFixture.h"

using namespace test;

namespace {

constexpr int kHerb = 3101, kQuest = 1, kOtherMap = 2, kFire = 7;
// Does tells a walk to kElsewhere ("goes") from one to another tile ("walks"), so the table shows
// whether a tap on the ground has replaced the old goal.
constexpr tagPOINT kStart{24, 21}, kGoal{18, 22}, kElsewhere{23, 27}, kLair{27, 23};

// The rows: what he does. The columns: what comes between. What he does a second later; his words with an NPC cover
// the ground.
constexpr const char* kTable = R"(
        ground beast   twice  NPC   herb    auto   skill  quest  pushed putback flown  dead wolf    kill    last    leaves closes
walks   goes   walks   fights talks gathers fights fights fights stands walks   stands dead walks   fights  talks   goes   stands
fights  goes   fights  fights talks gathers stands fights fights fights fights  fights dead fights  fights  talks   goes   stands
gathers goes   gathers fights talks gathers fights fights fights stands stands  stands dead gathers gathers gathers goes   gathers
talks   -      -       -      -     -       fights fights fights talks  talks   talks  dead talks   talks   talks   -      talks
travels goes   travels fights talks gathers fights fights fights stands travels stands dead travels fights  talks   goes   stands
digs    goes   stands  fights talks gathers fights fights fights stands stands  stands dead digs    digs    digs    goes   digs
sits    goes   sits    fights talks gathers fights fights fights stands stands  stands dead fights  fights  talks   goes   stands
)";

// Each cell begins with Rest, starts the row's deed, lets the column come between and compares
// what Does says. Pass alone moves the clock; waiting for the server doesn't, so a slow answer
// can't spoil a case.
class Deeds : public TownTest {
protected:
    // It runs after a failed ASSERT, too, so the halted clock doesn't outlive the test.
    ~Deeds() override { stage::Host::clock(nullptr); }

    void Enter(const std::string& more = "")
    {
        // No wolf comes unasked, and gathering lasts long enough not to end within a case. The
        // server's day becomes a counter, different in each answer, which Settle relies on.
        TownTest::Enter(R"(
import Dungeons, Gather, Skill
Town.wolf_comes = lambda: None
@asked
def Skill_LostTarget(whom): pass # it lives for ever
@asked
def StartGather(plant): return '采集', 0, 100000
@asked
def ServerMoveTo(): pass
days = iter(range(1, 10_000))
@asked
def SysServerTime(): return *Dungeons.SysServerTime()[:7], next(days), 0
)" + more);
        ASSERT_TRUE(Until([] { return Find(kHerb) && Find(kElder) && GetHero()->GetSkillManager().IsLearn(0); }));
        Frames(40);
        stage::Host::surfaceGone(); // drawing takes the most time
        now = GetMSTime() * 1'000;
        stage::Host::clock([] { return now.load(); });
    }
    void Pass(int ms)
    {
        for (int gone = 0; gone < ms; gone += 50) {
            now += 50'000;
            stage::Loop::step(0.05);
        }
    }
    // What the server has been asked before is answered. Meanwhile time stands still.
    void Settle()
    {
        ModTown()->Request_SysServerTime();
        // The day is kept before the wait. When it changes, the answer has come, and with it those
        // to earlier requests.
        ASSERT_TRUE(Until([day = ServerNow().CurOpenServerDay] { return ServerNow().CurOpenServerDay != day; }));
        Frames(2); // and seen
    }
    static void WolfComes()
    {
        // Enter has silenced the town's own wolf, so this message decides when there is one.
        Reply(CMD_ViewAddSorvanMonster, 0, int64_t(kWolf), "狼", "狼", kLair.x, kLair.y, 1, 4, 3, 60, 0, 60, 0, 800, 0,
              0, 0, 0xff0000, 0, 0, 0, int64_t(-1), -1);
    }
    // He stands there, alive and free, and there is a wolf or none.
    void Rest(bool wolf)
    {
        CObject_PlayerMySelf& hero = *GetHero();
        hero.SetHp(200);
        // Each trace of the last deed has to go: the command, the target, the hunt and the skill
        // used by itself. One left over would begin again and be taken for the new case.
        hero.CharacterStop_AllCommand();
        hero.SetTargetID(-1);
        hero.m_nHuntedMonster = hero.m_nAutoSkill = -1;
        // Late answers to the last case must come before the windows are hidden and he is put
        // back, or they would disturb the next one.
        Settle();
        StopGathering();
        for (const WND window : {WND_NpcTalkState, WND_NPCTalkSecond, WND_FuHuoState}) UIManager()->HideState(window);
        CObjectManager::GetMe()->DestroyObject(Find(kWolf));
        Pass(1'000);
        // Put there after the second has passed, so that nothing left of his last walk carries him
        // off the tile.
        hero.SetTilePosition(kStart.x, kStart.y);
        if (!wolf) return;
        WolfComes();
        // The button for auto attack switches it on or off, so the row "fights" has to begin with
        // it off.
        hero.SetAutoAttack(false);
    }
    static std::string Does()
    {
        const CObject_PlayerMySelf& hero = *GetHero();
        const HudData& hud = RoleData<HudData>();
        const bool walks = hero.CharacterLogic_Get() == LOGIC_Move;
        const fVector2 goal = hero.m_Destination.point;
        // It is compared by tile, as the goal is a point on the map.
        const bool elsewhere = CWorldManager::GetMapTilePos(goal.x, goal.y) == kElsewhere;
        const auto* target = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(hero.GetTargetID());
        // Auto attack alone isn't enough: the target must be the wolf.
        const bool fights = hero.IsAutoAttack() && target && target->GetServerID() == kWolf;
        // Whatever holds is joined, so two deeds at once give a word such as "talksdigs", which
        // matches no cell. That is how the test sees that one deed has ended the other.
        std::string all;
        for (const auto& [does, what] :
             {std::pair(hero.IsDie(), "dead"),
              {UIManager()->IsFormShow(WND_NpcTalkState), "talks"},
              {hud.gatherTime > 0, "gathers"},
              {hero.Does(DEED::Dig), "digs"},
              {hero.Does(DEED::Travel), "travels"},
              {fights, "fights"},
              {hero.CharacterLogic_Get() == LOGIC_Practice_Sit && !hero.IsLogicStopped(), "sits"},
              {walks && !fights && !hero.Does(DEED::Travel), elsewhere ? "goes" : "walks"}})
            if (does) all += what;
        return all.empty() ? "stands" : all;
    }
    // Time stands still while the server is waited for.
    std::string DoesAfter(int ms, const std::string& expected)
    {
        Pass(ms);
        // It stops as soon as the expected word comes, or after 1'000 frames. The last answer is
        // returned, so a failure shows what he did instead.
        for (int frame = 0; frame < 1'000 && Does() != expected; ++frame) Frames(1);
        return Does();
    }

    // In microseconds; static, because the function given to the clock captures nothing.
    static inline std::atomic<int64_t> now;
};

} // namespace

static const test::Alone alone("Deeds");

TEST_F(Deeds, EachEndsAllOthersAndOnlyThePlayerBeginsOne)
{
    Enter();
    CObject_PlayerMySelf& hero = *GetHero();
    hero.GetSkillManager().AddSkill(kFire, 0, 1);
    // The list makes an empty quest first, and the function called on the spot fills it: five
    // wolves at the lair, then back to the elder.
    RoleData<CQuestObj::SLists>().held.emplace_back() = [] {
        CQuestObj quest;
        quest.m_nID = kQuest;
        quest.m_nType = CQuestObj::Main;
        quest.m_Target = {
            .kind = CQuestObj::_Target::Hunt, .id = 1, .needed = 5, .scene = 1, .tile = kLair, .name = "狼"};
        quest.m_Finisher = {.scene = 1, .tile = {24, 18}, .name = "村长"};
        return quest;
    }();
    table<_DBC_CROSS_MAP_WALK>(195, {"1\t2"});
    const auto travel = [] {
        // Set anew each time, with one gate to the other map. The goal lies there, so he has to
        // travel.
        GetCrossMapWalkMgr()->m_Gates = {{kOtherMap, {12, 22}}};
        CQuestObj::Quest_MoveTo({.scene = kOtherMap, .tile = {5, 5}});
    };
    const auto twice = [this] {
        Tap(*Find(kWolf));
        Pass(500);
        Tap(*Find(kWolf));
    };
    const auto closes = [this] { // and has heard whom the quest led him to
        // Five of five: the quest is done and leads him to its finisher. Settle waits for the talk
        // before the window is hidden.
        Reply(CMD_UpdataQuestTarget, kQuest, 1, 5, 0);
        Pass(500);
        Settle();
        UIManager()->HideState(WND_NpcTalkState);
    };
    const auto leaves = [&] {
        closes();
        Tap(CentreOf(kElsewhere));
    };
    // Reckoned from where he is when the event comes: from 24, 21 the push leads to 21, 21 if he
    // hasn't moved.
    const auto aside = [&hero](int by) { return hero.GetTile() - tagPOINT{by, 0}; };
    // Rows and columns look up the same map, so every word of the table's heading and first column
    // needs an entry.
    const std::map<std::string, std::function<void()>> deeds = {
        {"walks", [&] { Tap(CentreOf(kGoal)); }},
        {"goes", [&] { Tap(CentreOf(kElsewhere)); }},
        {"fights", [] { OnChangeAttackState(); }},
        {"gathers", [&] { Tap(*Find(kHerb)); }},
        {"talks", [&] { Tap(*Find(kElder)); }},
        {"travels", travel},
        {"digs", [&] { hero.EnterAutoDig(); }},
        {"sits", [] { Reply(CMD_Start_Practice, 1001); }},
        {"ground", [&] { Tap(CentreOf(kElsewhere)); }},
        {"beast", [&] { Tap(*Find(kWolf)); }},
        {"twice", twice},
        {"NPC", [&] { Tap(*Find(kElder)); }},
        {"herb", [&] { Tap(*Find(kHerb)); }},
        {"auto", [] { OnChangeAttackState(); }},
        {"skill", [&] { hero.OnClickSkillBox(kFire); }},
        {"quest", [] { CQuestObj::OnGoTo(kQuest); }},
        {"pushed", [&] { Reply(CMD_StopMove, int64_t(1001), aside(3).x, aside(3).y, 0); }},
        {"putback", [&] { Reply(CMD_ResetPosition, aside(-2).x, aside(-2).y); }},
        {"flown", [] { Reply(CMD_Teleport_Move, int64_t(1001), 16, 13, 0); }},
        {"dead", [&] { hero.SetHp(0); }},
        {"wolf", [] { WolfComes(); }},
        {"kill", [] { Reply(CMD_UpdataQuestTarget, kQuest, 1, 1, 0); }},
        {"last", [] { Reply(CMD_UpdataQuestTarget, kQuest, 1, 5, 0); }},
        {"leaves", leaves},
        {"closes", closes},
    };

    std::istringstream lines(kTable);
    std::string line, event, deed, expected;
    // The first line is the empty one after the opening bracket; the second holds the heading.
    std::getline(lines, line);
    std::getline(lines, line);
    std::istringstream heading(line);
    const std::vector<std::string> events{std::istream_iterator<std::string>(heading), {}};
    while (std::getline(lines, line)) {
        std::istringstream row(line);
        row >> deed;
        for (const std::string& comes : events) {
            // Read before the dash is tested, or the following columns would slip by one.
            row >> expected;
            if (expected == "-") continue;
            // Earlier columns may have counted wolves or finished the quest.
            CQuestObj::GetQuest(kQuest)->m_Target.count = 0;
            // In the column "wolf" the wolf itself is the event, so there is none before, except
            // for the one who fights and needs a target.
            Rest(comes != "wolf" || deed == "fights");
            deeds.at(deed)();
            // If the deed hasn't begun, the cell would prove nothing, so the test ends here. A
            // wrong outcome below lets the other cells go on.
            ASSERT_EQ(DoesAfter(600, deed), deed) << comes;
            deeds.at(comes)();
            EXPECT_EQ(DoesAfter(1'000, expected), expected) << deed << ", " << comes;
        }
    }
}
