#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/SelectIO.h"
#include "Game/GameModule/ModPlayer.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/LocalServer/GameServer.h"
#include "Tests/Support.h"

#include <arpa/inet.h>
#include <filesystem>
#include <future>
#include <linux/sockios.h>
#include <sys/ioctl.h>
#include <sys/resource.h>

using namespace std::chrono_literals;

namespace {

template <class Happened> bool Comes(Happened happened)
{
    return test::until(happened, [] {});
}

size_t Entries(const char* folder)
{
    const std::filesystem::directory_iterator entries(folder);
    return std::distance(begin(entries), end(entries));
}

struct FreeMessage {
    void operator()(FLASH_MSG* message) const { g_FreeClientMsg(message); }
};

// The text of the next notice (147), or of whatever else comes.
std::string Notice()
{
    std::unique_ptr<FLASH_MSG, FreeMessage> message;
    if (!Comes([&] { return message.reset(BaseModuleMgr()->GetFlashMsg()), message != nullptr; })) return "nothing";
    if (message->GetMsgID() != 147) return "command " + std::to_string(message->GetMsgID());
    return message->Data() + 4;
}

int EnterGame() { return ModPlayer()->Request_EnterGame(1, 2); }

class ConnectionTest : public testing::Test {
protected:
    ConnectionTest()
    {
        StartModules();
        EXPECT_EQ(Net()->Begin(), 1);
    }
    ~ConnectionTest() override
    {
        Net()->End();
        BaseModuleMgr()->ClearFlashMsg();
    }
};

} // namespace

TEST_F(ConnectionTest, RequestsAndRepliesGoThrough)
{
    GameServer server(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        match request:
            case 3, 1, 2: self.send(147, '你好')
            case 1553, _, _, voice: self.send(147, f'{len(voice)} bytes')
)");
    EXPECT_EQ(EnterGame(), -1); // not connected yet
    const int socket = Net()->Connect("127.0.0.1", server.Port());
    EXPECT_EQ(Net()->Socket(), socket);
    EXPECT_EQ(Net()->IP(socket), "127.0.0.1");
    EXPECT_EQ(EnterGame(), 32);
    EXPECT_EQ(server.Received(), "3, 1, 2");
    EXPECT_EQ(Notice(), "你好");

    constexpr int longest = 19'455;
    Arrived voice(6, 17, CMD_VoiceChat, Bytes(0, 0, 0, longest) + std::string(longest, 'v') + '\0');
    EXPECT_GT(Net()->SendCmdMsg(&voice), 0);
    EXPECT_EQ(Notice(), "19455 bytes");

    Net()->ShutDown();
    EXPECT_EQ(Net()->Socket(), -1);
    EXPECT_TRUE(SOCKET_BREAK_FLAG) << "also for a close that the client asks for";
    EXPECT_EQ(EnterGame(), -1);
}

TEST_F(ConnectionTest, MessagesAreFoundInBytesOfAnyPace)
{
    GameServer server(R"(
from GameServer import *
whole = packet(147, '一') + packet(147, '') + packet(147, '三' * 5000)
class Script(Player):
    def connected(self):
        for at in range(80): self.later(at / 1000, self.write, whole[at:at + 1])
        self.later(0.1, self.write, whole[80:] + whole)
)");
    Net()->Connect("127.0.0.1", server.Port());
    std::string third;
    for (int i = 0; i < 5000; ++i) third += "三";
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(Notice(), "一");
        EXPECT_EQ(Notice(), "");
        EXPECT_EQ(Notice(), third);
    }
}

TEST_F(ConnectionTest, ALineThatDiesWithoutAWordIsLost)
{
    GameServer server(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request):
        self.vanish()
        print('gone')
)");
    Net()->SocketLayer()->SetPace({.silence = 500ms});
    Net()->Connect("127.0.0.1", server.Port());
    EnterGame();
    EXPECT_EQ(server.Received(), "3, 1, 2");
    EXPECT_EQ(server.Received(), "gone");
    EnterGame();
    EXPECT_TRUE(Comes([] { return SOCKET_BREAK_FLAG.load(); }));
}

