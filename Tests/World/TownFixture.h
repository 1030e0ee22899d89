// A hero in the town of this machine's game server.
#pragma once
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UIObjectManager.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Screen.h"
#include "Tests/Procedure/GameFixture.h"

namespace test {

inline constexpr int kWolf = 3001, kElder = 2001;

// The same town, where wolves come back soon, and none is too strong.
inline constexpr const char* kTown = "from Feature import *\nimport Town\nTown.away, Town.fiercer = 1, 0\n";

class TownTest : public GameTest {
protected:
    void Enter(const std::string& more = "", const std::vector<std::string>& options = {"--quiet"})
    {
        Serve(kTown + more, options);
        ReachLogin();
        Net()->Connect("127.0.0.1", server->Port());
        ModPlayer()->Request_EnterGame(1, 1);
        ASSERT_TRUE(UntilActive(P::s_pProcMain));
        ASSERT_TRUE(Until([] { return UIManager()->IsFormShow(WND_GroundState); }));
    }
    static CObject_PlayerNPC* Find(int64_t id)
    {
        return CObjectManager::GetMe()->FindServerObject<CObject_PlayerNPC>(id);
    }
    void Finger(stage::Touch::Phase phase, stage::Vec at, int id = 0) // a point of the design
    {
        const stage::Vec pixel = at * stage::Screen::scale() + stage::Screen::border();
        stage::Host::touch(phase, id, pixel.x, stage::Screen::pixels().h - pixel.y);
        Frames(1);
    }
    void Tap(fVector2 point)
    {
        const stage::Vec at{point.x - float(CWorldManager::m_nViewLeftX),
                            float(CWorldManager::m_nViewRightY) - point.y};
        for (const auto phase : {stage::Touch::Down, stage::Touch::Up}) Finger(phase, at);
    }
    void Tap(const CObject& object) { Tap({object.GetPosition().x, object.GetPosition().y - 10}); }
    bool Stands(tagPOINT tile)
    {
        return Until([&] { return GetHero()->GetTile() == tile && GetHero()->CharacterLogic_Get() == LOGIC_Idle; });
    }
};

} // namespace test
