#include "PlayerOther.h"

#include "Engine/Base/Records/Body.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

KERNEL_RECORD(CObject_PlayerOther, CObject_PlayerNPC)

namespace {

constexpr Client_GlobalParamID kFootprintInterval{44}; // milliseconds

constexpr int kStandsOnRide = 18; // on this one he keeps his body, and stands

// From the back to the front, in the scene's four layers of creatures.
enum BODY_PART { BODY_Clothes, BODY_Weapon, BODY_Ride, BODY_Swing };
using Order = std::array<BODY_PART, 4>;
Order OrderOf(int action, int direction)
{
    constexpr int up = 0, down = 4;
    if (action == ACTION_Dead || (direction == down && action == ACTION_Idle))
        return {BODY_Swing, BODY_Ride, BODY_Weapon, BODY_Clothes};
    switch (direction) {
    case up:
        return {BODY_Weapon, BODY_Ride, BODY_Clothes, BODY_Swing};
    case 1:
    case 7:
        return {BODY_Ride, BODY_Clothes, BODY_Weapon, BODY_Swing};
    case 2:
    case 6:
        return {BODY_Ride, BODY_Clothes, BODY_Swing, BODY_Weapon};
    case 3:
    case 5:
        return {BODY_Ride, BODY_Swing, BODY_Clothes, BODY_Weapon};
    default:
        return {BODY_Swing, BODY_Ride, BODY_Clothes, BODY_Weapon};
    }
}

// The rider's bodies on a ride.
const _DBC_RIDER* RiderOf(int ride)
{
    const auto* row = Row<_DBC_RIDE_ACTOR>(ride);
    return row ? Row<_DBC_RIDER>(row->rider) : nullptr;
}

} // namespace

void CObject_PlayerOther::Tick()
{
    CObject_PlayerNPC::Tick();
    if (GetNpcType() == NPC_Hero) CAI_PlayerMySelf::HeroLogic();
}

void CObject_PlayerOther::CreateRenderInterface()
{
    NewActor();
    UpdateBody({.action = ACTION_Idle});
}

void CObject_PlayerOther::SetPosition(fVector3 position)
{
    constexpr int64_t footprints = 80'000;
    const bool walks = position.x != GetPosition().x || position.y != GetPosition().y;
    CObject_PlayerNPC::SetPosition(position);
    if (!walks || GetFootPrintID() <= 0 || HasState(STATE_Mounted) || Settings().HideFootprint) return;
    if (GetMSTime() - m_nLastFootprint < GetParamByType(kFootprintInterval)) return;
    m_nLastFootprint = GetMSTime();
    PlayTousleEffect(int(GetFootPrintID() + footprints), this, {.layer = LAYER_SHADOW});
}

void CObject_PlayerOther::SetShowName(const std::string& name) { Show(m_ShowName, name); }

void CObject_PlayerOther::SetActorNameColor(int colour) { Show(m_nLineColor, colour & 0xFFFFFF); }

void CObject_PlayerOther::SetRunFlag(bool run)
{
    constexpr int difference = 100; // milliseconds for a tile
    const int speed = ClinetToServerSpeed(GetSpeed()) + (run ? -difference : difference);
    if (run == m_bRun || speed <= 0) return;
    m_bRun = run;
    SetSpeed(speed);
}

void CObject_PlayerOther::OnUnderAttack(CObject_PlayerNPC& attacker)
{
    const auto* target = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(GetTargetID());
    const bool busy = target && target != this && !target->IsDie();
    if (!busy) SetTargetID(attacker.GetID());
}

void CObject_PlayerOther::OnFall()
{
    if (IsKilledByHero()) OnCamShake();
}

void CObject_PlayerOther::SetAutoAttack(bool on)
{
    if (!GetHero()) return;
    m_bAutoAttack = on;
    const int hunted = on && IsMySelf() ? CQuestObj::GetHuntedMonster() : -1;
    if (hunted != -1) GetHero()->m_nHuntedMonster = hunted;
}

// What he is made of

void CObject_PlayerOther::SetActorID(int value)
{
    if (Rides())
        m_nOwnActor = value;
    else
        CObject_PlayerNPC::SetActorID(value);
}

int CObject_PlayerOther::GetCommonActorID() const
{
    if (!Rides()) return m_nActorID;
    return m_nOwnActor == -1 ? -1 : m_nOwnActor & 0xFFFF;
}

int CObject_PlayerOther::GetActorIDBySexAndJob(int sex, int job)
{
    constexpr int jobs = 1'000, usual = 70;
    const auto* row = Row<_DBC_DEFAULT_ACTOR>(sex + int64_t(job) * jobs);
    if (!row) row = Line<_DBC_DEFAULT_ACTOR>(1);
    return row ? int(row->actor) : usual;
}

void CObject_PlayerOther::SetCharModelEffectID(int id)
{
    CObject_PlayerNPC::SetCharModelEffectID(id);
    DrawBodyEffect(false);
}