TEST_F(ConnectionTest, AThousandLostConnectionsLeaveNothingBehind)
{
    GameServer server(R"(
from GameServer import *
class Script(Player):
    count = 0
    def connected(self):
        notice = packet(147, '再见')
        self.write([b'', notice[:20], notice, notice + notice[:3]][Script.count % 4])
        if Script.count % 4 < 3: self.cut()
        Script.count += 1
)");
    const auto count = [] { return std::pair(Entries("/proc/self/fd"), Entries("/proc/self/task")); };
    const auto before = count();
    for (int i = 0; i < 1000; ++i) {
        ASSERT_NE(Net()->Connect("127.0.0.1", server.Port()), -1);
        if (i % 4 == 3) {
            ASSERT_EQ(Notice(), "再见");
            Net()->ShutDown();
        }
        ASSERT_TRUE(Comes([] { return EnterGame(), SOCKET_BREAK_FLAG.exchange(false); }));
        while (BaseModuleMgr()->GetFlagMsgCount()) ASSERT_EQ(Notice(), "再见");
        ASSERT_FALSE(SOCKET_BREAK_FLAG) << "a loss is told once";
    }
    EXPECT_TRUE(Comes([&] { return count() == before; }));
}

TEST_F(ConnectionTest, LyingLengthsCostTheirConnectionAtMost)
{
    struct Case {
        const char* bytes;
        const char* log;
        bool lost;
    };
    const Case cases[] = {
        {"bytes(4)", "a message of 4 bytes", false},
        {"(19).to_bytes(4, 'little') + bytes(19)", "a message of 23 bytes", false},
        {"(65532).to_bytes(4, 'little')", "NULL == pPacket->m_pParam", true},
        {"(65535).to_bytes(4, 'little')", "NULL == pPacket->m_pParam", true},
        {"(65564).to_bytes(4, 'little') + packet(147, '')[4:]", nullptr, false}, // only the low 16 bits count
    };
    for (const Case& lie : cases) {
        SCOPED_TRACE(lie.bytes);
        if (lie.log) test::expectLog(lie.log);
        GameServer server(
            std::string("from GameServer import *\nclass Script(Player):\n    def connected(self): self.write(") +
            lie.bytes + " + packet(147, 'whole'))");
        Net()->Connect("127.0.0.1", server.Port());
        if (lie.lost) {
            EXPECT_TRUE(Comes([] { return SOCKET_BREAK_FLAG.load(); }));
            EXPECT_EQ(BaseModuleMgr()->GetFlagMsgCount(), 0u);
            continue;
        }
        if (!lie.log) EXPECT_EQ(Notice().size(), 0u);
        EXPECT_EQ(Notice(), "whole");
        Net()->ShutDown();
    }
}

