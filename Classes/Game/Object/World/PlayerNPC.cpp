#include "PlayerNPC.h"

#include "Engine/Base/Bits.h"
#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Body.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/Base/Records/Sound.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Fight/DeathNews.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Skill/Skill.h"
#include "Game/Object/World/FloatingNumber.h"
#include "Game/Object/World/HpBar.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/OverheadName.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/Surface.h"
#include "Game/Object/World/WorldEffects.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Log.h"

KERNEL_RECORD(CObject_PlayerNPC, CObject_Character)

namespace {

bool IsMonsterTemplate(int id) { return id <= 10'000'000; }
bool IsNpcTemplate(int id) { return id > 10'000'000 && id < 60'000'000; }

// Who stays as he is shown, whatever happens to his life.
bool ShowsItself(NPC_TYPE type) { return IsPerson(type) || type == NPC_ItemBox; }

fVector2 Point(const CObject& object) { return {object.GetPosition().x, object.GetPosition().y}; }

void ContinueRemote() { Announce(WND_RemoteState, UIEvent::ContinueRemote); }

} // namespace

CObject_PlayerNPC::CObject_PlayerNPC()
    : m_pSkillManager(std::make_unique<CSkillManager>(*this)),
      m_pSurfaceMgr(std::make_unique<CSurfaceMgr>(*this))
{}

CObject_PlayerNPC::~CObject_PlayerNPC() = default;

const _DBC_NPC_TEMPLATE* CObject_PlayerNPC::GetTemplate() const
{
    const int id = GetTemplateID();
    if (IsMonsterTemplate(id)) return Row<_DBC_MONSTER_TEMPLATE>(id);
    return IsNpcTemplate(id) ? Row<_DBC_NPC_TEMPLATE>(id) : nullptr;
}

void CObject_PlayerNPC::Initial(void* place)
{
    CObject_Character::Initial(place);
    const auto* row = GetTemplate();
    if (row && std::exchange(m_pTaken, row) != row) {
        m_nHp = row->hp;
        m_CharName = row->name;
        m_nLevel = row->level;
    }
    const bool hasBar = GetNpcType() != NPC_Talking && GetNpcType() != NPC_Stall;
    if (hasBar && !m_pBlood) m_pBlood = std::make_unique<CBloodProcess>(*this);
    if (!m_pName) m_pName = std::make_unique<CNPCName>(*this);
    NameChanged();
}

// Who it is

void CObject_PlayerNPC::NameChanged()
{
    if (m_pName) m_pName->Changed();
}

void CObject_PlayerNPC::SetShowName(const std::string& name) { Show(m_ShowName, strReplace(name, "\\", "")); }

void CObject_PlayerNPC::SetTitle(const std::string& title, bool picture)
{
    m_bTitlePicture = picture;
    Show(m_Title, title);
}

bool CObject_PlayerNPC::IsMine() const { return m_nOwnerID > 0 && GetHero() && GetHero()->GetServerID() == m_nOwnerID; }

bool CObject_PlayerNPC::IsStranger() const
{
    return IsPerson(GetNpcType()) && !IsMySelf() && !IsMine() && !g_IsPersonMonster(GetTemplateID());
}

// Its state

bool CObject_PlayerNPC::HasState(int state) const { return state >= 0 && state <= 30 && IsTrue(int(m_nState), state); }

bool CObject_PlayerNPC::IsCanMove() const
{
    return !HasState(STATE_CantMoveToo) && !HasState(STATE_CantMove) && !HasState(STATE_Stall);
}

void CObject_PlayerNPC::SetState(uint32_t mask)
{
    const int changed = int(std::exchange(m_nState, mask) ^ mask);
    if (!IsCanMove() && !IsDie()) CharacterLogic_Stop(true);
    if (IsTrue(changed, STATE_Stall) && IsStranger()) PlaceAgain(); // who sells is seen, even where others are hidden
    if (IsTrue(changed, STATE_Mounted) || IsTrue(changed, STATE_Transformed)) return UpdateModle(-1, true);
    if (!IsTrue(changed, STATE_CantMove) && !IsTrue(changed, STATE_CantMoveToo)) return;
    UpdateModle(ACTION_Idle, false);
    if (IsMySelf() && IsCanMove()) ContinueRemote();
}

void CObject_PlayerNPC::AddBuff(int id) { m_Buffs.push_back(id); }
void CObject_PlayerNPC::RemoveBuff(int id) { std::erase(m_Buffs, id); }

