#include "ClientNet/Source/Wire.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Messages.h"
#include "Tests/Support.h"

namespace {

struct Row {
    int id = 0;
    std::string name;
    std::vector<int64_t> items;
    int behind = 5; // the last column

    bool operator==(const Row&) const = default;
};

class WireTest : public testing::Test {
protected:
    WireTest() { StartModules(); }
    FLASH_MSG m_Message;
};

} // namespace

TEST_F(WireTest, WhatIsWrittenIsReadAgain)
{
    const std::vector<Row> rows{{1, "木剑", {7, 8}}, {2, "", {}}};
    constexpr auto format = "%b%t%d%l%f%F%s%m%[%d%s%[%l]]%d";
    ASSERT_EQ(m_Message.SetCMD(CMD_Login, format, uint8_t(200), short(-300), -7, int64_t(1) << 40, 0.5f, 0.1, "阿木",
                               Blob("\0\xff", 2), rows, true),
              1);
    EXPECT_EQ(m_Message.TotalSize(), 24 + Parameters(m_Message).size());

    int byte = 0, number = 0, last = 0; // a value may widen
    int64_t small = 0, big = 0;
    double real = 0, doubled = 0;
    std::string name;
    Blob bytes;
    std::vector<Row> read;
    EXPECT_EQ(m_Message.GetCMD(format, &byte, &small, &number, &big, &real, &doubled, &name, &bytes, &read, &last), 1);
    EXPECT_EQ(std::tuple(byte, small, number, big, real, doubled),
              std::tuple(200, -300, -7, int64_t(1) << 40, 0.5, 0.1));
    EXPECT_EQ(std::tuple(name, std::string(bytes), last), std::tuple("阿木", std::string("\0\xff", 2), 1));
    EXPECT_EQ(read, rows);
}

TEST_F(WireTest, SmallestAndLongest)
{
    EXPECT_EQ(m_Message.SetCMD(CMD_Login, ""), 1);
    EXPECT_EQ(m_Message.TotalSize(), 24);
    const char* none = nullptr;
    CJSON empty;
    EXPECT_EQ(m_Message.SetCMD(CMD_Login, "%s%s%m%[%d]", none, "abcd", Blob(), &empty), 1);
    EXPECT_EQ(Parameters(m_Message), Bytes(0, 0, 4) + "abcd" + Bytes(0, 0, 0, 0));
    EXPECT_EQ(m_Message.SetCMD(CMD_Login, "%s", std::string(20479, 'a')), 1);

    test::expectLog("FlashMsg Value Size Error,Please Check Param , MsgID:1");
    test::expectLog("发送包长度小于0 pFormat[%s]");
    FLASH_MSG refused;
    EXPECT_EQ(refused.SetCMD(CMD_Login, "%s", std::string(20480, 'a')), 0);
    EXPECT_FALSE(refused.HasData());
}

// A message with one wrong value doesn't go out at all.
TEST_F(WireTest, WrongValuesAreNotSent)
{
    const auto rows = [](auto... values) {
        auto list = std::make_unique<CJSON>();
        list->AddArray(JSON_ARRAY());
        ((*list)[0]->Append(values), ...);
        return list;
    };
    struct Case {
        const char* format;
        std::unique_ptr<CJSON> rows;
        const char* log;
    };
    const Case cases[] = {
        {"%[%d%d]", rows(1), "Json Array Value Error,Please Check Param , MsgID:1"},
        {"%[%d%d]", rows(1, int64_t(2)), "Json Array Type Error,Please Check Param , MsgID:1"},
        {"%[%b]", rows(1), "Json Array Type B or b Error,Please Check Param , MsgID:1"},
        {"%[%x]", rows(1), "Json Type Error,Please Check Param , MsgID:1"},
        {"%[d]", rows(1), "Json Format Type Error,Please Check Param , MsgID:1"},
        {"%[%d]", nullptr, "Json Print Value Size Error,Please Check Param , MsgID:1"},
        {"%[%d]%d", rows(1), "FlashMsg Value Size Error,Please Check Param , MsgID:1"},
        {"list", rows(1), "消息参数匹配错误,不是正确格式 list"},
        {nullptr, rows(1), "没有消息格式 消息ID = 1"},
    };
    test::expectLog("发送包长度小于0 pFormat");
    for (const Case& wrong : cases) {
        SCOPED_TRACE(wrong.log);
        test::expectLog(wrong.log);
        EXPECT_EQ(m_Message.SetCMD(CMD_Login, wrong.format, wrong.rows.get()), 0);
    }
    EXPECT_EQ(m_Message.SetCMD(CMD_Login, "%[%d]", rows(1, 2, 3).get()), 1) << "values behind the letters stay here";
}

