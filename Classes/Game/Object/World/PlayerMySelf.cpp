#include "PlayerMySelf.h"

#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/Bits.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Ride.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Activity/ModMission.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Bag/NewItems.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Map/CrossMapWalk.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Settings/CharacterLock.h"
#include "Game/Object/Skill/Skill.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

KERNEL_RECORD(CObject_PlayerMySelf, CObject_PlayerOther)

namespace {

bool s_bLed = false; // he follows his quest, without a wish of his own

// The direction of a step, or 8 for none.
int StepCode(tagPOINT from, tagPOINT to)
{
    const auto sign = [](int n) { return (n > 0) - (n < 0); };
    const tagPOINT step{sign(to.x - from.x), sign(to.y - from.y)};
    return int(std::ranges::find(kSteps, step) - std::begin(kSteps));
}

// A gate's tile says in its upper bits where it leads.
void EnterGate(uint32_t flags)
{
    constexpr uint32_t firstStage = 1'000;
    const uint32_t target = flags >> 16, zone = flags >> 10 & 0x3F;
    if (target >= firstStage)
        ModMission()->Request_EnterSections(int(target));
    else
        ModTown()->Request_EnterTownWithZone(int(target), int(zone));
}

} // namespace

SMySelf MySelf()
{
    const auto* hero = GetHero();
    if (!hero) return {};
    return {hero->GetCharName(), hero->GetLevel(), hero->GetCircle(), hero->GetJob(), hero->GetSex(), hero->m_nMapID};
}

// Each frame

void CObject_PlayerMySelf::Tick()
{
    if (!IsOnMap()) return;
    TickQuestWalks();
    DigTick();
    m_AI.Logic();
    CObject_PlayerOther::Tick();
    CrossMapTick();
}

bool CObject_PlayerMySelf::IsOnMap()
{
    const bool off = !CWorldManager::GetMe()->Tiles().Exists(GetTile());
    if (off && !m_bOffMap)
        stage::Log::line("ERROR: NULL == CWorldManager::GetMe()->GetMapTile( x[%d],y[%d] );", int(GetPosition().x),
                         int(GetPosition().y));
    m_bOffMap = off;
    return !off;
}

