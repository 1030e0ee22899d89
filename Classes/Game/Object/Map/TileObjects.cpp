#include "TileObjects.h"

const std::vector<int>& CTileObjects::On(tagPOINT tile, TILE_LIST list) const
{
    static const std::vector<int> nobody;
    const Lists* lists = Exists(tile) && Index(tile) < m_Tiles.size() ? m_Tiles[Index(tile)].get() : nullptr;
    return lists && list != LIST_None ? (*lists)[list] : nobody;
}

void CTileObjects::Add(tagPOINT tile, TILE_LIST list, int id)
{
    if (!Exists(tile) || list == LIST_None) return;
    if (Index(tile) >= m_Tiles.size()) m_Tiles.resize(Index({0, tile.y + 1}));
    auto& lists = m_Tiles[Index(tile)];
    if (!lists) {
        if (m_Spare.empty()) m_Spare.push_back(std::make_unique<Lists>());
        lists = std::move(m_Spare.back());
        m_Spare.pop_back();
        ++m_nTaken;
    }
    (*lists)[list].push_back(id);
}

void CTileObjects::Remove(tagPOINT tile, TILE_LIST list, int id)
{
    if (!Exists(tile) || list == LIST_None || Index(tile) >= m_Tiles.size()) return;
    auto& lists = m_Tiles[Index(tile)];
    if (!lists) return;
    std::erase((*lists)[list], id);
    if (!std::ranges::all_of(*lists, &std::vector<int>::empty)) return;
    m_Spare.push_back(std::move(lists));
    --m_nTaken;
}
