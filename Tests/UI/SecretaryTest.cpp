// The secretary: what it recommends, where that leads, and its targets.
#include "Engine/Base/Records/Secretary.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIFactory.h"
#include "Engine/UI/UIState/Activity/DailyState.h"
#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Engine/UI/UIState/Guide/SecretaryGuide.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

class SecretaryTest : public KitTest {
protected:
    SecretaryTest()
    {
        serve("case _: pass");
        hero.SetLevel(60);
        hero.SetCircle(2);
    }
    // Finished ones, and those whose awards he has.
    void achieved(const std::vector<int>& finished, const std::vector<int>& taken)
    {
        std::string bits(256, '\0');
        for (const int id : finished) bits[size_t(id / 4)] |= char(1 << 2 * (id % 4));
        for (const int id : taken) bits[size_t(id / 4)] |= char(2 << 2 * (id % 4));
        reply(CMD_AchieveData, Blob(bits), Blob());
        settle();
    }

    CObjectManager objects;
    CWorldManager world;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
    CUIState& secretary = window(WND_Secretary);
};

} // namespace

TEST_F(SecretaryTest, EachKindHasItsOwnLevels)
{
    const struct {
        int kind;
        std::vector<int> firsts; // the first level of each band
    } cases[] = {{1, {1, 31, 41, 46, 51}}, {2, {1, 40, 50}}, {3, {1, 40, 50}}, {4, {1, 40}}, {5, {}}};
    for (const auto& [kind, firsts] : cases) {
        EXPECT_EQ(GetSecretaryBand(kind, 0), 0) << kind;
        for (int band = 1; const int first : firsts) {
            EXPECT_EQ(GetSecretaryBand(kind, first), band++) << kind << " " << first;
            EXPECT_EQ(GetSecretaryBand(kind, first - 1), band - 2) << kind << " " << first;
        }
    }
}

TEST_F(SecretaryTest, EachEntryLeadsWhereItSays)
{
    std::map<std::string, WND> windows; // that are asked for
    for (const auto& row : Rows<_DBC_SECRETARY_INFOR>()) windows[std::string(row.name)] = WND(int(row.window));
    std::map<std::string, bool> hides;
#define ENTRY(name, system, level, goes, window, page, chosen)                                                         \
    hides[name] = goes;                                                                                                \
    if (window != WND_All) windows[name] = window;
#include "Engine/UI/UIState/Guide/SecretaryEntries.inl"
#undef ENTRY

    const auto others = [&] { // that are shown
        std::set<WND> shown;
        for (const CWindow& each : AllWindows())
            if (each.id != WND_Secretary && manager.IsFormShow(each.id)) shown.insert(each.id);
        return shown;
    };
    size_t details = 0;
    for (int kind = 1; kind <= 5; ++kind)
        for (const char* list : {"Active_Info1", "Active_Info2"})
            for (int n = 0;; ++n) {
                if (!secretary.IsFormShow()) Open(WND_Secretary), settle();
                press(secretary.Ctrl("Static_Secretary", Numbered{"Button_Type"}[kind]));
                const CtrlRef rows = secretary.Ctrl("Static_Secretary", list);
                if (n >= rows.Get<ATTR_LIST_NUM>()) break;
                constexpr float kRow = 84;
                rows.Set<ATTR_OFFSET_Y>(rows.Get<ATTR_OFFSET_Y>() + n * kRow);
                pass(0.1);
                const CtrlRef row = rows[Numbered{"Active"}[n + 1]];
                const std::string name = row["Secretary_Button&Name"].Caption();
                const bool goes = row["Secretary_Button&Button_Name"].Caption() == "前往";
                press(row["Button_Move"]);
                settle();
                if (goes) { // somewhere, or into a window
                    for (const WND id : others()) manager.HideState(id);
                    continue;
                }
                ++details;
                const WND window = windows[name];
                EXPECT_EQ(others(), std::set{window}) << name;
                EXPECT_EQ(secretary.IsFormShow(), !hides[name]) << name;
                for (const WND id : others()) manager.HideState(id);
            }
    EXPECT_EQ(details, hides.size()) << "the sample data has an entry of each name";
}

TEST_F(SecretaryTest, TargetsWhoseAwardsWaitComeFirst)
{
    Open(WND_Secretary, 2);
    achieved({22, 31}, {31});
    const CtrlRef page = secretary.Ctrl("Static_Target");
    const auto names = [&] {
        std::string all;
        for (int n = 1; n <= 4; ++n)
            all += secretary.Ctrl("Static_Target", "Target_Info", Numbered{"Active"}[n], "Target_Button", "Name")
                       .Caption() +
                   " ";
        return all;
    };
    EXPECT_EQ(names(), "狼群克星 猎狼 狼王 结识好友 ");
    EXPECT_EQ(TextIn(*page["Static_Red&Infor"].Control()), "赶走10只狼");
    EXPECT_EQ(page["AwordItem_List&Active1&Item_Button&Static_Num"].Caption(), "5");
    EXPECT_EQ(page["AwordItem_List&Active2&Item_Button&Static_Num"].Caption(), "");

    const auto isChosen = [&](int n) {
        return secretary.Ctrl("Static_Target", "Target_Info", Numbered{"Active"}[n], "Target_Button", "Target_Button")
            .Get<ATTR_SELECTED>();
    };
    press(page["Target_Info&Active3&Target_Button&Target_Button"]);
    EXPECT_TRUE(isChosen(3) && !isChosen(1));
    EXPECT_FALSE(page["Button_Get"].Get<ATTR_ENABLED>());
    achieved({22, 31}, {22, 31}); // he is told again, and of more
    EXPECT_EQ(names(), "猎狼 狼王 狼群克星 结识好友 ");
    EXPECT_TRUE(isChosen(2)) << "he reads on";
    achieved({22, 31}, {31});
    press(page["Target_Info&Active1&Target_Button&Target_Button"]);
    press(page["Button_Get"]);
    EXPECT_EQ(asked("101"), "101, 22");
    reply(CMD_AchieveAwards, 22, 1);
    settle();
    EXPECT_EQ(names(), "猎狼 狼王 狼群克星 结识好友 ");
    EXPECT_FALSE(page["Button_Get"].Get<ATTR_ENABLED>());
}
