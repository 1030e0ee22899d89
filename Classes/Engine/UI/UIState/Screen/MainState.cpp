#include "Engine/UI/UIState/Screen/MainState.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/SystemSetting.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Map/MiniMapState.h"
#include "Engine/UI/UIState/Screen/ActiveLeftSwitchState.h"
#include "Engine/UI/UIState/Screen/MainTips.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Activity/ActivityBoard.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kPeace = 0;
constexpr Client_GlobalParamID kKnowsTheWay{87}; // from this level on nobody is shown his quest

enum { Hidden, Shown, AsItIs };
constexpr struct {
    WND window;
    int in[HUD_Count];
} kWindows[] = {
    // in a fight, among the functions, simple
    {WND_MainState, {Hidden, Shown, Hidden}},
    {WND_RoleTargetState, {Shown, Shown, Shown}},
    {WND_RemoteState, {Shown, Hidden, Shown}},
    {WND_MiniMapState, {Shown, Hidden, Hidden}},
    {WND_ActiveLeftSwitchState, {Shown, Shown, Hidden}},
    {WND_SkillBarState, {Hidden, Shown, Hidden}},
    {WND_MoneyState, {Hidden, Shown, Hidden}},
    {WND_SkillBoxBarState, {Shown, Hidden, Shown}},
    {WND_PlayerState, {Hidden, Hidden, Hidden}},
    {WND_TalkBarState, {Shown, Hidden, Shown}},
    {WND_AwardFunctionState, {Shown, Hidden, Hidden}},
    {WND_AllShowButtonState, {Hidden, Hidden, Shown}},
    {WND_SystemMsgState, {AsItIs, Hidden, AsItIs}},
    // These go with the buttons that close them.
    {WND_SystemNoticeState, {AsItIs, Hidden, AsItIs}},
    {WND_NotifyWinState, {AsItIs, AsItIs, Hidden}},
};

// Dungeons in which he fights by himself from the start.
bool FightsAtOnce(int scene) { return scene >= 217 && scene <= 222; }

// Whatever its row says.
bool IsAway(WND window)
{
    switch (window) {
    case WND_ActiveLeftSwitchState:
        return FightsAtOnce(MySelf().scene) || MySelf().scene == 223;
    case WND_TalkBarState:
    case WND_AwardFunctionState:
        return RoleData<HudData>().aside;
    default:
        return false;
    }
}

void Arrange()
{
    const HUD mode = RoleData<HudData>().mode;
    for (const int wish : {Hidden, Shown})
        for (const auto& [window, in] : kWindows)
            if ((IsAway(window) ? int(Hidden) : in[mode]) == wish && IsShowing(window) != (wish == Shown))
                UIManager()->ShowOrHideState(window);
    Announce(UIEvent::HudMode);
}

void MakeRoom(bool aside)
{
    RoleData<HudData>().aside = aside;
    Arrange();
}

bool IsDue(int64_t& last, int milliseconds)
{
    if (GetMSTime() - last < milliseconds) return false;
    last = GetMSTime();
    return true;
}

void PlayMonsterTalk(const CObject_PlayerMySelf& hero)
{
    constexpr int kTiles = 15;
    CWorldManager* world = CWorldManager::GetMe();
    if (!world) return;
    const CTileObjects& standing = world->Standing();
    for (const tagPOINT tile : world->GetMapTileRangeList(hero.GetTile(), kTiles))
        for (const TILE_LIST list : {LIST_Players, LIST_Npcs})
            for (const int id : standing.On(tile, list)) {
                auto* creature = CObjectManager::GetMe()->FindObject<CObject_Character>(id);
                if (!creature || !g_IsPersonMonster(creature->GetTemplateID())) continue;
                const std::string words = GetPersonMonsterTalk(creature->GetTemplateID());
                if (!words.empty()) creature->Talk(words);
            }
}

// But he hears first what somebody has to say to him.
void OpenAutoAttack(const CObject_PlayerMySelf& hero)
{
    if (FightsAtOnce(hero.m_nMapID) && !RoleData<HudData>().fightsByHimself && !hero.IsOccupied())
        OnChangeAttackState();
}

// Whoever reads, buys or fights needs no hint.
bool IsBusy()
{
    constexpr WND kWindows[] = {
        WND_NpcTalkState,       WND_NPCTalkSecond,
        WND_DailyState,         WND_GatherState,
        WND_RechargeFirstState, WND_PataState,
        WND_MsgBoxState,        WND_StrengthAthleticsState,
        WND_NewManWelfareState, WND_ECShop,
        WND_ChatState,          WND_BagState,
        WND_RoleState,          WND_EquipForgingExState,
        WND_INFOState,          WND_OpenServiceState,
        WND_NewManState,        WND_NoobGuideState,
    };
    return std::ranges::any_of(kWindows, [](WND window) { return IsShowing(window); });
}

bool LeadsThrough(int scene)
{
    constexpr int kScenes[] = {1, 2, 3, 4, 8, 10, 14, 17, 21, 23, 28, 30};
    return std::ranges::find(kScenes, scene) != std::end(kScenes);
}

} // namespace

