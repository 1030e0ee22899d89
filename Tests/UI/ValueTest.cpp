#include "Engine/UI/UIValue.h"
#include "Stage/Node.h"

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
