#include "SpecialNPC.h"

#include "Game/Object/WorldManager.h"

KERNEL_RECORD(CObject_SpecialNPC, CObject_Character)

CObject_SpecialNPC::~CObject_SpecialNPC() { Uncover(); }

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
    constexpr int roofs[] = {1, 72, 73};
    constexpr float behindAll = -9'999;
    if (!Tables::Of<_DBC_SPECIAL_EFFECT>() || !m_pRenderInterface) return;
    const bool roof = std::ranges::find(roofs, m_nModelID) != std::end(roofs);
    m_pRenderInterface->Attach_SpecialEffect(m_nModelID, {.direction = GetDirINT(), .halfTransparent = roof});
    const fVector2 centre = CentreOf(tile);
    SetPosition({centre.x, centre.y, behindAll});

    Uncover();
    CTileGrid& tiles = CWorldManager::GetMe()->Tiles();
    if (!roof || !tiles.Exists(tile) || tiles.Flags(tile) & CTileGrid::Covering) return;
    tiles.Set(tile, CTileGrid::Covering);
    m_Covers = tile;
}
