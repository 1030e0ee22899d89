// The game world: loads its windows under the loading bar, heals a lost connection, and turns taps into what the own
// player does.
#pragma once
#include "Engine/Procedure/GameProcedure.h"
#include "Game/Object/Map/TileGrid.h"

class CObject_PlayerOther;

// Another player, or a creature that looks like one.
struct SOtherPlayer {
    int64_t id = 0;
    int job = 0, sex = 0, templateID = 0;
    std::string showName, factionName;
    int factionID = 0;
    int speed = 0;
    tagPOINT tile;
    int actor = 0; // 0 or less: as sex and job have it
    int weapon = 0, swing = 0, ride = 0;
    int hp = 0, maxHp = 0, mp = 0, maxMp = 0;
    uint32_t state = 0;
    std::vector<int> buffs;
    int64_t owner = 0;
};

class CGamePro_Main : public CGameProcedure {
public:
    static void RegisterEvents(); // with the event system of this start

    void Init() override;
    void Tick() override;
    void Release() override {}
    void ProcessInput() override;

    static CObject_PlayerOther* EnterOther(const SOtherPlayer&); // who is here already only moves
    static void LeaveOther(int64_t id);
    static bool IsShowSelect(int object); // others stand so near that the player is asked whom he means

private:
    static constexpr int kStart = 20, kLoaded = 100; // percent
    void LoadResourceStep();
    void EndLoading();

    int m_nProcess = kLoaded;
};
