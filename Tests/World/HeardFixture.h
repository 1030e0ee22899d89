// A world whose own player is heard by a game server.
#pragma once
#include "ClientNet/Source/ServerNet.h"
#include "Game/GameModule/ModPlayer.h"
#include "Tests/LocalServer/GameServer.h"
#include "Tests/World/WorldFixture.h"

namespace test {

class HeardTest : public WorldTest {
protected:
    HeardTest()
    {
        Net()->Begin();
        Net()->Connect("127.0.0.1", server.Port());
    }
    ~HeardTest() override { Net()->End(); }

    // All that the server hears of it, one after the other.
    template <class F> std::string heard(F&& happens)
    {
        happens();
        ModPlayer()->Request_EnterGame(0, 0);
        std::string all;
        for (std::string next; (next = server.Received()) != "3, 0, 0";) all += (all.empty() ? "" : "; ") + next;
        return all;
    }

    GameServer server{"from GameServer import *\nclass Script(Player): pass"};
    CObject_PlayerMySelf& hero = *objects.NewPlayerMySelf(1001);
};

} // namespace test
