// The warehouse and its lock.
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIState/Notice/MsgBoxState.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Warehouse/WarehouseData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/Game/Items.h"
#include "Tests/UI/KitFixture.h"

using namespace test;

namespace {

class WarehouseTest : public KitTest {
protected:
    WarehouseTest()
    {
        CObject_Bag::GetBag(BAG_Warehouse)->SetActiveNum(50);
        // Its password is 龙. On each of the first two pages lie potions.
        serve("case 556, *_: self.send(556, self.lock)\n"
              "            case 555, way, word, _:\n"
              "                if word == '龙': self.lock = 0 if way == 5 else 1\n"
              "                self.send(555, self.lock)\n"
              "            case 552, page:\n"
              "                if page < 2: self.send(552, page, [(70 + page, 3203, *[0] * 4, 9, *[0] * 12)])\n"
              "                self.send(553, int(page < 2))\n"
              "            case _: pass",
              "self.lock = 2");
    }
    ~WarehouseTest() override { CObject_Bag::Release(); }

    CtrlRef cell(int n) { return warehouse.Ctrl("Static_WhereHouseGrid", Numbered{"Bag_Grid_"}[n]); }
    bool holds(int64_t id) // in the first cell
    {
        return comes([&] { return cell(1).Get<ATTR_PARAM_INT64>() == id; });
    }
    void swipe(float way) // over the things
    {
        const Vec from = cell(13).Control()->toDesign({37, 37});
        touch(Touch::Down, from.x, from.y);
        step();
        touch(Touch::Move, from.x + way, from.y);
        step();
        touch(Touch::Up, from.x + way, from.y);
        pass(0.05);
    }
    void enter(int tab, const char* password, const char* button)
    {
        const CtrlRef panel = lock.Ctrl(Numbered{"Static_Set"}[tab]);
        panel["Edit_Pass"].Caption(password);
        press(panel[button]);
    }

    CObject_PlayerMySelf hero;
    CUIState &warehouse = window(WND_WarehouseState), &lock = window(WND_WareHouseSetPass);
};

} // namespace

TEST_F(WarehouseTest, OpensWithItsPassword)
{
    ModItem()->Request_OpenWarehouse();
    ASSERT_TRUE(comes([&] { return lock.IsFormShow() && warehouse.IsFormShow(); }));
    settle();
    for (const char* part : {"Pic_Lock", "CD_GridActive"}) EXPECT_FALSE(cell(1)[part].Get<ATTR_VISIBLE>()) << part;
    enter(1, "", "Button_Define");
    EXPECT_EQ(notice(), "请输入密码");
    enter(1, "虎", "Button_Define");
    EXPECT_EQ(asked(), "556");
    EXPECT_EQ(asked(), "555, 1, '***', '***'"); // a locked one isn't asked for its things
    EXPECT_TRUE(comes([] { return AlertState()->IsFormShow(); }));
    EXPECT_EQ(notice(), "密码错误");
    for (int n = 0; n < 2; ++n) { // he has asked twice; the line is lost
        lock.Ctrl("Static_Set1", "Edit_Pass").Caption("龙");
        Reply(CMD_WarehouseGetLockState, 2);
        settle();
        EXPECT_EQ(lock.Ctrl("Static_Set1", "Edit_Pass").Caption(), "龙");
        ReleaseLineData();
    }
    enter(1, "龙", "Button_Define");
    EXPECT_TRUE(holds(70));
    EXPECT_EQ(cell(1)["Static_Num"].Caption(), "9");
    EXPECT_FALSE(lock.IsFormShow());

    press(warehouse.Ctrl("Button_Protect"));
    settle();
    press(lock.Ctrl("Button_SetPass4"));
    enter(4, "虎", "Button_Cancel");
    EXPECT_TRUE(comes([] { return AlertState()->IsFormShow(); }));
    EXPECT_EQ(notice(), "密码错误");
    enter(4, "龙", "Button_Cancel");
    EXPECT_TRUE(comes([&] { return lock.Ctrl("Static_Set2").Get<ATTR_VISIBLE>(); })); // to set a new one
    EXPECT_FALSE(lock.Ctrl("Button_SetPass1").Get<ATTR_ENABLED>());
    lock.OnClose();
    EXPECT_TRUE(warehouse.IsFormShow());
    Announce(UIEvent::AskAgain);
    settle();
    warehouse.OnClose();
    Reply(CMD_WarehouseGetLockState, 0);
    EXPECT_FALSE(warehouse.IsFormShow()) << "he has left";
    ModItem()->Request_OpenWarehouse();
    Open(WND_BagState);
    Reply(CMD_WarehouseGetLockState, 0);
    EXPECT_TRUE(IsShowing(WND_BagState) && !warehouse.IsFormShow()) << "he does something else by now";
}

