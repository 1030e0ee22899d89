#include "Engine/Base/CallBackMgr.h"
#include "Engine/Base/DataBaseSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/AssetsMgr.h"
#include "Engine/Load/TextureCache.h"
#include "Engine/Procedure/GameProcedure.h"
#include "Game/Object/HpBar.h"
#include "Game/Object/ItemBox.h"
#include "Game/Object/ObjectManager.h"
#include "Game/Object/PlayerMySelf.h"
#include "Game/Object/TelePort.h"
#include "Game/Object/WorldManager.h"
#include "Host/Scenes/Scenes.h"
#include "Stage/Screen.h"

namespace host::Scenes {

namespace {

constexpr int kLeft = 460, kTop = 250;

// A few of everybody on the sample map, with all that stands over them.
class Life {
public:
    explicit Life(stage::Node& root)
    {
        LoadTables();
        CRenderSystem::InitSenceLayer(root);
        CGameProcedure::s_pTimeSystem = &m_Time;
        CGameProcedure::s_pWorldSystem = &m_World;
        CGameProcedure::s_pObjectManager = &m_Objects;
        m_Time.Initial(nullptr);
        m_World.SetMapID(1);
        m_World.SetMap("town", 64, 64);
        Look();
        Players();
        Others();
        m_Tick = stage::Ticker::everyFrame([this](float) { Tick(); });
    }

private:
    static void LoadTables()
    {
        CDataBaseSystem::OpenAllDataSync();
        CDataBaseSystem::LoadDataAnsync({});
        while (!CDataBaseSystem::IsAllLoadOver()) GetCallBackFunctionMgr()->Tick();
    }

    static void Look()
    {
        const stage::Size screen = stage::Screen::design();
        CWorldManager::m_nViewLeftX = kLeft;
        CWorldManager::m_nViewLeftY = kTop;
        CWorldManager::m_nViewRightX = kLeft + int(screen.w);
        CWorldManager::m_nViewRightY = kTop + int(screen.h);
        CWorldManager::GetMe()->Ground().Follow();
        CRenderSystem::SetSenceLayerPos(kLeft, float(CWorldManager::m_nCurMapHeightPix - CWorldManager::m_nViewRightY));
    }

    template <class T> static T& Put(T& who, int x, int y)
    {
        who.SetPosition({float(kLeft + x), float(kTop + y), 0});
        return who;
    }

    CObject_PlayerOther& Player(const std::string& name, int x, int y, int hp = 200)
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

    void Players()
    {
        auto& hero = *m_Objects.NewPlayerMySelf(++m_nLast);
        hero.Initial(nullptr);
        hero.SetCharName("侠客");
        hero.SetMaxHp(200);
        hero.CObject_PlayerNPC::SetHp(170);
        hero.CObject_PlayerOther::SetPosition({kLeft + 400, kTop + 480, 0});

        auto& lord = Player("{001城主\\{002天下第一\\{003剑客", 150, 200);
        lord.SetVipLevel(3);
        lord.SetPeeragesLevel(2);
        lord.SetCircle(2);
        lord.SetTitle("屠龙者");
        Player("{002夜行\\{004青衣", 300, 200, 90).SetFactionName("神源");
        Player("{005风\\林\\{006火", 450, 200).SetActorNameColor(0xFF4040);
        Player("骑士", 620, 200).RidePetOn(1);
        auto& walks = Player("行者", 760, 200);
        walks.SetDirINT(2);
        walks.UpdateModle(ACTION_Run, true);
        Player("已故", 880, 200).SetHp(0);
    }

    CObject_PlayerNPC& Npc(NPC_TABLE table, int kind, NPC_TYPE type, int x, int y)
    {
        return Put(*m_Objects.NewPlayerNPC(++m_nLast, {.table = table, .templateID = kind, .type = type, .hp = 60}), x,
                   y);
    }

    void Others()
    {
        Npc(TEMPLATES_Npc, 10'000'001, NPC_Talking, 150, 480).SetHeadTip(1);
        auto& pet = Npc(TEMPLATES_Monster, 1, NPC_Pet, 270, 480);
        pet.SetMaxHp(60);
        m_pWolf = &Npc(TEMPLATES_Monster, 1, NPC_Monster, 560, 480);
        m_pWolf->SetMaxHp(60);
        m_pWolf->SetHp(25);
        GetHero()->CObject_PlayerNPC::SetTargetID(m_pWolf->GetID());

        auto& box = *m_Objects.NewItemBox(++m_nLast, 350);
        box.m_nPicture = 1;
        box.m_Name = "金疮药";
        box.m_nNameColor = 2;
        Put(box, 700, 480);
        auto& gate = *m_Objects.NewTelePort(++m_nLast, 3);
        Put(gate, 850, 480).CreateName("城外", {});
    }

    void Tick()
    {
        m_Time.Tick();
        GetCallBackFunctionMgr()->Tick();
        CAssetsMgr::GetMe()->Tick();
        m_Objects.Tick();
        if (m_nFrame++ % 40) return;
        m_pWolf->GetBloodProcess()->BloodChanged(-35);
        m_pWolf->GetBloodProcess()->BloodCrit();
        GetHero()->GetBloodProcess()->BloodChanged(12);
    }

    tTimeSystem m_Time;
    CObjectManager m_Objects;
    CWorldManager m_World;
    CObject_PlayerNPC* m_pWolf = nullptr;
    int64_t m_nLast = 1'000;
    int m_nFrame = 0;
    stage::Slot m_Tick;
};

} // namespace

stage::Ref<stage::Node> life()
{
    RegisterPictureCaches();
    const auto root = stage::Ref<stage::Node>::make();
    new Life(*root); // to the end
    return root;
}

} // namespace host::Scenes