void CObject_PlayerNPC::RideOnOrDown(int ride)
{
    if (ride < 1)
        RidePetDown();
    else if (!IsOnRideStatus())
        RidePetOn(ride);
}

// Its body

void CObject_PlayerNPC::CreateRenderInterface()
{
    if (!Row<_DBC_NPC_ACTORS>(m_nActorID)) return;
    NewActor();
    UpdateModle(ACTION_Idle, false);
}

SBody CObject_PlayerNPC::Filled(const SBody& body) const
{
    SBody filled = body;
    if (body.action < 0 || (m_nAction == ACTION_Dead && IsDie())) filled.action = m_nAction; // the dead lie still
    if (body.direction < 0) filled.direction = GetDirINT();
    return filled;
}

void CObject_PlayerNPC::UpdateBody(const SBody& given)
{
    constexpr int still[] = {164, 166, 167}; // they only stand or lie
    SBody body = Filled(given);
    m_nAction = body.action;
    SetDirINT(body.direction);
    if (IsGirl(GetTemplateID())) return DrawGirl(body);

    const int actor = std::max(m_nActorID, 0);
    if (std::ranges::find(still, actor) != std::end(still) && body.action != ACTION_Dead) body.action = ACTION_Idle;
    const auto* own = Row<_DBC_NPC_ACTORS>(actor);
    if (!own) return stage::Log::line("errorlog**** not find the actor = %d", actor);
    if (m_pRenderInterface) {
        const _DBC_NPC_ACTORS& row = RowToDraw(*own, GetFaceModel(*own, body.action), body.mode);
        if (row.direction >= 0) body.direction = row.direction;
        SAnimation dress = Dress(row, GetFaceModel(row, body.action), body, LayerOf(row.layer));
        dress.action = GetNPCFaceActorName(body.action, body.direction);
        dress.scale = row.rate;
        dress.whenOver = body.whenOver;
        m_pRenderInterface->Actor_SetFile(dress);
    }
    IsDie() ? LieDown() : DrawCloud();
}

// Players' women companions look like players.
void CObject_PlayerNPC::DrawGirl(const SBody& body)
{
    const auto* row = Row<_DBC_HUMAN_ACTORS>(m_nActorID);
    if (!row) return;
    if (!m_pRenderInterface) NewActor();
    SAnimation dress = Dress(*row, GetFaceModel(*row, body.action), body, LAYER_ENTITY);
    dress.whenOver = body.whenOver;
    m_pRenderInterface->Actor_SetFile(dress);
}

void CObject_PlayerNPC::DrawCloud()
{
    constexpr int shadow = 30'005;
    const auto* row = Row<_DBC_TOUSLE_EFFECT>(shadow);
    if (!row || !m_pRenderInterface) return;
    SAnimation cloud = GetLoop(row->animation);
    cloud.layer = LAYER_SHADOW;
    m_pRenderInterface->Actor_SetPart(tEntityNode::Cloud, cloud);
}

void CObject_PlayerNPC::UpdateModle(int action, bool anew)
{
    UpdateBody({.action = action, .anew = anew});
    PlaceAgain();
}

void CObject_PlayerNPC::UpdateHitBody()
{
    const auto stand = [id = GetID()] {
        auto* who = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(id);
        if (who) who->UpdateModle(ACTION_Idle, false);
    };
    UpdateBody({.action = ACTION_BeAttacked, .whenOver = stand});
    PlaceAgain();
}

void CObject_PlayerNPC::Redraw(int64_t owner, int64_t mode)
{
    const CObjectManager* objects = CObjectManager::GetMe();
    auto* who = objects && owner > 0 ? objects->FindServerObject<CObject_PlayerNPC>(owner) : nullptr;
    if (!who) return;
    who->UpdateBody({.anew = true, .mode = RES_MODE(mode)});
    who->PlaceAgain();
}

void CObject_PlayerNPC::SetVisible(bool visible) { visible ? Enable(Visible) : Disalbe(Visible); }

void CObject_PlayerNPC::SetBodyColor(int colour)
{
    m_bTinted = colour > 0;
    if (m_pRenderInterface) m_pRenderInterface->SetColor(m_bTinted ? colorToccc3(colour) : stage::Tint());
}

