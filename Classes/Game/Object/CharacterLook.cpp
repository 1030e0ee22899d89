#include "CharacterLook.h"

#include "Game/Object/Character.h"

namespace {

constexpr const char* kDirections[] = {"_up", "_right_up", "_right", "_right_down", "_down"};

const char* StemOf(int action)
{
    switch (action) {
    case ACTION_Idle:
        return "idle";
    case ACTION_Run:
        return "run";
    case ACTION_Attack:
        return "attack";
    case ACTION_Magic:
        return "magic";
    case ACTION_BeAttacked:
        return "beattack";
    case ACTION_Walk:
        return "walk";
    default:
        return nullptr;
    }
}

bool IsMirrored(int direction) { return direction >= 5 && direction <= 7; }

// What all tables of bodies begin with, in the same order.
template <class Row> const ActionCells* FirstFour(const Row& row, int action)
{
    switch (action) {
    case ACTION_Run:
        return &row.run;
    case ACTION_Attack:
        return &row.attack;
    case ACTION_Magic:
        return &row.magic;
    default:
        return nullptr;
    }
}

template <class Row> const ActionCells* All(const Row& row, int action)
{
    switch (action) {
    case ACTION_Dead:
        return &row.dead;
    case ACTION_BeAttacked:
        return &row.beAttacked;
    case ACTION_Walk:
        return &row.walk;
    default:
        return FirstFour(row, action);
    }
}

} // namespace

std::string GetFaceActorName(int action, int direction)
{
    if (action == ACTION_Dead) return "dead_up";
    if (action == ACTION_Sit) return "sit";
    const char* stem = StemOf(action);
    if (!stem) return "idle_down";
    if (IsMirrored(direction)) direction = 8 - direction;
    return std::string(stem) + (direction >= 0 && direction < 4 ? kDirections[direction] : "_down");
}

std::string GetNPCFaceActorName(int action, int direction)
{
    return action == ACTION_BeAttacked || action == ACTION_Walk ? "idle_down" : GetFaceActorName(action, direction);
}

bool GetNPCActorFlipX(int direction, int action) { return IsMirrored(direction) && action != ACTION_Dead; }

std::string GetNPCActorPath(int action, const std::string& folder) { return action == ACTION_Sit ? "Player" : folder; }

int GetActorTimes(int action)
{
    return GetActorReturnFlag(action) || action == ACTION_Dead || action == ACTION_BeAttacked ? 1 : -1;
}

bool GetActorReturnFlag(int action) { return action == ACTION_Attack || action == ACTION_Magic; }

const ActionCells& GetFaceModel(const _DBC_HUMAN_ACTORS& row, int action)
{
    const ActionCells* cells = All(row, action);
    return cells ? *cells : row.idle;
}

const ActionCells& GetFaceModel(const _DBC_SWING_ACTOR& row, int action)
{
    const ActionCells* cells = All(row, action);
    return cells ? *cells : row.idle;
}

const ActionCells& GetFaceModel(const _DBC_NPC_ACTORS& row, int action)
{
    if (action == ACTION_Dead) return row.dead;
    const ActionCells* cells = FirstFour(row, action);
    return cells ? *cells : row.idle;
}

const ActionCells& GetFaceModel(const _DBC_RIDE_ACTOR& row, int action)
{
    const ActionCells* cells = FirstFour(row, action);
    return cells ? *cells : row.idle;
}

const ActionCells& GetFaceModel(const _DBC_WEAPON_ACTORS& row, int action, int set)
{
    if (set != 0 && set != 1) return row.sets[0].idle;
    const ActionCells* cells = action == ACTION_Idle ? &row.sets[set].idle : All(row.sets[set], action);
    return cells ? *cells : row.sets[0].idle;
}

bool IsNewModel(int actor)
{
    const auto* row = Row<_DBC_HUMAN_ACTORS>(actor);
    return row && row->isNew != 0;
}

bool IsNewShowCloth(int clothes)
{
    const auto* row = Row<_DBC_SHOW_CLOTHES>(clothes);
    return row && row->noWeapon == 0 && row->isNew != 0;
}

bool IsNewShowWeapon(int weapon)
{
    const auto* row = Row<_DBC_SHOW_WEAPON>(weapon);
    return row && row->isNew != 0;
}

int GetShowWeaponSex(int clothes, int sex) { return IsNewShowCloth(clothes) ? sex : 0; }

std::string GetShowWeaponModelName(const _DBC_SHOW_WEAPON* weapon, int sex)
{
    if (!weapon) return {};
    return sex != 0 ? weapon->womensSheet : weapon->animation.sheet;
}
