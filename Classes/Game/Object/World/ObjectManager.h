// Makes, finds and ends what stands in the world.
#pragma once
#include "Game/Object/World/Object.h"

class CObject_Emitter;
class CObject_ItemBox;
class CObject_PlayerMySelf;
class CObject_PlayerNPC;
class CObject_PlayerOther;
class CObject_SpecialNPC;
class CObject_TelePort;

// The table in which an NPC's template stands.
enum NPC_TABLE { TEMPLATES_Npc = 201, TEMPLATES_Monster = 205, TEMPLATES_Companion = 1008 };

class CObjectManager : public tSystem<CObjectManager> {
    KERNEL_CLASS(CObjectManager)

    ~CObjectManager() override;
    void Tick() override;
    void Release() override; // all of them end

    // What the server knows by this id already is given again. If it was of another class, it leaves first; but
    // nothing takes the own player's place: that gives null, here and below.
    CObject* NewObject(const tClass&, int64_t serverID = kNoServerID);
    CObject_PlayerMySelf* NewPlayerMySelf(int64_t serverID);
    CObject_PlayerOther* NewPlayerOther(int64_t serverID);
    struct SNpc {
        NPC_TABLE table = TEMPLATES_Monster;
        int templateID = 0;
        int direction = 4;
        NPC_TYPE type = NPC_Monster;
        int hp = 0;
    };
    CObject_PlayerNPC* NewPlayerNPC(int64_t serverID, const SNpc&); // null without a template
    CObject_ItemBox* NewItemBox(int64_t serverID, int item);
    CObject_SpecialNPC* NewSpecialOther(int64_t serverID, int model);
    CObject_TelePort* NewTelePort(int64_t serverID, int actor);
    CObject_Map* NewMapObj();

    // Null for who isn't there, or is of another class.
    template <class T = CObject> T* FindObject(int id) const { return dynamic_cast<T*>(Find(m_ById, id)); }
    template <class T = CObject> T* FindServerObject(int64_t id) const
    {
        return dynamic_cast<T*>(Find(m_ByServerId, id));
    }
    CObject_PlayerNPC* FindObjectNPCByTID(int templateID) const;
    // Players call themselves, their companions and their stalls as they like, also like somebody whom a quest means.
    CObject_PlayerNPC* FindObjectByName(std::string_view name) const; // none of those
    CObject_PlayerNPC* FindPlayerByName(std::string_view name) const;
    // Everyone of a class whom the server knows. They may leave meanwhile.
    template <class T, class F> void ForEach(F&& call) const
    {
        for (int64_t id : ServerIds())
            if (T* object = FindServerObject<T>(id)) call(*object);
    }
    int Count() const { return int(m_ById.size()); }

    void DestroyObject(CObject*);
    void AddWillDeleteObj(int64_t serverID); // it leaves when it has died to its end
    void ChangeSceneClear();                 // all but the own player, and the ground
    void SetObjectServerID(int id, int64_t serverID);

    // What a map shows of them, in tiles.
    struct SPoints {
        std::vector<fVector2> npcs, monsters, teleports, players, mySelf;
    };
    SPoints GetObjectPointList() const;

    void SetMainTarget(int64_t serverID); // announced to whoever shows it
    // Tells by events how far an object is from the own player, for as long as a watcher wants to know.
    void CareObject(int id, bool on, const std::string& watcher);

private:
    struct OBJECT_BECARED {
        int id = -1;
        float distance = 0;
    };
    template <class Id> static CObject* Find(const std::map<Id, CObject*>& index, Id id)
    {
        const auto found = index.find(id);
        return found == index.end() ? nullptr : found->second;
    }
    template <class T> T* New(const tClass& record, int64_t serverID)
    {
        return static_cast<T*>(NewObject(record, serverID));
    }
    std::vector<int64_t> ServerIds() const;
    void DetchObject(CObject&);
    void TickWatched();
    void TickDying();

    std::map<int, CObject*> m_ById;
    std::map<int64_t, CObject*> m_ByServerId;
    std::vector<int64_t> m_Dying;
    std::map<std::string, OBJECT_BECARED> m_Watched;
    std::vector<std::unique_ptr<CObject>> m_Ended; // during the tick, in which they may have ended themselves
    bool m_bTicking = false;
};
