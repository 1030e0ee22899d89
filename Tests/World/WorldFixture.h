// A world to put objects into: a stage with its layers, a map, and tables with the rows that a test needs.
#pragma once
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/EventSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Tests/ClientNet/Messages.h"
#include "Tests/Stage/StageTest.h"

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

    // Each row gives its first cells, between tabs; the others are 0 or empty.
    template <class Record> static void table(int id, const std::vector<std::string>& rows)
    {
        constexpr auto columns = ColumnsOf<Record>();
        std::string text;
        for (const FIELD_TYPE type : columns)
            text += type == FIELD_TYPE::STRING ? "STRING\t" : type == FIELD_TYPE::FLOAT ? "FLOAT\t" : "INT\t";
        text.back() = '\n';
        for (size_t i = 0; i < columns.size(); ++i) text += "c\t";
        text.back() = '\n';
        for (const std::string& row : rows) {
            text += row;
            for (size_t i = std::ranges::count(row, '\t') + 1; i < columns.size(); ++i)
                text += columns[i] == FIELD_TYPE::STRING ? "\t" : "\t0";
            text += '\n';
        }
        EXPECT_TRUE(CDataBaseSystem::ReLoadData(id, text, "a test's"));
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
