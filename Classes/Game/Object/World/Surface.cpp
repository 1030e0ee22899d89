#include "Surface.h"

#include "Engine/Base/Records/Effect.h"
#include "Engine/Base/Records/Sound.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/WorldEffects.h"

using stage::Vec;

struct CObject_Surface {
    ~CObject_Surface() { holder->Destroy(); }
    void MoveTo(Vec to)
    {
        place = to;
        holder->SetPosition({to.x, to.y, 0});
    }
    void Fly(float ms);

    int type = SURFACE_ByNames, effect = 0, direction = 0;
    EntityRef holder = CRenderSystem::New_EntityObject(tEntityNode::ETYPE_DUMMY);
    Vec place, goal;                                     // in the scene
    float speed = 140;                                   // points in a second
    float left = std::numeric_limits<float>::infinity(); // milliseconds
    bool follows = false, flies = false, over = false;
};

namespace {

int KindOf(int type) { return type == 4 ? int(SURFACE_Once) : type == 2 ? int(SURFACE_Flying) : type; }

} // namespace

void CObject_Surface::Fly(float ms)
{
    const Vec way = goal - place;
    const float distance = std::hypot(way.x, way.y), step = speed * ms / 1'000;
    over = distance <= step;
    MoveTo(over ? goal : place + way * (step / distance));
}

CSurfaceMgr::CSurfaceMgr(CObject_Map& owner) : m_Owner(owner), m_nSwept(GetMSTime()) {}
CSurfaceMgr::~CSurfaceMgr() = default;

int64_t CSurfaceMgr::AddEffect(const SSurfaceRequest& request)
{
    const auto* row = Row<_DBC_EFFECT>(request.effect);
    if (!row || request.type < SURFACE_Once || request.type > SURFACE_Aura) return -1;
    auto surface = std::make_unique<CObject_Surface>();
    surface->type = KindOf(request.type);
    surface->effect = row->id;
    surface->direction = m_Owner.GetDirINT();
    Place(*surface, request, *row);

    SEffectPlay play{.layer = LayerOf(row->layer), .direction = surface->direction};
    if (surface->type == SURFACE_Once) {
        play.repeat = 1;
        play.whenOver = [one = surface.get()] { one->over = true; };
    }
    surface->holder->Attach_Effect_New(surface->effect, play);
    surface->MoveTo(surface->place);
    PlaySoundOf(Row<_DBC_SKILL_SOUND>(row->sound));
    return Add(std::move(surface));
}

void CSurfaceMgr::Place(CObject_Surface& surface, const SSurfaceRequest& request, const _DBC_EFFECT& row)
{
    constexpr int higher[] = {64, 67};
    constexpr float byPoints = 30;
    const bool once = surface.type == SURFACE_Once;
    const bool onTile = surface.type == SURFACE_Ground || (once && request.onGround && request.tile != tagPOINT{});
    surface.place = onTile ? InScene(CentreOf(request.tile)) : m_Owner.GetOpenGLPosition();
    surface.follows = surface.type == SURFACE_Aura || (once && !request.onGround);
    if (surface.type == SURFACE_Aura) surface.left = float(request.keepTime);
    if (surface.type == SURFACE_Flying) Aim(surface, request, row);
    if (std::ranges::find(higher, surface.effect) != std::end(higher)) surface.place.y += byPoints;
}

// It hits the body, not the feet. With nothing to fly to it ends where it begins.
void CSurfaceMgr::Aim(CObject_Surface& surface, const SSurfaceRequest& request, const _DBC_EFFECT& row)
{
    constexpr float body = 40;
    constexpr int sixteenDirections = 3;
    surface.flies = true;
    surface.goal = surface.place;
    if (const int speed = ServerToClientSpeed(request.flySpeed); speed > 0) surface.speed = float(speed);

    const auto* target = CObjectManager::GetMe()->FindServerObject(request.target);
    if (!target) {
        if (request.onGround) surface.goal = InScene(CentreOf(request.tile));
        return;
    }
    const fVector2 from{m_Owner.GetPosition().x, m_Owner.GetPosition().y};
    const fVector2 to{target->GetPosition().x, target->GetPosition().y};
    surface.goal = InScene(to) + Vec{0, body};
    const float angle = ZRU_GetYAngle(from, to);
    if (const int quadrant = GetFaceDirQuadrant(angle); quadrant >= 0) m_Owner.SetDirINT(quadrant);
    surface.direction = row.directions == sixteenDirections ? GetEffectDirQuadrant(angle) : m_Owner.GetDirINT();
}

int64_t CSurfaceMgr::AddTousleEffect(const SAnimation& animation, fVector3 place, bool atOwner)
{
    auto surface = std::make_unique<CObject_Surface>();
    SAnimation play = animation;
    play.whenOver = [one = surface.get()] { one->over = true; };
    surface->holder->Attach_Effect_Tousle(play);
    surface->MoveTo(atOwner ? m_Owner.GetOpenGLPosition() : Vec{place.x, place.y});
    return Add(std::move(surface));
}

int64_t CSurfaceMgr::Add(std::unique_ptr<CObject_Surface> surface)
{
    m_Surfaces.emplace(++m_nLast, std::move(surface));
    return m_nLast;
}

void CSurfaceMgr::RemoveEffect(int64_t id) { m_Surfaces.erase(id); }

void CSurfaceMgr::RemoveEffect(int type, int effect)
{
    std::erase_if(m_Surfaces, [&](const auto& entry) {
        return entry.second->type == KindOf(type) && entry.second->effect == effect;
    });
}

void CSurfaceMgr::ClearAllSurface()
{
    for (auto& [id, surface] : m_Surfaces) surface->over = true;
}

void CSurfaceMgr::LeaveGround()
{
    std::erase_if(m_Surfaces, [](const auto& entry) { return entry.second->type == SURFACE_Ground; });
}

void CSurfaceMgr::Tick()
{
    constexpr int interval = 10'000, strayAuras[] = {50, 107};
    if (GetMSTime() - m_nSwept >= interval) { // also while there are none, or the next one would go at once
        m_nSwept = GetMSTime();
        for (const int effect : strayAuras) RemoveEffect(SURFACE_Aura, effect);
    }
    if (m_Surfaces.empty()) return;
    const float ms = GetFrameTime();
    int arrived = 0;
    std::erase_if(m_Surfaces, [](const auto& entry) { return entry.second->over; });
    for (auto& [id, surface] : m_Surfaces) {
        if (surface->follows) surface->MoveTo(m_Owner.GetOpenGLPosition());
        if (surface->flies) surface->Fly(ms);
        arrived += surface->flies && surface->over;
        if ((surface->left -= ms) <= 0) surface->over = true;
    }
    if (!m_Owner.IsMySelf()) return;
    for (; arrived > 0; --arrived) GetHero()->PlayHeldHit();
}
