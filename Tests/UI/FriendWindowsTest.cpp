// Friends, masters and pupils, whoever is looked for, and the team: who is shown, and what can be done with him.
#include "Engine/UI/UITexts.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Team/PlayerTeamSystem.h"
#include "Game/Object/World/ObjectManager.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class FriendWindowsTest : public ItemWindowTest {
protected:
    FriendWindowsTest()
    {
        hero.SetCharName("侠客");
        hero.m_nRoleID = 7;
    }
    ~FriendWindowsTest() override
    {
        GetFriendSystem()->Release();
        GetPlayerTeamSystem()->Release();
    }

    struct Person {
        int flags, id;
        std::string name;
        int job = 1, level = 30, grade = 0;
        std::string mood = "静";
        int sex = 0, online = 1, intimacy = -5;
    };
    struct Place {
        int id;
        std::string name;
        uint8_t state;
        int scene, unread;
    };
    void told(const std::vector<Person>& people) { reply(CMD_UpdataSocial, people); }

    // How many entries the menu has that a touch has opened, and what the chosen one asks.
    std::string menu(int chosen = 0)
    {
        settle();
        CUIState& menu = window(WND_MenuState);
        const auto entry = [&](int n) { return menu.Ctrl(Numbered{"Button_Item"}[n]); };
        int entries = 0;
        while (menu.IsFormShow() && entries < 12 && entry(entries + 1).Get<ATTR_VISIBLE>()) ++entries;
        const std::string asked = chosen > 0 ? outcome([&] { press(entry(chosen)); }) : "";
        manager.HideState(WND_MenuState);
        settle();
        return std::to_string(entries) + (asked.empty() ? "" : ": " + asked);
    }
    static std::string textOf(const CtrlRef& ctrl) { return TextIn(*ctrl.Control()); }
};

} // namespace

