// What players send each other: red packets and flowers.
#include "Game/Object/Mail/Presents.h"

#include "Game/GameModule/ModActive.h"
#include "Game/Object/Chat/ChatLines.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Mail/RedPackets.h"
#include "Tests/UI/ItemWindows.h"

using namespace test;

namespace {

class PresentsTest : public ItemWindowTest {
protected:
    PresentsTest() { hero.SetCharName("侠客"); }
    ~PresentsTest() override { NGuideMgr()->Release(); }

    CUIState &packets = window(WND_RedPacketState), &giving = window(WND_RedPacketSendState);
    CUIState &flowers = window(WND_PresentedState), &given = window(WND_AcceptPresentState);
};

} // namespace

TEST_F(PresentsTest, ARedPacketHasAsManySharesAsItsIngotsAllow)
{
    Open(WND_RedPacketSendState);
    settle();
    const struct {
        const char *ingots, *shares;
        int guild;
        const char *scope, *comes;
    } cases[] = {
        {"", "", 0, "Button_1", "请输入元宝数额"},
        {"10", "", 0, "Button_1", "请输入份数"},
        {"10", "11", 0, "Button_1", "份数不能比元宝多"},
        {"10", "10", 0, "Button_2", "你还没有加入行会"},
        {"10", "10", 7, "Button_2", "14488, 1, 10, 10"},
        {"10", "10", 0, "Button_1", "14488, 0, 10, 10"},
        {"999999999", "1", 0, "Button_1", "14488, 0, 999999999, 1"},
    };
    for (const auto& [ingots, shares, guild, scope, comes] : cases) {
        Open(WND_RedPacketSendState);
        settle();
        hero.SetGuildID(guild);
        giving.Ctrl("Edit_InputCoin").Caption(ingots);
        giving.Ctrl("Edit_InputRedPacket").Caption(shares);
        press(giving.Ctrl(scope));
        EXPECT_EQ(outcome([&] { press(giving.Ctrl("Button_Provide")); }), comes);
    }
    EXPECT_FALSE(giving.IsFormShow());
    Open(WND_RedPacketSendState); // he writes the next one
    reply(CMD_GiveRedpack, 0);
    settle();
    EXPECT_TRUE(giving.IsFormShow());
}

TEST_F(PresentsTest, PacketsAreTakenLookedAtAndDeleted)
{
    for (const int packet : {8, 9, 8}) reply(CMD_ShowRedPack, "阿木", packet);
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_All].lines.size(), 2);
    ReleaseLineData(); // the line was lost
    reply(CMD_ShowRedPack, "阿木", 8);
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_All].lines.size(), 2) << "he knows";
    Open(WND_RedPacketState);
    for (const char* request : {"14490, 8", "14490, 9", "14487"}) EXPECT_EQ(asked(), request);
    reply(CMD_RedpackList,
          std::vector<CRedPakcet>{{.giver = "阿木", .id = 1, .text = "恭喜{", .scope = 1, .ingots = 100},
                                  {.giver = "小}青", .id = 2, .ingots = 50, .shares = 5},
                                  {.giver = "村长", .id = 3}});
    settle();
    EXPECT_EQ(asked(), "14491, 1");
    const CtrlRef facts = packets.Ctrl("Pic_RedPacketProvide"),
                  list = packets.Ctrl("Pic_RedPacketHistory", "List_RedPacket");
    const auto record = [&] { return TextIn(*packets.Ctrl("Scroll_Record", "Text_Desc").Control()); };
    const auto told = [&] {
        return facts["TTF_Scope"].Caption() + facts["TTF_Enchase"].Caption() + "|" + facts["TTF_Amount"].Caption();
    };
    EXPECT_EQ(told(), "行会100|");
    EXPECT_EQ(packets.Ctrl("TTF_Desc").Caption(), "") << "until its record is there";
    reply(CMD_RedpackDetail, std::vector<RedPackets::Share>{{"小{青", 5}}, 1);
    settle();
    EXPECT_EQ(packets.Ctrl("TTF_Desc").Caption(), "阿木的红包：恭喜{");
    reply(CMD_AddRedPacketRecorder, "侠客", 7, 1);
    reply(CMD_AddRedPacketRecorder, "侠客", 8, 2);
    settle();
    EXPECT_EQ(record(), "小｛青抢到了阿木的5元宝侠客抢到了阿木的7元宝");

    press(list["cell1"]["Button_Detail"]);
    EXPECT_EQ(asked(), "14491, 2");
    EXPECT_EQ(told(), "世界50|5");
    EXPECT_EQ(record(), "");

    const auto remove = [&] { press(packets.Ctrl("Pic_RedPacketHistory", "Button_Delete")); };
    remove();
    press(list["cell0"]["Button_Check"]);
    remove();
    EXPECT_EQ(asked(), "14492, [1]");
    for (const char* cell : {"cell0", "cell2"}) press(list[cell]["Button_Check"]); // before the server has answered
    reply(CMD_DeleteRedpack, 0);
    settle();
    EXPECT_EQ(list.Get<ATTR_TABLE_CELLS>(), 2) << "the one that he has deleted is gone";
    EXPECT_EQ(told(), "世界50|5");
    EXPECT_EQ(asked(), "14491, 2");

    reply(CMD_RedpackDetail, std::vector<RedPackets::Share>(), 2);
    settle();
    const struct {
        CMD command;
        int result;
        const char* asks;
    } answers[] = {{CMD_DeleteRedpack, 1, ""}, {CMD_GiveRedpack, 1, ""}, {CMD_GiveRedpack, 0, "14487"}};
    for (const auto& [command, result, asks] : answers)
        EXPECT_EQ(outcome([&] { reply(command, result), settle(); }), asks) << command;
}

