/*
 * Owns the objects of the world and finds them by two indexes: its own id, which each has, and the
 * server's number, which some lack. NewObject makes an object or gives back a known one, and the
 * other New functions build on it. DestroyObject takes an object out of the indexes, its tile and
 * the watch list at once, but during a tick its memory stays until the children have had their
 * turn. After that, Tick reports distances to watchers and removes those who have finished dying.
 */
#include "ObjectManager.h"

#include "Engine/Base/EventSystem.h"
#include "Engine/Base/Records/Creature.h"
#include "Game/Object/Map/TelePort.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/SpecialNPC.h"
#include "Game/Object/World/WorldEffects.h"
#include "Stage/Log.h"

KERNEL_RECORD(CObjectManager, tNode)

namespace {

int NextId()
{
    static int last = 100; // never given twice
    return ++last;
}

fVector2 Flat(const CObject& object) { return {object.GetPosition().x, object.GetPosition().y}; }

template <class... V> void Push(GAME_EVENT_ID id, const V&... values)
{
    if (EventSystem()) EventSystem()->PushEvent(id, values...);
}

std::string Written(float distance)
{
    // Room enough: the longest float takes 44 characters, namely a sign, 39 digits, the point and
    // 3 decimals.
    char text[64];
    return {text, std::to_chars(text, std::end(text), distance, std::chars_format::fixed, 3).ptr};
}

// Whatever isn't a monster is looked up in the NPC table, so the caller has to sort out companions
// first.
const _DBC_NPC_TEMPLATE* TemplateOf(const CObjectManager::SNpc& npc)
{
    return npc.table == TEMPLATES_Monster ? Row<_DBC_MONSTER_TEMPLATE>(npc.templateID)
                                          : Row<_DBC_NPC_TEMPLATE>(npc.templateID);
}

} // namespace

CObjectManager::~CObjectManager() { CObjectManager::Release(); }

void CObjectManager::Release()
{
    // Emptied first, so that the objects ending below find no watcher and send no "destroy"
    // events.
    m_Dying.clear();
    m_Watched.clear();
    while (!m_ById.empty()) DestroyObject(m_ById.begin()->second);
    m_Ended.clear();
}

void CObjectManager::Tick()
{
    // While this is set, DestroyObject puts objects into m_Ended instead of deleting them, so one
    // that ends itself in its own Tick can still return from it.
    m_bTicking = true;
    tNode::Tick();
    m_bTicking = false;
    m_Ended.clear();
    TickWatched();
    TickDying();
    TickSceneEffects();
}

CObject* CObjectManager::NewObject(const tClass& record, int64_t serverID)
{
    if (CObject* known = IsServerID(serverID) ? FindServerObject(serverID) : nullptr) {
        // Whoever comes back is no longer dying. If the number stayed listed, TickDying could
        // remove the object that bears it now.
        std::erase(m_Dying, serverID);
        // Only the very same class will do; a derived one counts as different. The known object
        // keeps its state and its id.
        if (known->GetClass() == &record) return known;
        if (known->IsMySelf()) {
            stage::Log::error("The server gives the player's number, %lld, to something else",
                              static_cast<long long>(serverID));
            return nullptr;
        }
        DestroyObject(known);
    }
    const int id = NextId();
    auto* object = static_cast<CObject*>(record.CreateObject(std::to_string(id)));
    object->m_nID = id;
    AddChild(object);
    m_ById.emplace(id, object);
    // Comes after the entry in m_ById, because SetObjectServerID looks the object up there.
    SetObjectServerID(id, serverID);
    return object;
}

CObject_PlayerMySelf* CObjectManager::NewPlayerMySelf(int64_t serverID)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return New<CObject_PlayerMySelf>(CObject_PlayerMySelf::m_classCObject_PlayerMySelf, serverID);
    // The own player is never made twice: the one that exists gets the new number.
    SetObjectServerID(hero->GetID(), serverID);
    return hero;
}

CObject_PlayerOther* CObjectManager::NewPlayerOther(int64_t serverID)
{
    return New<CObject_PlayerOther>(CObject_PlayerOther::m_classCObject_PlayerOther, serverID);
}

