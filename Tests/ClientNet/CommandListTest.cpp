// Every command and record against the lists of the game server, whose own coder wrote the samples.
#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/JsonRecords.h"
#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/ServerNet.h"
#include "ClientNet/Source/Wire.h"
#include "Game/Object/RoleData.h"
#include "Messages.h"
#include "Tests/LocalServer/GameServer.h"
#include "Tests/Support.h"

#include <fstream>

namespace {

struct Listed {
    int command, module, function;
    std::string request, response;
};

const std::map<int, Listed>& List()
{
    static const auto list = [] {
        std::map<int, Listed> commands;
        std::ifstream file(SOURCE "LocalServer/Commands.txt");
        for (std::string line; std::getline(file, line);) {
            if (line.starts_with('#')) continue;
            std::istringstream words(line);
            Listed row;
            words >> row.command >> row.module >> row.function >> row.request >> row.response;
            for (auto* format : {&row.request, &row.response})
                if (*format == "-") format->clear();
            commands[row.command] = row;
        }
        return commands;
    }();
    return list;
}

// Reads and writes the parameters with the types given.
template <class... V> std::string Again(const FLASH_MSG& message, const std::string& format)
{
    std::tuple<V...> values;
    FLASH_MSG again;
    std::apply(
        [&](V&... value) {
            EXPECT_EQ(message.GetCMD(format.c_str(), &value...), 1);
            EXPECT_EQ(again.SetCMD(message.GetMsgID(), format.c_str(), value...), 1);
        },
        values);
    return Parameters(again);
}

// Any format is read as the one row of a list; that can't hold raw bytes.
std::string Again(const FLASH_MSG& message, const std::string& format)
{
    const int command = message.GetMsgID();
    if (format.empty()) return "";
    if (format == "%m%m") return Again<Blob, Blob>(message, format);
    if (format == "%m%d") return Again<Blob, int>(message, format);
    if (format == "%s%m") return Again<std::string, Blob>(message, format);
    if (format == "%d%s%m") return Again<int, std::string, Blob>(message, format);
    if (command == 1553) return Again<int, int, std::string, Blob, int, int, int, int>(message, format);
    if (command == 1554) return Again<int, std::string, Blob, int, int, int, int, int>(message, format);
    const Arrived row(message.ModuleID(), message.FuncID(), command, Bytes(1) + Parameters(message));
    return Again<CJSON>(row, "%[" + format + "]").substr(4);
}

template <class Record> std::string RecordAgain(const FLASH_MSG& message)
{
    Record record;
    FLASH_MSG again;
    EXPECT_EQ(CJSONMSG(record).GetFrom(message), 1);
    EXPECT_EQ(CJSONMSG(record).SetTo(again), 1);
    return Parameters(again);
}

class CommandListTest : public testing::Test {
protected:
    CommandListTest()
    {
        StartModules();
        EXPECT_EQ(Net()->Begin(), 1);
    }
    ~CommandListTest() override
    {
        Net()->End();
        Requests().Leave(true); // a reply has sent him to another server
    }

    // Calls the function with all that the server sends at first; 3 is the last. They are all here before the first
    // call, since some handlers leave the server.
    template <class F> static void ForEachMessage(F function)
    {
        std::vector<std::unique_ptr<FLASH_MSG, void (*)(FLASH_MSG*)>> messages;
        for (bool last = false; !last || BaseModuleMgr()->GetFlashDelayMsgCount() > 0;) {
            FLASH_MSG* message = BaseModuleMgr()->GetFlashMsg();
            if (!message) message = BaseModuleMgr()->GetDalayFlashMsg();
            ASSERT_FALSE(SOCKET_BREAK_FLAG);
            if (!message) {
                std::this_thread::yield();
                continue;
            }
            messages.emplace_back(message, g_FreeClientMsg);
            last |= message->GetMsgID() == CMD_EnterGame;
        }
        for (const auto& message : messages) {
            SCOPED_TRACE(CommandName(message->GetMsgID()));
            function(*message);
        }
    }
};

} // namespace

