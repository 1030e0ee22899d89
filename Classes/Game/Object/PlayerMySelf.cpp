#include "PlayerMySelf.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModMission.h"
#include "Game/GameModule/ModTown.h"
#include "Game/Object/HudData.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/WorldEffects.h"
#include "Game/Object/WorldManager.h"

KERNEL_RECORD(CObject_PlayerMySelf, CObject_PlayerOther)

namespace {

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

void CObject_PlayerMySelf::OnMoveStarted(const SCommand_Object& walk)
{
    constexpr float far = 800;
    CUIObjectManager* windows = UIManager();
    if (windows) windows->HideState(WND_NpcTalkState);
    if (windows && RoleData<HudData>().gathering) windows->SetEvent(UIEvent::StopGather);
    if (!walk.journey) return;
    const fVector2 here{GetPosition().x, GetPosition().y}, end{walk.route.back().x, walk.route.back().y};
    m_bWalking = true;
    m_Destination.point = end;
    m_Destination.map = CWorldManager::GetMe()->GetMapID();
    if (windows && ZRU_GetDist(here, end) > far) windows->ShowState(WND_MovingState);
}

void CObject_PlayerMySelf::OnMoveEnded()
{
    if (UIManager()) UIManager()->HideState(WND_MovingState);
    m_bWalking = false;
    ModTown()->Request_StopMove(GetTile(), ClinetToServerSpeed(GetSpeed()));
}

// Acts on what he came for.
void CObject_PlayerMySelf::OnArrived()
{
    m_nArrivalTime = GetMSTime() / 1'000;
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
    if (goal->GetNpcType() != NPC_Player && goal->GetNpcType() != NPC_Hero) SetAutoAttack(true);
}

void CObject_PlayerMySelf::ChangeMapTile(tagPOINT from, tagPOINT to)
{
    constexpr int footstep = 9;
    PlaySpecialSound(footstep);
    const int length = int(GetPointDistance(from.x, from.y, to.x, to.y));
    ModTown()->Request_SorvanMoveTo(from, StepCode(from, to), length, ClinetToServerSpeed(GetSpeed()));
    if (UIManager()) UIManager()->SetEvent(UIEvent::posChange);
    const uint32_t flags = CWorldManager::GetMe()->Tiles().Flags(to);
    if (flags & CTileGrid::TeleportZone) EnterGate(flags);
}
