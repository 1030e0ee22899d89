#include "TelePort.h"

#include "Engine/Base/Records/Body.h"
#include "Engine/UI/Control/StrokeLabel.h"

KERNEL_RECORD(CObject_TelePort, CObject_Character)

CObject_TelePort::~CObject_TelePort()
{
    if (m_Name) m_Name->detachSelf();
}

void CObject_TelePort::Initial(void* place)
{
    SetNpcType(NPC_TelePort);
    CObject_Character::Initial(place);
}

void CObject_TelePort::CreateRenderInterface()
{
    constexpr int up = 0;
    const auto* row = Row<_DBC_NPC_ACTORS>(m_nActorID);
    if (!row) return;
    NewActor();
    SAnimation portal = GetFaceAnimation(row->idle, row->folder, ACTION_Idle, up);
    portal.batch = false;
    portal.layer = LAYER_SHADOW;
    m_pRenderInterface->Actor_SetFile(portal);
}

void CObject_TelePort::SetPosition(fVector3 position)
{
    CObject_Character::SetPosition(position);
    if (m_Name) m_Name->position(GetOpenGLPosition());
}

void CObject_TelePort::CreateName(const std::string& text, stage::Tint colour)
{
    if (!m_pRenderInterface || !m_pRenderInterface->GetSprite()) return;
    if (m_Name) m_Name->detachSelf();
    m_Name = CStrokeLabelEx::create(
        text, {.font = kGameFont, .size = 16, .edgeWidth = 1, .horizontal = 1, .vertical = 1}, colour, {});
    m_Name->anchor({0.5f, 0});
    m_Name->position(GetOpenGLPosition());
    CRenderSystem::AddSenceChild(LAYER_BEYOND, m_Name);
}
