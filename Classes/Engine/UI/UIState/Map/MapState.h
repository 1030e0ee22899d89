// The map of a scene, with a list of all who are there, and the map of the world, which leads to the other scenes.
#pragma once
#include "Engine/UI/UIState.h"
#include "MapPicture.h"

class CMapState : public CUIState {
public:
    CMapState();
    void registerAllCallFunc() override;

private:
    void OnShow(bool world); // Open(WND_MapState) begins with the scene where he is
    void OnScene();          // he has come into another one
    void OnZoneMap();
    void OnClickWorldMap();
    void OnWorldMap(int button);
    void Draw();
    void DrawWorld();
    void DrawPos();
    void OnPosChange();
    void OnTab(bool monsters);
    void OnKind(int kind);
    void DrawList();
    void DrawObj(const Cell& cell);
    void OnClickObj(const Tap& tap);
    void OnClickRole(const Tap& tap);

    // One row of the list.
    struct SPlace {
        std::string name;
        tagPOINT tile;
        bool mayFly = false; // there at once
        std::string whom;    // on whom he acts there
    };
    std::vector<SPlace> Npcs() const;
    std::vector<SPlace> Monsters() const;
    void MapMoveTo(tagPOINT tile, const std::string& whom, bool mayFly);

    CMapPicture m_Picture;
    std::vector<SPlace> m_Places;
    int m_nScene = -1; // that is shown
    bool m_bWorld = false, m_bMonsters = false;

    // Which kinds he wants to see, counted from 1; the last one of the NPCs stands for all of them.
    static constexpr int kAllNpcs = 6, kMonsterKinds = 4;
    std::array<bool, kAllNpcs + 1> m_Npcs = {true, true, true, true, true, true, true};
    std::array<bool, kMonsterKinds + 1> m_Monsters = {true, true, true, true, true};
};
