#include "GamePro_Main.h"

#include "ClientNet/Source/ModuleMgr.h"
#include "ClientNet/Source/Requests.h"
#include "ClientNet/Source/ServerNet.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/EventSystem.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/InputSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Load/Preload.h"
#include "Engine/Procedure/CrossServer.h"
#include "Engine/Procedure/LeaveWorld.h"
#include "Engine/Procedure/NewDay.h"
#include "Engine/UI/TouchDispatcher.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Loading/LoadingState.h"
#include "Engine/UI/UIState/Map/MiniMapState.h"
#include "Engine/UI/UIState/Screen/FindItemState.h"
#include "Engine/UI/UIState/Skill/SkillBoxBarState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"
#include "Stage/Picture.h"

namespace {

using stage::Log::line;

constexpr int kSkillAtPoint = 12; // waits in the skill bar for a tap
constexpr int kDead = 127;        // how opaque he is
constexpr int kNamePlate = 0xFF00FF;
constexpr int kIcons = 80; // percent: the windows above need them

// Windows whose layouts are loaded ahead of their first use, at these percentages.
constexpr struct {
    int percent;
    WND window;
} kWindows[] = {{30, WND_OnlineState}, {40, WND_ChatState},        {50, WND_RoleState},  {60, WND_OpenServiceState},
                {70, WND_ActiveState}, {80, WND_FactionChatState}, {90, WND_SystemState}};

// Not one that the player has caused himself, nor that of a change of servers. The server's last words are heard first:
// a scene that was entered would end the way back, and who is thrown out takes none.
void HealConnection()
{
    if (!SOCKET_BREAK_FLAG || SYSTEM_STATE_BREAK_FLAG || BaseModuleMgr()->GetFlagMsgCount() > 0) return;
    if (!GetHero()) { // he was about to choose another character
        OnHeroLoginBack();
        Notice(NOTICE_NotConnected);
    } else if (!GetCrossServerMgr()->IsSwitching()) {
        line("the net break so create message box ");
        ShowWaiting(false); // that answer has gone with the line
        GetHero()->Pause();
        LoginData::m_IsReLogin = true;
        Unheard().OnLost();
        CGameProcedure::ReLoginEnd();
        if (!CGameProcedure::ReLoginAsks()) CGameProcedure::ReLoginStart();
    }
    SOCKET_BREAK_FLAG = false;
}

bool IsSelectSprite(const stage::Picture* sprite, stage::Vec point)
{
    return sprite && sprite->seen().has(sprite->toNode(point));
}

// Creatures come before players, and these before items.
CObject_Map* TouchedObject(stage::Vec point, fVector2 at)
{
    constexpr int kTiles = 3; // around the point: a sprite is higher than its tile
    const CTileObjects& standing = CWorldManager::GetMe()->Standing();
    for (const TILE_LIST list : {LIST_Npcs, LIST_Players, LIST_Items})
        for (int x = -kTiles; x <= kTiles; ++x)
            for (int y = -kTiles; y <= kTiles; ++y) {
                const tagPOINT tile = CWorldManager::GetMapTilePos(at.x + x * kTileWidth, at.y + y * kTileHeight);
                for (const int id : standing.On(tile, list)) {
                    auto* object = CObjectManager::GetMe()->FindObject<CObject_Map>(id);
                    const bool isSeen = object && object->IsEnable(CObject::Visible);
                    const tEntityNode* body = isSeen ? object->GetRenderInterface() : nullptr;
                    if (body && IsSelectSprite(body->GetSprite(), point)) return object;
                }
            }
    return nullptr;
}

void Touch(CObject_PlayerMySelf& hero, const CObject_Map& object)
{
    const NPC_TYPE type = object.GetNpcType();
    const auto* player = dynamic_cast<const CObject_PlayerOther*>(&object);
    if (player && player->HasState(STATE_Stall))
        EventManager()->SetGameEvent(REQUEST_GetStallview, object.GetServerID());
    if (CGamePro_Main::IsShowSelect(object.GetID())) {
        FindItemState()->m_nFocusObjID = object.GetID();
        FindItemState()->OnClickSelect();
        return;
    }
    const auto kind = type == NPC_ItemBox ? CActionMsg::PickUp
                      : IsPerson(type)    ? CActionMsg::AttackPlayer
                                          : CActionMsg::Act;
    hero.m_Actions.OnMsg({.kind = kind, .object = object.GetID()});
}

void TapWorld(CObject_PlayerMySelf& hero, stage::Vec point)
{
    const int x = CWorldManager::ViewToMap_X(int(point.x)), y = CWorldManager::ViewToMap_Y(int(point.y));
    const fVector2 at{float(x), float(y)};
    if (RoleData<HudData>().waitingSkill == kSkillAtPoint) {
        const fVector3 from = hero.GetPosition();
        hero.SetDirINT(GetFaceDirQuadrant(ZRU_GetYAngle({from.x, from.y}, at)));
        hero.UpdateModle(-1, false);
        SkillBoxBarState()->ClearWaitSkill(kSkillAtPoint);
    } else if (const CObject_Map* object = TouchedObject(point, at)) {
        Touch(hero, *object);
        return;
    }
    hero.m_Actions.OnMsg({.kind = CActionMsg::GoTo, .x = x, .y = y});
}

} // namespace