void CObject_PlayerMySelf::GoToQuestLater(int quest) { m_QuestWalks.push_back({GetMSTime() + 1'000, quest}); }

void CObject_PlayerMySelf::TickQuestWalks()
{
    while (!m_QuestWalks.empty() && m_QuestWalks.front().due <= GetMSTime() && !IsOccupied()) {
        const int quest = m_QuestWalks.front().quest;
        m_QuestWalks.pop_front();
        LeadToQuest(quest);
    }
}

// The next map is there: his way goes on.
void CObject_PlayerMySelf::CrossMapTick()
{
    constexpr int rest = 1'500;
    const bool loading = IsShowing(WND_LoadingState);
    if (loading || !Does(DEED::Travel) || m_nCrossMapTime <= 0 || GetMSTime() - m_nCrossMapTime <= rest) return;
    m_nCrossMapTime = -1;
    GetCrossMapWalkMgr()->EnterNextMap();
}

// What he does

void CObject_PlayerMySelf::Begin(DEED deed)
{
    BreakOff();
    ShowWaiting(false); // for somebody's words
    m_Deed = deed;
    if (deed == DEED::Talk || deed == DEED::Gather) m_nAsked = GetMSTime();
    if (deed != DEED::None && deed != DEED::Talk)
        for (const WND talk : {WND_NpcTalkState, WND_NPCTalkSecond}) Close(talk);
    if (deed == DEED::Fight) return; // or casts in passing
    if (!s_bLed) ++m_nTurns;
    m_QuestWalks.clear();
    if (deed != DEED::Gather) SetAttackState(0);
}

void CObject_PlayerMySelf::BreakOff()
{
    StopGathering();
    if (CharacterLogic_Get() == LOGIC_Practice_Sit && !IsLogicStopped()) CharacterLogic_Stop(true);
    m_Deed = DEED::None;
    m_bPaused = m_bFightsOn = false;
    m_nAsked = 0;
    m_nCrossMapTime = m_Destination.object = -1;
    m_Destination.name.clear();
}

void CObject_PlayerMySelf::Pause()
{
    RoleData<NpcDialogue>().OnLost();
    for (const auto& [id, skill] : GetSkillManager().All()) skill->OnLost();
    const auto [x, y] = m_Destination.point;
    const bool isThere = (Does(DEED::None) || Does(DEED::Talk)) && GetTile() == CWorldManager::GetMapTilePos(x, y);
    if (isThere && m_nArrivalTime > Unheard().Heard()) { // the server may have him elsewhere
        m_Deed = DEED::Walk;
        m_bPaused = true;
    }
    const bool fights = IsAutoAttack() || m_bFightsOn; // the second time while he enters
    if (!Does(DEED::Walk) && !Does(DEED::Travel) && !Does(DEED::Dig)) BreakOff();
    m_bFightsOn = fights;
    SetAutoAttack(false); // a blow before he is in the scene would be a new fight
    m_bPaused |= Does(DEED::Walk) && CharacterLogic_Get() == LOGIC_Move;
    OnMoveStop();
}

void CObject_PlayerMySelf::GoOn()
{
    const CObject_PlayerNPC* npc = RoleData<NpcDialogue>().OnBack();
    if (Does(DEED::Travel)) m_nCrossMapTime = GetMSTime();
    if (!std::exchange(m_bPaused, false)) {
        if (npc) m_Actions.OnMsg({.kind = CActionMsg::Act, .object = npc->GetID()});
        return;
    }
    if (npc) m_Destination.name = npc->GetCharName(); // whom he asks when he is there
    const auto [x, y] = m_Destination.point;
    const tagPOINT to = CWorldManager::GetMapTilePos(x, y);
    if (GetTile() == to)
        OnArrived();
    else
        CWorldManager::GetMe()->StartFarMove(*this, GetTile(), to);
}

// Nobody hears his steps after a lost line: where the player sends him, he goes once he is back.
bool CObject_PlayerMySelf::PushCommand(const SCommand_Object& command)
{
    const bool isHeard = !LoginData::m_IsReLogin || command.id != COMMAND_Move || command.route.empty();
    if (isHeard) return CObject_PlayerOther::PushCommand(command);
    m_Destination.point = {command.route.back().x, command.route.back().y};
    m_bPaused = Does(DEED::Walk);
    return true;
}

bool CObject_PlayerMySelf::IsOccupied() const
{
    constexpr int patience = 3'000;
    return IsDie() || Does(DEED::Dig) || GetMSTime() - m_nAsked < patience || RoleData<HudData>().gatherTime > 0 ||
           IsShowing(WND_NpcTalkState) || IsShowing(WND_NPCTalkSecond);
}

bool CObject_PlayerMySelf::IsFree() const { return !IsOccupied() && !m_bPaused && CharacterLogic_Get() != LOGIC_Move; }

void CObject_PlayerMySelf::LeadToQuest(int quest)
{
    const bool isAsked = IsShowing(WND_NewManState); // whether he wants to be led
    if (isAsked || IsOccupied()) return GoToQuestLater(quest);
    s_bLed = true;
    CQuestObj::OnGoTo(quest);
    s_bLed = false;
}

// Where he is

void CObject_PlayerMySelf::SetPosition(fVector3 position)
{
    const tagPOINT tile = CWorldManager::GetMapTilePos(position.x, position.y);
    if (tile != GetTile()) PickUpAround(tile);
    CObject_PlayerOther::SetPosition(position);
    CWorldManager::GetMe()->LookAt({position.x, position.y});
}

void CObject_PlayerMySelf::PickUpAround(tagPOINT tile)
{
    const CWorldManager& world = *CWorldManager::GetMe();
    for (const tagPOINT near : world.GetMapTileRangeList(tile, GetParamByType(PARAM_PickUpRadius)))
        for (const int id : world.listItem(near)) {
            const auto* box = CObjectManager::GetMe()->FindObject<CObject_ItemBox>(id);
            if (box && box->m_nExcludedRoleID != m_nRoleID)
                EventManager()->SetGameEvent(REQUEST_PickupItem, box->GetServerID(), box->m_nItemTID);
        }
}

void CObject_PlayerMySelf::OnMoveStarted(const SCommand_Object& walk)
{
    constexpr float far = 800;
    Close(WND_NpcTalkState);
    ShowWaiting(false); // for whoever he leaves
    StopGathering();
    if (!walk.journey) return;
    const fVector2 here{GetPosition().x, GetPosition().y}, end{walk.route.back().x, walk.route.back().y};
    m_bWalking = true;
    m_Destination.point = end;
    m_Destination.map = CWorldManager::GetMe()->GetMapID();
    if (ZRU_GetDist(here, end) > far) Open(WND_MovingState);
}

void CObject_PlayerMySelf::OnMoveEnded()
{
    Close(WND_MovingState);
    m_bWalking = false;
    ModTown()->Request_StopMove(GetTile(), ClinetToServerSpeed(GetSpeed()));
}

// Acts on what he came for. At a gate it is still far away.
void CObject_PlayerMySelf::OnArrived()
{
    m_nArrivalTime = GetMSTime();
    if (Does(DEED::Travel) && GetCrossMapWalkMgr()->LeadsOn()) return;
    m_Deed = DEED::None;
    const std::string name = std::exchange(m_Destination.name, {});
    if (name == "Any") return SetAttackState(1);
    CObject_PlayerNPC* goal = CObjectManager::GetMe()->FindObjectByName(name);
    if (!goal) return;
    if (goal->GetNpcType() == NPC_Talking) {
        m_Actions.OnMsg({.kind = CActionMsg::Act, .object = goal->GetID()});
        return;
    }
    SetTargetID(-1);
    m_nHuntedMonster = goal->GetTemplateID();
    if (!IsPerson(goal->GetNpcType())) SetAutoAttack(true);
}

// For a lesson, or such: whom he has asked for something he still wants to hear.
void CObject_PlayerMySelf::CharacterStop_AllCommand()
{
    const int turns = m_nTurns;
    Begin(DEED::None);
    m_nTurns = turns;
    OnMoveStop();
    CharacterLogic_Stop(true);
    CleanupLogicCommandList();
}

void CObject_PlayerMySelf::SitPractice() { ModPlayer()->Requset_StartPractice(); }

void CObject_PlayerMySelf::ChangeMapTile(tagPOINT from, tagPOINT to)
{
    constexpr int footstep = 9;
    PlaySpecialSound(footstep);
    const int length = int(GetPointDistance(from.x, from.y, to.x, to.y));
    ModTown()->Request_SorvanMoveTo(from, StepCode(from, to), length, ClinetToServerSpeed(GetSpeed()));
    Announce(UIEvent::posChange);
    const uint32_t flags = CWorldManager::GetMe()->Tiles().Flags(to);
    if (flags & CTileGrid::TeleportZone) EnterGate(flags);
}

// Whom he has chosen, and how he is

void CObject_PlayerMySelf::SetTargetID(int id)
{
    const CObjectManager& objects = *CObjectManager::GetMe();
    auto* before = objects.FindObject<CObject_PlayerNPC>(GetTargetID());
    if (before && before->GetID() != id) before->SetSelected(false);
    auto* target = objects.FindObject<CObject_PlayerNPC>(id);
    if (target && IsNotSelectObj(target->GetTemplateID())) id = -1, target = nullptr;
    CObject_PlayerOther::SetTargetID(id);
    if (target) target->SetSelected(true);
    if (target && target->GetNpcType() == NPC_Stall)
        EventManager()->SetGameEvent(REQUEST_GetStallview, target->GetServerID());
    if (id == -1) Close(WND_NpcTalkState);
    Announce(UIEvent::TargetChanged, id);
}

void CObject_PlayerMySelf::SetHp(int hp)
{
    constexpr int falls = 7, womanFalls = 8;
    if (hp <= 0) {
        SetAutoAttack(false);
        PlaySpecialSound(GetSex() ? womanFalls : falls);
    }
    CObject_PlayerOther::SetHp(hp);
    if (!IsDie()) return;
    Begin(DEED::None);
    Close(WND_NPCTalkSecond); // the first page goes with his target
}

void CObject_PlayerMySelf::OnDamage(int by, int64_t attacker)
{
    constexpr int cries = 5, womanCries = 6;
    if (by >= 0 || -int64_t(by) >= GetHp()) return;
    PlaySpecialSound(GetSex() ? womanCries : cries);
    const auto* who = CObjectManager::GetMe()->FindServerObject<CObject_PlayerNPC>(attacker);
    if (who && IsPerson(who->GetNpcType())) Announce(UIEvent::HurtByPlayer);
}

void CObject_PlayerMySelf::SetState(uint32_t state)
{
    CObject_PlayerOther::SetState(state);
    FollowStallState(HasState(STATE_Stall));
    Announce(UIEvent::HeroState);
}

void CObject_PlayerMySelf::SetPingFlag()
{
    const bool hidden = !Settings().MaskCheck;
    Settings().MaskCheck = hidden;
    CObjectManager::GetMe()->ForEach<CObject_PlayerNPC>([&](CObject_PlayerNPC& who) {
        if (!who.IsStranger() || (hidden && who.HasState(STATE_Stall))) return;
        who.SetVisible(!hidden);
        who.PlaceAgain();
    });
    TellSettingsChanged();
}

bool CObject_PlayerMySelf::IsNewMan()
{
    const CObject_PlayerMySelf* hero = GetHero();
    return hero && Settings().CloseNewMan != 1 && hero->GetCircle() <= 0;
}

void CObject_PlayerMySelf::NewManGift()
{
    Announce(UIEvent::HeroGrew, GetLevel());
    OfferWhatFits();
}

template <class T> int64_t CObject_PlayerMySelf::SetAttrib(int id, T value)
{
    const bool wasLocked = IsLocked();
    const auto change = m_Attrib.Set(id, value);
    if (!change) return 0;
    if (IsLocked() != wasLocked) ShowLock();
    if (change->shown != CObj_HeroAttrib::Quiet) ShowChange(id, change->by, change->shown == CObj_HeroAttrib::Line);
    if (change->event != UIEvent::None) Announce(change->event);
    return int64_t(change->by);
}
template int64_t CObject_PlayerMySelf::SetAttrib(int, int);
template int64_t CObject_PlayerMySelf::SetAttrib(int, int64_t);
template int64_t CObject_PlayerMySelf::SetAttrib(int, float);

void CObject_PlayerMySelf::ShowChange(int attribute, double by, bool floats)
{
    if (by != 0) Announce(UIEvent::AttribChange, attribute, float(by), floats);
}

bool CObject_PlayerMySelf::IsLocked() const
{
    constexpr int locked = 21;
    return IsTrue(m_Attrib.nSocialMask, locked);
}

void CObject_PlayerMySelf::ShowLock() const
{
    if (IsLocked())
        Open(WND_BanRoleState, CharacterLock::Locked);
    else
        Close(WND_BanRoleState);
}

void CObject_PlayerMySelf::SetCurrentRideID(int id)
{
    CObject_PlayerOther::SetCurrentRideID(id);
    SetDefaultRideID(id);
}

void CObject_PlayerMySelf::SetDefaultRideID(int id)
{
    if (id > 0) m_nDefaultRide = uint32_t(id);
}

uint32_t CObject_PlayerMySelf::GetDefaultRideID()
{
    if (m_nDefaultRide > 0) return m_nDefaultRide;
    const auto* row = Line<_DBC_RIDE_STEP>(GetRideStep(m_Attrib.nRideLevel));
    if (row) m_nDefaultRide = uint32_t(int(row->ride));
    return m_nDefaultRide;
}
