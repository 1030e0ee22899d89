// A world to put objects into: a stage with its layers, a map, and tables with the rows that a test needs.
#pragma once
#include "Engine/Base/EventSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/Stage/StageTest.h"
#include "Tests/World/Table.h"

namespace test {

class WorldTest : public StageTest {
protected:
    WorldTest()
    {
        StartModules(); // the own player tells the server what he does
        CRenderSystem::InitSenceLayer(*root);
        time.Initial(nullptr);
        time.Tick(); // the first has no frame before it
        EXPECT_TRUE(world.SetMap("town", 64, 64));
    }
    ~WorldTest() override
    {
        objects.Release();
        for (int layer = 0; layer < LAYER_COUNT; ++layer) CRenderSystem::Layer(SENCELAYER(layer)).detachAll();
    }

    template <class Record> static void table(int id, const std::vector<std::string>& rows)
    {
        test::table<Record>(id, rows);
    }

    // Time passes, as the main loop lets it.
    void pass(int ms, int frame = 25)
    {
        for (int gone = 0; gone < ms; gone += frame) {
            step(frame / 1000.0);
            time.Tick();
            objects.Tick();
            world.Tick();
        }
    }

    tTimeSystem time;
    CEventSystem events;
    CWorldManager world;
    CObjectManager objects;
};

} // namespace test
