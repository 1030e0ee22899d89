/*
 * Keeps an object's place, rotation, visibility and alpha, and passes them on to its render entity
 * if there is one. SetPosition is the centre: it stores the map point, moves the object between
 * the tile lists of the world manager and sets the entity in scene coordinates. Values set without
 * an entity are only stored, so a picture made later has to be placed again, as
 * CreateRenderFromCache does. The colour helpers at the end unpack three number formats.
 */
#include "Object.h"

#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

KERNEL_RECORD(CObject, tNode)
KERNEL_RECORD(CObject_Map, CObject)
KERNEL_RECORD(CObject_Dynamic, CObject_Map)

CObject::~CObject() { EnterTile(kNoTile); }

// Without a place the object stays where it is, and a new one stands on no tile.
void CObject::Initial(void* place)
{
    if (!place) return;
    const auto& at = *static_cast<const SPlace*>(place);
    SetPosition(at.position);
    SetRotation(at.rotation);
}

void CObject::Destroy()
{
    if (auto* manager = CObjectManager::GetMe()) manager->DestroyObject(this);
}

bool CObject::IsMySelf() const { return this == GetHero(); }

void CObject::Enable(uint32_t flags)
{
    m_nEnabled |= flags;
    if (flags & Visible && m_pRenderInterface) m_pRenderInterface->SetVisible(true);
}

void CObject::Disalbe(uint32_t flags)
{
    m_nEnabled &= ~flags;
    if (flags & Visible && m_pRenderInterface) m_pRenderInterface->SetVisible(false);
}

// Carries the command out at once and drops the answer of OnCommand, so here an unknown command
// counts as accepted too.
bool CObject::PushCommand(const SCommand_Object& command)
{
    OnCommand(command);
    return true;
}

void CObject::SetPosition(fVector3 position)
{
    m_Position = position;
    EnterTile(CWorldManager::GetMapTilePos(position.x, position.y));
    const stage::Vec place = GetOpenGLPosition();
    // Only x and y are turned into scene coordinates; z goes through as it is.
    if (m_pRenderInterface) m_pRenderInterface->SetPosition({place.x, place.y, position.z});
}

void CObject::SetTilePosition(int x, int y)
{
    const fVector2 corner = CornerOf({x, y});
    SetPosition({corner.x, corner.y});
}

stage::Vec CObject::GetOpenGLPosition() const { return InScene({m_Position.x, m_Position.y}); }

void CObject::SetRotation(fVector3 rotation)
{
    m_Rotation = rotation;
    if (m_pRenderInterface) m_pRenderInterface->SetOrientation(rotation);
}

void CObject::SetAlpha(int alpha)
{
    m_nAlpha = alpha;
    if (m_pRenderInterface) m_pRenderInterface->SetAlpha(alpha);
}

void CObject::EnterTile(tagPOINT tile)
{
    CWorldManager* world = CWorldManager::GetMe();
    // Within one tile nothing is registered anew, so another answer of StandsAmong counts only
    // from the next tile on.
    if (!world || tile == m_Tile) return;
    // Leaves the list that was remembered on entry. StandsAmong can't be asked again here: in the
    // destructor it would reach CObject's own version, which says LIST_None.
    if (m_Tile != kNoTile) world->Standing().Remove(m_Tile, m_Stands, m_nID);
    m_Tile = tile;
    m_Stands = StandsAmong();
    if (m_Tile != kNoTile) world->Standing().Add(m_Tile, m_Stands, m_nID);
}

CObject_Map::~CObject_Map() { CObject_Map::ReleaseRenderInterface(); }

void CObject_Map::CreateRenderInterface()
{
    ReleaseRenderInterface();
    const bool effects = m_RenderKind == Dummy;
    m_pRenderInterface =
        CRenderSystem::New_EntityObject(effects ? tEntityNode::ETYPE_DUMMY : tEntityNode::ETYPE_STATIC);
}

void CObject_Map::ReleaseRenderInterface()
{
    // The member is emptied before the entity ends, so a second call finds null and does nothing.
    if (const EntityRef entity = std::exchange(m_pRenderInterface, nullptr)) entity->Destroy();
}

void CObject_Map::SetVisible(bool visible)
{
    if (m_pRenderInterface) m_pRenderInterface->SetVisible(visible);
}

void CObject_Map::SetMapLayer(SENCELAYER layer)
{
    if (m_pRenderInterface) m_pRenderInterface->SetLayer(layer);
}

void CObject_Map::LoadAnsync(std::function<void()> loaded, CallBackFunction noMemory, int64_t key, int64_t value)
{
    // Named with its class, so an override in a derived class is not called. The old entity ends
    // here, and the mesh goes into a new one.
    CObject_Map::CreateRenderInterface();
    m_pRenderInterface->StaObj_SetMeshFileAnSync(m_ModelName, std::move(loaded), noMemory, key, value);
}

void CObject_Map::CreateRenderFromCache()
{
    if (!m_pRenderInterface) return;
    m_pRenderInterface->StaObj_SetMeshFile(m_ModelName, 0);
    PlaceAgain();
    Enable(Visible);
}

float GetFrameTime()
{
    constexpr float longest = 30'000; // the first one has lasted since the clock's own beginning
    const tTimeSystem* time = TimeSystem();
    // A frame of 45,000 ms counts as 30,000; without a clock it is 0.
    return time ? std::min(time->FrameTime(), longest) : 0;
}

namespace {
// The casts keep the lowest byte, so callers needn't mask: 0xFF6600 >> 8 is 0xFF66, of which 0x66
// stays.
stage::Tint TintOf(int r, int g, int b) { return {uint8_t(r), uint8_t(g), uint8_t(b)}; }
} // namespace

stage::Tint colorToccc3(int colour) { return TintOf(colour >> 16, colour >> 8, colour); }
stage::Tint colorToccc3_Ex(int colour)
{
    // 255128000 gives 255, 128 and 0.
    return TintOf(colour / 1'000'000 % 1000, colour / 1000 % 1000, colour % 1000);
}
stage::Tint colorToccc3_Low(int colour) { return TintOf(colour, colour >> 8, colour >> 16); }