TEST_F(CommandListTest, ModulesDeclareWhatIsListed)
{
    const auto& declared = ClientCmdHeadMgr()->All();
    for (const auto& [command, row] : List())
        EXPECT_TRUE(declared.contains(command)) << command << " has no row in any module";
    for (const auto& [command, info] : declared) {
        SCOPED_TRACE(CommandName(command));
        const auto row = List().find(command);
        ASSERT_NE(row, List().end()) << "it has no line in LocalServer/Commands.txt";
        EXPECT_EQ(std::tuple(info.module, info.function, info.request, info.response),
                  std::tuple(row->second.module, row->second.function, row->second.request, row->second.response));
    }
}

// Each reply comes as its format says and reaches its handler, while there is no own player.
TEST_F(CommandListTest, EveryReply)
{
    test::expectLog("Client Item Temlate Data Different"); // items of no kind
    test::expectLog("AddProp Failure!");
    GameServer server(R"(
from GameServer import *
from Wire import COMMANDS, sample
class Script(Player):
    def connected(self):
        for command in COMMANDS:
            if command not in (3, 65280): self.send(*sample(command))
        self.send(3)
)");
    Net()->Connect("127.0.0.1", server.Port());
    size_t count = 0;
    ForEachMessage([&](FLASH_MSG& message) {
        EXPECT_EQ(Again(message, GetClientResponse(message.GetMsgID())), Parameters(message));
        BaseModuleMgr()->OnCMD(&message);
        ++count;
    });
    EXPECT_EQ(count, List().size() - 1);
}

// The server sends what it wants to get; it ends with a message when something else comes.
TEST_F(CommandListTest, EveryRequest)
{
    GameServer server(R"(
from GameServer import *
from Wire import COMMANDS, request, sample
class Script(Player):
    def connected(self):
        for command in COMMANDS:
            if command not in (3, 65280): self.write(request(*sample(command, 'by_client')))
        self.write(request(*sample(3, 'by_client')))
    def answer(self, *request):
        assert request == sample(request[0], 'by_client')
)");
    Net()->Connect("127.0.0.1", server.Port());
    std::vector<int> sent;
    ForEachMessage([&](FLASH_MSG& message) {
        const int command = message.GetMsgID();
        const std::string parameters = Again(message, GetClientRequest(command));
        Arrived request(message.ModuleID(), message.FuncID(), command, parameters);
        EXPECT_EQ(Net()->SendCmdMsg(&request), request.TotalSize());
        sent.push_back(command);
        if (sent.size() < 50 && command != CMD_EnterGame) return;
        for (int each : std::exchange(sent, {})) EXPECT_EQ(std::stoi(server.Received()), each);
    });
}

TEST_F(CommandListTest, EveryRecord)
{
    ReleaseRoleData(); // a prize that waits is claimed when the next one comes
    GameServer server(R"(
from GameServer import *
from Wire import RECORDS, sample
class Script(Player):
    def connected(self):
        for record in RECORDS: self.send(*sample(record))
        self.send(3)
    def answer(self, *request):
        assert request == sample(request[0])
)");
    const std::map<int, std::string (*)(const FLASH_MSG&)> again = {
#define RECORD(id, record, ...) {id, RecordAgain<record>},
#include "ClientNet/Source/JsonRecordList.inl"
    };
    Net()->Connect("127.0.0.1", server.Port());
    size_t count = 0;
    ForEachMessage([&](FLASH_MSG& message) {
        if (message.GetMsgID() != CMD_NetMsg) return;
        int id = -1;
        EXPECT_EQ(message.GetCMD("%d", &id), 1);
        SCOPED_TRACE(id);
        EXPECT_EQ(again.at(id)(message), Parameters(message));
        BaseModuleMgr()->OnCMD(&message);
        ++count;
    });
    EXPECT_EQ(count, again.size());

    Net()->SendJsonMsg(strClientRequestPata2Op{-7, -7, -7, -7});
    EXPECT_EQ(server.Received(), "'strClientRequestPata2Op', -7, -7, -7, -7");
    Net()->SendJsonMsg(strRequestSBKInfo());
    EXPECT_EQ(server.Received(), "'strRequestSBKInfo'");
}
