// Everything that lives as long as the program: how it begins, in this order, and how it ends.
#include "ClientNet/Source/ModuleMgr.h"
#include "ClientNet/Source/ServerNet.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/EventSystem.h"
#include "Engine/Base/ExcuteTime.h"
#include "Engine/Base/InputSystem.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Rand.h"
#include "Engine/Base/ResourceProvider.h"
#include "Engine/Base/SoundEngine.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/Procedure/GamePro_Assets.h"
#include "Engine/Procedure/GamePro_CharCreate.h"
#include "Engine/Procedure/GamePro_CharSel.h"
#include "Engine/Procedure/GamePro_Enter.h"
#include "Engine/Procedure/GamePro_Login.h"
#include "Engine/Procedure/GamePro_Main.h"
#include "Engine/UI/CtrlDef.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Map/TelePort.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Trade/PaoShangMgr.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/SpecialNPC.h"
#include "Render/RenderObj/RenderSystem.h"
#include "Stage/Log.h"

namespace {

void RegisterClasses()
{
    const tClass* const classes[] = {
        &CEventSystem::m_classCEventSystem,
        &CInputSystem::m_classCInputSystem,
        &tTimeSystem::m_classtTimeSystem,
        &CDataBaseSystem::m_classCDataBaseSystem,
        &CObjectManager::m_classCObjectManager,
        &CUIObjectManager::m_classCUIObjectManager,
        &CPaoShangMgr::m_classCPaoShangMgr,
        &CObject::m_classCObject,
        &CObject_Map::m_classCObject_Map,
        &CObject_Dynamic::m_classCObject_Dynamic,
        &CObject_Character::m_classCObject_Character,
        &CObject_PlayerMySelf::m_classCObject_PlayerMySelf,
        &CObject_PlayerNPC::m_classCObject_PlayerNPC,
        &CObject_TelePort::m_classCObject_TelePort,
        &CObject_PlayerOther::m_classCObject_PlayerOther,
        &CObject_ItemBox::m_classCObject_ItemBox,
        &CRenderSystem::m_classCRenderSystem,
        &CResourceProvider::m_classCResourceProvider,
        &CWorldManager::m_classCWorldManager,
        &CObject_SpecialNPC::m_classCObject_SpecialNPC,
    };
    for (const tClass* record : classes) theKernel().ReisgerClass(*record);
}

void MakeSystems()
{
    const auto make = [](const tClass& record, const char* name) {
        return theKernel().NewNode(record.name, "bin", name);
    };
    tNode* const input = make(CInputSystem::m_classCInputSystem, "input");
    tNode* const time = make(tTimeSystem::m_classtTimeSystem, "time");
    tNode* const gfx = make(CRenderSystem::m_classCRenderSystem, "gfx");
    tNode* const windows = make(CUIObjectManager::m_classCUIObjectManager, "ui");
    tNode* const objects = make(CObjectManager::m_classCObjectManager, "objman");
    tNode* const tables = make(CDataBaseSystem::m_classCDataBaseSystem, "dbc");
    tNode* const events = make(CEventSystem::m_classCEventSystem, "event");
    tNode* const files = make(CResourceProvider::m_classCResourceProvider, "resprovider");
    tNode* const world = make(CWorldManager::m_classCWorldManager, "world");
    for (tNode* system : {time, input, events, objects, windows, gfx, tables, files, world}) system->Initial(nullptr);
}

using P = CGameProcedure;

// One is never made twice: a test may start the game again after its end.
template <class T> void Make(T*& object)
{
    if (!object) object = new T;
}

void MakeProcedures()
{
    Make(P::s_pProcLogIn);
    Make(P::s_pProcCharSel);
    Make(P::s_pProcCharCreate);
    Make(P::s_pProcEnter);
    Make(P::s_pProcMain);
    Make(P::s_pProcAssets);
    CGamePro_Enter::RegisterEvents();
    CGamePro_Main::RegisterEvents();
}

// The largest of the first two windows, for which everybody waits.
void ReadFirstPictures()
{
    for (const char* picture :
         {"ArtRes/UI/skin/landscape.jpg", "ArtRes/UI/login/background.jpg", "ArtRes/UI/login/title@2x.png",
          "ArtRes/UI/skin/sun@2x.png", "ArtRes/UI/skin/strip@2x.png", "ArtRes/UI/login/fire.png",
          "ArtRes/UI/skin/panel@2x.png"})
        TextureCache()->ReadAhead(picture);
}

void StartNetwork()
{
    if (Net()->Begin())
        stage::Log::line("Init Net Success!!!");
    else
        stage::Log::error("failed to init Net!!!!!!!!!!!");
    if (Net()->SocketLayer()) Net()->SocketLayer()->SetPace({.receiveBuffer = 1'024'000, .sendBuffer = 10'240});
}

void LoadTemplates()
{
    CUITypeDefineMgr::sharedUITypeDefineMgr()->ReLoad(); // the templates are made with them
    stage::Log::line("Load CUITypeDefineMgr over");
    CDefCtrlMgr::sharedDefCtrlMgr()->ReLoad();
    stage::Log::line("Load CDefCtrlMgr over");
}

} // namespace

void CGameProcedure::InitStaticMemeber()
{
    stage::Log::line("CGameProcedure::InitStaticMemeber Begin...");
    const char* seed = std::getenv("CLIENT_SEED"); // for pictures that can be compared
    SeedRand(seed ? std::strtoull(seed, nullptr, 10) : uint64_t(GetMSTime()));
    ExcuteTime::InitThread();
    RegisterPictureCaches();
    RegisterClasses();
    MakeSystems();
    MakeProcedures();
    if (!CSoundEngine::GetMe()) new CSoundEngine;
    BaseModuleMgr()->Init();
    CPlatformHelper::sharedHelper()->PlatFromInit();
    ReadFirstPictures();
    CAssetsMgr::GetMe()->Init();
    CAssetsMgr::GetMe()->CheckSimpleMode();
    StartNetwork();
    CreateMainWnd();
    stage::Log::line("CGameProcedure::InitStaticMemeber End...");
}

void CGameProcedure::CreateMainWnd()
{
    stage::Log::line("CGameProcedure::CreateMainWnd(VOID)");
    CDataBaseSystem::OpenEarly();
    SetActiveProc(s_pProcAssets);
    CState::setEventRecordDelegate(CUIEventRecord::shareUIEventRecord());
    TouchDispatcher();
    LoadTemplates();
}

void CGameProcedure::LoadTables()
{
    LoadTemplates(); // layouts that an update has just brought are made of its own
    CDataBaseSystem::OpenAllDataSync();
    CDataBaseSystem::LoadDataAnsync([] {
        if (CWorldManager* world = CWorldManager::GetMe()) world->IndexTables();
        GetAchieveSystem()->InitAllDataAndAward();
    });
}

void CGameProcedure::ReleaseStaticMember()
{
    ReLoginEnd();
    CAssetsMgr::Release();
    if (s_pProcActive) std::exchange(s_pProcActive, nullptr)->Release();
    s_pProcPrev = nullptr;
    Net()->End();
    BaseModuleMgr()->ClearFlashMsg();
    CDataBaseSystem::CloseAllDataBase();
    CObjectManager::GetMe()->Release();
    UIManager()->Release();
    CWorldManager::GetMe()->Release();
    CSoundEngine::GetMe()->Release();
    delete CSoundEngine::GetMe();
    theKernel().ShutDown();
}
