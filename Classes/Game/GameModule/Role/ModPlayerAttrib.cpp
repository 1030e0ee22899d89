// Values of characters that the server changes.
#include "ClientNet/Source/CommandTable.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Role/RoleSheet.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/HpBar.h"
#include "Game/Object/World/WorldEffects.h"

namespace {

using Who = CObject_PlayerNPC;

// Those that do more than to change a value of the own player's. RoleAttribList.inl has all of his.
enum ATTRIBUTE {
    Body = 3,
    Level = 6,
    Hp,
    Mp,
    State,
    Tint,
    MaxHp,
    MaxMp,
    Speed = 33,
    Weapon = 44,
    Mount,
    Wings,
    Footprints,
    Exp = 51,
    PKValue = 53,
    Coins = 58,
    BoundIngots,
    Ingots,
    Team = 63,
    GuildContribution = 65,
    AchievePoints = 70,
    ExtractionIngots = 75,
    Circle = 82,
    Ride = 86,
    MagicPowerToo = 99,
    MagicPower = 101,
    KillStreak = 106,
    MagicWeapon = 115,
    Merit = 117,
    Peerage,
};

template <class T> struct Value {
    int attribute = 0;
    T value{};
};

// Of anyone

template <auto Setter> void Set(Who& who, int value) { (who.*Setter)(value); }

template <ATTRIBUTE Limit, auto Getter, auto Setter> void SetLimit(Who& who, int value)
{
    const int before = (who.*Getter)();
    (who.*Setter)(value);
    if (who.IsMySelf() && before > 0) CObject_PlayerMySelf::ShowChange(Limit, double(value) - before, true);
}

template <auto Setter, int Sound> void Dress(Who& who, int value)
{
    (who.*Setter)(value);
    who.UpdateModle(-1, false);
    if (Sound > 0) PlaySpecialSound(Sound);
}

void Clothe(Who& who, int value)
{
    if (who.GetNpcType() == NPC_Player) Dress<&Who::SetActorID, 24>(who, value);
}

void GiveWings(Who& who, int value) { who.SetSwingActor(value, true); }

// The server's speed is that of walking. Who can't get faster goes on as a runner when he can.
void SetSpeed(Who& who, int speed)
{
    constexpr int fastest = 100; // milliseconds for a tile
    const bool runs = who.IsMySelf() && who.IsRun() && speed > fastest;
    if (runs) who.SetRunFlag(false);
    who.SetSpeed(std::max(speed, 0));
    if (runs) who.SetRunFlag(true);
    if (who.IsMySelf()) Announce(UIEvent::ChangeSpeed, ClinetToServerSpeed(who.GetSpeed()));
}

void TellPlatform(const CObject_PlayerMySelf& hero, int before)
{
    StringMap values{{"rolename", hero.GetCharName()},
                     {"roleid", tostring(hero.m_nRoleID)},
                     {"prelevel", tostring(before)},
                     {"curlevel", tostring(hero.GetLevel())}};
    CPlatformHelper* platform = CPlatformHelper::sharedHelper();
    platform->getParam("levelchange", values);
    platform->call("levelchange", values);
}

// Also a level that he has already is celebrated.
void Rise(Who& who, int level)
{
    constexpr int glow = 30'003, fanfare = 4;
    const int before = who.GetLevel();
    who.SetLevel(level);
    if (who.GetNpcType() != NPC_Hero) PlayTousleEffect(glow, &who);
    if (!who.IsMySelf()) return;
    PlaySpecialSound(fanfare);
    TellPlatform(*GetHero(), before);
    ModActive()->Request_ClosedBetaTest(-1);
    Announce(UIEvent::LvUp);
}

constexpr struct {
    ATTRIBUTE attribute;
    void (*set)(Who& who, int value);
} kOfAnyone[] = {
    {Body, Clothe},
    {Level, Rise},
    {Hp, Set<&Who::SetHp>},
    {Mp, Set<&Who::SetMp>},
    {State, Set<&Who::SetState>},
    {Tint, Set<&Who::SetBodyColor>},
    {MaxHp, SetLimit<MaxHp, &Who::GetMaxHp, &Who::SetMaxHp>},
    {MaxMp, SetLimit<MaxMp, &Who::GetMaxMp, &Who::SetMaxMp>},
    {Speed, SetSpeed},
    {Weapon, Dress<&Who::SetWeaponActorID, 23>},
    {Mount, Set<&Who::RideOnOrDown>},
    {Wings, GiveWings},
    {Footprints, Set<&Who::SetFootPrintID>},
    {PKValue, Set<&Who::SetPKValue>},
    {Team, Set<&Who::SetTeamID>},
    {Ride, Set<&Who::SetCurrentRideID>},
    {MagicWeapon, Dress<&Who::SetMagicWeaponActor, 0>},
    {Merit, Set<&Who::SetMerit>},
    {Peerage, Set<&Who::SetPeeragesLevel>},
};

// Of the own player

template <class T> void SetOwn(CObject_PlayerMySelf& hero, int attribute, T value)
{
    using B = CBloodProcess;
    constexpr std::pair<ATTRIBUTE, B::GAIN> gains[] = {
        {Exp, B::Exp}, {Coins, B::Coin}, {BoundIngots, B::BindGold}, {Ingots, B::Gold}};
    const int64_t gained = hero.SetAttrib(attribute, value);
    const auto* gain = std::ranges::find(gains, attribute, &std::pair<ATTRIBUTE, B::GAIN>::first);
    if (gain == std::end(gains) || gained <= 0 || !hero.GetBloodProcess()) return;
    hero.GetBloodProcess()->BloodAdd(gain->second, gained, true);
}

void SetOwnMore(CObject_PlayerMySelf& hero, int attribute, int value)
{
    constexpr int clink = 3;
    switch (attribute) {
    case Coins:
    case BoundIngots:
    case Ingots:
        PlaySpecialSound(clink);
        break;
    case GuildContribution:
        GetGuildSystem()->totalContribution = value;
        Announce(UIEvent::GuildContribution);
        break;
    case Circle:
        hero.SetCircle(value);
        hero.NewManGift();
        break;
    case MagicPowerToo:
        hero.SetAttrib(MagicPower, value);
        break;
    case KillStreak:
        RoleData<HudData>().killStreak = value;
        RoleData<HudData>().showsKills = true;
        break;
    case Merit:
        Announce(UIEvent::UpDateMoney);
        break;
    default:
        break;
    }
}

void SetValue(Who& who, int attribute, int value)
{
    for (const auto& rule : kOfAnyone)
        if (rule.attribute == attribute) rule.set(who, value);
    if (!who.IsMySelf()) return;
    SetOwn(*GetHero(), attribute, value);
    SetOwnMore(*GetHero(), attribute, value);
}

void Handle_UpdatePlayerData(Skip, Who& who, const std::vector<Value<int>>& numbers,
                             const std::vector<Value<float>>& rates, const std::vector<Value<int64_t>>& wide)
{
    const int level = who.GetLevel();
    for (const auto& [attribute, value] : numbers) SetValue(who, attribute, value);
    if (!who.IsMySelf()) return;
    CObject_PlayerMySelf& hero = *GetHero();
    for (const auto& [attribute, value] : rates) SetOwn(hero, attribute, value);
    for (const auto& [attribute, value] : wide) SetOwn(hero, attribute, value);
    if (hero.GetLevel() != level) {
        hero.NewManGift();
        Announce(UIEvent::UpdateSubMenu);
    }
    Announce(UIEvent::UpdateRoleAttrib);
}

void Handle_SetAttribInt(Skip, Who& who, int attribute, int value)
{
    constexpr int sent[] = {Hp, AchievePoints, ExtractionIngots, MagicWeapon};
    if (std::ranges::find(sent, attribute) != std::end(sent)) SetValue(who, attribute, value);
}

void Handle_Role_Attrib(const RoleSheet& sheet, Skip, Skip, Skip, Skip, Skip, Skip)
{
    RoleData<RoleSheet>() = sheet;
    if (GetHero()) Announce(UIEvent::HpChange, sheet.hp, sheet.maxHp, GetHero()->GetID());
}

void Handle_SetLevel(Who& who, int level)
{
    if (level > 0) who.SetLevel(level);
}

void Handle_AddExpEffect(Who& who, int gained)
{
    if (CBloodProcess* bar = who.GetBloodProcess(); bar && !who.IsMySelf())
        bar->BloodAdd(CBloodProcess::Exp, gained, true);
}

void Handle_ChangeEntityName(Who& who, const std::string& name) { who.SetCharName(name); }

void Handle_GetCampMod(Who& who, int camp, int common)
{
    who.SetCampMod(camp);
    who.SetCommom(common);
}

void Handle_SendFOOTAPPEARANCE(CObject_PlayerMySelf& hero, int footprints) { hero.SetFootPrintID(footprints); }
void Handle_SendIsCrossServer(CObject_PlayerMySelf& hero, int away) { hero.m_bCrossServer = away != 0; }

void SetActorNameColor(const strActorNameColor& name)
{
    auto* who = Found<CObject_PlayerOther>::Get(name.nHandle);
    if (who && !who->IsMySelf()) who->SetActorNameColor(name.nColor);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_UpdatePlayerData, 3, On<Handle_UpdatePlayerData>, "%b", "%d%l%[%d%d]%[%d%f]%[%d%l]"},
    {CMD_UpdatePlayerDataForTown, 4, Ignored, "%b", "%[%d%b%d]"},
    {CMD_UpdatePersonData, 58, Ignored, "", "%d%[%b%l]"},
    {CMD_ChangeJob, 61, Ignored, "%d", "", SENT::Once},
    {CMD_Role_Attrib, 74, On<Handle_Role_Attrib>, "%l", "%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d%d"},
    {CMD_AddBaseAttrib, 75, Ignored, "%d", ""},
    {CMD_SetLevel, 83, On<Handle_SetLevel>, "%d%d", "%d%d"},
    {CMD_SetHeadPicID, 84, Ignored, "%d%d", "%d%d"},
    {CMD_SetAttribInt, 110, On<Handle_SetAttribInt>, "", "%d%l%d%d"},
    {CMD_AddExpEffect, 207, On<Handle_AddExpEffect>, "", "%l%d"},
    {CMD_ChangeEntityName, 210, On<Handle_ChangeEntityName>, "", "%l%s"},
    {CMD_GetCampMod, 218, On<Handle_GetCampMod>, "", "%l%d%d"},
    {CMD_SendFOOTAPPEARANCE, 228, On<Handle_SendFOOTAPPEARANCE>, "", "%d"},
    {CMD_SendIsCrossServer, 229, On<Handle_SendIsCrossServer>, "", "%d"},
    {Record<strActorNameColor>, On<SetActorNameColor>},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModPlayer, kCmds);

int CModPlayer::Request_ChangeJob(int job) { return Send<CMD_ChangeJob>(job); }

int CModPlayer::Request_Role_Attrib(int64_t who) { return Send<CMD_Role_Attrib>(who); }

int CModPlayer::Request_AddBaseAttrib(int which) { return Send<CMD_AddBaseAttrib>(which); }

int CModPlayer::Request_SetHeadPicID(int picture)
{
    return GetHero() ? Send<CMD_SetHeadPicID>(int(GetHero()->GetServerID()), picture) : 0;
}
