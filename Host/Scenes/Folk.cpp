#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/TextureCache.h"
#include "Game/Object/Character.h"
#include "Game/Object/CharacterLook.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/WorldManager.h"
#include "Host/Scenes/Scenes.h"
#include "Render/RenderObj/Actor.h"
#include "Stage/Files.h"
#include "Stage/Screen.h"

namespace host::Scenes {

namespace {

// Those who live in the sample world, on its ground. They do everything they can, in all directions.
class Folk {
public:
    explicit Folk(stage::Node& root)
    {
        for (const auto& [table, file] : {std::pair{TBL_actor, "actor"},
                                          {TBL_npcactor, "npcactor"},
                                          {TBL_swing, "swing"},
                                          {TBL_weaponactor, "weaponactor"},
                                          {TBL_ridepetactor, "ridepetactor"}})
            CDataBaseSystem::ReLoadData(table, stage::Files::read(std::string("Config/") + file + ".txt"), file);
        CRenderSystem::InitSenceLayer(root);
        m_World.SetMapID(1);
        m_World.SetMap("town", 64, 64);
        for (int direction = 0; direction < 8; ++direction) {
            const float x = 480 + 78.0f * float(direction);
            Hero({x, 470}, ACTION_Run, direction, false);
            Hero({x, 570}, ACTION_Attack, direction, false);
            Hero({x, 690}, ACTION_Run, direction, true);
            Npc({x, 380}, 2, ACTION_Run, direction);
            Npc({x, 300}, 2, ACTION_Attack, direction);
        }
        Npc({1120, 430}, 1, ACTION_Idle, 4);
        Npc({1120, 520}, 3, ACTION_Idle, 4);
        Npc({1120, 300}, 2, ACTION_Dead, 0);
        Hero({1130, 600}, ACTION_Dead, 0, false);
        Hero({1130, 680}, ACTION_Sit, 0, false);
        Look();
        m_Tick = stage::Ticker::everyFrame([this](float) { Tick(); });
    }

private:
    void Tick()
    {
        m_Time.Tick();
        CAssetsMgr::GetMe()->Tick();
        GetCallBackFunctionMgr()->Tick();
        for (const auto& actor : m_Actors) actor->Logic();
    }
    void Look()
    {
        const stage::Size screen = stage::Screen::design();
        CWorldManager::m_nViewLeftX = 460;
        CWorldManager::m_nViewLeftY = 190;
        CWorldManager::m_nViewRightX = 460 + int(screen.w);
        CWorldManager::m_nViewRightY = 190 + int(screen.h);
        m_World.Ground().Follow();
        CRenderSystem::SetSenceLayerPos(460, float(CWorldManager::m_nCurMapHeightPix - CWorldManager::m_nViewRightY));
    }

    static SAnimation Animation(const ActionCells& cells, std::string_view folder, std::string_view name, int action,
                                int direction, int layer)
    {
        return {.folder = folder,
                .sheet = cells.sheet,
                .action = name,
                .frames = cells.frames,
                .frameMs = cells.time,
                .flip = GetNPCActorFlipX(direction, action),
                .layer = SENCELAYER(layer)};
    }
    CRFObj_Actor& Place(stage::Vec at)
    {
        const auto actor = stage::Ref<CRFObj_Actor>::make();
        actor->SetPosition({at.x, float(CWorldManager::m_nCurMapHeightPix) - at.y, 0});
        m_Actors.push_back(actor);
        return *actor;
    }
    void Hero(stage::Vec at, int action, int direction, bool rides)
    {
        CRFObj_Actor& hero = Place(at);
        const auto name = GetFaceActorName(action, direction);
        const auto& body = *Row<_DBC_HUMAN_ACTORS>(rides ? 71 : 70);
        const auto& weapon = *Row<_DBC_WEAPON_ACTORS>(1);
        const auto& wings = *Row<_DBC_SWING_ACTOR>(1);
        const auto& ride = *Row<_DBC_RIDE_ACTOR>(1);
        const bool away = direction < 3 || direction > 5;
        const auto folder = GetNPCActorPath(action, std::string(body.folder));
        hero.Actor_SetFile(Animation(GetFaceModel(body, action), folder, name, action, direction, 5));
        const auto set = [&](tEntityNode::PART part, const ActionCells& cells, int layer) {
            hero.Actor_SetPart(part, Animation(cells, folder, name, action, direction, layer));
        };
        if (rides) set(tEntityNode::Ride, GetFaceModel(ride, action), 3);
        if (!rides && action != ACTION_Sit)
            set(tEntityNode::Weapon, GetFaceModel(weapon, action, 0), direction == 0 ? 3 : 6);
        set(tEntityNode::Swing, GetFaceModel(wings, action), away ? 6 : 4);
    }
    void Npc(stage::Vec at, int id, int action, int direction)
    {
        const auto& row = *Row<_DBC_NPC_ACTORS>(id);
        if (row.direction >= 0) direction = row.direction;
        const auto name = GetNPCFaceActorName(action, direction);
        Place(at).Actor_SetFile(Animation(GetFaceModel(row, action), row.folder, name, action, direction, 3));
    }

    tTimeSystem m_Time;
    CObjectManager m_Objects;
    CWorldManager m_World;
    std::vector<stage::Ref<CRFObj_Actor>> m_Actors;
    stage::Slot m_Tick;
};

} // namespace

stage::Ref<stage::Node> folk()
{
    RegisterPictureCaches();
    const auto root = stage::Ref<stage::Node>::make();
    new Folk(*root); // to the end
    return root;
}

} // namespace host::Scenes