void CObject_PlayerNPC::SetSelected(bool selected)
{
    if (!m_pRenderInterface) return;
    m_pRenderInterface->SetSelect(selected);
    PlaceAgain();
}

void CObject_PlayerNPC::SetCloak(bool cloak)
{
    m_bCloak = cloak;
    if (m_pRenderInterface) m_pRenderInterface->SetCloakFlag(cloak);
    ShowThrough();
}

void CObject_PlayerNPC::SetPosition(fVector3 position)
{
    const tagPOINT before = GetTile();
    CObject_Character::SetPosition(position);
    if (GetTile() != before && !IsDie()) ShowThrough();
    if (Settings().MaskCheck && IsStranger()) SetVisible(HasState(STATE_Stall));
}

// Half transparent where the scene covers it.
void CObject_PlayerNPC::ShowThrough()
{
    CWorldManager* world = CWorldManager::GetMe();
    const bool covered = GetTile() != kNoTile && world && world->Tiles().Flags(GetTile()) & CTileGrid::Covering;
    const bool through = covered || m_bCloak || m_bCovered;
    if (m_pRenderInterface) m_pRenderInterface->SetAlphaFlag(through);
    SetAlpha(through ? 127 : 255);
}

void CObject_PlayerNPC::TickCovering()
{
    const CWorldManager& world = *CWorldManager::GetMe();
    const auto isTaken = [&](int below) {
        const tagPOINT tile = GetTile() + tagPOINT{0, below};
        return !world.listPlayer(tile).empty() || !world.listNpc(tile).empty();
    };
    const bool covered = std::ranges::any_of(std::views::iota(1, 5), isTaken);
    if (std::exchange(m_bCovered, covered) != covered) ShowThrough();
}

// Each frame

void CObject_PlayerNPC::Tick_UpdateEffect() { m_pSurfaceMgr->Tick(); }

void CObject_PlayerNPC::Tick_BloodNum()
{
    if (m_pBlood) m_pBlood->Tick();
}

void CObject_PlayerNPC::TickHeadTip()
{
    const stage::Vec place = GetOpenGLPosition();
    if (m_pName) m_pName->SetPosition(place);
    if (m_pBlood) m_pBlood->SetPosition(place);
    if (m_nHeadTip == 0 || m_nHeadTip == -1)
        m_pHeadTip.reset();
    else if (m_pHeadTip)
        m_pHeadTip->UpdateHeadState(m_nHeadTip);
    else
        m_pHeadTip = std::make_unique<CNPCHeadTip>(m_nHeadTip, place);
}

void CObject_PlayerNPC::FaceToPlayer()
{
    if (ShowsItself(GetNpcType())) return;
    m_nFacesSince = GetMSTime();
    m_nOwnDirection = GetDirINT();
}

void CObject_PlayerNPC::StopFaceToPlayer()
{
    if (std::exchange(m_nFacesSince, 0) != 0) UpdateBody({.action = ACTION_Idle, .direction = m_nOwnDirection});
}

void CObject_PlayerNPC::Tick_Idle(int elapsed)
{
    constexpr int longest = 10'000;
    CObject_Character::Tick_Idle(elapsed);
    if (m_nFacesSince == 0 || !GetHero()) return;
    if (GetMSTime() - m_nFacesSince >= longest) return StopFaceToPlayer();
    SetFaceDir(ACTION_Idle, ZRU_GetYAngle(Point(*this), Point(*GetHero())));
}

void CObject_PlayerNPC::CharacterLogic_OnStopped(bool standUp)
{
    if (CharacterLogic_Get() == LOGIC_Idle) StopFaceToPlayer();
    CObject_Character::CharacterLogic_OnStopped(standUp);
}

void CObject_PlayerNPC::GirlMove()
{
    constexpr size_t most = 64;
    const CObject* hero = GetHero();
    if (!hero || CharacterLogic_Get() == LOGIC_Move || GetTile() == kNoTile || hero->GetTile() == kNoTile) return;
    const auto way = CWorldManager::GetMe()->CompanionPaths().findPathEX(GetTile(), hero->GetTile());
    std::vector<WORLD_POS> route = WalkingPoints(way);
    if (route.size() > most) route.resize(most);
    if (!route.empty()) PushCommand({.id = COMMAND_Move, .route = std::move(route)});
}

// Life

bool CObject_PlayerNPC::IsDie() const { return CObject_Character::IsDie() || m_nHp < 1; }

