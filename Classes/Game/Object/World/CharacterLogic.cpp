// How a character runs its commands: they come in, wait for their turn, begin, go on and end.
#include "Character.h"
#include "Engine/Base/EventSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

fVector2 Point(const WORLD_POS& node) { return {node.x, node.y}; }
fVector2 Point(fVector3 position) { return {position.x, position.y}; }

} // namespace

// Commands come in

bool CObject_Character::PushCommand(const SCommand_Object& command)
{
    if (Command::IsStop(command.id)) {
        TakeStop(command);
    } else if (Command::IsLogic(command.id)) {
        if (command.id == COMMAND_Move && IsMySelf() && HasState(STATE_RefusesMoves)) return false;
        TakeLogicCommand(command);
    } else if (command.id == COMMAND_ChangeTime) {
        ChangeTime(command.logicCount, command.time);
    } else {
        OnCommand(command);
    }
    return true;
}

bool CObject_Character::OnCommand(const SCommand_Object& command)
{
    if (command.id != COMMAND_Place) return false;
    SetPosition({command.at.x, command.at.y, 0});
    return true;
}

void CObject_Character::TakeLogicCommand(const SCommand_Object& command)
{
    const Command* same = FindLogicCommand(command.logicCount);
    const bool attacks = same && same->id == COMMAND_Attack;
    const bool replaces =
        !same || same->id == COMMAND_Move || (attacks && (IsCanBreakAttack() || command.id == COMMAND_Death));
    const bool waits = attacks && IsMySelf() && command.id == COMMAND_Move;
    if (replaces) CharacterLogic_Stop(false);
    if (replaces || waits) Queue(command);
    if (m_bLogicStopped) ProcessLogicCommand();
}

void CObject_Character::TakeStop(const SCommand_Object& stop)
{
    constexpr float near = 2;
    if (Command* command = FindLogicCommand(stop.logicCount)) {
        const bool fits = command->Modify(stop);
        if (fits && stop.id == COMMAND_StopMove && stop.logicCount == m_nLogicCount) CheckMoveStop();
        return;
    }
    const bool stands = m_bLogicStopped || m_Logic != LOGIC_Move;
    const bool late = stop.id == COMMAND_StopMove && stop.logicCount == m_nLastMoveCount && stands;
    if (late && ZRU_GetDist(stop.at, Point(GetPosition())) > near) SetPosition({stop.at.x, stop.at.y, 0});
}

// The walk now ends earlier: is its end still ahead?
void CObject_Character::CheckMoveStop()
{
    constexpr float same = 0.01f, there = 0.1f;
    if (m_Logic != LOGIC_Move || !m_Current || m_Current->route.empty()) return;
    const fVector2 end = m_Current->GetLastPointEx(), here = Point(GetPosition());
    if (m_nNode < m_Current->route.size()) {
        const fVector2 before = m_SegmentEnd;
        const bool known = std::abs(end.x - before.x) + std::abs(end.y - before.y) <= same;
        if (m_nNode + 1 != m_Current->route.size() || known) return;
        m_SegmentEnd = end;
        if (ZRU_GetDist(end, before) <= ZRU_GetDist(here, before)) return;
    }
    if (ZRU_GetDist(end, here) > there) SetPosition({end.x, end.y, 0});
    CharacterLogic_Stop(true);
}

void CObject_Character::ChangeTime(int logicCount, int by)
{
    if (logicCount != m_nLogicCount || m_bLogicStopped || !m_Current) return;
    const int64_t total = m_Current->time;
    const auto moved = [&](uint32_t time) { return uint32_t(std::clamp<int64_t>(int64_t(time) - by, 0, total)); };
    if (m_Logic == LOGIC_MagicCharge) m_nElapsed = moved(m_nElapsed);
    if (m_Logic == LOGIC_MagicChannel) m_nRemaining = moved(m_nRemaining);
}

void CObject_Character::Queue(const SCommand_Object& command)
{
    const auto later = [&](const Command& other) { return other.logicCount > command.logicCount; };
    m_Queue.emplace(std::ranges::find_if(m_Queue, later), command);
}

