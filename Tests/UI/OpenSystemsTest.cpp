// What has opened to whom, and what he is told about the rest.
#include "Game/Object/Guide/OpenSystems.h"

#include "Engine/Base/TableNames.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Achieve/AchieveBits.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

constexpr SYSTEM kByLevel{1}, kByRebirth{2}, kForDays{3}, kAlways{4}, kByAchievement{5}, kUnlisted{6}, kNowhere{99};
constexpr int kAchievement = 87;

class OpenSystems : public KitTest {
protected:
    OpenSystems()
    {
        const auto system = [](int id, int lastDay, int condition, int listed, int circle) {
            return std::to_string(id) + "\t\t0\t0\t\t0\t0\t0\t" + std::to_string(lastDay) + "\t" +
                   std::to_string(condition) + "\t" + std::to_string(listed) + "\t0\t" + std::to_string(circle) +
                   "\t1\n";
        };
        CDataBaseSystem::ReLoadData(TBL_OpenSystem,
                                    "INT\tSTRING\tINT\tINT\tSTRING\tINT\tINT\tINT\tINT\tINT\tINT\tINT\tINT\tINT\n"
                                    "a\tb\tc\td\te\tf\tg\th\ti\tj\tk\tl\tm\tn\n" +
                                        system(kUnlisted, -1, 10030, -1, 0) + system(kForDays, 4, 10030, 0, 7) +
                                        system(kByLevel, -1, 10030, 0, 0) + system(kByRebirth, -1, 10030, 0, 1) +
                                        system(kAlways, -1, -1, 0, 0) + system(kByAchievement, -1, 20087, 0, 0),
                                    "OpenSystem.txt");
    }
    ~OpenSystems() override { tTimeSystem::SetServerTime({}); }
    void grow(int circle, int level)
    {
        hero.SetCircle(circle);
        hero.SetLevel(level);
    }

    CObjectManager objects;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

TEST_F(OpenSystems, OpenByRebirthLevelAndAchievement)
{
    const struct {
        int circle, level;
        std::set<SYSTEM> open;
        int justOpened; // on the fourth and on the fifth day
        int later;
    } cases[] = {
        {0, 29, {kAlways}, -1, -1},
        {0, 30, {kAlways, kByLevel, kForDays, kUnlisted}, kForDays, kByLevel},
        {0, 31, {kAlways, kByLevel, kForDays, kUnlisted}, -1, -1},
        {1, 1, {kAlways, kByLevel, kForDays, kUnlisted}, -1, -1},
        {1, 30, {kAlways, kByLevel, kForDays, kUnlisted, kByRebirth}, kByRebirth, kByRebirth},
        {2, 1, {kAlways, kByLevel, kForDays, kUnlisted, kByRebirth}, -1, -1},
    };
    for (const auto& c : cases) {
        grow(c.circle, c.level);
        for (const SYSTEM system : {kByLevel, kByRebirth, kForDays, kAlways, kByAchievement, kUnlisted, kNowhere}) {
            const auto where = testing::Message() << int(system) << " at " << c.circle << ", " << c.level;
            EXPECT_EQ(HasOpened(system), c.open.contains(system)) << where;
            EXPECT_EQ(HasOpened(system, {c.circle, c.level}), c.open.contains(system)) << where;
        }
        tTimeSystem::SetServerTime({{}, 4});
        EXPECT_EQ(JustOpened(), c.justOpened) << c.circle << ", " << c.level;
        tTimeSystem::SetServerTime({{}, 5});
        EXPECT_EQ(JustOpened(), c.later) << c.circle << ", " << c.level;
    }
    EXPECT_EQ(JustOpened(kAchievement), -1);
    RoleData<AchieveBits>().Set(kAchievement, AchieveBits::Finished);
    EXPECT_TRUE(HasOpened(kByAchievement));
    EXPECT_EQ(JustOpened(kAchievement), kByAchievement);
}

TEST_F(OpenSystems, RefuseWithWhatIsMissing)
{
    constexpr ACTIVITY someday{201};
    constexpr NOTICE other{101};
    CDataBaseSystem::ReLoadData(
        TBL_OpenActivity,
        "INT\tSTRING\tINT\tINT\tSTRING\tINT\tINT\tSTRING\tINT\tINT\tINT\tINT\tINT\tINT\tINT\tINT\tINT\tINT\n"
        "a\tb\tc\td\te\tf\tg\th\ti\tj\tk\tl\tm\tn\to\tp\tq\tr\n"
        "201\t0\t0\t0\t0\t0\t0\t0\t0\t1\t40\t1\t0\t0\t0\t0\t0\t0\n",
        "OpenActivity.txt");
    grow(0, 30);
    EXPECT_FALSE(RefusedUntilOpen(kByLevel));
    EXPECT_EQ(notice(), "");
    EXPECT_TRUE(RefusedUntilOpen(kByRebirth, 39));
    EXPECT_EQ(notice(), GetClientNotice(kOpensLater, {1, 30}));
    EXPECT_TRUE(RefusedUntilOpen(kNowhere, 39));
    EXPECT_EQ(notice(), GetClientNotice(kOpensLater, {0, 39}));
    EXPECT_TRUE(RefusedUntilOpen(kByRebirth, 0, other));
    EXPECT_EQ(notice(), GetClientNotice(other, {1, 30}));
    EXPECT_TRUE(RefusedUntilOpen(someday));
    EXPECT_EQ(notice(), GetClientNotice(kOpensLater, {1, 40}));
    grow(0, 40);
    EXPECT_FALSE(RefusedUntilOpen(someday));
}