void CGamePro_Main::RegisterEvents()
{
    EventSystem()->RegisterEventHandle(GAME_EVENT_ID::MAINTARGET_CHANGED, [](const EVENT&) {
        if (const CObject_PlayerMySelf* hero = GetHero()) Announce(UIEvent::TargetChanged, hero->GetTargetID());
    });
}

void CGamePro_Main::Init()
{
    SYSTEM_STATE_BREAK_FLAG = false;
    Net()->MakeCurrent(Net()->Socket()); // it may have been lost while the scene was loaded
    if (CObject_PlayerMySelf* hero = GetHero()) hero->ResetLogicCount();
    m_nProcess = kStart;
}

void CGamePro_Main::Tick()
{
    LoadResourceStep();
    CGameProcedure::Tick();
    Net()->Tick();
    if (Unheard().WantsCheck()) ModActive()->Request_NetCheck();
    HealConnection();
    ReLoginTick();
    NewDayTick();
}

void CGamePro_Main::LoadResourceStep()
{
    if (m_nProcess == kLoaded) return;
    m_nProcess += 2;
    Announce(WND_LoadingState, UIEvent::LoadingChange, float(m_nProcess));
    for (const auto& [percent, window] : kWindows)
        if (percent == m_nProcess) UIManager()->CreateStateForm(window);
    if (m_nProcess == kIcons) LoadIcon();
    if (m_nProcess == kLoaded) EndLoading();
}

void CGamePro_Main::EndLoading()
{
    UIManager()->ShowState(WND_GroundState);
    LoadingState()->OnHide();
    if (GetHero()) GetHero()->GoOn();
    if (GetHero() && GetHero()->IsInMine())
        SendMsgTips(TIP_Floating, "等级达到40级，装备锄头，点击矿洞墙壁，就可以挖矿了");
    MiniMapState()->UpdateMiniMap();
}

void CGamePro_Main::ProcessInput()
{
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero || !InputSystem()->IsEventExist(INPUT_UP)) return;
    CTapped tap;
    TapWorld(*hero, InputSystem()->MouseGetPos());
    TellRefusal(LoginData::m_IsReLogin ? REFUSAL::Away : tap.Refusal()); // he goes there later
}

bool CGamePro_Main::IsShowSelect(int id)
{
    const CObject* object = GetHero() ? CObjectManager::GetMe()->FindObject(id) : nullptr;
    if (!object) return false;
    const CTileObjects& standing = CWorldManager::GetMe()->Standing();
    const auto canBeMeant = [](int other) {
        const auto* creature = CObjectManager::GetMe()->FindObject<CObject_PlayerNPC>(other);
        return creature && creature->IsEnable(CObject::Visible) && CanBeChosen(*creature);
    };
    ptrdiff_t count = 0;
    for (const tagPOINT tile : CWorldManager::GetMe()->GetMapTileRangeList(object->GetTile(), 2)) {
        count += std::ssize(standing.On(tile, LIST_Items));
        for (const TILE_LIST list : {LIST_Players, LIST_Npcs})
            count += std::ranges::count_if(standing.On(tile, list), canBeMeant);
    }
    return count > 1;
}

CObject_PlayerOther* CGamePro_Main::EnterOther(const SOtherPlayer& info)
{
    auto* player = CObjectManager::GetMe()->FindServerObject<CObject_PlayerOther>(info.id);
    const bool stands = player && (player->IsMySelf() || !player->IsDie());
    if (!player || !player->IsMySelf())
        player = CObjectManager::GetMe()->NewPlayerOther(info.id); // he no longer leaves
    if (stands) {
        player->SetTilePosition(info.tile.x, info.tile.y);
        if (info.hp < 1 && !player->IsMySelf()) player->SetHp(0); // nobody has told of his death
        return player;
    }
    player->SetActorID(info.actor > 0 ? info.actor : CObject_PlayerOther::GetActorIDBySexAndJob(info.sex, info.job));
    player->SetWeaponActorID(info.weapon);
    player->SetSwingActor(info.swing, false);
    player->Initial(nullptr);
    player->SetOwnerID(info.owner); // his own are seen where others are hidden
    player->SetTemplateID(info.templateID);
    player->SetMaxHp(info.maxHp);
    player->SetHp(info.hp);
    player->SetMaxMp(info.maxMp);
    player->SetMp(info.mp);
    player->SetSpeed(info.speed);
    player->SetShowName(info.showName);
    player->SetTilePosition(info.tile.x, info.tile.y);
    player->SetGuildID(info.factionID);
    player->SetFactionName(info.factionName);
    player->SetNameColor(kNamePlate);
    player->SetSex(info.sex);
    player->SetPlayerJob(info.job);
    if (info.ride > 0) player->RideOnOrDown(info.ride);
    player->SetState(info.state);
    for (const int buff : info.buffs) player->AddBuff(buff);
    if (info.hp < 1) player->SetAlpha(kDead);
    player->UpdateModle(-1, false);
    return player;
}

void CGamePro_Main::LeaveOther(int64_t id)
{
    CObject* object = CObjectManager::GetMe()->FindServerObject(id);
    if (object && !object->IsMySelf()) CObjectManager::GetMe()->DestroyObject(object);
}
