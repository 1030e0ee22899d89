#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/UIValue.h"
#include "Engine/UI/Callbacks.h"
#include "Stage/Node.h"
#include "Tests/Support.h"

TEST(UIValue, ReadsAsItsOwnKindOnly)
{
    stage::Node node;
    EXPECT_EQ(SParam(int64_t(1) << 32 | 7).Int(), 7);
    EXPECT_EQ(SParam(-1).Int64(), -1);
    EXPECT_EQ(SParam(ASSET_LoggedIn).Int(), 11);
    EXPECT_TRUE(SParam(true).Bool());
    EXPECT_EQ(SParam(true).Int(), 0);
    EXPECT_EQ(SParam(5).stdString(), "");
    EXPECT_EQ(SParam("five").stdString(), "five");
    EXPECT_EQ(SParam(&node).Pointer<stage::Node>(), &node);
    EXPECT_EQ(SParam(&node).Pointer<stage::Motion>(), nullptr);
    EXPECT_FALSE(SParam(&node).IsEqual(&node));
    EXPECT_TRUE(SParam("a").IsEqual("a"));
    EXPECT_FALSE(SParam(1).IsEqual(int64_t(1)));
    EXPECT_TRUE(SParam().IsEqual({}));
}

TEST(UIValue, ARequestWithAnotherKindOfValueIsAnError)
{
    test::expectLog("WarehouseMoneyOp: a value of the wrong kind");
    EventManager()->SetGameEvent(REQUEST_WarehouseMoneyOp, 1, true, 5);
}

TEST(UICallBack, ParametersReadTheirValues)
{
    static std::string heard;
    const CCallBack split = [](int64_t item, const Answer<std::string>& typed) {
        heard = std::to_string(item) + " " + typed.value;
        return 1;
    };
    EXPECT_EQ(split(int64_t(1) << 40, 2, 3, "7").Int(), 1);
    EXPECT_EQ(heard, "1099511627776 7");
    split("no number", 2, 3, 4);
    EXPECT_EQ(heard, "0 ");
    const CCallBack tick = [](Answer<bool> ticked) { heard = ticked ? "ticked" : "not"; };
    EXPECT_EQ(tick(0, 0, 0, true).Int(), 0);
    EXPECT_EQ(heard, "ticked");
    EXPECT_EQ(G_UICallBackFunc("OnFindFaction"), &Callbacks::OnFindFaction);
    for (const char* name : {"", "onFindFaction", "OnFindFaction "}) EXPECT_EQ(G_UICallBackFunc(name), nullptr);
}
