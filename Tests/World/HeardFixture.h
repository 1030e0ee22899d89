// A world whose own player is heard by a game server.
#pragma once
#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/ServerNet.h"
#include "ClientNet/Source/Unheard.h"
#include "Game/GameModule/ModPlayer.h"
#include "Tests/LocalServer/GameServer.h"
#include "Tests/World/WorldFixture.h"

namespace test {

class HeardTest : public WorldTest {
protected:
    static constexpr const char *kListens = "from GameServer import *\nclass Script(Player): pass", *kTown = "";
    explicit HeardTest(const std::string& script = kListens) : server(script)
    {
        Net()->Begin();
        Net()->Connect("127.0.0.1", server.Port());
    }
    ~HeardTest() override
    {
        Net()->End();
        Requests() = {};
        Unheard() = {};
    }

    // All that the server hears of it, one after the other.
    template <class F> std::string heard(F&& happens)
    {
        happens();
        ModPlayer()->Request_EnterGame(0, 0);
        std::string all;
        for (std::string next; (next = server.Received()) != "3, 0, 0";) all += (all.empty() ? "" : "; ") + next;
        return all;
    }

    // Answers are taken in until then.
    template <class Condition> static bool Comes(const Condition& condition)
    {
        return until(condition, [] {
            while (FLASH_MSG* message = BaseModuleMgr()->GetFlashMsg()) {
                BaseModuleMgr()->OnCMD(message);
                g_FreeClientMsg(message);
            }
        });
    }

    GameServer server;
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1001);
};

} // namespace test
