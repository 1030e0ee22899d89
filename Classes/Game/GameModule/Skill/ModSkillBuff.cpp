// Buffs, and effects of skills on creatures and ground.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/GameModule/Skill/SkillShow.h"
#include "Game/Object/Found.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/World/Surface.h"

namespace {

void Handle_Skill_Add_Effect(int64_t target, int64_t caster, int kind, int effect, int time, int speed, int skill)
{
    if (HasShown(caster, skill)) return;
    const bool flies = kind == 2 || kind == SURFACE_Flying;
    ShowEffect(Found<CObject_PlayerNPC>::Get(flies ? caster : target), {.type = kind,
                                                                        .effect = effect,
                                                                        .keepTime = time,
                                                                        .target = target,
                                                                        .flySpeed = flies ? kMissileSpeed : speed});
}

void Handle_AddSceneEffect(CObject_PlayerNPC& caster, int kind, int effect, int time, tagPOINT tile, int speed,
                           int skill)
{
    if (HasShown(caster.GetServerID(), skill)) return;
    ShowOnGround(caster, {.type = kind, .effect = effect, .keepTime = time, .tile = tile, .flySpeed = speed});
}

void Handle_DelEffect(CObject_PlayerNPC& who, int kind, int effect) { who.GetSurfaceMgr().RemoveEffect(kind, effect); }

void Handle_AddAngerEffect(CObject_PlayerNPC& who, Skip)
{
    if (Settings().CloseJoinRank == 0) who.PlayNuEffect();
}

void Handle_AddBuff(CObject_PlayerNPC& who, int type, int level, int seconds, const std::string& name, int kind,
                    int amount, Skip, Skip, int hpPerSecond, int mpPerSecond, int uses)
{
    constexpr int share = 7; // its amount is a real number
    if (seconds < 0) return;
    if (type == Buffs::kCloak) who.SetCloak(true);
    if (!who.IsMySelf()) return;
    RoleData<Buffs>().AddBuffInfo({.type = type,
                                   .level = level,
                                   .name = name,
                                   .amount = kind == share ? std::bit_cast<float>(amount) : double(amount),
                                   .hpPerSecond = hpPerSecond,
                                   .mpPerSecond = mpPerSecond,
                                   .uses = uses,
                                   .end = GetMSTime() + seconds * int64_t(1'000)});
}

void Handle_RemoveBuff(CObject_PlayerNPC& who, int type, int level)
{
    if (type == Buffs::kCloak) who.SetCloak(false);
    if (who.IsMySelf()) RoleData<Buffs>().RemoveBuff(type, level);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Skill_Add_Effect, 9, On<Handle_Skill_Add_Effect>, "", "%l%l%d%d%d%d%d"},
    {CMD_AddSceneEffect, 15, On<Handle_AddSceneEffect>, "", "%l%d%d%d%d%d%d%d"},
    {CMD_AddBuff, 18, On<Handle_AddBuff>, "", "%l%d%d%d%s%d%d%d%d%d%d%d"},
    {CMD_RemoveBuff, 19, On<Handle_RemoveBuff>, "", "%l%d%d"},
    {CMD_DelEffect, 21, On<Handle_DelEffect>, "", "%l%d%d"},
    {CMD_AddAngerEffect, 24, On<Handle_AddAngerEffect>, "", "%l%l"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModSkill, kCmds);
