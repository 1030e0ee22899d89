#include "Engine/Base/Bits.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/UI/UITables.h"
#include "Tests/Support.h"

TEST(UITables, AMissingRowHasItsAnswer)
{
    CDataBaseSystem::ReLoadData(5242, "INT\tINT\nid\tvalue\n30\t2\n", "ClientGlobalParam.txt");
    CDataBaseSystem::ReLoadData(5252, "INT\tSTRING\tSTRING\nid\tpic\tcolor\n1\tNULL\t\n2\tb.png\t004\n3\tc.png\t005\n",
                                "Item_circle.txt");
    EXPECT_EQ(GetCirclePic(1) + GetCirclePic(2) + GetCirclePic(3) + GetCirclePic(0), "b.png");
    EXPECT_EQ(GetCircleColor(1) + GetCircleColor(2) + GetCircleColor(3), "003004003");
    EXPECT_EQ(GetBeadColor(1) + GetRoleAttrXml(1) + GetDescriptionString(-1) + GetPeerages(0), "003-1无");
}

TEST(UITables, BitsCountFromOne)
{
    int64_t wide = -1;
    for (const int n : {40, 0, 65}) SetBoolToInt64(wide, n, false);
    EXPECT_EQ(wide, ~(int64_t(1) << 39));
    int value = 0;
    for (const int n : {32, 0, 33}) SetBoolToInt(value, n, true);
    EXPECT_EQ(value, std::numeric_limits<int>::min());
    EXPECT_TRUE(GetBoolFromInt(value, 32) && IsTrue(value, 31) && IsTrue(value, 32));
    EXPECT_FALSE(GetBoolFromInt(value, 33) || IsTrue(value, 33) || IsTrue(value, -1) || GetBoolFromInt64(wide, 40));
}