CMainState::CMainState() : CUIState("Dialog_FunctionButton")
{
    OnEvent({
        {UIEvent::PlayerEnterGame, &CMainState::OnPlayerEnterGame},
        {UIEvent::HeroGrew, &CMainState::OnUpdateLevel},
        {UIEvent::NetChange, &CMainState::OnNetChange},
        {UIEvent::UpdateItem, &CMainState::OnUpdateItem},
        {UIEvent::UpdateAwardEffect, &CMainState::UpdateSubMenu},
        {UIEvent::UpdateActivity, &CMainState::UpdateSubMenu},
        {UIEvent::UpdateSocialMask, &CMainState::UpdateSubMenu},
        {UIEvent::FoldMenu, &CMainState::OnFoldMenu},
    });
}

void CMainState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMainState::OnShow},
        {UIEvent::HeroGrew, &CMainState::Draw},
        {UIEvent::UpdateRoleAttrib, &CMainState::Draw},
        {UIEvent::UpdateAchieve, &CMainState::Draw},
        {UIEvent::UpdateAwardEffect, &CMainState::Draw},
    });
}

// Whoever shows it means the main screen as it was.
void CMainState::OnShow()
{
    Draw();
    Arrange();
}

void CMainState::Draw() { m_Buttons.Draw(); }

void CMainState::Tick()
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    if (IsDue(m_Since.talk, 10'000)) PlayMonsterTalk(*hero);
    if (IsDue(m_Since.fight, 3'000)) OpenAutoAttack(*hero);
    if (IsDue(m_Since.hint, 1'000)) OpenAutoQuest(*hero);
}

// A newcomer who has stood around for a while is shown his quest.
void CMainState::OpenAutoQuest(const CObject_PlayerMySelf& hero)
{
    constexpr int kLong = 5;
    if (hero.GetLevel() >= GetParamByType(kKnowsTheWay)) return ActiveLeftSwitchState()->PlayAniHand(false);
    const tagPOINT place{int(hero.GetPosition().x), int(hero.GetPosition().y)};
    const bool fights = RoleData<HudData>().fightsByHimself && !hero.IsLogicStopped();
    const bool stands = place == std::exchange(m_Since.place, place) && !fights && !IsBusy();
    m_Since.stood = stands && LeadsThrough(hero.m_nMapID) ? m_Since.stood + 1 : 0;
    if (m_Since.stood < kLong) return;
    m_Since.stood = 0;
    ActiveLeftSwitchState()->PlayAniHand(true);
}

// First comes what was special in the scene before: who enters the game comes from where he is.
void CMainState::OnPlayerEnterGame(int scene, int before)
{
    HUD mode = before == kCastle ? HUD_Fight : RoleData<HudData>().mode;
    if (scene == kCastle || (scene == before && IsShowNewMan(scene))) mode = HUD_Simple;
    if (scene == kCastle || before == kCastle) EventManager()->SetGameEvent(REQUEST_SetPkMode, kPeace);
    Close(WND_PetState);
    SetMode(mode);

    const bool exit = IsShowExit(scene);
    if (CUIState* tracker = UIManager()->GetDialog(WND_NotifyWinState); tracker && exit) tracker->OnClose();
    if (!exit) RoleData<ActivityBoard>().starts = {};
    const int network = CPlatformHelper::sharedHelper()->phoneNetType();
    if (network == NET_Wifi || (network == NET_Mobile && scene == 1)) SetDownLoad(true);
}

bool CMainState::IsShowExit(int scene)
{
    const auto* row = GetSceneCity(scene);
    return GetHero() && row && (GetHero()->IsInDungeon() || row->copy > 0);
}

// What opens at a level asks the server how it stands.
void CMainState::OnUpdateLevel(int level)
{
    switch (level) {
    case 20:
        ModActive()->Request_OpenPataSystem();
        break;
    case 30:
        ModActive()->Request_ChallageMemInfoList();
        break;
    case 35:
        ModActive()->Request_Pata2(PATA2_Open);
        break;
    case 40:
        OpenAutoUseAngerDan();
        break;
    default:
        break;
    }
}

void CMainState::OnNetChange(std::string_view kind)
{
    constexpr NOTICE kMobileNetwork{199};
    if (kind == "WIFI") SetDownLoad(true);
    if (kind == "3G") Notice(kMobileNetwork);
    CMiniMapState::ShowNetPic();
}

void CMainState::OnUpdateItem()
{
    m_Buttons.ShowBagGridNum();
    ShowNoticeFix();
}

void CMainState::UpdateSubMenu() { UIManager()->SetNextLogicEvent(WND_All, UIEvent::UpdateSubMenu); }

void CMainState::OnFoldMenu()
{
    if (RoleData<HudData>().mode == HUD_Functions) SetMode(HUD_Fight);
}

// It is set first, for a window that comes may ask for it.
void CMainState::SetMode(HUD mode)
{
    RoleData<HudData>().mode = mode;
    RoleData<HudData>().aside = false;
    Arrange();
}

void CMainState::OnChangeUI() { SetMode(RoleData<HudData>().mode == HUD_Fight ? HUD_Functions : HUD_Fight); }

void CMainState::OnChangeSkill()
{
    if (!RoleData<HudData>().stickHeld) OnChangeUI();
}

void CMainState::MoveHideButton() { MakeRoom(true); }
void CMainState::MoveShowButton() { MakeRoom(false); }

std::string GetPersonMonsterTalk(int monster)
{
    std::vector<std::string_view> lines;
    for (const auto& row : Rows<_DBC_PERSON_MONSTER_TALK>())
        if (row.monster == monster) lines.push_back(row.words);
    return lines.empty() ? "" : std::string(lines[size_t(RandInt(0, int(lines.size()) - 1))]);
}
