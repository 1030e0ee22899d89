#include "TileGrid.h"

bool CTileGrid::create(int width, int height)
{
    const bool possible = width > 0 && height > 0 && width <= kMaxWidth && height <= kMaxHeight;
    m_Width = possible ? width : 0;
    m_Height = possible ? height : 0;
    m_Flags.assign(size_t(m_Width + 2) * (m_Height + 2), Blocked);
    m_Regions.clear();
    for (int y = 0; y < m_Height; ++y) std::fill_n(&m_Flags[Index({0, y})], m_Width, 0);
    return possible;
}

void CTileGrid::Set(tagPOINT at, uint32_t flags)
{
    if (!Exists(at)) return;
    if (flags & ~m_Flags[Index(at)] & Blocked) m_Regions.clear();
    m_Flags[Index(at)] |= flags;
}

void CTileGrid::Clear(tagPOINT at, uint32_t flags)
{
    if (!Exists(at)) return;
    if (flags & m_Flags[Index(at)] & Blocked) m_Regions.clear();
    m_Flags[Index(at)] &= ~flags;
}

bool CTileGrid::Connected(tagPOINT from, tagPOINT to)
{
    if (!Exists(from) || !IsFree(to)) return false;
    if (m_Regions.empty()) LabelRegions();
    const uint32_t region = m_Regions[Index(to)];
    if (IsFree(from)) return m_Regions[Index(from)] == region;
    return std::ranges::any_of(std::views::iota(0, 8),
                               [&](int d) { return m_Regions[Index(from) + Offset(d)] == region; });
}

void CTileGrid::LabelRegions()
{
    m_Regions.assign(m_Flags.size(), 0);
    std::vector<uint32_t> reached;
    uint32_t region = 0;
    for (uint32_t first = 0; first < m_Flags.size(); ++first) {
        if (!IsFree(first) || m_Regions[first]) continue;
        m_Regions[first] = ++region;
        reached.push_back(first);
        while (!reached.empty()) {
            const uint32_t tile = reached.back();
            reached.pop_back();
            for (int d = 0; d < 8; ++d) {
                const uint32_t next = tile + Offset(d);
                if (!IsFree(next) || m_Regions[next]) continue;
                m_Regions[next] = region;
                reached.push_back(next);
            }
        }
    }
}

std::optional<tagPOINT> CTileGrid::GetTileByRootAndRange(tagPOINT root, int direction, int n) const
{
    if (direction < 0 || direction > 7) return {};
    const tagPOINT far = root + n * kSteps[direction];
    if (IsFree(far)) return far;

    tagPOINT sides[] = {far, far};
    const auto walk = [&](int first, int second) -> std::optional<tagPOINT> {
        for (int i = 0; i < n; ++i)
            for (int side : {0, 1}) {
                sides[side] = sides[side] + kSteps[(direction + (side ? second : first)) % 8];
                if (IsFree(sides[side])) return sides[side];
            }
        return {};
    };
    if (direction % 2) return walk(3, 5); // from a corner along both edges
    const auto beside = walk(2, 6);
    return beside ? beside : walk(4, 4);
}