TEST_F(WireTest, LiesAreNotBelieved)
{
    struct Case {
        const char* format;
        std::string bytes;
        const char* log;
    };
    const std::string text(20480, 'a');
    const Case cases[] = {
        {"%[%d]", Bytes(INT_MAX, 1), "Json Value Size Error,Please Check Param , MsgID:1"},
        {"%[%d]", Bytes(-1, 1), "Json Value Size Error,Please Check Param , MsgID:1"},
        {"%[%l%[%d]]", Bytes(2, 1, 0, 0, 1, 0), "Json Value Size Error,Please Check Param , MsgID:1"},
        {"%[%s]", Bytes(1, -1, 0, 0), "Json Value Size Error,Please Check Param , MsgID:1"},
        {"%[%s]", Bytes(1, 8, 0, 0), "Json Value Size Error,Please Check Param , MsgID:1"},
        {"%[%s]", Bytes(1, 4096) + text, "Json Value Size Error,Please Check Param , MsgID:1"},
        {"%[%m]", Bytes(1, 0, 0), "从消息包中解析参数严重错误，不匹配的格式"},
        {"%[%d]", "abc", "FlashMsg Value Size Error,Please Check Param , MsgID:1"},
        {"%s", Bytes(1), "FlashMsg Value Type Error,Please Check Param , MsgID:1"},
    };
    for (const Case& lie : cases) {
        SCOPED_TRACE(lie.format);
        test::expectLog(lie.log);
        CJSON rows;
        EXPECT_EQ(Arrived(0, 0, 1, lie.bytes).GetCMD(lie.format, &rows), 0);
    }
    std::string read;
    EXPECT_EQ(Arrived(0, 0, 1, Bytes(20480) + text + Bytes(0)).GetCMD("%s", &read), 0);

    CJSON rows;
    EXPECT_EQ(Arrived(0, 0, 1, Bytes(INT_MAX)).GetCMD("%[]", &rows), 1) << "without letters there are no rows";
    EXPECT_EQ(rows.ArrayCount(), 0);
}

TEST_F(WireTest, MessagesWithoutAPacket)
{
    test::expectLog("消息取包接收参数时，分配的无效的数据段!");
    EXPECT_EQ(m_Message.GetCMD(""), 0);
    test::expectLog("时，无效的数据段!");
    EXPECT_EQ(std::tuple(m_Message.ModuleID(), m_Message.FuncID(), m_Message.GetMsgID(), m_Message.TotalSize()),
              std::tuple(255, 255, -1, 4));

    test::expectLog("读取消息时，参数内存长度小于0");
    Arrived tiny(0, 0, 1, "");
    tiny.SetSize(19);
    EXPECT_EQ(tiny.GetCMD(""), 0);
}

TEST_F(WireTest, TreesKeepWhatTheyWereGiven)
{
    CJSON_VALUE value;
    EXPECT_TRUE(value.IsType(-1));
    value.WriteInt(-2);
    EXPECT_EQ(value.ReadShort(), -2) << "as another number";
    EXPECT_EQ(std::tuple(value.ReadString(), value.ReadJson()), std::tuple("", nullptr));
    test::expectLog("当前长度 :4096  最大长度允许 :4096");
    value.WriteString(std::string(4096, 'a'));
    EXPECT_EQ(std::tuple(value.Type(), value.ReadString()), std::tuple(CJSON_VALUE::String, ""));

    CJSON rows;
    rows.AddArray(JSON_ARRAY());
    rows.AddArray(nullptr);
    test::expectLog("json数据 越界范围，访问范围 :0~0 , 实际范围下标 :1");
    EXPECT_EQ(rows[1], nullptr);
    test::expectLog("json 数组 越界范围，访问范围 :0~-1 , 实际范围下标 :-1");
    EXPECT_EQ((*rows[0])[-1], nullptr);
}

TEST_F(WireTest, RecordsByNameAndAsRows)
{
    strSetSbkPostion tax;
    CJSONMSG fields(tax);
    EXPECT_EQ(fields.FormatChar(), "%d%[%d%s%d]");
    EXPECT_EQ(fields.writeIntByVarName("nCmd", 54), 1);
    EXPECT_EQ(fields.writeLongByVarName("nCmd", 54), 0) << "of another type";
    EXPECT_EQ(fields.writeIntByVarName("nTax", 54), 0);
    for (int i = 0; i < 11; ++i) EXPECT_EQ(fields.writeStringByVarName("szParam", "沙巴"), 1);
    EXPECT_EQ(std::tuple(tax.nCmd, tax.szParam.size()), std::tuple(54, 66u));
    const auto row = fields.FormatToJsonArray();
    EXPECT_EQ((*row)[1]->ReadString(), tax.szParam.substr(0, 63)) << "what the server takes, in whole characters";

    CJSON_ARRAY other;
    other.Append(1), other.Append("a");
    EXPECT_EQ(fields.DeFormat(other), 0);
    EXPECT_EQ(tax.nCmd, 54) << "a value too few: nothing is stored";
    other.Append(int64_t(3));
    EXPECT_EQ(fields.DeFormat(other), 0);
    EXPECT_EQ(std::tuple(tax.nCmd, tax.szParam, tax.nParam), std::tuple(1, "a", 0)) << "what stands before the misfit";

    strPataInitData tower;
    auto* floor = reinterpret_cast<strPataFbInfo*>(CJSONMSG(tower).AppendArrayElement("arrfbInfo"));
    ASSERT_EQ(floor, &tower.arrfbInfo.front());
    EXPECT_EQ(CJSONMSG(tower).AppendArrayElement("nMyRank"), 0);

    strRequestSBKInfo question;
    EXPECT_EQ(CJSONMSG(question).SetTo(m_Message), 1);
    EXPECT_EQ(Parameters(m_Message), Bytes(13, 0));
}

TEST_F(WireTest, ATextOfARecordIsAsLongAsOnTheWire)
{
    std::string gbk; // 2,000 characters: 4,000 bytes there, 6,000 here
    for (int i = 0; i < 2000; ++i) gbk += "\xC0\xC7";
    strMonsterNearSay said;
    const std::string row = Bytes(int64_t(3001)) + Bytes(int(gbk.size())) + gbk + Bytes(0);
    EXPECT_EQ(CJSONMSG(said).GetFrom(Arrived(0, 0, CMD_NetMsg, Bytes(strMonsterNearSay::m_ID, 1) + row)), 1);
    EXPECT_EQ(said.szContent.size(), 6000u);
}