TEST_F(PresentsTest, FlowersGoOutAsHeChoseThem)
{
    Open(WND_PresentedState, 9, "小青");
    settle();
    const CtrlRef page = flowers.Ctrl("Pic_Flower");
    EXPECT_EQ(page["Text_Name"].Caption(), "小青");
    EXPECT_NE(page["Edit_Input"].Caption(), "");
    for (const char* button : {"Button_Blue", "Button_3", "Button_MoneyReplace", "Button_Anonymous"})
        press(page[button]);
    EXPECT_EQ(TextIn(*page["Text_Price"].Control()), "元宝：4995");
    page["Edit_Input"].Caption("");
    press(page["Button_Present"]);
    EXPECT_EQ(asked(), "7940, '侠客', '小青', 9, 2999, '', 1, 1");
    settle();
    Open(WND_PresentedState, 8, "阿木"); // he gives the same again, but openly
    settle();
    EXPECT_EQ(TextIn(*page["Text_Price"].Control()), "");
    page["Edit_Input"].Caption("好");
    press(page["Button_Present"]);
    EXPECT_EQ(asked(), "7940, '侠客', '阿木', 8, 2999, '好', 0, 0");
}

// Who doesn't say his name gets his thanks, and nobody reads it.
TEST_F(PresentsTest, EachGiverIsThankedForHisOwnFlowers)
{
    constexpr int present = 1;
    const auto comes = [&](const char* giver, int code, int isAnonymous) {
        reply(CMD_SendPlayerFlower, 0, giver, 7, code, present, "给你", isAnonymous);
    };
    const auto name = [&] { return TextIn(*given.Ctrl("Pic_Flower", "Text_Name").Control()); };
    comes("侠客", 199, 0);
    EXPECT_EQ(notice(), "鲜花已经送出");
    hero.SetFightState(true);
    comes("小青", 2999, 1);
    comes("阿木", 199, 0);
    reply(CMD_RequestMarried, 7, "阿木");
    settle();
    EXPECT_FALSE(given.IsFormShow()) << "it would come between him and his opponent";
    EXPECT_FALSE(IsShowing(WND_MsgBoxState)) << "likewise";
    hero.SetFightState(false);
    pass(1);
    ASSERT_TRUE(given.IsFormShow());
    EXPECT_EQ(name(), "神秘朋友赠予您999朵蓝玫瑰");
    press(given.Ctrl("Pic_Flower", "Button_Thanks"));
    EXPECT_EQ(asked(), "7941, '小青'");
    EXPECT_TRUE(asked().starts_with("1552, 7, '小青', '好感动啊"));
    EXPECT_EQ(RoleData<ChatLists>()[CHANNEL_Private].lines.back().receiver, "神秘朋友");

    pass(1);
    ASSERT_TRUE(given.IsFormShow());
    EXPECT_EQ(name(), "阿木赠予您99朵红玫瑰");
    press(given.Ctrl("Pic_Flower", "Button_Back"));
    settle();
    EXPECT_FALSE(given.IsFormShow());
    EXPECT_EQ(flowers.Ctrl("Pic_Flower", "Text_Name").Caption(), "阿木");
    EXPECT_FALSE(IsShowing(WND_MsgBoxState));
    Close(WND_PresentedState);
    pass(1);
    EXPECT_TRUE(IsShowing(WND_MsgBoxState)) << "his proposal";
}