CObject_PlayerNPC* CObjectManager::NewPlayerNPC(int64_t serverID, const SNpc& npc)
{
    constexpr int green = 0x00FF00;
    // This may be an NPC that is known already; then the lines below overwrite its direction,
    // template and type.
    auto* object = New<CObject_PlayerNPC>(CObject_PlayerNPC::m_classCObject_PlayerNPC, serverID);
    if (!object) return nullptr;
    const bool companion = npc.table == TEMPLATES_Companion;
    const _DBC_NPC_TEMPLATE* row = companion ? nullptr : TemplateOf(npc);
    if (!row && !companion) return nullptr; // the server may still move and remove it
    object->SetDirINT(npc.direction);
    object->SetTemplateID(npc.templateID);
    object->SetNpcType(npc.type);
    if (row) {
        object->SetActorID(row->actor);
        object->SetHp(npc.hp);
    }
    object->Initial(nullptr);
    if (row) object->SetNameColor(green);
    return object;
}

CObject_ItemBox* CObjectManager::NewItemBox(int64_t serverID, int item)
{
    auto* box = New<CObject_ItemBox>(CObject_ItemBox::m_classCObject_ItemBox, serverID);
    if (!box) return nullptr;
    box->m_nItemTID = item;
    box->Initial(nullptr);
    return box;
}

CObject_SpecialNPC* CObjectManager::NewSpecialOther(int64_t serverID, int model)
{
    auto* special = New<CObject_SpecialNPC>(CObject_SpecialNPC::m_classCObject_SpecialNPC, serverID);
    if (!special) return nullptr;
    special->Initial(nullptr);
    special->SetModleID(model);
    return special;
}

CObject_TelePort* CObjectManager::NewTelePort(int64_t serverID, int actor)
{
    auto* teleport = New<CObject_TelePort>(CObject_TelePort::m_classCObject_TelePort, serverID);
    if (!teleport) return nullptr;
    teleport->SetActorID(actor);
    teleport->Initial(nullptr);
    return teleport;
}

CObject_Map* CObjectManager::NewMapObj() { return New<CObject_Map>(CObject_Map::m_classCObject_Map, kNoServerID); }

CObject_PlayerNPC* CObjectManager::FindObjectNPCByTID(int templateID) const
{
    // Goes by the manager's own ids, which only grow, so of several with this template the oldest
    // is found. Those without a server number count too.
    for (const auto& [id, object] : m_ById) {
        auto* npc = dynamic_cast<CObject_PlayerNPC*>(object);
        if (npc && npc->GetTemplateID() == templateID) return npc;
    }
    return nullptr;
}

// Goes through the server's numbers in rising order, so of two with the same name the lower number
// wins. Without an own player nobody is found.
template <class F>
static CObject_PlayerNPC* FindNamed(const std::map<int64_t, CObject*>& all, std::string_view name, F&& fits)
{
    if (name.empty() || !GetHero()) return nullptr;
    for (const auto& [id, object] : all) {
        auto* npc = dynamic_cast<CObject_PlayerNPC*>(object);
        if (npc && npc->GetCharName() == name && fits(npc->GetNpcType())) return npc;
    }
    return nullptr;
}

CObject_PlayerNPC* CObjectManager::FindObjectByName(std::string_view name) const
{
    return FindNamed(m_ByServerId, name, [](NPC_TYPE type) { return !IsPerson(type) && type != NPC_Stall; });
}

CObject_PlayerNPC* CObjectManager::FindPlayerByName(std::string_view name) const
{
    return FindNamed(m_ByServerId, name, [](NPC_TYPE type) { return type == NPC_Player; });
}

// A copy of the keys, not a view: ForEach looks each number up again, so its callback may remove
// objects, itself included, without breaking the loop.
std::vector<int64_t> CObjectManager::ServerIds() const
{
    const auto ids = std::views::keys(m_ByServerId);
    return {ids.begin(), ids.end()};
}

CObjectManager::SPoints CObjectManager::GetObjectPointList() const
{
    SPoints points;
    ForEach<CObject_Map>([&](const CObject_Map& object) {
        const auto add = [&](std::vector<fVector2>& list) { list.push_back(object.GetTilePosition()); };
        switch (object.GetNpcType()) {
        case NPC_Talking:
            return add(points.npcs);
        case NPC_Monster:
        case NPC_Pet:
            return add(points.monsters);
        case NPC_TelePort:
            return add(points.teleports);
        case NPC_Player:
        case NPC_Hero:
            // Companions are listed with the players; only the own player goes into mySelf.
            return add(object.IsMySelf() ? points.mySelf : points.players);
        default:
            return;
        }
    });
    return points;
}

