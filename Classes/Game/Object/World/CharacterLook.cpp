#include "CharacterLook.h"

#include "Engine/Base/Bits.h"
#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/World/Character.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Texture.h"

namespace {

using Directions = std::array<std::string_view, 5>;

constexpr Directions kIdle{"idle_up", "idle_right_up", "idle_right", "idle_right_down", "idle_down"};
constexpr Directions kRun{"run_up", "run_right_up", "run_right", "run_right_down", "run_down"};
constexpr Directions kAttack{"attack_up", "attack_right_up", "attack_right", "attack_right_down", "attack_down"};
constexpr Directions kMagic{"magic_up", "magic_right_up", "magic_right", "magic_right_down", "magic_down"};
constexpr Directions kBeAttacked{"beattack_up", "beattack_right_up", "beattack_right", "beattack_right_down",
                                 "beattack_down"};
constexpr Directions kWalk{"walk_up", "walk_right_up", "walk_right", "walk_right_down", "walk_down"};

const Directions* NamesOf(int action)
{
    switch (action) {
    case ACTION_Idle:
        return &kIdle;
    case ACTION_Run:
        return &kRun;
    case ACTION_Attack:
        return &kAttack;
    case ACTION_Magic:
        return &kMagic;
    case ACTION_BeAttacked:
        return &kBeAttacked;
    case ACTION_Walk:
        return &kWalk;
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

std::string_view GetFaceActorName(int action, int direction)
{
    if (action == ACTION_Dead) return "dead_up";
    if (action == ACTION_Sit) return "sit";
    const Directions* names = NamesOf(action);
    if (!names) return kIdle.back();
    if (IsMirrored(direction)) direction = 8 - direction;
    return direction >= 0 && direction < 4 ? (*names)[direction] : names->back();
}

std::string_view GetNPCFaceActorName(int action, int direction)
{
    return action == ACTION_BeAttacked || action == ACTION_Walk ? kIdle.back() : GetFaceActorName(action, direction);
}

bool GetNPCActorFlipX(int direction, int action) { return IsMirrored(direction) && action != ACTION_Dead; }

std::string_view GetNPCActorPath(int action, std::string_view folder)
{
    return action == ACTION_Sit ? "Player" : folder;
}

SAnimation GetFaceAnimation(const ActionCells& cells, std::string_view folder, int action, int direction)
{
    return {.folder = GetNPCActorPath(action, folder),
            .sheet = cells.sheet,
            .action = GetFaceActorName(action, direction),
            .frames = cells.frames,
            .frameMs = cells.time,
            .repeat = GetActorTimes(action),
            .flip = GetNPCActorFlipX(direction, action),
            .endsOnFirst = GetActorReturnFlag(action)};
}

SAnimation GetLoop(const AnimationCells& cells)
{
    return {.folder = cells.folder, .sheet = cells.sheet, .frames = cells.frames, .frameMs = cells.time};
}

bool IsPictureHere(std::string_view folder, const ActionCells& cells, RES_MODE mode)
{
    const std::string path = std::string(folder) + "/" + cells.sheet + ".png";
    if (mode == RES_Fetch) return !CAssetsMgr::GetMe()->CheckUpdateResParam(path);
    return mode != RES_Cached || stage::TextureStore::get().find(path);
}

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

int GetEquipItemID(int slot)
{
    const auto* bag = CObject_Bag::GetBag(BAG_Equipment);
    const auto* item = bag ? bag->GetItemByUIPos(slot) : nullptr;
    const auto* row = item ? item->GetTemplate() : nullptr;
    return row ? int(row->show) : -1;
}

int GetMySelfWeapon(int clothes)
{
    constexpr int hidesPhantom = 18; // a bit
    const auto* hero = GetHero();
    const auto* row = GetClothes(clothes);
    if (!hero || (row && row->noWeapon == 1)) return -1;
    int weapon = GetEquipItemID(WORN_Phantom);
    if (weapon <= 0 || IsTrue(hero->GetShowFlags(), hidesPhantom)) weapon = GetEquipItemID(WORN_Weapon);
    return weapon > 0 ? weapon & 0xFFFF : weapon;
}

int GetWeapon(int clothes, int weapon)
{
    const auto* row = GetClothes(clothes);
    return row && row->noWeapon == 1 ? -1 : weapon & 0xFFFF;
}

stage::Vec GetShowWeaponOffset(int model) { return IsNewShowCloth(model) ? stage::Vec() : stage::Vec{-5, -5}; }
