/*
 * Brings up the client's world without a server: data tables, scene layers, a clock, one map and a
 * fixed view on it. The constructor does this in one go, and from then on Tick runs each frame and
 * drives clock, callbacks, assets and objects. Scenes derive from SampleWorld, place creatures
 * with Player, Npc and Put, and act in Frame.
 */
#include "Host/Scenes/SampleWorld.h"

#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/TextureCache.h"
#include "Stage/Screen.h"

namespace host {

SampleWorld::SampleWorld(stage::Node& root)
{
    RegisterPictureCaches();
    CDataBaseSystem::OpenAllDataSync();
    // The load finishes through callbacks, and no frame loop serves them yet, so the next line
    // does it by hand and waits until all is over.
    CDataBaseSystem::LoadDataAnsync({});
    while (!CDataBaseSystem::IsAllLoadOver()) GetCallBackFunctionMgr()->Tick();
    CRenderSystem::InitSenceLayer(root);
    m_Time.Initial(nullptr);
    m_World.SetMapID(1);
    m_World.SetMap("town", 64, 64);

    const stage::Size screen = stage::Screen::design();
    // The view is as large as the design, in map units: 1280 by 720 gives 460 to 1740 across and
    // 250 to 970 down. Put adds the same corner, so scenes count from the view's upper left.
    CWorldManager::m_nViewLeftX = kLeft;
    CWorldManager::m_nViewLeftY = kTop;
    CWorldManager::m_nViewRightX = kLeft + int(screen.w);
    CWorldManager::m_nViewRightY = kTop + int(screen.h);
    m_World.Ground().Follow();
    // Map y runs down and layer y up, so the offset is measured from the map's lower edge: with a
    // map 2000 high and the view ending at 970 it is 1030.
    CRenderSystem::SetSenceLayerPos(kLeft, float(CWorldManager::m_nCurMapHeightPix - CWorldManager::m_nViewRightY));
    m_Tick = stage::Ticker::everyFrame([this](float) { Tick(); });
}

CObject_PlayerOther& SampleWorld::Player(const std::string& name, int x, int y, int hp)
{
    auto& player = *m_Objects.NewPlayerOther(++m_nLast);
    player.SetActorID(70);
    player.SetWeaponActorID(1);
    player.SetSwingActor(1, false);
    player.Initial(nullptr);
    player.SetDirINT(4);
    player.SetShowName(name);
    player.SetMaxHp(200);
    player.SetHp(hp);
    player.UpdateModle(ACTION_Idle, true);
    return Put(player, x, y);
}

CObject_PlayerNPC& SampleWorld::Npc(NPC_TABLE table, int kind, NPC_TYPE type, int x, int y)
{
    return Put(*m_Objects.NewPlayerNPC(++m_nLast, {.table = table, .templateID = kind, .type = type, .hp = 60}), x, y);
}

// Frame comes last, so a scene acts on objects that have had their step. Its number starts at 0.
void SampleWorld::Tick()
{
    m_Time.Tick();
    GetCallBackFunctionMgr()->Tick();
    CAssetsMgr::GetMe()->Tick();
    m_Objects.Tick();
    Frame(m_nFrame++);
}

} // namespace host