void CObject_PlayerNPC::HpChanged() const { Announce(UIEvent::HpChange, m_nHp, m_nMaxHp, GetID()); }

void CObject_PlayerNPC::SetHp(int hp)
{
    const bool lived = m_nHp >= 1;
    m_nHp = std::max(hp, 0);
    m_nMaxHp = std::max(m_nMaxHp, 1);
    const bool lives = m_nHp >= 1;
    if (!lives && IsOwnTarget(*this)) {
        GetHero()->SetTargetID(-1);
        GetHero()->SetAutoAttack(false);
    }
    if (lived && !lives) {
        const bool beast = GetNpcType() == NPC_Pet || GetNpcType() == NPC_Monster;
        if (beast && m_pRenderInterface && Settings().CloseJoinRank == 1) return; // it only goes
        Die();
    } else {
        if (lives && !lived) Rebirth();
        if (!ShowsItself(GetNpcType())) Enable(Visible);
    }
    HpChanged();
}

void CObject_PlayerNPC::SetMaxHp(int hp)
{
    m_nMaxHp = std::max(hp, 1);
    HpChanged();
}

void CObject_PlayerNPC::SetMp(int mp)
{
    m_nMp = mp;
    Announce(UIEvent::MpChange, m_nMp, m_nMaxMp, GetID());
}

void CObject_PlayerNPC::SetMaxMp(int mp)
{
    m_nMaxMp = mp;
    SetMp(m_nMp);
}

void CObject_PlayerNPC::Die()
{
    if (IsMySelf()) NGuideMgr()->StopAllNoobGuide();
    SetTargetID(-1);
    SetDead(true);
    SetBreakAttack(true);
    StartToDead();
}

