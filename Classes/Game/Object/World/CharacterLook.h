// Which pictures show a creature: its actions, the eight directions, and the columns of the tables of bodies.
#pragma once
#include "Engine/Base/Table.h"
#include "Render/RenderObj/RenderEntity.h"

struct ActionCells;
struct AnimationCells;
struct _DBC_HUMAN_ACTORS;
struct _DBC_NPC_ACTORS;
struct _DBC_RIDE_ACTOR;
struct _DBC_SHOW_WEAPON;
struct _DBC_SWING_ACTOR;
struct _DBC_WEAPON_ACTORS;

// By CObject_Character's actions and directions: 0 is up, then clockwise. 5 to 7 are 3 to 1 mirrored.
std::string_view GetFaceActorName(int action, int direction);
std::string_view GetNPCFaceActorName(int action, int direction); // monsters and NPCs: they have fewer
bool GetNPCActorFlipX(int direction, int action);
std::string_view GetNPCActorPath(int action, std::string_view folder); // all sit alike
int GetActorTimes(int action);                                         // how often it plays; -1: on and on
bool GetActorReturnFlag(int action);                                   // afterwards what was before goes on

// The cells of an action. Where a table has none, that of standing.
const ActionCells& GetFaceModel(const _DBC_HUMAN_ACTORS& row, int action);
const ActionCells& GetFaceModel(const _DBC_NPC_ACTORS& row, int action);
const ActionCells& GetFaceModel(const _DBC_SWING_ACTOR& row, int action);
const ActionCells& GetFaceModel(const _DBC_RIDE_ACTOR& row, int action); // and of ride effects
const ActionCells& GetFaceModel(const _DBC_WEAPON_ACTORS& row, int action, int set);

// What an actor plays for an action, out of the table's folder.
SAnimation GetFaceAnimation(const ActionCells& cells, std::string_view folder, int action, int direction);
// Effects that go on: without an action, the same in all directions.
SAnimation GetLoop(const AnimationCells& cells);

// Where the pictures of a body come from.
enum RES_MODE {
    RES_Fetch = 0,  // what must still be downloaded gives way to a placeholder
    RES_Load = 1,   // the body asks again when they are there
    RES_Cached = 3, // what isn't loaded gives way to a placeholder
};
bool IsPictureHere(std::string_view folder, const ActionCells& cells, RES_MODE mode);

// The row itself, or the one that stands in until its picture is there.
template <class R> const R& RowToDraw(const R& row, const ActionCells& cells, RES_MODE mode)
{
    const R* placeholder = IsPictureHere(row.folder, cells, mode) ? nullptr : Row<R>(row.placeholder);
    return placeholder ? *placeholder : row;
}

bool IsNewModel(int actor); // women have weapons of their own on it
bool IsNewShowCloth(int clothes);
bool IsNewShowWeapon(int weapon);
int GetShowWeaponSex(int clothes, int sex);                                  // 0 where both show the same
std::string GetShowWeaponModelName(const _DBC_SHOW_WEAPON* weapon, int sex); // empty without one

// What somebody wears, as it is shown; -1: nothing.
int GetEquipItemID(int slot); // of the own player
int GetMySelfWeapon(int clothes);
int GetWeapon(int clothes, int weapon);
inline int GetDefaultModel(bool flag) { return flag ? 10001 : 10000; }
stage::Vec GetShowWeaponOffset(int model);