CObject_Character::Command* CObject_Character::FindLogicCommand(int logicCount)
{
    if (m_Current && m_Current->logicCount == logicCount) return &*m_Current;
    const auto found = std::ranges::find(m_Queue, logicCount, &Command::logicCount);
    return found == m_Queue.end() ? nullptr : &*found;
}

bool CObject_Character::DoSimulantCommand(const SCommand_Object& command)
{
    m_Queue.clear();
    if (m_Logic == LOGIC_MagicSend && !m_bCanBreak && !m_bLogicStopped) return false;
    CharacterLogic_Stop(false);
    return PushCommand(command);
}

bool CObject_Character::ModifyMoveCommand(int logicCount, int points, std::span<const WORLD_POS> nodes)
{
    Command* command = m_Logic == LOGIC_Move ? FindLogicCommand(logicCount) : nullptr;
    return command && command->ModifyTargetPos(points, nodes);
}

bool CObject_Character::IsLogicReady(int logicCount) const
{
    return logicCount < m_nLogicCount || (logicCount == m_nLogicCount && (m_Logic != LOGIC_MagicSend || m_bHit));
}

bool CObject_Character::SendAttackCommand(const SCommand_Object& attack, bool)
{
    SCommand_Object command = attack;
    command.id = COMMAND_Attack;
    command.time = 500;
    return PushCommand(command);
}

void CObject_Character::HoldAttack(const SCommand_Object& attack)
{
    m_HeldAttack.emplace(attack);
    if (m_bLogicStopped) ProcessLogicCommand();
}

// Commands begin

void CObject_Character::ProcessLogicCommand()
{
    if (m_HeldAttack && IsCanBreakAttack()) DoLogicCommand(*std::exchange(m_HeldAttack, std::nullopt));
    if (m_Queue.empty() || (m_Queue.front().id != COMMAND_Death && !IsCanBreakAttack())) return;
    Command next = std::move(m_Queue.front());
    m_Queue.pop_front();
    DoLogicCommand(std::move(next));
}

bool CObject_Character::DoLogicCommand(Command command)
{
    const auto start = [&] {
        if (command.id == COMMAND_Death) return Start_Dead(std::move(command));
        if (command.id == COMMAND_Sit) {
            const int count = m_nLogicCount;
            Become(std::move(command), LOGIC_Practice_Sit);
            m_nLogicCount = count; // it interrupts nothing that the server counts
            Sit();
            return true;
        }
        if (m_Logic == LOGIC_Dead) return false;
        const bool lasts = command.time > 0;
        switch (command.id) {
        case COMMAND_Move:
            return Start_Move(std::move(command));
        case COMMAND_Attack:
            return Start_Attack(std::move(command));
        case COMMAND_Action:
            return command.action != -1 && Become(std::move(command), LOGIC_Action);
        case COMMAND_MagicSend:
            return Become(std::move(command), LOGIC_MagicSend);
        case COMMAND_MagicCharge:
            return lasts && Become(std::move(command), LOGIC_MagicCharge);
        case COMMAND_MagicChannel:
            return lasts && Become(std::move(command), LOGIC_MagicChannel);
        case COMMAND_Ability:
            return Become(std::move(command), LOGIC_Ability);
        default:
            return false;
        }
    };
    if (start()) return true;
    stage::Log::line("Command failed!");
    return false;
}

bool CObject_Character::Become(Command&& command, ENUM_CHARACTER_LOGIC logic)
{
    m_Current = std::move(command);
    m_nLogicCount = m_Current->logicCount;
    m_nElapsed = 0;
    m_nRemaining = uint32_t(m_Current->time);
    m_bHit = m_bCanBreak = m_bAnimationEnded = false;
    m_fClock = 0;
    CharacterLogic_Set(logic);
    return true;
}

void CObject_Character::CharacterLogic_Set(ENUM_CHARACTER_LOGIC logic)
{
    m_bLogicStopped = false;
    m_Logic = logic;
}

bool CObject_Character::Start_Move(Command&& command)
{
    if (command.route.empty()) {
        CharacterLogic_Stop(true);
        return false;
    }
    if (IsDie()) return false;
    Become(std::move(command), LOGIC_Move);
    m_nLastMoveCount = m_nLogicCount;
    m_nNode = 0;
    m_SegmentEnd = Point(m_Current->route.front());
    OnMoveStarted(*m_Current);
    return true;
}