TEST_F(ConnectionTest, AFloodEmptiesOnlyWhatMayBeLost)
{
    GameServer server(R"(
from GameServer import *
class Script(Player):
    def connected(self):
        step, notices = packet(288, 0, 0, 0, 0), [packet(147, str(i)) for i in range(20000)]
        self.write(step * 700 + b''.join(notices) + step * 801)
    def answer(self, *request): self.send(288, 0, 0, 0, 0)
)");
    Net()->Connect("127.0.0.1", server.Port());
    for (int i = 0; i < 20'000; ++i) ASSERT_EQ(Notice(), std::to_string(i));
    EXPECT_TRUE(Comes([] { return BaseModuleMgr()->GetFlashDelayMsgCount() == 1501; }));
    EnterGame();
    EXPECT_TRUE(Comes([] { return BaseModuleMgr()->GetFlashDelayMsgCount() == 1; }));
}

TEST_F(ConnectionTest, GarbageHarmsNobody)
{
    test::expectLog("");
    GameServer server(R"(
from GameServer import *
import random
class Script(Player):
    first = True
    def connected(self):
        if Script.first: self.write(random.Random(1).randbytes(1 << 20))
        Script.first = False
        self.send(147, 'sober again')
)");
    Net()->Connect("127.0.0.1", server.Port());
    EXPECT_TRUE(Comes([] { return SOCKET_BREAK_FLAG || Net()->BytesReceived() >= 1 << 20; }));
    Net()->ShutDown();
    BaseModuleMgr()->ClearFlashMsg();
    Net()->Connect("127.0.0.1", server.Port());
    EXPECT_EQ(Notice(), "sober again");
}

TEST_F(ConnectionTest, SocketNumbersMayBeHigh)
{
    rlimit limit;
    getrlimit(RLIMIT_NOFILE, &limit);
    const rlimit more{std::min<rlim_t>(limit.rlim_max, 4096), limit.rlim_max};
    ASSERT_EQ(setrlimit(RLIMIT_NOFILE, &more), 0);
    std::vector<std::unique_ptr<FILE, int (*)(FILE*)>> files;
    for (int i = 0; i < 1100; ++i) files.emplace_back(fopen("/dev/null", "r"), fclose);
    GameServer server(R"(
from GameServer import *
class Script(Player):
    def answer(self, *request): self.send(147, '你好')
)");
    EXPECT_GT(Net()->Connect("127.0.0.1", server.Port()), 1100);
    EnterGame();
    EXPECT_EQ(Notice(), "你好");
}

namespace {

// The other end of a connection, without a game.
class Peer : public CGameNet {
public:
    ~Peer() override { End(); }
    void Accept(int socket) override { m_Socket = socket; }
    void Break(int) override { ++m_Lost; }
    void OnNoBlockConnect(int) override { m_Connected = true; }
    int Recv(int, const char* bytes, int length) override
    {
        std::lock_guard lock(m_Lock);
        m_Read.append(bytes, length);
        return length;
    }
    std::string Read()
    {
        std::lock_guard lock(m_Lock);
        return m_Read;
    }

    std::atomic<int> m_Socket = -1, m_Lost = 0;
    std::atomic<bool> m_Connected = false;

private:
    std::mutex m_Lock;
    std::string m_Read;
};

// A socket that so many and one more may wait at.
int Listen(int most, int& port)
{
    const int listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in here{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    socklen_t size = sizeof here;
    EXPECT_EQ(bind(listener, reinterpret_cast<sockaddr*>(&here), size), 0);
    EXPECT_EQ(listen(listener, most), 0);
    getsockname(listener, reinterpret_cast<sockaddr*>(&here), &size);
    port = ntohs(here.sin_port);
    return listener;
}

} // namespace

TEST(SelectIOTest, TwoLayersTalkAndAStrangerFindsNoRoom)
{
    test::expectLog(" has used!");
    Peer here, there, stranger;
    int port = 20'000 + getpid() % 10'000;
    while (!there.Begin({.port = port, .slots = 1})) ++port; // another program may listen there
    ASSERT_EQ(here.Begin(), 1);
    const int socket = here.NonblockConnect("127.0.0.1", port);
    EXPECT_TRUE(Comes([&] { return here.m_Connected && there.m_Connected; }));
    here.SendBuff(socket, "ping", 4);
    there.SendBuff(there.m_Socket, "pong", 4);
    EXPECT_TRUE(Comes([&] { return here.Read() == "pong" && there.Read() == "ping"; }));

    EXPECT_EQ(stranger.Begin({.port = port}), 0);
    test::expectLog("连接时，得不到空闲IOKEY");
    ASSERT_EQ(stranger.Begin(), 1);
    const bool refusedAtOnce = stranger.Connect("127.0.0.1", port) == -1; // the end may come before the connection
    EXPECT_TRUE(refusedAtOnce || Comes([&] { return stranger.m_Lost == 1; }));

    there.End();
    EXPECT_EQ(there.m_Lost, 1);
    EXPECT_TRUE(Comes([&] { return here.m_Lost == 1; }));
    constexpr int nobody = 1;
    EXPECT_NE(here.NonblockConnect("127.0.0.1", nobody), -1);
    EXPECT_TRUE(Comes([&] { return here.m_Lost == 2; }));
    EXPECT_EQ(here.Connect("127.0.0.1", nobody), -1);
    EXPECT_EQ(here.Connect("nowhere", nobody), -1);
}

// A phone's battery pays for each time that a thread wakes, and on a slow line a second packet waits for the first
// one's answer.
TEST(SelectIOTest, RestsUntilThereIsWorkAndSendsAFrameInOnePacket)
{
    int port;
    const int listener = Listen(1, port);
    Peer here;
    ASSERT_EQ(here.Begin(), 1);
    const int line = here.Connect("127.0.0.1", port), there = accept(listener, nullptr, nullptr);
    const auto wakes = [] {
        rusage usage;
        getrusage(RUSAGE_SELF, &usage);
        return usage.ru_nvcsw;
    };
    EXPECT_TRUE(Comes([&] {
        const auto before = wakes();
        std::this_thread::sleep_for(200ms);
        return wakes() - before < 10;
    }));

    here.SocketLayer()->SetPace({.sendPeriod = 300ms});
    here.SendBuff(line, "one ", 4);
    std::this_thread::sleep_for(5ms);
    here.SendBuff(line, "frame", 5);
    char heard[20];
    ssize_t count = 0;
    ASSERT_TRUE(Comes([&] { return (count = recv(there, heard, sizeof heard, MSG_DONTWAIT)) > 0; }));
    EXPECT_EQ(std::string(heard, count), "one frame");
    here.End();
    close(there);
    close(listener);
}

TEST(SelectIOTest, DoesNotBeginWhereNoFileIsLeft)
{
    test::expectLog("failed to eventfd");
    rlimit limit;
    getrlimit(RLIMIT_NOFILE, &limit);
    const rlimit none{0, limit.rlim_max};
    ASSERT_EQ(setrlimit(RLIMIT_NOFILE, &none), 0);
    Peer here;
    EXPECT_EQ(here.Begin(), 0) << "its threads would rest for ever";
    setrlimit(RLIMIT_NOFILE, &limit);
}

TEST(SelectIOTest, TheEndWaitsUntilTheLastWordsAreHeard)
{
    int port;
    const int listener = Listen(1, port), least = 1;
    setsockopt(listener, SOL_SOCKET, SO_RCVBUF, &least, sizeof least);
    Peer here;
    ASSERT_EQ(here.Begin(), 1);
    const int line = here.Connect("127.0.0.1", port), there = accept(listener, nullptr, nullptr);
    const std::string mine(10'000, 'm'); // more than there is room for, until someone reads
    here.SendBuff(line, mine.data(), mine.size());
    int bytes = 0;
    ASSERT_TRUE(Comes([&] { return ioctl(line, SIOCOUTQ, &bytes) == 0 && bytes > 0; }));
    auto heard = std::async(std::launch::async, [&] {
        std::this_thread::sleep_for(100ms);
        std::string all(mine.size() + 5, 0);
        return recv(there, all.data(), all.size(), MSG_WAITALL);
    });
    std::this_thread::sleep_for(20ms); // the sending thread rests again
    here.SendBuff(line, "yours", 5);
    here.End();
    EXPECT_EQ(heard.get(), std::ssize(mine) + 5);
    close(there);
    close(listener);
}

TEST(SelectIOTest, AnAttemptThatNobodyAnswersCanBeStopped)
{
    int port;
    const int listener = Listen(0, port);
    Peer crowd, late;
    ASSERT_EQ(crowd.Begin({.slots = 10}), 1);
    ASSERT_EQ(late.Begin(), 1);
    for (int i = 0; i < 10; ++i) crowd.NonblockConnect("127.0.0.1", port); // more than may wait there
    std::stop_source stop;
    auto attempt = std::async(std::launch::async, [&] { return late.Connect("127.0.0.1", port, stop.get_token()); });
    EXPECT_EQ(attempt.wait_for(100ms), std::future_status::timeout);
    stop.request_stop();
    EXPECT_EQ(attempt.wait_for(1s), std::future_status::ready);
    EXPECT_EQ(attempt.get(), -1);
    close(listener);
}

TEST(SelectIOTest, WhatWaitsToBeSent)
{
    CWDoubleBuff output(10);
    EXPECT_EQ(output.Write("0123456789"), 0u); // one byte always stays free
    EXPECT_EQ(output.Write("012345678"), 9u);
    EXPECT_TRUE(output.Switch());
    EXPECT_EQ(output.Write("abc"), 3u);
    output.Delete(6);
    EXPECT_FALSE(output.Switch()) << "the rest goes first";
    EXPECT_EQ(output.Read(), "678");
    output.Delete(3);
    EXPECT_TRUE(output.Switch());
    EXPECT_EQ(output.Read(), "abc");
}
