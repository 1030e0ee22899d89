#include "Engine/Base/PlatformHelper.h"

namespace {

using Codes = std::vector<int>;

TEST(Platform, ResultsWaitForTheNextFrameAndMayCauseMore)
{
    CPlatformHelper helper;
    Codes seen;
    for (int code : {1, 2, 11, 300})
        helper.regisiter(code, [&, code](StringMap& values) {
            seen.push_back(code);
            EXPECT_TRUE(values.empty());
            if (code == 1) helper.call("login");
        });
    helper.regisiter(300, nullptr); // changes nothing
    for (const char* command : {"pt", "checkupdate", "relogin", "server", ""}) helper.call(command);
    helper.callback(77, {{"nobody", "listens"}});
    helper.callback(300, {});
    EXPECT_EQ(seen, Codes());
    helper.TickProCallBackInfo();
    EXPECT_EQ(seen, Codes({1, 11, 300, 2}));
}

TEST(Platform, LastErrorIsRecordedWhenItIsOne)
{
    CPlatformHelper helper;
    const auto post = [&](const StringMap& values) {
        helper.callback(0, values);
        helper.TickProCallBackInfo();
        return CPlatformHelper::getLastErrorID();
    };
    EXPECT_EQ(post({{"3", "41"}}), 3);
    EXPECT_NE(CPlatformHelper::getLastErrorDesc().find("341"), std::string::npos);
    EXPECT_EQ(post({{"7", "1"}}), 3);
    EXPECT_EQ(post({{"1", "1"}, {"2", "2"}}), 3);
    CPlatformHelper::resetLastError();
    EXPECT_EQ(CPlatformHelper::getLastErrorDesc(), "");
}

TEST(Platform, ParametersAreAddedByTheCommandsName)
{
    CPlatformHelper helper;
    StringMap values{{"money", "6"}};
    EXPECT_TRUE(helper.getParam("pay", values));
    EXPECT_EQ(values.size(), 1u);
    helper.registerParamFunc("pay", [](StringMap& values) { return values["money"] += "0", false; });
    EXPECT_FALSE(helper.getParam("pay", values));
    EXPECT_EQ(values["money"], "60");
}

} // namespace
