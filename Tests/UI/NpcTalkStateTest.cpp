// Talks with NPCs: the page of one, that of a quest, and its qualities.
#include "Engine/UI/UIState/Quest/NpcTalkState.h"

#include "Engine/UI/UIEvents.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

constexpr int kElder = 2001, kWolf = 3001, kQuest = 1001;

class Talks : public KitTest {
protected:
    Talks()
    {
        serve("case _: pass");
        comes_by(kElder, NPC_Talking, "村长");
        comes_by(kWolf, NPC_Monster, "狼");
        hero.SetLevel(5);
    }
    void comes_by(int64_t id, NPC_TYPE type, const char* name)
    {
        CObject_PlayerNPC* npc = objects.NewPlayerNPC(id, {.templateID = 1, .type = type, .hp = 1});
        npc->SetCharName(name);
        npc->SetHp(1);
    }
    int idOf(int64_t server) { return objects.FindServerObject<CObject_PlayerNPC>(server)->GetID(); }
    void says(const std::string& text)
    {
        hero.m_Actions.OnMsg({.kind = CActionMsg::Act, .object = idOf(kElder)});
        EXPECT_EQ(talk(), "49, 2, 2001, 'main', 0");
        hero.CObject_PlayerOther::SetTargetID(idOf(kWolf)); // he is about to fight
        Reply(CMD_NpcTalk, text);
        settle();
    }
    void offers(int hasRate, int quest = kQuest)
    {
        using Award = std::array<int, 5>;
        Reply(CMD_CurrentQuestInfo, quest, hasRate, 0, 0, 0, 0, 0, 1, 3, "故事", "狼",
              std::vector<Award>{{0, 3203, 2, 1, 1}, {2, 0, 100, 1, 1}, {5, 0, 50, 1, 0}, {0, 350, 1, 1, 1}});
    }
    static bool sees(const CtrlRef& control) { return control.Get<ATTR_VISIBLE>(); }
    std::string talk() // what the server is asked next of an NPC
    {
        for (int n = 0; n < 20; ++n)
            if (const std::string request = asked(); request.starts_with("49,")) return request;
        return "";
    }

    CObjectManager objects;
    CWorldManager world;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1);
};

} // namespace

TEST_F(Talks, AnAnswerGoesToWhomHeTalksWith)
{
    CUIState& page = window(WND_NpcTalkState);
    const auto answer = [&](const char* row, const char* cell) { press(page.Ctrl("List_Quests", row, cell)); };
    says("$小心狼！\\<#BRI(主线)除狼 @ShowQuestTalk,1001,1><#B药铺 @shop><#BL离开 @bye>");
    EXPECT_EQ(page.Ctrl("Quest_NPCName").Caption(), "村长");
    EXPECT_EQ(page.Ctrl("List_Quests", "0", "pic_Task2", "BTN").Caption(), "药铺");
    EXPECT_FALSE(sees(page.Ctrl("List_Quests", "1", "pic_Task2")));
    EXPECT_TRUE(sees(page.Ctrl("Button_Continue")));
    EXPECT_TRUE(page.Ctrl("Quest_ArrowDown").Get<ATTR_ANI_PLAY>());

    answer("1", "pic_Task2");
    EXPECT_TRUE(page.IsFormShow()) << "there is none in this place";

    answer("0", "pic_Task2");
    EXPECT_EQ(talk(), "49, 2, 2001, 'shop', 0");
    EXPECT_FALSE(page.IsFormShow());

    says(""); // the same again
    EXPECT_FALSE(page.MustBeRead()) << "a story is gone through quickly";
    press(page.Ctrl("Button_Continue"));
    EXPECT_EQ(talk(), "49, 2, 2001, 'ShowQuestTalk,1001,1', 0");

    says("$再见！<#B去 @go><#BRI(主线)除狼 @ShowQuestTalk,1001,1>");
    EXPECT_FALSE(sees(page.Ctrl("Button_Continue"))) << "something else comes first";
    objects.DestroyObject(objects.FindServerObject(kElder));
    press(page.Ctrl("List_Quests", "0", "pic_Task1"));
    EXPECT_FALSE(page.IsFormShow());
    comes_by(kElder, NPC_Talking, "村长");
    says("$又见面了！<#BL离开 @bye>");
    answer("0", "pic_Task1");
    EXPECT_EQ(talk(), "49, 2, 2001, 'bye', 0") << "who had gone was told nothing";
}

