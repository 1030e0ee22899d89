// Makes, finds and ends what stands in the world.
#pragma once
#include "Engine/Base/Kernel.h"
#include "Game/Object/Object.h"

class CObject_ItemBox;
class CObject_PlayerMySelf;
class CObject_PlayerNPC;
class CObject_PlayerOther;
class CObject_SpecialNPC;
class CObject_TelePort;
class CObject_Emitter;

class CObjectManager : public tNode {
    KERNEL_CLASS(CObjectManager)

    CObjectManager();
    ~CObjectManager() override;
    static CObjectManager* GetMe() { return s_pMe; }
    void Initial(void*) override;
    void Tick() override;
    void Release() override;

    // What the server knows by this id already is given again; of another class, it leaves first.
    CObject* NewObject(const tClass&, int64_t serverID = kNoServerID);
    CObject_PlayerMySelf* NewPlayerMySelf(int64_t serverID);
    CObject_PlayerOther* NewPlayerOther(int64_t serverID);
    struct SNpc {
        int table = 205; // in which its template is: monsters, NPCs or companions
        int templateID = 0;
        int direction = 4;
        NPC_TYPE type = NPC_Monster;
        int layer = 3, hp = 0;
    };
    CObject_PlayerNPC* NewPlayerNPC(int64_t serverID, const SNpc&); // null without a template
    CObject_ItemBox* NewItemBox(int64_t serverID, int item);
    CObject_SpecialNPC* NewSpecialOther(int64_t serverID, int model);
    CObject_TelePort* NewTelePort(int64_t serverID, int actor);
    CObject_Map* NewMapObj();

    template <class T = CObject> T* FindObject(int id) const { return dynamic_cast<T*>(Find(id)); }
    template <class T = CObject> T* FindServerObject(int64_t id) const { return dynamic_cast<T*>(FindByServer(id)); }
    CObject_PlayerNPC* FindObjectNPCByTID(int templateID) const;
    CObject_PlayerNPC* FindObjectByName(std::string_view name) const;
    // Every one of a kind, safe against those that leave meanwhile.
    template <class T, class F> void ForEach(F&& call) const
    {
        for (int id : Ids())
            if (T* object = FindObject<T>(id)) call(*object);
    }

    void DestroyObject(CObject*);
    void AddWillDeleteObj(int64_t serverID); // once it has died to its end
    void ChangeSceneClear();                 // all but the own player
    void SetObjectServerID(int id, int64_t serverID);

private:
    static inline CObjectManager* s_pMe = nullptr;
    CObject* Find(int id) const;
    CObject* FindByServer(int64_t id) const;
    std::vector<int> Ids() const;
};

int PlaySpecialSound(int sound, bool loop = false);
// One of "tousleeffect.txt" on a creature, at a place beside it. Gives its id, or -1.
int64_t PlayTousleEffect(int kind, CObject_PlayerNPC* creature, SENCELAYER layer, fVector3 place = {},
                         bool atCreature = true);
CObject_Emitter* PlaySceneEffect(int effect, float seconds, stage::Vec place);
void SendSysTemMsg(const std::string& text); // into the chat
// 2: along the top. Others go into the chat; 1, 4 and 256 float as well.
void SendMsgTips(int kind, const std::string& text);
