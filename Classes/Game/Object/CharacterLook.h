// Which pictures show a creature: its actions, the eight directions, and the columns of the tables of bodies.
#pragma once
#include "Engine/Base/Records/World.h"

// By CObject_Character's actions and directions: 0 is up, then clockwise. 5 to 7 are 3 to 1 mirrored.
std::string GetFaceActorName(int action, int direction);
std::string GetNPCFaceActorName(int action, int direction); // monsters and NPCs: they have fewer
bool GetNPCActorFlipX(int direction, int action);
std::string GetNPCActorPath(int action, const std::string& folder); // all sit alike
int GetActorTimes(int action);                                      // how often it plays; -1: on and on
bool GetActorReturnFlag(int action);                                // afterwards what was before goes on

// The cells of an action. Where a table has none, that of standing.
const ActionCells& GetFaceModel(const _DBC_HUMAN_ACTORS& row, int action);
const ActionCells& GetFaceModel(const _DBC_NPC_ACTORS& row, int action);
const ActionCells& GetFaceModel(const _DBC_SWING_ACTOR& row, int action);
const ActionCells& GetFaceModel(const _DBC_RIDE_ACTOR& row, int action); // and of ride effects
const ActionCells& GetFaceModel(const _DBC_WEAPON_ACTORS& row, int action, int set);

bool IsNewModel(int actor); // women have weapons of their own on it
bool IsNewShowCloth(int clothes);
bool IsNewShowWeapon(int weapon);
int GetShowWeaponSex(int clothes, int sex);                                  // 0 where both show the same
std::string GetShowWeaponModelName(const _DBC_SHOW_WEAPON* weapon, int sex); // empty without one
