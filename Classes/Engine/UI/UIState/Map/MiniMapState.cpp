#include "MiniMapState.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/Base/UserCenter.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Bag/BagState.h"
#include "Engine/UI/UIState/Item/SampleTooltipState.h"
#include "Engine/UI/UIState/Screen/MainButtons.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UIState/Skill/SkillBoxFight.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/NetDelay.h"
#include "Game/Object/Skill/Buffs.h"
#include "Game/Object/World/PlayerMySelf.h"

CMiniMapState::CMiniMapState()
    : CUIState("Dialog_MiniMap"),
      m_Picture(*this, {.view = "ScrollView", .map = "Picture", .marker = "Picture&MySelfPlayer", .scale = 0.39f})
{
    OnEvent({
        {UIEvent::ChangeArea, &CMiniMapState::OnChangeArea},
        {UIEvent::PlayerEnterGame, &CMiniMapState::OnPlayerEnterGame},
    });
}

void CMiniMapState::registerAllCallFunc()
{
    constexpr int notices = 3;
    constexpr auto eggs = [] { CMainButtons::OnMainFunction(SYSTEM_GoldEggs); };
    constexpr auto forge = [] { CMainButtons::OnMainFunction(SYSTEM_Forging); };
    constexpr auto shop = [] { UIManager()->ShowOrHideState(WND_ECShop); };
    Bind({
        {UI_SHOWN, &CMiniMapState::OnShow},
        {UIEvent::posChange, &CMiniMapState::OnPosChange},
        {UIEvent::AttackState, &CMiniMapState::DrawHungUp},
        {UIEvent::UpdateSettings, &CMiniMapState::DrawOthers},
        {CMD_NetCheck, &CMiniMapState::ShowNetPic},
        {Every(1'000), &CMiniMapState::DrawTime},
        {Every(1'000), &CMiniMapState::ShowNetPic},
        {Every(10'000), &CMiniMapState::SendToServer},
        {"lightmap", UI_CLICK, &CMiniMapState::OnWorldSwitch},
        {"Button_yin", UI_CLICK, &CMainState::OnChangeUI},
        {"Button_Activity", UI_CLICK, WND_DailyState},
        {"Static_HungUp", UI_CLICK, OnClickHungUp},
        {"Static_Top", UI_CLICK, WND_TopState},
        {"Static_ECShop", UI_CLICK, shop},
        {"Static_EggGold", UI_CLICK, eggs},
        {"Static_RedPacket", UI_CLICK, &CMiniMapState::OnClickRedPacket},
        {"Static_Bag", UI_CLICK, [] { OpenBag(); }},
        {"Static_Forge", UI_CLICK, forge},
        {"Static_Sbk", UI_CLICK, WND_OverLordState},
        {"Static_Gonggao", UI_CLICK, WND_OnlineState, notices},
        {"Static_Help", UI_CLICK, WND_HelpState},
        {"AllHide", UI_CLICK, &CMiniMapState::OnAllHide},
        {"Static_Ping", UI_CLICK, &CMiniMapState::OnClickPing},
        {"Static_Show", UI_CLICK, &CMiniMapState::OnClickPing},
        {"Button_Recharge", UI_CLICK, WND_INFOState},
    });
}

// Where he is

void CMiniMapState::OnShow()
{
    UpdateMiniMap();
    DrawTime();
    DrawOthers();
    DrawHungUp();
}

void CMiniMapState::UpdateMiniMap()
{
    m_Picture.Show(MySelf().scene);
    DrawName();
    DrawArea();
    ShowNetPic();
    SendToServer();
}

void CMiniMapState::OnPosChange()
{
    DrawName();
    m_Picture.Follow();
}

void CMiniMapState::DrawName()
{
    const auto* scene = Row<_DBC_SCENE_CITY>(MySelf().scene);
    if (!scene || !GetHero()) return;
    const auto [x, y] = GetHero()->GetTile();
    Ctrl("Static_name").Caption(std::string(scene->name) + "(" + tostring(x) + "," + tostring(y) + ")");
}

// The last row of a name counts. One that nobody knows changes nothing.
void CMiniMapState::OnChangeArea(std::string_view area)
{
    for (const _DBC_AREA& row : Rows<_DBC_AREA>())
        if (!area.empty() && row.name == area) RoleData<HudData>().inSafeArea = row.safe == 1;
    DrawArea();
}

void CMiniMapState::DrawArea()
{
    constexpr int fights = 1, safe = 2; // colours
    Ctrl("Static_Area").Text(RoleData<HudData>().inSafeArea ? Coloured(safe, "安全区") : Coloured(fights, "战斗区"));
}

void CMiniMapState::DrawTime()
{
    const CServerTime now = ServerNow();
    const int64_t seconds = (int64_t(now.hour) * 60 + now.minute) * 60 + now.second;
    Ctrl("Static_Time").Caption(now.year > 0 ? TimeText(seconds, "hh:mm:ss") : ""); // it may not have said it yet
}

void CMiniMapState::OnPlayerEnterGame(int scene)
{
    constexpr int protection = 255, newcomer = 29; // a level of buffs, and his last one that they are for
    constexpr NOTICE isProtected{204}, isNot{205};
    const auto* row = Row<_DBC_SCENE_CITY>(scene);
    if (!row || row->enterNotice != 1) return;
    const auto protects = [](const auto& entry) { return entry.second.level == protection; };
    const bool safe = MySelf().level <= newcomer && std::ranges::any_of(RoleData<Buffs>(), protects);
    Notice(safe ? isProtected : isNot);
}

// The network

void CMiniMapState::SendToServer() { ModActive()->Request_NetCheck(); }

void CMiniMapState::ShowNetPic()
{
    constexpr int wifiSigns = 12'000, mobileSigns = 13'000;
    const int kind = CPlatformHelper::sharedHelper() ? CPlatformHelper::sharedHelper()->phoneNetType() : 0;
    const int level = RoleData<NetDelay>().Level(Unheard().Silence());
    CUIState* strip = UIManager()->GetState(WND_AwardFunctionState);
    if (!strip || level == 0 || (kind != NET_Wifi && kind != NET_Mobile)) return;
    strip->SetAttr(ATTR_PIC, GetUIPic((kind == NET_Wifi ? wifiSigns : mobileSigns) + level), "Dialog_Main8",
                   "Button_Net");
}

void CMiniMapState::OnClickShowNet(const Tap& tap)
{
    ModActive()->Request_NetCheck();
    const int64_t delay = std::max<int64_t>(RoleData<NetDelay>().delay, 0);
    SampleTooltipState()->ShowTips(tap.at + stage::Vec{-50, 80}, "Ping:" + tostring(delay));
}

// The buttons

void CMiniMapState::OnWorldSwitch()
{
    constexpr int noMap[] = {115, 117};
    if (!std::ranges::count(noMap, MySelf().scene)) Open(WND_MapState);
}

void CMiniMapState::DrawHungUp() { Ctrl("Static_HungUp").Selected(RoleData<HudData>().fightsByHimself); }

void CMiniMapState::OnClickRedPacket() { RXUserCenter::GetMe()->showUserCenter(); }
void CMiniMapState::OnAllHide() { CMainState::SetMode(HUD_Simple); }

void CMiniMapState::OnClickPing()
{
    if (GetHero()) GetHero()->SetPingFlag();
}

void CMiniMapState::DrawOthers()
{
    const bool hidden = Settings().MaskCheck;
    Ctrl("Static_Ping").Visible(!hidden);
    Ctrl("Static_Show").Visible(hidden);
}
