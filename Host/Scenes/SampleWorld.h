// The sample map with its ground, to put creatures on. Time passes for them.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace host {

class SampleWorld {
public:
    explicit SampleWorld(stage::Node& root);
    virtual ~SampleWorld() = default;

protected:
    static constexpr int kLeft = 460, kTop = 250; // of what one sees

    template <class T> static T& Put(T& who, int x, int y)
    {
        who.SetPosition({float(kLeft + x), float(kTop + y), 0});
        return who;
    }
    CObject_PlayerOther& Player(const std::string& name, int x, int y, int hp = 200); // with sword and wings
    CObject_PlayerNPC& Npc(NPC_TABLE, int kind, NPC_TYPE, int x, int y);
    virtual void Frame(int /*number*/) {}

    tTimeSystem m_Time;
    CObjectManager m_Objects;
    CWorldManager m_World;
    int64_t m_nLast = 1'000; // of the server's numbers

private:
    void Tick();
    int m_nFrame = 0;
    stage::Slot m_Tick;
};

} // namespace host