bool CObject_Character::Start_Attack(Command&& command)
{
    if (m_Logic != LOGIC_Attack && !IsFighting()) SetFightState(true);
    Become(std::move(command), LOGIC_Attack);
    Attack(SCommand_Object(*m_Current));
    return true;
}

bool CObject_Character::Start_Dead(Command&& command)
{
    CharacterLogic_Stop(false);
    m_Queue.clear();
    Become(std::move(command), LOGIC_Dead);
    SetFightState(false);
    SetDead(true);
    m_Dying = Lying;
    UpdateBody({.action = ACTION_Dead});
    PlaceAgain();
    return true;
}

void CObject_Character::Start_Idle()
{
    m_nIdleSince = GetMSTime();
    CharacterLogic_Set(LOGIC_Idle);
}

// Commands go on

bool CObject_Character::TickLogic(int elapsed)
{
    switch (m_Logic) {
    case LOGIC_Idle:
        return Tick_Idle(elapsed), true;
    case LOGIC_Practice_Sit:
        return true;
    default:
        break;
    }
    if (!m_Current) return false;
    switch (m_Logic) {
    case LOGIC_Action:
        return Tick_Action();
    case LOGIC_Move:
        return Tick_Move(elapsed);
    case LOGIC_MagicCharge:
        return Tick_MagicCharge(uint32_t(elapsed));
    case LOGIC_MagicChannel:
        return Tick_MagicChannel(uint32_t(elapsed));
    case LOGIC_MagicSend:
        return Tick_MagicSend(elapsed);
    case LOGIC_Ability:
        return Tick_Ability(uint32_t(elapsed));
    case LOGIC_Dead:
        return Tick_Dead();
    case LOGIC_Attack:
        return Tick_Attack();
    default:
        return false;
    }
}

void CObject_Character::Tick_Idle(int)
{
    constexpr int aMinute = 60'000;
    if (GetMSTime() - m_nIdleSince <= aMinute) return;
    m_nIdleSince = GetMSTime();
    SitPractice();
}

bool CObject_Character::Tick_Action()
{
    if (m_bAnimationEnded || !m_Queue.empty()) CharacterLogic_Stop(true);
    return true;
}

bool CObject_Character::Tick_MagicCharge(uint32_t elapsed)
{
    const uint32_t end = m_Current->end;
    m_nElapsed = std::min(m_nElapsed + elapsed, end);
    if (m_nElapsed >= end) CharacterLogic_Stop(end == uint32_t(m_Current->time));
    return true;
}

bool CObject_Character::Tick_MagicChannel(uint32_t elapsed)
{
    const uint32_t end = m_Current->end;
    m_nRemaining = std::max(m_nRemaining > elapsed ? m_nRemaining - elapsed : 0, end);
    if (m_nRemaining <= end) CharacterLogic_Stop(end == 0);
    return true;
}

bool CObject_Character::Tick_MagicSend(int elapsed)
{
    constexpr uint32_t longest = 5'000;
    m_nElapsed += uint32_t(elapsed);
    if (m_nElapsed > longest || m_bAnimationEnded || (m_bCanBreak && !m_Queue.empty())) CharacterLogic_Stop(true);
    return true;
}

// An ability has no length of its own: it ends at once, unless a stop says when.
bool CObject_Character::Tick_Ability(uint32_t elapsed)
{
    const bool stopped = m_Current->end != UINT32_MAX;
    const uint32_t end = stopped ? m_Current->end : 0;
    m_nElapsed = std::min(m_nElapsed + elapsed, end);
    if (m_nElapsed >= end) CharacterLogic_Stop(end == 0);
    return true;
}

bool CObject_Character::Tick_Attack()
{
    constexpr float rest = 500;
    if (!GetHero()) return false;
    m_fClock += GetFrameTime();
    if (m_fClock >= float(m_Current->time)) SetBreakAttack(true);
    if (m_fClock >= float(m_Current->time) + rest) CharacterLogic_Stop(true);
    return true;
}

