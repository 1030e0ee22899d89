// What a character is told to do: act, walk a way, cast, attack, die. The server counts the commands of each object.
#pragma once
#include "Engine/Base/Geometry.h"
#include "Game/Object/Map/PathFinder.h"

// What one attack did to one object. Nobody reads it yet.
struct CDamageItem {
    int object = -1, value1 = 0, value2 = -1;
    bool flag1 = false, flag2 = false;
};
using DamageList = std::map<int, CDamageItem>;

// So far they die, walk, attack and sit: the others work, but neither the server nor the player gives them.
enum COMMAND {
    COMMAND_None = -1,
    COMMAND_Death = 4,
    COMMAND_Place = 5, // at a point
    COMMAND_StopAction = 100,
    COMMAND_StopMove = 101,
    COMMAND_Action = 200,
    COMMAND_Move = 201,
    COMMAND_MagicSend = 202,
    COMMAND_MagicCharge = 203,
    COMMAND_MagicChannel = 204,
    COMMAND_Ability = 205,
    COMMAND_ChangeTime = 300, // of a running charge or channel
    COMMAND_Attack = 301,
    COMMAND_Sit = 303,
};

// Each command reads the members that it has a use for: who.PushCommand({.id = COMMAND_Death, .time = 1500}).
struct SCommand_Object {
    COMMAND id = COMMAND_None;
    int logicCount = 0; // its number; a stop names the command it stops
    int time = 0;       // milliseconds: how long it takes, when a stop ends it, or by how much it changes
    int action = -1, skill = -1;
    int target = -1;      // an object's id
    fVector2 at{};        // map points
    float speed = 0;      // map points in a second; below 1 the character's own
    bool journey = false; // a walk on which the own player fights nobody by himself
    bool seeks = false;   // of a walk: its way isn't found yet, and the route is its end alone
    int lastPoint = -1;   // of a walk that is cut short
    std::vector<WORLD_POS> route;
    DamageList damage;
};

// A command that waits or runs.
struct CObjectCommand_Logic : SCommand_Object {
    static bool IsLogic(COMMAND);
    static bool IsStop(COMMAND id) { return id == COMMAND_StopAction || id == COMMAND_StopMove; }
    explicit CObjectCommand_Logic(const SCommand_Object&);

    bool Modify(const SCommand_Object& stop);                           // false when it isn't its kind of stop
    bool ModifyTargetPos(int points, std::span<const WORLD_POS> nodes); // keeps so many, the last from the nodes
    fVector2 GetLastPointEx() const;

    // When a charge, a channel or an ability ends, in milliseconds of its own time. A stop moves it.
    uint32_t end = 0;
};