void CObject_PlayerOther::SetSwingActor(int id, bool redraw)
{
    CObject_PlayerNPC::SetSwingActor(id, redraw);
    if (redraw) UpdateModle(-1, id > 0);
}

int CObject_PlayerOther::GetWeaponSex() const
{
    const int body = m_nActorID < 0 ? GetActorIDBySexAndJob(GetSex(), GetJob()) : m_nActorID;
    return IsNewModel(body) ? GetSex() : 0;
}

// Dresses hide it.
bool CObject_PlayerOther::IsCanShowWeapon() const
{
    if (Settings().HideWeapon || Rides() || HasState(STATE_Transformed) || HasState(STATE_Mounted)) return false;
    const auto* row = Row<_DBC_HUMAN_ACTORS>(m_nActorID);
    return !row || row->dress != 1 || RowToDraw(*row, row->idle, RES_Fetch).dress == 0;
}

// The setting's name is old: it hides wings.
bool CObject_PlayerOther::IsShowSwing() const
{
    if (Settings().RefuseTrade || HasState(STATE_Transformed)) return false;
    const _DBC_RIDER* rider = RiderOf(m_nRideActorID);
    return !rider || rider->hidesWings < 1;
}

// Rides

void CObject_PlayerOther::SetCurrentRideID(int id)
{
    m_nCurrentRideID = id;
    if (id >= 1) UpdateModle(-1, true);
}

int CObject_PlayerOther::GetRidePlayerActorID(int ride) const
{
    constexpr int neither = 20'000;
    const auto* row = Row<_DBC_RIDE_ACTOR>(ride);
    if (!row) {
        stage::Log::line("*********error  not find ride ID = %d in table rideactor", ride);
        return 0;
    }
    const auto* rider = Row<_DBC_RIDER>(row->rider);
    if (!rider) {
        stage::Log::line("*********error  not find ride index = %d in table rideactor", int(row->rider));
        return 0;
    }
    if (GetSex() != 0 && GetSex() != 1) return neither;
    return Short2Int(m_nBodyEffectID, GetSex() == 0 ? rider->man : rider->woman);
}

void CObject_PlayerOther::RidePetOn(int ride)
{
    if (!Rides()) m_nOwnActor = m_nActorID == -1 ? -1 : Short2Int(m_nBodyEffectID, m_nActorID);
    const int rider = ride == kStandsOnRide ? 0 : GetRidePlayerActorID(ride);
    if (rider != 0) CObject_PlayerNPC::SetActorID(rider);
    m_nRideActorID = ride;
    if (m_nAction > ACTION_Run) m_nAction = ACTION_Idle;
    RideChanged();
    SetCloak(false);
    if (IsMySelf()) RoleData<::Buffs>().RemoveBuff(::Buffs::kCloak, ::Buffs::kAllLevels);
}

void CObject_PlayerOther::RidePetDown()
{
    if (!Rides()) return;
    if (m_pRenderInterface) m_pRenderInterface->Detach_Part(tEntityNode::Ride);
    m_nRideActorID = -1;
    SetActorID(m_nOwnActor);
    SetBreakAttack(true);
    RideChanged();
}

void CObject_PlayerOther::RideChanged()
{
    UpdateModle(-1, false);
    if (IsMySelf()) Announce(UIEvent::RideState, int(Rides()));
}

// How he is drawn

void CObject_PlayerOther::UpdateBody(const SBody& given)
{
    constexpr int down = 4, bodyOnly[] = {40'001, 40'002};
    SBody body = Filled(given);
    if (HasState(STATE_Stall)) body.direction = down;
    if (body.action == ACTION_Walk && (Rides() || HasState(STATE_Transformed))) body.action = ACTION_Run;
    if (body.action == ACTION_Sit && Rides()) body.action = ACTION_Idle; // in the saddle
    m_nAction = body.action;
    SetDirINT(body.direction);
    if (!m_pRenderInterface) return;
    m_pRenderInterface->SetDir(body.direction);
    DrawCloud();

    if (std::ranges::find(bodyOnly, m_nActorID) != std::end(bodyOnly) && body.action != ACTION_Dead) {
        DrawHuman(body, LAYER_ENTITY);
        for (const auto part : {tEntityNode::Weapon, tEntityNode::Ride, tEntityNode::Swing})
            m_pRenderInterface->Detach_Part(part);
    } else {
        DrawLayers(body);
    }
    DrawMagicWeapon(body.anew);
    DrawBodyEffect(body.anew);
    if (IsDie()) LieDown();
}

void CObject_PlayerOther::DrawLayers(const SBody& body)
{
    int layer = LAYER_ENTITY;
    for (const BODY_PART part : OrderOf(body.action, body.direction)) {
        const auto place = SENCELAYER(layer++);
        if (part == BODY_Clothes) DrawHuman(body, place);
        if (part == BODY_Weapon) DrawWeapon(body, place);
        if (part == BODY_Ride) DrawRidePet(body, place);
        if (part == BODY_Swing) DrawSwing(body, place);
    }
}

