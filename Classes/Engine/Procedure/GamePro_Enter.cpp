#include "GamePro_Enter.h"

#include "Engine/Base/EventSystem.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/Text.h"
#include "Engine/Load/SpriteBatchProcess.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/Activity/ModMission.h"
#include "Game/GameModule/World/ModTown.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/SpecialNPC.h"
#include "Stage/Log.h"

namespace {

using stage::Log::line;

constexpr float kPercent = 20; // of the loading window
constexpr int kGuildScene = 169;
constexpr int kBehindWall = 127; // how opaque one is there

void LoadMap(CWorldManager& world, int scene, const std::string& map)
{
    world.SetMapID(scene);
    world.DistoryMap();
    SpriteBatchProcess()->ReleaseRes(); // memory for the new one
    LoadMapWWM(map);
    LoadMapRes(tostring(scene) + "_" + map);
    world.SetBlock();
    CObjectManager::GetMe()->ForEach<CObject_SpecialNPC>([](CObject_SpecialNPC& roof) { roof.Cover(); });
    line("LoadTMXMap end,,mapname = %s", map.c_str());
}

void ArrangeWindows(const _DBC_SCENE_CITY* from, const _DBC_SCENE_CITY& scene)
{
    if (from && from->showTime == 1 && scene.showTime < 0 && RoleData<LimitedActivity>().Runs()) {
        RoleData<LimitedActivity>() = {};
        Close(WND_NotifyWinState);
    }
    if (scene.id == kGuildScene)
        for (const WND window : {WND_FactionBeastTabletState, WND_FactionBuildState, WND_FactionDetailState})
            Close(window);
    if (GetHero()->IsInDungeon())
        for (const WND window : {WND_NpcTalkState, WND_NPCTalkSecond}) Close(window);
}

void PlaceHero(CWorldManager& world, CObject_PlayerMySelf& hero)
{
    hero.PlaceAgain(); // the view follows onto the new map
    const fVector3 at = hero.GetPosition();
    const bool covered = world.Tiles().Flags(CWorldManager::GetMapTilePos(at.x, at.y)) & CTileGrid::Covering;
    if (tEntityNode* body = hero.GetRenderInterface()) body->SetAlphaFlag(covered);
    hero.SetAlpha(covered ? kBehindWall : 255);
}

} // namespace

void CGamePro_Enter::RegisterEvents()
{
    EventSystem()->RegisterEventHandle(GAME_EVENT_ID::LOADSCENE,
                                       [](const EVENT& event) { s_pProcEnter->Scene_Load(ToInt(event.arguments[0])); });
}

void CGamePro_Enter::PlaySceneMusic()
{
    CSoundEngine* sound = CSoundEngine::GetMe();
    if (!sound) return;
    sound->StopBackgroundMusic(true); // a scene may have none
    sound->PlayBackgroundMusic(GetHero() && s_pProcEnter ? s_pProcEnter->m_nMusic : 0, true);
}

void CGamePro_Enter::EnterCity(int scene)
{
    m_nSceneID = scene;
    m_bCopy = false;
    if (!Tables::Of<_DBC_SCENE_CITY>()) {
        line("errorlog:the city not load over");
        return;
    }
    if (!GetSceneCity(scene)) {
        line("ERROR: Read DBC_SCENE_CITY failed when CGamePro_Enter::Scene_Load( [%d] )", scene);
        return;
    }
    if (!LoginData::m_IsReLogin) {
        UIManager()->ShowState(WND_LoadingState);
        Announce(WND_LoadingState, UIEvent::LoadingChange, kPercent);
    }
    m_nStatus = Request;
    SetActiveProc(this, true);
}

void CGamePro_Enter::EnterCopy(int copy)
{
    m_nSceneID = copy;
    m_bCopy = true;
    m_nStatus = Request;
    SetActiveProc(this);
    if (CObject_PlayerMySelf* hero = GetHero()) hero->m_nMapID = copy;
}

void CGamePro_Enter::LeaveCurrentCopy()
{
    if (!m_bCopy) return;
    if (const auto* copy = Row<_DBC_SCENE_COPY>(m_nSceneID))
        ModTown()->Request_EnterTownWithZone(copy->town, -1);
    else
        line("ERROR: Read DBC_SCENE_COPY failed when CGamePro_Enter::LeaveCurrentCopy SceneID[%d]", m_nSceneID);
}

void CGamePro_Enter::RequestEnterSceneByGate(int gate)
{
    const auto* row = Row<_DBC_SCENE_GATE>(gate);
    if (!row)
        line("ERROR: EnterSceneByGate(nGateID[%d]) failed", gate);
    else if (row->isStage)
        ModMission()->Request_EnterSections(row->target);
    else
        ModTown()->Request_EnterTown(row->target);
}

void CGamePro_Enter::Tick()
{
    CGameProcedure::Tick();
    if (m_nStatus == Request) {
        EventSystem()->PushEvent(GAME_EVENT_ID::LOADSCENE, m_nSceneID); // when this frame's step is over
        line("CGamePro_Enter : ready ");
        m_nStatus = Loading;
    } else if (m_nStatus == Loaded) {
        line("CGamePro_Enter : OK ");
        EnterScene();
        Announce(WND_LoadingState, UIEvent::LoadingChange, kPercent);
    }
}

void CGamePro_Enter::Scene_Load(int scene)
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    hero->OnMoveStop();
    const _DBC_SCENE_CITY* row = GetSceneCity(scene);
    if (!row) {
        line("ERROR: Read DBC_SCENE_CITY failed when CGamePro_Enter::Scene_Load( [%d] )", scene);
        return;
    }
    CSoundEngine::GetMe()->StopBackgroundMusic(true);
    CSoundEngine::GetMe()->StopAllEffect();
    m_nMusic = row->music;
    hero->m_bWalking = false;

    const int from = CWorldManager::GetMe()->GetMapID();
    line("******* sceneload the sceneid = %d , the last mapid = %d ,the now map id = %d ,the wwmname = %s", scene, from,
         scene, row->map.c_str());
    LoadMap(*CWorldManager::GetMe(), scene, row->map);
    ArrangeWindows(GetSceneCity(from), *row);
    PlaceHero(*CWorldManager::GetMe(), *hero);
    m_nStatus = Loaded;
}

void CGamePro_Enter::EnterScene()
{
    using enum GAME_EVENT_ID;
    EventSystem()->PushEvents(
        {GAMELOGIN_CLOSE_SYSTEM_INFO, GAMELOGIN_CLOSE_COUNT_INPUT, GAMELOGIN_CLOSE_SELECT_CHARACTOR});
    SetActiveProc(s_pProcMain);
    if (CObject_PlayerMySelf* hero = GetHero()) {
        hero->SetAutoAttack(std::exchange(hero->m_bFightsOn, false));
        hero->UpdateBody({.action = ACTION_Idle, .direction = hero->GetDirINT()});
        hero->PlaceAgain();
    }
    EventSystem()->PushEvents({PLAYER_ENTER_WORLD, GAMELOGIN_CLOSE_BACK_GROUND});
}