void CObjectManager::SetObjectServerID(int id, int64_t serverID)
{
    CObject* object = FindObject(id);
    if (!object) return;
    // The old entry is erased only if it still leads to this object. Another may have taken over
    // the number since, and would otherwise be lost from the index.
    if (FindServerObject(object->m_nServerID) == object) m_ByServerId.erase(object->m_nServerID);
    object->m_nServerID = serverID;
    // The two values that mean "unknown" never get into the index, so many objects can bear them
    // at once.
    if (IsServerID(serverID)) m_ByServerId[serverID] = object;
}

// Takes the object over: outside a tick it is deleted when this returns, within one after the
// children's turn. The caller must not keep the pointer. Null is ignored.
void CObjectManager::DestroyObject(CObject* object)
{
    if (!object) return;
    DetchObject(*object);
    std::unique_ptr<CObject> ended(object);
    if (m_bTicking) m_Ended.push_back(std::move(ended));
}

void CObjectManager::DetchObject(CObject& object)
{
    EraseChild(&object);
    // Done here and not left to the destructor, which may run only at the end of the tick. Its own
    // call then finds the tile unchanged and does nothing.
    object.EnterTile(kNoTile);
    m_ById.erase(object.GetID());
    if (Find(m_ByServerId, object.GetServerID()) == &object) m_ByServerId.erase(object.GetServerID());
    const auto watches = [&](const auto& entry) { return entry.second.id == object.GetID(); };
    // One event per object, however many watchers it had; their entries go with it.
    if (std::erase_if(m_Watched, watches)) Push(GAME_EVENT_ID::OBJECT_CARED_EVENT, object.GetID(), "destroy");
}

void CObjectManager::AddWillDeleteObj(int64_t serverID) { m_Dying.push_back(serverID); }

void CObjectManager::TickDying()
{
    // Goes through a copy, since the list shrinks on the way. A number listed twice finds nobody
    // the second time, and DestroyObject ignores that null.
    for (const int64_t id : std::vector(m_Dying)) {
        const auto* npc = FindServerObject<CObject_PlayerNPC>(id);
        // Only an NPC that isn't through with dying has to wait. An object of another class goes
        // at once.
        if (npc && !npc->IsDelete()) continue;
        std::erase(m_Dying, id);
        DestroyObject(FindServerObject(id));
    }
}

void CObjectManager::ChangeSceneClear()
{
    // ForEach meets only those with a server number, so what NewMapObj made stays.
    ForEach<CObject>([this](CObject& object) {
        if (!object.IsMySelf()) DestroyObject(&object);
    });
    // The next scene may use the same numbers again, and an old entry could take a new object
    // away.
    m_Dying.clear();
}

void CObjectManager::SetMainTarget(int64_t serverID)
{
    const CObject* target = IsServerID(serverID) ? FindServerObject(serverID) : nullptr;
    // The target isn't stored here. One that is missing or can't be selected is announced as
    // kNoServerID.
    Push(GAME_EVENT_ID::MAINTARGET_CHANGED, target && target->CanbeSelect() ? serverID : kNoServerID);
}

void CObjectManager::CareObject(int id, bool on, const std::string& watcher)
{
    const CObject* object = FindObject(id);
    if (!object) return;
    const auto known = m_Watched.find(watcher);
    if (known == m_Watched.end()) {
        // The distance of now is the starting value, so the first event comes only after a change.
        if (on && GetHero()) m_Watched[watcher] = {id, ZRU_GetDist(Flat(*GetHero()), Flat(*object))};
    } else if (on) {
        // The old object's distance stays for the moment: going from one at 120 to one at 300
        // makes the next tick report 300.000.
        known->second.id = id;
    } else {
        m_Watched.erase(known);
    }
}

void CObjectManager::TickWatched()
{
    constexpr float stood = 0.001f;
    const CObject* hero = GetHero();
    if (!hero) return;
    for (auto& [watcher, watched] : m_Watched) {
        const CObject* object = FindObject(watched.id);
        if (!object) continue;
        const float distance = ZRU_GetDist(Flat(*hero), Flat(*object));
        // Compared with the tick before; a difference of up to 0.001 counts as standing still and
        // sends nothing.
        if (std::abs(distance - watched.distance) > stood)
            Push(GAME_EVENT_ID::OBJECT_CARED_EVENT, watched.id, "distance", Written(distance));
        watched.distance = distance;
    }
}
