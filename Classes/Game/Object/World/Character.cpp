#include "Character.h"

#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/TalkBubble.h"

KERNEL_RECORD(CObject_Character, CObject_Dynamic)

namespace {

bool ServerCountsItTwice(NPC_TYPE type, int monster) { return !IsPerson(type) && !g_IsPersonMonster(monster); }

// Of a cell's picture, how far it reaches past the middle.
float Reach(float drawn, float whole, float anchor)
{
    return drawn > 1 && whole > 1 ? drawn - whole * (0.5f - anchor) : 0;
}

} // namespace

CObject_Character::CObject_Character() : m_nIdleSince(GetMSTime()) {}

CObject_Character::~CObject_Character() = default;

void CObject_Character::Initial(void* place)
{
    CObject_Dynamic::Initial(place);
    CreateRenderInterface();
    PlaceAgain();
    m_Current.reset();
    m_nLogicCount = -1;
    m_nFightTime = 0;
    m_fLogicSpeed = 1;
    Enable(Visible);
    if (place) Start_Idle();
}

void CObject_Character::Release()
{
    m_Current.reset();
    m_HeldAttack.reset();
    m_Queue.clear();
    ReleaseRenderInterface();
    m_nActorID = -1;
    m_nFightTime = 0;
    CObject_Dynamic::Release();
}

void CObject_Character::Tick()
{
    const int frame = int(GetFrameTime());
    CObject_Dynamic::Tick();
    if (m_pRenderInterface) m_pRenderInterface->Logic();
    ProcessLogicCommand();
    if (!m_bLogicStopped && !TickLogic(int(float(frame) * m_fLogicSpeed))) Start_Idle();
    Tick_UpdateEffect();
    Tick_Skill();
    Tick_BloodNum();
    TickHeadTip();
    m_nFightTime = std::max(m_nFightTime - frame, 0);
    if (m_Bubble && !m_Bubble->Tick(GetOpenGLPosition(), frame)) m_Bubble.reset();
}

void CObject_Character::SetSpeed(int server)
{
    m_nSpeed = ServerToClientSpeed(ServerCountsItTwice(m_NpcType, m_nTemplateID) ? server / 2 : server);
}

void CObject_Character::SetLogicSpeed(float speed)
{
    if (std::abs(speed - m_fLogicSpeed) > 0.1f) m_fLogicSpeed = speed;
}

void CObject_Character::SetFaceDir(int action, float angle)
{
    if (action == ACTION_Walk && IsOnRideStatus()) action = ACTION_Run;
    const int quadrant = GetFaceDirQuadrant(angle), direction = quadrant < 0 ? GetDirINT() : quadrant;
    if (direction != GetDirINT() || action != m_nAction) UpdateBody({.action = action, .direction = direction});
    SetFaceDir(angle);
}

void CObject_Character::Draw(ACTION_STATE action)
{
    UpdateBody({.action = action});
    PlaceAgain();
    SetFaceDir(kNoDirection);
}

void CObject_Character::StandUp()
{
    if (!IsDie()) Draw(ACTION_Idle);
}

void CObject_Character::NewActor()
{
    ReleaseRenderInterface();
    m_pRenderInterface = CRenderSystem::New_EntityObject(tEntityNode::ETYPE_ACTOR);
    m_pRenderInterface->SetData(GetID());
}

void CObject_Character::SetActorID(int value)
{
    SetCharModelEffectID(value >> 16);
    m_nActorID = value == -1 ? -1 : value & 0xFFFF;
}

void CObject_Character::SetCharModelEffectID(int id)
{
    if (id >= 0) m_nBodyEffectID = id;
}

float CObject_Character::GetModelHigh() const
{
    const stage::Picture* body = m_pRenderInterface ? m_pRenderInterface->GetSprite() : nullptr;
    return body ? Reach(body->seen().h, body->size().h, body->anchor().y) : 0;
}

float CObject_Character::GetModelWith() const
{
    const stage::Picture* body = m_pRenderInterface ? m_pRenderInterface->GetSprite() : nullptr;
    return body ? Reach(body->seen().w, body->size().w, body->anchor().x) : 0;
}

void CObject_Character::Talk(const std::string& text)
{
    m_Bubble.reset();
    if (!IsEnable(Visible)) return; // the player has hidden him
    m_Bubble = std::make_unique<CTalkBubble>(text);
    m_Bubble->Tick(GetOpenGLPosition(), 0);
}

bool g_IsPersonMonster(int monster)
{
    const auto* row = Row<_DBC_MONSTER_TEMPLATE>(monster);
    return row && row->person;
}

bool g_IsBossMonster(int monster)
{
    const auto* row = Row<_DBC_MONSTER_TEMPLATE>(monster);
    return row && (row->kind == 2 || row->kind == 4);
}

bool g_IsShowTarget(int monster)
{
    const auto* row = Row<_DBC_MONSTER_TEMPLATE>(monster);
    return row && (row->kind != 1 || row->person);
}