bool CObject_Character::Tick_Dead()
{
    constexpr int hardlySeen = 10;
    if (!IsDie()) {
        CharacterLogic_Stop(true);
        return true;
    }
    const bool person = IsPerson(m_NpcType) || m_NpcType == NPC_ItemBox;
    switch (m_Dying) {
    case Lying:
        m_fClock += GetFrameTime();
        if (m_fClock >= float(m_Current->time)) m_Dying = Fading;
        break;
    case Fading:
        if (!person && GetAlpha() > hardlySeen) {
            SetAlpha(GetAlpha() - 1);
            break;
        }
        m_Dying = Gone;
        if (!person) {
            SetAlpha(0);
            if (auto* events = EventSystem()) events->PushEvent(GAME_EVENT_ID::ON_CHARACTER_DEAD, GetID());
        }
        CharacterLogic_Stop(true);
        break;
    default:
        stage::Log::error("ERROR: ID[%d] wrong dead state[%d]", GetID(), int(m_Dying));
    }
    return true;
}

// A long way takes several steps to find. Where the server has blocked it meanwhile, the walk is over.
bool CObject_Character::FindWay()
{
    const fVector2 end = m_Current->GetLastPointEx();
    const auto way = CWorldManager::GetMe()->Paths().SeekPath(GetTile(), CWorldManager::GetMapTilePos(end.x, end.y));
    if (!way) return false;
    m_Current->seeks = false;
    m_Current->route = WalkingPoints(*way, !HasState(STATE_Mounted));
    if (m_Current->route.empty()) return CharacterLogic_Stop(true), false;
    m_SegmentEnd = Point(m_Current->route.front());
    return true;
}

bool CObject_Character::Tick_Move(int elapsed)
{
    if (m_Current->seeks && !FindWay()) return true;
    const auto& route = m_Current->route;
    if (route.empty()) return false;
    const fVector2 here = Point(GetPosition()), node = Point(route[std::min(m_nNode, route.size() - 1)]);
    const float distance = ZRU_GetDist(here, node);
    const float step = float(elapsed) / 1000 * (m_Current->speed >= 1 ? m_Current->speed : FaceSpeed());
    const float angle = distance > 0 ? ZRU_GetYAngle(here, node) : GetFaceDir();

    const bool reached = distance <= step;
    if (reached && ++m_nNode < route.size()) m_SegmentEnd = Point(route[m_nNode]);
    const bool arrived = m_nNode >= route.size();
    const float share = reached ? 1 : step / distance;
    MoveStep({here.x + (node.x - here.x) * share, here.y + (node.y - here.y) * share});
    SetFaceDir(IsRun() ? ACTION_Run : ACTION_Walk, angle);
    if (arrived) {
        CharacterLogic_Stop(true);
        OnArrived();
    }
    return true;
}

// Slower along the tiles than across them, as if both were equally long.
float CObject_Character::FaceSpeed() const
{
    const int direction = GetDirINT();
    const bool straight = direction >= 0 && direction <= 6 && direction % 2 == 0;
    return float(straight ? int(float(m_nSpeed) / 1.41f) : m_nSpeed);
}

void CObject_Character::MoveStep(fVector2 to)
{
    const tagPOINT before = GetTile();
    SetPosition({to.x, to.y, 0});
    if (GetTile() != before) ChangeMapTile(before, GetTile());
}

// Commands end

void CObject_Character::OnMoveStop()
{
    if (m_Logic == LOGIC_Move) CharacterLogic_Stop(true);
}

void CObject_Character::CharacterLogic_Stop(bool standUp)
{
    CharacterLogic_OnStopped(standUp);
    m_Current.reset();
    SetBreakAttack(true);
}

void CObject_Character::CharacterLogic_OnStopped(bool standUp)
{
    m_bLogicStopped = true;
    switch (m_Logic) {
    case LOGIC_Action:
        Start_Idle();
        break;
    case LOGIC_Move:
        End_Move();
        break;
    case LOGIC_Dead:
        CharacterLogic_Set(LOGIC_Idle);
        break;
    case LOGIC_Practice_Sit:
        StandUp();
        break;
    default:
        break;
    }
    if (standUp) StandUp();
}

void CObject_Character::End_Move()
{
    if (m_Queue.empty() || m_Queue.front().id != COMMAND_Move) Start_Idle();
    OnMoveEnded();
}
