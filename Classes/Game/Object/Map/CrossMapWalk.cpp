#include "CrossMapWalk.h"

#include "Engine/Base/Records/Scene.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

CSceneExits CSceneExits::FromTables()
{
    CSceneExits exits(std::ranges::size(Rows<_DBC_SCENE_CITY>()));
    for (const _DBC_CROSS_MAP_WALK& row : Rows<_DBC_CROSS_MAP_WALK>()) {
        Exits next;
        std::ranges::copy(row.next, next.begin());
        if (!exits.Set(row.scene, next)) break;
    }
    return exits;
}

bool CSceneExits::Set(int scene, const Exits& exits)
{
    if (scene < 0 || scene > Scenes()) return false;
    m_Exits[scene] = exits;
    return true;
}

const CSceneExits::Exits& CSceneExits::Of(int scene) const
{
    static constexpr Exits none{};
    return scene < 0 || scene > Scenes() ? none : m_Exits[scene];
}

namespace {

constexpr size_t kNoWay = 99'999;

// Depth first. Each scene keeps the best way to the goal that has been found from it.
class CSceneSearch {
public:
    CSceneSearch(const CSceneExits& exits, int goal)
        : m_Exits(exits),
          m_Goal(goal),
          m_Ways(exits.Scenes()),
          m_Tried(exits.Scenes())
    {}

    size_t ToEndMap(int scene)
    {
        if (scene < 0 || scene >= int(m_Ways.size())) return kNoWay;
        std::vector<int>& way = m_Ways[scene];
        if (!way.empty()) return way.size();
        if (scene == m_Goal) {
            way = {scene};
            return 1;
        }
        size_t best = kNoWay;
        for (int next : m_Exits.Of(scene)) {
            if (next <= 0) continue;
            if (!m_Tried[scene].insert(next).second) return way.empty() ? kNoWay : way.size(); // we went in a circle
            const size_t length = ToEndMap(next) + 1;
            if (length >= best) continue;
            best = length;
            way.assign(1, scene);
            way.insert(way.end(), m_Ways[next].begin(), m_Ways[next].end());
        }
        return best;
    }

    std::vector<int> Way(int scene) { return std::move(m_Ways[scene]); }

private:
    const CSceneExits& m_Exits;
    const int m_Goal;
    std::vector<std::vector<int>> m_Ways;
    std::vector<std::set<int>> m_Tried;
};

} // namespace

std::vector<int> FindCrossMapPath(const CSceneExits& exits, int from, int to)
{
    if (to > 0 && std::ranges::count(exits.Of(from), to)) return {from, to};
    if (to < 1 || to == from) return {};
    CSceneSearch search(exits, to);
    return search.ToEndMap(from) < kNoWay ? search.Way(from) : std::vector<int>();
}

bool CCrossMapWalk::FindCrossMapPath(int from, int to)
{
    m_Route.clear();
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return false;
    m_Route = ::FindCrossMapPath(CSceneExits::FromTables(), from, to);
    if (m_Route.empty()) hero->Begin(DEED::None);
    return !m_Route.empty();
}

std::optional<tagPOINT> CCrossMapWalk::NextTile() const
{
    if (m_Route.size() == 1) return m_Goal;
    const auto gate = std::ranges::find(m_Gates, m_Route[1], &SGate::scene);
    if (gate == m_Gates.end() || gate->tile == kNoTile) return {};
    return gate->tile;
}

void CCrossMapWalk::ToCrossWalk2()
{
    CObject_PlayerMySelf* hero = GetHero();
    CWorldManager* world = CWorldManager::GetMe();
    if (!hero || !hero->Does(DEED::Travel)) return;
    if (m_Route.empty()) return stage::Log::line("crossmap m_SceneVector is empty");
    if (m_Route.front() != world->GetMapID()) return hero->BreakOff(); // something else has brought him here
    const auto tile = NextTile();
    if (!tile) return;
    world->StartFarMove(*hero, hero->GetTile(), *tile);
    hero->SetAutoAttack(false);
}

void CCrossMapWalk::EnterNextMap()
{
    if (m_Route.size() > 1 && m_Route[1] == CWorldManager::GetMe()->GetMapID()) m_Route.erase(m_Route.begin());
    ToCrossWalk2();
}

void CCrossMapWalk::SetGates(const std::vector<SGate>& gates)
{
    m_Gates = gates;
    if (LeadsOn() && m_Route.front() == CWorldManager::GetMe()->GetMapID()) ToCrossWalk2();
}

CCrossMapWalk* GetCrossMapWalkMgr()
{
    static auto& walk = *new CCrossMapWalk;
    return &walk;
}
