// What waits for the player, in its windows.
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Tests/UI/KitFixture.h"

namespace {

class NoticesTest : public test::KitTest {
protected:
    NoticesTest() { manager.Initial(nullptr); }
    ~NoticesTest() override { NGuideMgr()->Release(); }

    void frames(double seconds)
    {
        for (double past = 0; past < seconds; past += 0.05) {
            NGuideMgr()->Logic();
            pass(0.05);
        }
    }
    void tapHead()
    {
        press(window(WND_HeadNoticeState).Ctrl("Button_Notice"));
        frames(1);
    }
    void tapFirst() // in the list of them
    {
        frames(1);
        Open(WND_SystemNoticeState);
        frames(1);
        const auto rows = window(WND_SystemNoticeState).Ctrl("List_Notice").Control()->Children();
        press(CtrlRef(CtrlSpot{rows.front()}));
    }
    void answer(const char* button)
    {
        ASSERT_TRUE(MsgBoxState()->IsFormShow());
        press(MsgBoxState()->Ctrl(button));
        frames(1);
    }

    const PendingNotices::List& icons = RoleData<PendingNotices>().icons;
};

} // namespace

TEST_F(NoticesTest, EachWhoAsksToTradeGetsHisAnswer)
{
    serve("case _: pass", "self.send(578, 77, '阿木'); self.send(578, 78, '果娘')");
    const auto& bar = RoleData<PendingNotices>().bar;
    ASSERT_TRUE(comes([&] { return bar.size() == 2; }));
    frames(1); // it is still sliding in
    tapHead();
    EXPECT_EQ(bar.size(), 1);
    answer("Button_Cancel");
    EXPECT_EQ(asked(), "579, 77, 0");
    frames(4); // it has arrived
    tapHead();
    EXPECT_TRUE(bar.empty());
    answer("Button_Enter");
    EXPECT_EQ(asked(), "579, 78, 1");
}

TEST_F(NoticesTest, OneWaitsWhileAnotherOfItsKindIsAsked)
{
    AddNotice({PENDING_Text, {"first"}});
    AddNotice({PENDING_Text, {"second"}});
    tapFirst();
    EXPECT_EQ(icons.size(), 1);
    tapFirst(); // below the question
    EXPECT_EQ(icons.size(), 1);
}

TEST_F(NoticesTest, WhoDiesIsToldWhatHeHasLost)
{
    serve("case _: pass", "self.send(626, 3, 40, 50, [105])");
    ASSERT_TRUE(comes([&] { return !icons.empty(); }));
    tapFirst();
    const std::string told = TextIn(*MsgBoxState()->Ctrl("View_Msg").Control());
    EXPECT_NE(told.find(CObject_Item::GetItemName(105)), std::string::npos) << told;
    EXPECT_NE(told.find("40，50"), std::string::npos) << told;
}

TEST_F(NoticesTest, TheServersNextQuestionBeginsAtItsStart)
{
    std::string rules;
    for (int line = 0; line < 20; ++line) rules += "\\n活动规则";
    const auto place = [&](const std::string& question) {
        reply(CMD_MessageBox, int64_t(1), question, std::vector<std::string>{"好/"}, 0, 0, 0, "", 0, 0, 0, 0);
        frames(1);
        const CtrlRef text = window(WND_ServerMsgBoxState).Ctrl("Static_Content"), view({text.Control()->Parent()});
        const float at = view.Get<ATTR_OFFSET_Y>();
        view.ToEnd();
        return at;
    };
    const float first = place(rules);
    EXPECT_EQ(place(rules + "继续吗？"), first);
}
