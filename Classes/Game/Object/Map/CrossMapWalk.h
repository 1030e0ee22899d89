// The way to another map, gate by gate.
#pragma once
#include "Game/Object/Map/TileGrid.h"

// The scenes to which each scene has a way out, by its id. One that isn't there has none.
class CSceneExits {
public:
    using Exits = std::array<int, 13>; // 0 or less: none

    explicit CSceneExits(int scenes) : m_Exits(std::max(scenes, 0) + 1) {}
    static CSceneExits FromTables();

    bool Set(int scene, const Exits&); // false for a scene that isn't there
    const Exits& Of(int scene) const;
    int Scenes() const { return int(m_Exits.size()) - 1; } // the last id of a scene

private:
    std::vector<Exits> m_Exits;
};

// The scenes to cross, the first and the last included; empty when there is no way.
std::vector<int> FindCrossMapPath(const CSceneExits&, int from, int to);

// The own player's way over several maps.
class CCrossMapWalk {
public:
    bool FindCrossMapPath(int from, int to); // false when there is none: then he isn't on a way any more
    void ToCrossWalk2();                     // to the gate of the next map, or on the last one to the goal
    void EnterNextMap();                     // he may have left the first one of the way
    bool LeadsOn() const { return m_Route.size() > 1; }
    void Release() { m_Gates.clear(); }

    struct SGate {
        int scene = -1; // to which it leads
        tagPOINT tile = kNoTile;
    };
    void SetGates(const std::vector<SGate>&); // he may have waited for them
    std::vector<SGate> m_Gates;               // of the current map
    tagPOINT m_Goal = kNoTile;                // on the last one
    std::map<int, int> m_NpcMaps;             // as the server links them; nobody asks for it yet

private:
    std::optional<tagPOINT> NextTile() const;

    std::vector<int> m_Route; // scenes, the current one first
};
CCrossMapWalk* GetCrossMapWalkMgr();
