#include "ClientNet/Source/CommandTable.h"

#include "ClientNet/Source/JsonRecords.h"
#include "Messages.h"
#include "Stage/Host.h"
#include "Tests/Support.h"

namespace {

struct Wolf {
    int hp = 60;
};
struct Player {
    int64_t exp = 0;
};
Wolf wolf;
Player* player = nullptr;

} // namespace

template <> struct Found<Wolf> {
    static Wolf* Get(int64_t id) { return id == 3001 ? &wolf : nullptr; }
};
template <> struct Found<Player> {
    static Player* Get() { return player; }
};

namespace {

struct Item {
    int id = 0;
    std::string name;
    int count = 1; // without a column
};
struct Sale {
    std::string buyer;
    std::vector<Item> items;
};

std::string said;
void Say(std::string_view text) { said.append(text).append(" "); }
std::string Said() { return std::exchange(said, ""); }

void Handle_Hit(Wolf& hit, int64_t damage) { hit.hp -= damage; }
void Handle_Exp(int64_t exp, Player& own) { own.exp = exp; }
void Handle_Sales(Skip, Skip, const std::vector<Sale>& sales, std::vector<std::string> names)
{
    for (const Sale& sale : sales) {
        for (const Item& item : sale.items) Say(sale.buyer + ":" + std::to_string(item.count) + item.name);
    }
    for (const std::string& name : names) Say(name);
}
void Handle_Voice(std::string_view text, Blob voice) { Say(text), Say(voice); }
void Handle_Whole(const Item& item) { Say(item.name + std::to_string(item.count)); }
void Handle_Raw(FLASH_MSG* message) { Say(std::to_string(message->Size())); }
void Handle_Throws() { throw std::runtime_error("a mistake"); }
void Handle_ThrowsAnything() { throw 1; }
void HandleSignUp(const strSignUpGuildWar& record) { Say(std::to_string(record.nCmd)); }

constexpr CMD Sample(int number) { return CMD(60000 + number); }

constexpr SCmd kCmds[] = {
    {Sample(1), 1, On<Handle_Hit>, "", "%l%d"},
    {Sample(2), 2, On<Handle_Exp>, "%l%[%d%s]%s%m", "%d"},
    {Sample(3), 3, On<Handle_Sales>, "", "%[%d%[%s]]%s%[%s%[%d%s]]%[%s]"},
    {Sample(4), 4, On<Handle_Voice>, "", "%s%m", SENT::Freely, Coding::GBK},
    {Sample(5), 5, On<Handle_Whole>, "", "%d%s%d"},
    {Sample(6), 6, On<Handle_Raw>, "", "%d"},
    {Sample(7), 7, On<Handle_Throws>, "", ""},
    {Sample(8), 8, On<Handle_ThrowsAnything>, "", ""},
    {Sample(9), 9, Ignored, "", "%d"},
    {Sample(10), 1, On<Handle_Throws>, "", ""}, // the first handler of a function stays
    {Record<strSignUpGuildWar>, On<HandleSignUp>},
    {Sample(11), 11, On<HandleSignUp>, "", "%d"},
};
template <CMD Id> constexpr CSend<kCmds, Id> Send;

// What doesn't compile.
template <auto Handler> constexpr auto Takes = HandlerOf<Handler>::Fits;
static_assert(!Takes<Handle_Hit>("%l%d%d"), "a value too many");
static_assert(!Takes<Handle_Hit>("%l"), "a value too few");
static_assert(!Takes<Handle_Hit>("%s%d"), "another type");
static_assert(!Takes<Handle_Whole>("%l%s%d"), "a number that would narrow");
static_assert(!Takes<Handle_Whole>("%d%s"), "fewer values than the struct's members");
static_assert(!Takes<Handle_Sales>("%d%d%[%s%[%d%s%d%d]]%[%s]"), "more columns than members");
struct Views {
    std::string_view name;
};
static_assert(!Takes<HandleSignUp>("%d%d") && !Takes<HandleSignUp>(""), "other values than the record's");
static_assert(!After<Way::In, std::vector<Views>>("%[%s]"), "a view would outlive its message");
template <class... V>
concept Sends = requires(V... values) { Send<Sample(2)>(values...); };
static_assert(Sends<int, std::vector<Item>, const char*, Blob>, "a number may widen, members may be left over");
static_assert(!Sends<double, std::vector<Item>, const char*, Blob>);
static_assert(!Sends<int, std::vector<Item>, const char*>);

class CommandTableTest : public testing::Test {
protected:
    CommandTableTest()
    {
        static const CFeature feature(MODULE(200), kCmds);
        static const bool started =
            (test::expectLog("function 1 of module 200 has two handlers"), StartModules(), true);
        (void)started;
    }
    static int Arrives(int function, const std::string& parameters)
    {
        Arrived message(200, function, Sample(function), parameters);
        return BaseModuleMgr()->OnCMD(&message) != 0;
    }
};

std::string Coded(std::string text) // as a "%s"
{
    const int length = text.size();
    text.resize((length & ~3) + 4);
    return Bytes(length) + text;
}

} // namespace