TEST_F(FriendWindowsTest, SixFriendsStandOnAPage)
{
    CUIState& friends = window(WND_FriendState);
    const auto card = [&](int n) { return friends.Ctrl(Numbered{"Staitic_FriendTemplate_"}[n]); };
    const auto names = [&] {
        std::string all;
        for (int n = 1; n <= 6; ++n)
            if (card(n).Get<ATTR_VISIBLE>()) all += textOf(card(n)["Static_Name"]);
        return all + " " + textOf(friends.Ctrl("TTF_Page"));
    };
    Open(WND_FriendState);
    settle();
    for (const char* request : {"2330", "2309, 12"}) EXPECT_EQ(asked(), request);
    std::vector<Person> people;
    for (int i = 0; i < 13; ++i) people.push_back({.flags = 1, .id = 100 + i, .name = std::string(1, char('a' + i))});
    people[1].online = 0;
    told(people);
    pass(0.1);
    EXPECT_EQ(names(), "abcdef 1/3");
    press(card(1));
    EXPECT_EQ(menu(), "5");
    reply(CMD_Get_FriendList,
          std::vector<Place>{{100, "a", 1, 1, 0}, {101, "b", 8, 99'999, 0}, {200, "黑风", 1, 1, 0}});
    pass(0.1);
    EXPECT_EQ(names(), "abcdef 1/3") << "nobody comes with it";
    EXPECT_EQ(textOf(card(1)["Text_Place"]) + textOf(card(2)["Text_Place"]), "村庄");
    press(card(2));
    EXPECT_EQ(menu(1), "1: 确定要和b解除好友关系吗？") << "all else needs him there";
    for (const auto& [way, page] : {std::pair(Vec(0, 120), "ghijkl 2/3"), {Vec(0, -120), "abcdef 1/3"}}) {
        swipe({500, 300}, way);
        pass(0.1);
        EXPECT_EQ(names(), page);
    }
    for (int i = 0; i < 3; ++i) press(friends.Ctrl("Button_Right"));
    EXPECT_EQ(names(), "m 3/3");
    EXPECT_EQ(outcome([&] { press(friends.Ctrl("Button_Track")); }), "请先选择一位玩家") << "b is on another page";
    press(card(1));
    EXPECT_EQ(menu(), "5");
    told({{.flags = 2, .id = 200, .name = "黑风"}});
    pass(0.1);
    EXPECT_EQ(names(), "m 3/3") << "he reads on where he is";
    EXPECT_TRUE(card(1)["Pic_Select"].Get<ATTR_VISIBLE>());
    press(friends.Ctrl("Static_Menu", "Button_Enemy"));
    EXPECT_EQ(names(), "黑风 1/1");
    press(card(1));
    EXPECT_EQ(menu(1), "1: 2325, 1, 4, 200, '黑风'");
    press(friends.Ctrl("Static_Menu", "Button_Mate"));
    EXPECT_TRUE(textOf(friends.Ctrl("View_Desc")).starts_with("伴侣"));
}

TEST_F(FriendWindowsTest, MastersAndPupilsAreParted)
{
    constexpr int kMasters = 17;
    told({{.flags = 1 << 4, .id = 3, .name = "燕小乙"},
          {.flags = 1 << 3, .id = 2, .name = "小六子"},
          {.flags = 1 << 2, .id = 1, .name = "白云"}});
    Open(WND_FriendState, kMasters);
    settle();
    for (const char* request : {"2330", "2309, 12"}) EXPECT_EQ(asked(), request);
    const CtrlRef list = window(WND_FriendState).Ctrl("Master_List");
    const auto row = [&](int n) { return CtrlRef(list.Control()->RowAt(n)); };
    EXPECT_FALSE(window(WND_FriendState).Ctrl("Staitic_FriendTemplate_1").Get<ATTR_VISIBLE>());
    EXPECT_EQ(outcome([&] { press(row(0)["Button_Betray"]); }), "确定要离开师门吗？");
    press(row(1)["Button_Expel"]);
    settle();
    EXPECT_EQ(outcome([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "2325, 1, 6, 2, '小六子'");
    press(row(1)["Static_Name"]);
    EXPECT_EQ(menu(5), "5: 2337, 2, '小六子'");
    press(row(2)["Static_Name"]);
    EXPECT_EQ(menu(), "4") << "who has left his master isn't summoned any more";
}

TEST_F(FriendWindowsTest, WhoeverIsFoundCanBeReached)
{
    CUIState& tracks = window(WND_FriendTrackPlayerState);
    const auto pressed = [&](const char* button) {
        return outcome([&] { press(tracks.Ctrl("Pic_Content", button)); });
    };
    Open(WND_FriendTrackPlayerState, "阿木");
    settle();
    EXPECT_EQ(pressed("Button_Alter"), GetClientNotice(NOTICE{78}));
    EXPECT_EQ(pressed("Button_GoTo"), "") << "he isn't found yet";
    press(tracks.Ctrl("Pic_Content", "Button_Track"));
    settle();
    EXPECT_EQ(outcome([&] { press(MsgBoxState()->Ctrl("Button_Enter")); }), "2329, '阿木'");
    settle();
    EXPECT_FALSE(tracks.Ctrl("Pic_Content", "Button_Track").Get<ATTR_ENABLED>()) << "he has paid";
    reply(CMD_SetTrackActorInfo, 0, "阿木", 1, "村庄", 1, 1);
    pass(0.1);
    EXPECT_EQ(textOf(tracks.Ctrl("Pic_Content", "Text_Coordinate")), "");
    reply(CMD_SetTrackActorInfo, 9, "阿木", 1, "村庄", 24, 18);
    pass(0.1);
    EXPECT_EQ(textOf(tracks.Ctrl("Pic_Content", "Text_Coordinate")), "(24,18)");
    CObjectManager objects;
    CWorldManager world;
    world.SetMap("town", 64, 64);
    hero.m_nMapID = 1;
    pressed("Button_GoTo");
    EXPECT_EQ(RoleData<CQuestObj::SWay>().tile.x, 24);
    EXPECT_FALSE(tracks.IsFormShow());
    Open(WND_FriendTrackPlayerState);
    EXPECT_EQ(textOf(tracks.Ctrl("Pic_Content", "Text_Map")), "村庄");
    Open(WND_FriendTrackPlayerState, "小青");
    EXPECT_EQ(textOf(tracks.Ctrl("Pic_Content", "Text_Map")), "还不知道") << "she isn't found yet";

    press(tracks.Ctrl("Button_Close"));
    Open(WND_FriendTrackPlayerState, "小青");
    reply(CMD_SetTrackActorInfo, 0, "", 0, "", 0, 0);
    pass(0.1);
    EXPECT_EQ(textOf(tracks.Ctrl("Pic_Content", "Text_Map")), "还不知道") << "she isn't where he was";
    reply(CMD_SetTrackActorInfo, 9, "阿木", 1, "村庄", 24, 18);
    pass(0.1);
    EXPECT_EQ(textOf(tracks.Ctrl("Pic_Content", "Text_Name")), "阿木") << "for him he has paid before";
}

TEST_F(FriendWindowsTest, SixPlayersAreNear)
{
    CObjectManager objects;
    for (int i = 0; i < 8; ++i) {
        CObject_PlayerOther& who = *objects.NewPlayerOther(100 + i);
        who.SetCharName(std::string(1, char('a' + i)));
        who.SetLevel(i < 2 ? 0 : 30);
        who.m_nRoleID = 200 + i;
    }
    objects.NewPlayerNPC(50, {.templateID = 1, .hp = 60})->SetCharName("c"); // a wolf
    CUIState& team = window(WND_PlayerTeam);
    const auto row = [&](int n) { return team.Ctrl(Numbered{"Button_Player"}[n]); };
    const auto names = [&] {
        std::string all;
        for (int n = 1; n <= 6; ++n)
            if (row(n).Get<ATTR_VISIBLE>()) all += textOf(row(n)["Static_PlayerName"]);
        return all;
    };
    Open(WND_PlayerTeam, 1);
    settle();
    EXPECT_EQ(notice(), GetClientNotice(NOTICE{106})) << "he has no team";
    EXPECT_EQ(names(), "cdefgh") << "those who aren't quite there make room";
    press(row(1));
    EXPECT_EQ(menu(1), "6: 86, 'c'");
    EXPECT_EQ(hero.GetTargetID(), objects.FindServerObject(102)->GetID());
    EXPECT_TRUE(row(1).Get<ATTR_SELECTED>());
    press(team.Ctrl("Static_NearPlayer", "Button_NextPage"));
    EXPECT_EQ(names(), "gh");
    EXPECT_FALSE(row(1).Get<ATTR_SELECTED>()) << "g was not chosen";

    struct Joins {
        int64_t body;
        int id;
        std::string name;
        int level = 30, job = 1, hp = 50, mp = 40, maxHp = 100, maxMp = 80;
        int unread9 = 0, unread10 = 0, unread11 = 0, unread12 = 0, sex = 1, unread14 = 0;
    };
    reply(CMD_AddTeamMember, 0, std::vector<Joins>{{0, 1, "阿木"}, {0, 2, "小青"}}, hero.m_nRoleID, 0, 5, 0, 0);
    reply(CMD_TeamMemberOffLine, 2);
    notice();
    press(team.Ctrl("Button_MyTeam"));
    EXPECT_EQ(names(), "侠客阿木小青");
    hero.SetMaxMp(200);
    for (const int mp : {200, 50}) {
        hero.SetMp(mp);
        settle();
        EXPECT_EQ(row(1)["MP_Value"].Get<ATTR_PERCENTAGE>(), mp / 2);
    }
    press(row(1));
    EXPECT_EQ(menu(), "0");
    press(row(2));
    EXPECT_EQ(menu(1), "7: 88, 1") << "he becomes the captain";
    reply(CMD_SetCaption, 1);
    press(row(3));
    EXPECT_EQ(menu(), "0") << "away, and he isn't the captain any more";
    reply(CMD_DeleteMember, hero.m_nRoleID);
    pass(0.1);
    EXPECT_TRUE(team.Ctrl("Static_NearPlayer").Get<ATTR_VISIBLE>());
}