void CObject_PlayerOther::ClothesLoaded(int64_t owner, int64_t mode)
{
    stage::Log::line("****** the call back id = %lld the flag = %d ", static_cast<long long>(owner), int(mode));
    Redraw(owner, mode);
}

void CObject_PlayerOther::DrawHuman(const SBody& given, SENCELAYER layer)
{
    constexpr int man = 10'000, woman = 10'001; // transformed
    SBody body = given;
    if (m_nRideActorID == kStandsOnRide) {
        body.anew = true;
        body.action = ACTION_Idle;
    }
    const int usual = GetActorIDBySexAndJob(GetSex(), GetJob());
    int actor = m_nActorID < 0 ? usual : m_nActorID;
    if (HasState(STATE_Transformed)) actor = GetSex() == 0 ? man : woman;
    const auto* row = Row<_DBC_HUMAN_ACTORS>(actor);
    if (!row) return;
    if (!IsPictureHere(row->folder, GetFaceModel(*row, body.action), body.mode)) {
        const auto* other = Row<_DBC_HUMAN_ACTORS>(body.mode == RES_Fetch ? usual : int(row->placeholder));
        if (other) row = other;
    }
    SAnimation dress = Dress(*row, GetFaceModel(*row, body.action), body, layer);
    if (dress.whenLoaded) dress.whenLoaded = ClothesLoaded;
    dress.whenOver = body.whenOver;
    m_pRenderInterface->Actor_SetFile(dress);
}

template <class R, class... Set>
void CObject_PlayerOther::DrawPart(tEntityNode::PART slot, const R* row, const SBody& body, SENCELAYER layer,
                                   Set... set)
{
    if (!row) return m_pRenderInterface->Detach_Part(slot);
    const R& drawn = RowToDraw(*row, GetFaceModel(*row, body.action, set...), body.mode);
    m_pRenderInterface->Actor_SetPart(slot, Dress(drawn, GetFaceModel(drawn, body.action, set...), body, layer));
}

void CObject_PlayerOther::DrawWeapon(const SBody& body, SENCELAYER layer)
{
    const bool shows = body.action != ACTION_Sit && IsCanShowWeapon();
    const auto* row = shows ? Row<_DBC_WEAPON_ACTORS>(m_nWeaponActorID & 0xFFFF) : nullptr;
    DrawPart(tEntityNode::Weapon, row, body, layer, GetWeaponSex());
}

void CObject_PlayerOther::DrawRidePet(const SBody& body, SENCELAYER layer)
{
    const bool shows = Rides() && body.action <= ACTION_Run && !HasState(STATE_Transformed);
    DrawPart(tEntityNode::Ride, shows ? Row<_DBC_RIDE_ACTOR>(m_nRideActorID) : nullptr, body, layer);
    DrawRideEffect(body);
}

void CObject_PlayerOther::DrawRideEffect(const SBody& body)
{
    tEntityNode* ride = m_pRenderInterface->GetPart(tEntityNode::Ride);
    if (!ride) return;
    const auto* row = Row<_DBC_RIDE_EFFECT_ACTOR>(m_nCurrentRideID >> 16);
    if (!row) return ride->Detach_Part(tEntityNode::BodyEffect);
    SAnimation glow = GetFaceAnimation(GetFaceModel(*row, body.action), row->folder, body.action, body.direction);
    glow.anew = body.anew;
    glow.keepSeconds = row->keep;
    ride->Actor_SetPart(tEntityNode::BodyEffect, glow);
}

void CObject_PlayerOther::DrawSwing(const SBody& body, SENCELAYER layer)
{
    const bool shows = m_nSwingActorID > 0 && IsShowSwing();
    DrawPart(tEntityNode::Swing, shows ? Row<_DBC_SWING_ACTOR>(m_nSwingActorID) : nullptr, body, layer);
}

// What he wears and looks alike from all sides.
void CObject_PlayerOther::DrawGlow(tEntityNode::PART slot, const AnimationCells* cells, bool anew, int keep,
                                   float scale)
{
    if (!m_pRenderInterface) return;
    if (!cells) return m_pRenderInterface->Detach_Part(slot);
    SAnimation glow = GetLoop(*cells);
    glow.anew = anew;
    glow.keepSeconds = keep;
    glow.scale = scale;
    m_pRenderInterface->Actor_SetPart(slot, glow);
}

void CObject_PlayerOther::DrawBodyEffect(bool anew)
{
    const auto* row = m_nBodyEffectID > 0 ? Row<_DBC_ACTOR_BODY>(m_nBodyEffectID) : nullptr;
    DrawGlow(tEntityNode::BodyEffect, row ? &row->animation : nullptr, anew, row ? int(row->keep) : -1);
}

void CObject_PlayerOther::DrawMagicWeapon(bool anew)
{
    const auto* row = m_nMagicWeaponActorID > 0 ? Row<_DBC_MAGIC_WEAPON_SHOW>(m_nMagicWeaponActorID) : nullptr;
    DrawGlow(tEntityNode::MagicWeapon, row ? &row->animation : nullptr, anew, -1, row ? float(row->rate) : 1);
}