TEST_F(WarehouseTest, APageThatIsRefusedChangesNothing)
{
    ModItem()->Request_HouseSetPassWord(5, "龙", "");
    ModItem()->Request_OpenWarehouse();
    EXPECT_TRUE(holds(70));
    swipe(-100);
    EXPECT_TRUE(holds(71));
    press(warehouse.Ctrl("Button_Page_3"));
    EXPECT_TRUE(comes([&] { return MsgBoxState()->IsFormShow(); }));
    settle();
    EXPECT_TRUE(TextIn(*MsgBoxState()->Ctrl("View_Msg").Control()).starts_with("你还未拥有VIP6特权"));
    MsgBoxState()->OnClose();
    settle();
    EXPECT_TRUE(warehouse.Ctrl("Button_Page_2").Get<ATTR_SELECTED>());
    EXPECT_TRUE(holds(71));

    for (const char* request : {"555, 5, '***', '***'", "556", "552, 0", "552, 1", "552, 2"})
        EXPECT_EQ(asked(), request);
    press(cell(1)["Button_Grid"]);
    settle();
    stage::Host::clock([now = stage::Host::nowMs()] { return (now + 2'000) * 1'000; });
    pass(0.1);
    stage::Host::clock(nullptr);
    EXPECT_TRUE(cell(1)["Ani_Grid"].Get<ATTR_ANI_PLAY>()) << "as long as he reads about it";
    press(window(WND_ToolTipState).Ctrl("Function", "Tooltip_Function_1"));
    EXPECT_EQ(asked(), "550, 1, 71");
    press(cell(1)["Button_Grid"]);
    press(cell(1)["Button_Grid"]);
    EXPECT_EQ(asked(), "550, 1, 71");
    EXPECT_EQ(cell(1)["Static_Num"].Caption(), "9"); // until the server has answered
    for (int taps = 0; taps < 2; ++taps) press(warehouse.Ctrl("Button_Active_Gird"));
    EXPECT_EQ(asked(), "533");
    press(warehouse.Ctrl("Button_Page_1"));
    EXPECT_EQ(asked(), "552, 0") << "more cells are paid for once he has seen the last ones";

    Open(WND_WarehouseState);
    EXPECT_EQ(asked(), "552, 0");
    AskAgain(); // after a lost line
    ModItem()->Request_OpenWarehouse();
    EXPECT_EQ(asked(), "556") << "it may be locked again";
}

TEST_F(WarehouseTest, AnAnswerCountsForItsPageAndItsVisit)
{
    auto& told = RoleData<WarehouseData>();
    auto& pages = RoleData<WarehousePages>();
    const auto answer = [](int page) {
        Reply(CMD_WareHouseGetItems, page, std::vector<ItemRow>{});
        Reply(CMD_ShowWarehouseResult, 1);
    };
    pages.asked = {0, 1, 2}; // the first one is never answered
    answer(1);
    EXPECT_EQ(told.page, 1);
    answer(2);
    EXPECT_EQ(told.page, 2);

    pages.asked = {3};
    warehouse.OnClose();
    answer(3);
    EXPECT_EQ(told.page, 0) << "where the next visit begins";
    pages.asked = {1};
    warehouse.OnClose(); // and that one is never answered
    pages.asked = {2};
    answer(2);
    EXPECT_EQ(told.page, 2);
}