void CObject_PlayerNPC::StartToDead()
{
    if (IsPerson(GetNpcType())) {
        RidePetDown();
        m_nKills = 0;
    } else if (GetNpcType() != NPC_ItemBox) {
        const bool known =
            IsGirl(GetTemplateID()) ? Row<_DBC_GIRL>(GetTemplateID()) != nullptr : GetTemplate() != nullptr;
        if (!known) return;
    }
    PushCommand({.id = COMMAND_Death, .time = 1'500});
}

void CObject_PlayerNPC::Rebirth()
{
    if (IsMySelf()) {
        RoleData<DeathNews>() = {};
        Close(WND_FuHuoState);
    }
    SetDead(false);
    if (CharacterLogic_Get() == LOGIC_Dead) CharacterLogic_Stop(false);
    if (m_pRenderInterface) m_pRenderInterface->StopAllAction(); // the blow may still throw it back
    StandUp();
    ShowThrough();
}

void CObject_PlayerNPC::SetDead(bool dead)
{
    const bool before = CObject_Character::IsDie();
    CObject_Character::SetDead(dead);
    tEntityNode* cloud = m_pRenderInterface ? m_pRenderInterface->GetPart(tEntityNode::Cloud) : nullptr;
    if (cloud && !IsPerson(GetNpcType())) cloud->SetVisible(!dead);
    if (dead == before) return;
    m_bFalls = dead;
    m_nDeathTime = dead ? GetMSTime() : -1;
}

bool CObject_PlayerNPC::IsDelete() const
{
    const int id = GetTemplateID();
    const bool lies = GetNpcType() == NPC_Pet || GetNpcType() == NPC_Monster || g_IsPersonMonster(id);
    const auto* row = id > 0 && lies ? Row<_DBC_MONSTER_TEMPLATE>(id) : nullptr;
    return !row || m_nDeathTime < 0 || GetMSTime() - m_nDeathTime >= row->corpse;
}

void CObject_PlayerNPC::ReceiveDamage(const CObject_PlayerNPC& attacker, int by)
{
    if (m_bGod) return;
    const auto* row = GetTemplate();
    const int64_t left = int64_t(m_nHp) + by;
    const bool killed = m_nHp >= 1 && left < 1;
    SetHp(int(std::clamp<int64_t>(left, 0, row ? int(row->hp) : INT_MAX)));
    if (killed && attacker.IsMySelf()) {
        ModPlayer()->Request_Kill_NPC(GetTemplateID(), int(GetPosition().x), int(GetPosition().y));
        GetHero()->CountMonsterKill();
    }
    if (m_pBlood) m_pBlood->BloodChanged(by);
}

// The seventh and all further kills sound alike.
void CObject_PlayerNPC::CountMonsterKill()
{
    constexpr int before = 51, most = 7, interval = 200;
    m_nKills = std::min(m_nKills + 1, most);
    if (CSoundEngine* sound = CSoundEngine::GetMe()) sound->PlayEffect(before + m_nKills, false, interval);
}

void CObject_PlayerNPC::LieDown()
{
    if (std::exchange(m_bFalls, false)) OnFall();
}

bool CObject_PlayerNPC::IsKilledByHero() const { return GetHero() && GetHero()->GetServerID() == m_nLastAttackID; }

void CObject_PlayerNPC::OnFall()
{
    int knockBack = 0, shake = 0;
    const auto* monster = Row<_DBC_MONSTER_TEMPLATE>(GetTemplateID());
    if (monster && (monster->knockBack >= 1 || monster->shake >= 1)) {
        knockBack = monster->knockBack;
        shake = monster->shake;
    } else if (const auto* skill = Row<_DBC_SKILL>(m_nLastSkill)) {
        knockBack = skill->knockBack;
        shake = skill->shakeOnDeath;
    }
    const int chance = RandInt(1, 100);
    if (chance < knockBack) OnHitEffect();
    if (chance < shake && IsKilledByHero()) OnCamShake();
}

void CObject_PlayerNPC::OnHitEffect()
{
    constexpr float seconds = 0.3f;
    const CObject* attacker = CObjectManager::GetMe()->FindServerObject<CObject_PlayerNPC>(m_nLastAttackID);
    if (!attacker) attacker = GetHero();
    if (!attacker || !m_pRenderInterface) return;
    const int direction = GetFaceDirQuadrant(ZRU_GetYAngle(attacker->GetTilePosition(), GetTilePosition()));
    const auto tile = CWorldManager::GetMe()->Tiles().GetTileByRootAndRange(GetTile(), direction, RandInt(3, 5));
    if (tile) m_pRenderInterface->OnMove(InScene(CentreOf(*tile)), seconds);
}

void CObject_PlayerNPC::OnCamShake()
{
    if (Settings().CloseVibrationCheck == 0 && RenderSystem()) RenderSystem()->AddCamShake(RandInt(1, 2));
}

// Fighting

void CObject_PlayerNPC::SetTargetID(int id)
{
    constexpr int white = 0xFFFFFF;
    m_nTargetID = id;
    auto* target = id > 0 && IsMySelf() ? CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(id) : nullptr;
    if (target) target->SetNameColor(white);
}

void CObject_PlayerNPC::SetLastAttackID(int64_t who, int skill)
{
    m_nLastAttackID = who;
    if (skill >= 0) m_nLastSkill = skill;
}

void CObject_PlayerNPC::OnUnderAttack(CObject_PlayerNPC& attacker)
{
    if (m_nTargetID == -1) SetTargetID(attacker.GetID());
}

void CObject_PlayerNPC::Attack(const SCommand_Object& attack)
{
    const CObject* target = CObjectManager::GetMe()->FindObject(attack.target);
    m_pSkillManager->UseSkill(attack.skill, target ? target->GetServerID() : kNoServerID);
}

bool CObject_PlayerNPC::IsCanBreakAttack() const { return m_pSkillManager->IsCanBreakAttack(); }

void CObject_PlayerNPC::SetBreakAttack(bool can)
{
    const bool before = IsCanBreakAttack();
    m_pSkillManager->SetBreakAttack(can);
    if (can && !before && IsMySelf()) ContinueRemote();
}

void CObject_PlayerNPC::PlaySound(int id) { PlaySoundOf(Row<_DBC_MONSTER_SOUND>(id)); }

void CObject_PlayerNPC::PlayNuEffect()
{
    constexpr int orb = 1;
    if (!GetHero()) return;
    const auto flies = CObject_Emitter::create(orb);
    flies->position(GetOpenGLPosition());
    CRenderSystem::AddSenceChild(LAYER_BEYOND, flies);
    flies->pushPath(
        std::make_unique<CParaCurvePath>(CParaCurvePath::Throw{.distance = 80, .height = 180, .reach = 120}));
    flies->pushPath(std::make_unique<CFollowTargetPath>(GetHero()->GetID()));
    flies->pushPath(std::make_unique<CPointPath>(GetHero()->GetID(), 0.1f));
    flies->PlayEffect();
}
