// The tiles of a map: what lies on them, which can be walked on, and which of these hang together.
#pragma once

struct tagPOINT {
    int x = 0, y = 0;
    friend bool operator==(tagPOINT, tagPOINT) = default;
    friend tagPOINT operator+(tagPOINT a, tagPOINT b) { return {a.x + b.x, a.y + b.y}; }
    friend tagPOINT operator-(tagPOINT a, tagPOINT b) { return {a.x - b.x, a.y - b.y}; }
    friend tagPOINT operator*(int n, tagPOINT p) { return {n * p.x, n * p.y}; }
};

inline constexpr tagPOINT kNoTile{-1, -1};
inline constexpr int kTileWidth = 36, kTileHeight = 24; // in map points

// The eight directions, clockwise from up.
inline constexpr tagPOINT kSteps[] = {{0, -1}, {1, -1}, {1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}};

class CTileGrid {
public:
    static constexpr int kMaxWidth = 650, kMaxHeight = 500;
    enum Flag : uint32_t { Blocked = 1, Covering = 2, TeleportZone = 8, PathLine = 16, Plant = 32, GraphPoint = 64 };

    bool create(int width, int height); // all tiles free; a size that no map has is refused and leaves none
    int Width() const { return m_Width; }
    int Height() const { return m_Height; }

    // A tile that doesn't exist counts as blocked and takes no flags.
    bool Exists(tagPOINT at) const { return at.x >= 0 && at.y >= 0 && at.x < m_Width && at.y < m_Height; }
    uint32_t Flags(tagPOINT at) const { return Exists(at) ? m_Flags[Index(at)] : uint32_t(Blocked); }
    bool IsFree(tagPOINT at) const { return !(Flags(at) & Blocked); }
    void Set(tagPOINT at, uint32_t flags);
    void Clear(tagPOINT at, uint32_t flags);

    bool Connected(tagPOINT from, tagPOINT to); // is there a way, also for who stands on a blocked tile?

    // A free tile n steps away, or beside that, or nearer.
    std::optional<tagPOINT> GetTileByRootAndRange(tagPOINT root, int direction, int n) const;

    // For searches: tiles by number, with a blocked rim around them, so that every neighbour can be looked at.
    int Stride() const { return m_Width + 2; }
    size_t Size() const { return m_Flags.size(); }
    int Offset(int direction) const { return kSteps[direction].y * Stride() + kSteps[direction].x; }
    uint32_t Index(tagPOINT at) const { return (at.y + 1) * Stride() + at.x + 1; }
    tagPOINT At(uint32_t index) const { return {int(index) % Stride() - 1, int(index) / Stride() - 1}; }
    bool IsFree(uint32_t index) const { return !(m_Flags[index] & Blocked); }

private:
    void LabelRegions();

    int m_Width = 0, m_Height = 0;
    std::vector<uint32_t> m_Flags;
    std::vector<uint32_t> m_Regions; // connected tiles have the same number, blocked ones 0; empty: not worked out yet
};
