// Scenes: entering one, what appears, moves and leaves there, teleports, dungeons and bosses.
#pragma once
#include "ClientNet/Source/ModuleMgr.h"
#include "Game/Object/TileGrid.h"

class CObject;
class CObjectManager;
class CObject_PlayerMySelf;
class CObject_PlayerNPC;
struct Skip;
struct SYSTEMTIME_EX;

// The own player enters a scene.
struct SEnterTown {
    int64_t id = 0;
    int kind = 0; // 1: an instance
    int role = 0, job = 0;
    std::string name, map, sceneName;
    int speed = 0; // milliseconds for a tile, here and below
    tagPOINT tile;
    int actor = 0, weapon = 0, ride = 0, swing = 0;
    int hp = 0, maxHp = 0, mp = 0, maxMp = 0;
    int columns = 0, rows = 0; // of the map
    int scene = 0, sex = 0;
    int unread1 = 0, unread2 = 0;
    int factionID = 0;
    std::string factionName;
};

// What comes into view
struct AddNpcInfo {
    int unread1 = 0;
    int64_t id = 0;
    std::string name, showName;
    tagPOINT tile;
    int templateID = 0;
    int unread2 = 0, unread3 = 0;
    int headTip = 0;
};
struct AddMonsterInfo {
    int unread1 = 0;
    int64_t id = 0;
    std::string name, showName;
    tagPOINT tile;
    int templateID = 0, direction = 0, level = 0;
    int hp = 0, mp = 0, maxHp = 0, maxMp = 0, speed = 0;
    int unread2 = 0, unread3 = 0, unread4 = 0;
    int nameColour = 0; // 0xRRGGBB
    int unread5 = 0;
    int weapon = 0, swing = 0;
    int64_t owner = -1;
    int guild = -1;
};

class CModTown : public CBaseModule {
public:
    void Init() override;

    int Request_EnterTown(int scene);
    int Request_EnterTownWithZone(int town, int zone);                             // zone: -1 for any
    int Request_SorvanMoveTo(tagPOINT from, int direction, int length, int speed); // the own player's step
    int Request_StopMove(tagPOINT at, int speed);
    int Request_SysServerTime(); // ServerNow() has it when the reply is here

    void Handle_SysServerTime(const SYSTEMTIME_EX& date, int openDay, Skip);
    void Handle_ActorEnterTown(CObjectManager& objects, const SEnterTown& entry);
    void Handle_ViewAddSorvanNPC(CObjectManager& objects, const AddNpcInfo& info);
    void Handle_ViewAddSorvanMonster(CObjectManager& objects, const AddMonsterInfo& info);
    void Handle_ViewRemoveSorvanObj(CObject& object);
    void Handle_ServerMoveTo(CObject_PlayerNPC& who, int tile, int look, int aims);
    void Handle_StopMove(CObject_PlayerNPC& who, tagPOINT tile, Skip);
    void Handle_ResetPosition(CObject_PlayerMySelf& hero, tagPOINT tile);
};
CModTown* ModTown();
