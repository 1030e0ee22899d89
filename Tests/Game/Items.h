// Items of the sample data.
#pragma once
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TableNames.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Stage/Files.h"
#include "Tests/Support.h"

namespace test {

// Numbers of item templates. The enum is unscoped, so they go straight in where an int is
// expected, and attribute keys are built on them: Ruby's first is 360 followed by 0001.
enum SAMPLE {
    Ruby = 360,
    Book = 424,
    Sword = 3010,
    SteelSword = 3011,
    Robe = 3020,
    Ring = 3070,
    Letter = 3201,
    Potion = 3203,
    SoulStone = 3205,
    Silver = 3214,
};

// From the sample data.
inline void loadTables(std::initializer_list<std::pair<int, const char*>> tables)
{
    for (const auto& [table, file] : tables) {
        // The path starts at SOURCE, so the tests don't depend on the directory they are run from.
        const stage::Bytes bytes = stage::Files::read(std::string(SOURCE) + "Resources/" + file);
        CDataBaseSystem::ReLoadData(table, {bytes.begin(), bytes.end()}, file);
    }
}

inline void loadItems()
{
    loadTables({{TBL_ItemTemplate, "Data/ItemTemplate.txt"},
                {TBL_equip_res, "Config/equip_res.txt"},
                {TBL_ItemStaitcAttrs, "Data/ItemStaitcAttrs.txt"},
                {TBL_ItemqualityAttrs, "Data/ItemqualityAttrs.txt"},
                {TBL_ItemStrongAttr, "Data/ItemStrongAttr.txt"},
                {TBL_power, "Data/power.txt"}});
}

// Makes an item from a row and hands it to the map of known items, which owns it from then on. The
// reference holds as long as the map keeps the item. It lies in no bag until one is told to add
// it.
inline CObject_Item& know(int64_t id, int tid, int count = 1)
{
    auto item = std::make_unique<CObject_Item>();
    item->ItemJsonReSerialize({.id = id, .tid = tid, .count = count});
    return *AddItemMap(std::move(item));
}

class ItemTest : public testing::Test {
protected:
    ItemTest() { loadItems(); }
    ~ItemTest() override
    {
        // Known items and bags are shared by all tests. Both are emptied here, so that the next
        // test can use the same ids again.
        RoleData<KnownItems>() = {};
        CObject_Bag::Release();
    }
};

} // namespace test