static const test::Alone alone("CommandTableTest");

TEST_F(CommandTableTest, RepliesReachTheirHandlersAsValues)
{
    EXPECT_EQ(Arrives(1, Bytes(int64_t(3001), 25)), 1);
    EXPECT_EQ(wolf.hp, 35);
    Arrives(1, Bytes(int64_t(3002), 25));
    EXPECT_EQ(wolf.hp, 35) << "without its object a handler isn't called";

    Arrives(2, Bytes(7));
    Player own;
    player = &own;
    Arrives(2, Bytes(7));
    player = nullptr;
    EXPECT_EQ(own.exp, 7);

    const std::string skipped = Bytes(1, 5, 2) + Coded("a") + Coded("bcde") + Coded("unread");
    const std::string sales = Bytes(1) + Coded("阿木") + Bytes(2, 1) + Coded("剑") + Bytes(2) + Coded("刀");
    const std::string names = Bytes(2) + Coded("x") + Coded("y");
    Arrives(3, skipped + sales + names);
    EXPECT_EQ(Said(), "阿木:1剑 阿木:1刀 x y ");

    Arrives(4, Coded("\xd5\xbd\xca\xbf") + Coded("\xff"));
    EXPECT_EQ(Said(), "战士 \xff ");
    Arrives(5, Bytes(1) + Coded("剑") + Bytes(3));
    EXPECT_EQ(Said(), "剑3 ");
    Arrives(6, "abc");
    EXPECT_EQ(Said(), "23 ");
}

TEST_F(CommandTableTest, ABrokenReplyReachesNobody)
{
    test::expectLog("Json Value Size Error,Please Check Param , MsgID:60003");
    test::expectLog("FlashMsg Value Size Error,Please Check Param , MsgID:60005");
    Arrives(3, Bytes(0) + Coded("") + Bytes(1) + Coded("阿木") + Bytes(2, 1) + Coded("剑") + Bytes(2));
    Arrives(5, Bytes(1) + Coded("剑"));
    EXPECT_EQ(Said(), "");
}

TEST_F(CommandTableTest, MessagesWithoutAWorkingHandler)
{
    stage::Host::folders("", test::folder()); // where its times are written
    test::expectLog("the handler of command 60007 has failed: a mistake");
    test::expectLog("the handler of command 60008 has failed: unknown");
    for (const int throws : {7, 8}) EXPECT_EQ(Arrives(throws, ""), 0) << "an exception costs its message";
    EXPECT_EQ(Arrives(9, Bytes(1)), 0);
    EXPECT_EQ(Arrives(99, ""), 0);
    EXPECT_EQ(BaseModuleMgr()->OnCMD(nullptr), 0);
    EXPECT_EQ(Arrives(6, ""), 1) << "the next one is handled";
}

TEST_F(CommandTableTest, DeclarationsAreChecked)
{
    const std::string tooLong(256, 'a');
    const FLASH_CMD_INFO good{.command = 1, .request = "%d"}, bad{.command = 2, .response = tooLong.c_str()};
    CClientCmdHeadMgr commands;
    EXPECT_EQ(commands.RegistClientPacketCMD(1, good), 1);
    test::expectLog("重复注册消息，请检查注册消息id:1");
    EXPECT_EQ(commands.RegistClientPacketCMD(1, {.command = 1, .request = "%s"}), 0);
    EXPECT_STREQ(commands.Find(1)->request, "%d");
    test::expectLog("the format of command 2 is too long");
    EXPECT_EQ(commands.RegistClientPacketCMD(2, bad), 0);
    test::expectLog("超过消息最大或无效范围，请检查注册消息id:65536");
    EXPECT_EQ(commands.RegistClientPacketCMD(65536, good), 0);

    test::expectLog("此消息没有注册，请检查消息id:59999，请务必注册此消息!");
    EXPECT_EQ(GetAction(59999), -1);
    test::expectLog("超过消息最大或无效范围，请检查消息id:65536");
    EXPECT_EQ(GetClientRequest(65536), nullptr);
}

TEST_F(CommandTableTest, RecordsReachTheirHandlers)
{
    const auto arrives = [](const std::string& parameters) {
        Arrived message(255, 0, CMD_NetMsg, parameters);
        return BaseModuleMgr()->OnCMD(&message);
    };
    EXPECT_EQ(arrives(Bytes(strSignUpGuildWar::m_ID, 1, 30)), Record<strSignUpGuildWar>) << "windows hear which";
    EXPECT_EQ(Said(), "30 ");
    arrives(Bytes(strSignUpGuildWar::m_ID, 0));
    EXPECT_EQ(Said(), "0 ") << "without a row all fields are zero";
    Arrives(11, Bytes(40));
    EXPECT_EQ(Said(), "40 ") << "the same values as a command";
    arrives(Bytes(strBuff::m_ID, 1, 30));
    arrives(Bytes(102, 1, 30));
    test::expectLog("Json Value Size Error,Please Check Param , MsgID:65280");
    arrives(Bytes(strSignUpGuildWar::m_ID, 1));
    EXPECT_EQ(Said(), "");
}
