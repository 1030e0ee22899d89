// Who stands on which tile, by client id.
#pragma once
#include "Game/Object/Map/TileGrid.h"

enum TILE_LIST { LIST_None = -1, LIST_Players, LIST_Npcs, LIST_Items, LIST_Count };

class CTileObjects {
public:
    const std::vector<int>& On(tagPOINT tile, TILE_LIST list) const; // they may leave while it is walked: copy it then
    void Add(tagPOINT tile, TILE_LIST list, int id);
    void Remove(tagPOINT tile, TILE_LIST list, int id);
    int Taken() const { return m_nTaken; } // tiles that somebody stands on

private:
    using Lists = std::array<std::vector<int>, LIST_Count>;
    static size_t Index(tagPOINT tile) { return size_t(tile.y) * CTileGrid::kMaxWidth + tile.x; }
    static bool Exists(tagPOINT tile)
    {
        return tile.x >= 0 && tile.y >= 0 && tile.x < CTileGrid::kMaxWidth && tile.y < CTileGrid::kMaxHeight;
    }

    std::vector<std::unique_ptr<Lists>> m_Tiles; // down to the lowest who has stood somewhere: most maps are small
    std::vector<std::unique_ptr<Lists>> m_Spare; // so that walking allocates nothing
    int m_nTaken = 0;
};
