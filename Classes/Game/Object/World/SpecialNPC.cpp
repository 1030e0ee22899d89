#include "SpecialNPC.h"

#include "Engine/Base/Records/Effect.h"
#include "Game/Object/Map/WorldManager.h"

KERNEL_RECORD(CObject_SpecialNPC, CObject_Character)

CObject_SpecialNPC::~CObject_SpecialNPC() { Uncover(); }

bool CObject_SpecialNPC::IsRoof() const { return m_nModelID == 1 || m_nModelID == 72 || m_nModelID == 73; }

void CObject_SpecialNPC::Uncover()
{
    CWorldManager* world = CWorldManager::GetMe();
    if (m_Covers != kNoTile && world) world->Tiles().Clear(m_Covers, CTileGrid::Covering);
    m_Covers = kNoTile;
}

void CObject_SpecialNPC::Initial(void*)
{
    SetNpcType(NPC_Special);
    if (!m_pRenderInterface) m_pRenderInterface = CRenderSystem::New_EntityObject(tEntityNode::ETYPE_DUMMY);
}

void CObject_SpecialNPC::StartPlay(tagPOINT tile)
{
    constexpr float behindAll = -9'999;
    if (!Tables::Of<_DBC_SPECIAL_EFFECT>() || !m_pRenderInterface) return;
    m_pRenderInterface->Attach_SpecialEffect(m_nModelID, {.direction = GetDirINT(), .halfTransparent = IsRoof()});
    const fVector2 centre = CentreOf(tile);
    Uncover();
    SetPosition({centre.x, centre.y, behindAll});
    Cover();
}

void CObject_SpecialNPC::Cover()
{
    CTileGrid& tiles = CWorldManager::GetMe()->Tiles();
    const tagPOINT tile = GetTile();
    m_Covers = kNoTile;
    if (!IsRoof() || !tiles.Exists(tile) || tiles.Flags(tile) & CTileGrid::Covering) return;
    tiles.Set(tile, CTileGrid::Covering);
    m_Covers = tile;
}