TEST_F(Talks, AQuestIsToldWithWhatItBrings)
{
    CUIState &page = window(WND_NPCTalkSecond), &qualities = window(WND_QuestRefreshState);
    const auto rewards = [&] { return TextIn(*page.Ctrl("Quest_OtherReward").Control()); };
    offers(1);
    says("&除狼&村外有狼。\\&<#BN接受 @commonAcceptMissions,1001>");
    EXPECT_EQ(page.Ctrl("Quest_Name").Caption(), "除狼");
    EXPECT_EQ(TextIn(*page.Ctrl("ScrollView_Desc", "Quest_Content").Control()), "村外有狼。任务描述:击败狼(0/3)");
    EXPECT_TRUE(sees(page.Ctrl("Pic_Rewards", "Button_Item_2")));
    EXPECT_FALSE(sees(page.Ctrl("Pic_Rewards", "Button_Item_3")));
    EXPECT_FALSE(sees(page.Ctrl("Button_2")));
    EXPECT_EQ(rewards(), "经验 x 100      ") << "and nothing of what is hidden";

    press(page.Ctrl("Button_RefreshQuality"));
    settle();
    press(qualities.Ctrl("Button_Quality2"));
    EXPECT_TRUE(qualities.IsFormShow()) << "whose quality it would be isn't known yet";
    Reply(CMD_QuestRate, kQuest, 2);
    Announce(UIEvent::Reply, int(CMD_QuestRate));
    settle();
    EXPECT_EQ(rewards(), "经验 x 200      ");
    EXPECT_EQ(qualities.Ctrl("Button_Quality3", "Text_Exp").Caption(), "500");
    EXPECT_EQ(qualities.Ctrl("Button_Quality3", "Text_Money").Caption(), "--");
    press(qualities.Ctrl("Button_Quality2"));
    EXPECT_FALSE(qualities.IsFormShow() || page.IsFormShow());
    std::string request;
    while (!(request = asked()).starts_with("792")) ASSERT_NE(request, "");
    EXPECT_EQ(request, "792, 1001, 3");

    Reply(CMD_AcceptQuest, kQuest, 0, "除狼", 3, 3, 0, 1, "", 0, 1, 0, 5);
    Reply(CMD_QuestDoubleReward, kQuest, 20, 5);
    says("&除狼&干得好！&<#BN交付 @CompleteMession,1001><#BN双倍 @getDoubleReward,1001>");
    EXPECT_EQ(rewards(), "经验 x 500      ");
    EXPECT_EQ(page.Ctrl("Quest_Quality").Caption(), "完美");
    EXPECT_FALSE(sees(page.Ctrl("Button_RefreshQuality")));
    EXPECT_EQ(TextIn(*page.Ctrl("Pic_DoubleAward", "Text_Desc").Control()), "温馨提示: 领取双倍奖励需20元宝+5绑定元宝");
    EXPECT_TRUE(page.MustBeRead()) << "no hasty tap pays";
    press(page.Ctrl("Button_2"));
    EXPECT_EQ(talk(), "49, 2, 2001, 'getDoubleReward,1001', 0");

    Reply(CMD_FinishQuest, kQuest);
    offers(0);
    says("&除狼&\\&<#BN嗯 @><#BN接受 @commonAcceptMissions,1001><#BN再想想 @><#BN离开 @exit>");
    EXPECT_EQ(TextIn(*page.Ctrl("ScrollView_Desc", "Quest_Content").Control()), "任务描述:击败狼(0/3)");
    EXPECT_FALSE(sees(page.Ctrl("Button_2")));
    press(page.Ctrl("Button_1"));
    EXPECT_EQ(talk(), "49, 2, 2001, 'commonAcceptMissions,1001', 0") << "the first that does something";

    says("&除狼");
    EXPECT_EQ(rewards() + page.Ctrl("Quest_Quality").Caption(), "") << "nothing of the quest before";
    EXPECT_FALSE(sees(page.Ctrl("Static_Labels")));
    hero.SetHp(0);
    EXPECT_FALSE(page.IsFormShow()) << "he comes back elsewhere";
}

TEST_F(Talks, SomeAnswersLeadToWhatIsToBeDone)
{
    constexpr int talksAgain = 353, neighbour = 2002;
    CUIState& page = window(WND_NPCTalkSecond);
    comes_by(neighbour, NPC_Talking, "果娘");
    hero.m_nMapID = 1;
    const auto answers = [&](int quest, const std::string& function) {
        Reply(CMD_AcceptQuest, quest, 1, "篮子", 0, 1, 2, 0, "", 0, 0, 0, 0);
        Reply(CMD_AddTargetDescription, quest, 1, 0, 0, 0, "果娘", "");
        offers(0, quest);
        says("&篮子&去找果娘。&<#BN前往 @" + function + ">");
        press(page.Ctrl("Button_1"));
        EXPECT_FALSE(page.IsFormShow());
        return talk();
    };
    EXPECT_EQ(answers(kQuest, "main"), "49, 2, 2002, 'main', 0") << "she stands beside him";
    EXPECT_EQ(answers(kQuest, "exit"), "49, 2, 2001, 'exit', 0");
    EXPECT_EQ(talk(), "49, 2, 2002, 'main', 0");
    Reply(CMD_NpcTalk, "$谢谢！<#B不客气 @bye>");
    settle();
    press(window(WND_NpcTalkState).Ctrl("List_Quests", "0", "pic_Task1"));
    EXPECT_EQ(talk(), "49, 2, 2002, 'bye', 0") << "she has said it";
    EXPECT_EQ(answers(talksAgain, "main"), "49, 2, 2001, 'main', 0") << "not before it is done";
}

TEST_F(Talks, ACardIsOfferedBeforeADungeonThatHeCanEnter)
{
    CUIState& page = window(WND_NpcTalkState);
    const auto enters = [&](const char* label) {
        says("$去哪里？<#B" + std::string(label) + " @readyEnterFB,2>");
        press(page.Ctrl("List_Quests", "0", "pic_Task1"));
        settle();
        return manager.IsFormShow(WND_MsgBoxState) ? "asked" : talk();
    };
    EXPECT_EQ(enters("狼窝(3/3)"), "49, 2, 2001, 'readyEnterFB,2', 0");
    EXPECT_EQ(enters("狼窝(1/3)"), "asked");
}
