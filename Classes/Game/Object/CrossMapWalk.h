// The way to another map, gate by gate.
#pragma once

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

class CCrossMapWalk {
public:
    void Release();
};
CCrossMapWalk* GetCrossMapWalkMgr();
