#include "Engine/UI/UIState/Screen/MainButtons.h"

#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Bag/BagState.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Numbered kButtons{"Button_Main_Function_", 1, 13};
constexpr int kNoPicture = 3001, kBadge = 3002;
constexpr int kNearlyFull = 5; // free cells

// Those whose button shows a window and hides it again.
constexpr struct {
    int system;
    WND window;
} kWindows[] = {
    {SYSTEM_Skills, WND_SkillState},         {SYSTEM_Peerage, WND_PeeragesState},
    {SYSTEM_Strengthening, WND_EquipStrong}, {SYSTEM_Forging, WND_EquipForgingExState},
    {SYSTEM_Team, WND_PlayerTeam},           {SYSTEM_Friends, WND_FriendState},
    {SYSTEM_Achievements, WND_Achieve},      {SYSTEM_Quests, WND_QuestState},
    {SYSTEM_Honour, WND_HumorState},         {SYSTEM_MagicWeapon, WND_MagicWeapon},
};

// In the order of their numbers, without gaps.
std::vector<const _DBC_OpenSystem*> Listed()
{
    std::vector<const _DBC_OpenSystem*> systems;
    for (int system = SYSTEM_Role; system <= SYSTEM_GoldEggs; ++system)
        if (const auto* row = GetOpenSystem(system); row && row->listed > 0) systems.push_back(row);
    if (std::ssize(systems) > kButtons.Count()) systems.resize(size_t(kButtons.Count()));
    return systems;
}

bool IsUnlocked(const _DBC_OpenSystem* system)
{
    return system && HasOpened(SYSTEM(int(system->id))) && !IsOver(*system);
}

// Says why not.
bool MayUse(int system)
{
    constexpr NOTICE kNeedsAchievement{202};
    constexpr int kUsual = 39;
    const auto* row = GetOpenSystem(system);
    if (system != SYSTEM_Achievements) {
        if (RefusedUntilOpen(SYSTEM(system), kUsual)) return false;
    } else if (!IsUnlocked(row)) {
        Notice(kNeedsAchievement);
        return false;
    }
    return !row || row->crossServer != 0 || !RefusedOnCrossServer();
}

void OpenGuild()
{
    constexpr int kNoGuildsHere = 36;
    if (MySelf().scene == kNoGuildsHere)
        Notice(NOTICE_NotHere);
    else
        UIManager()->ShowOrHideState((GetHero()->GetGuildID() > 0) ? WND_FactionDetailState : WND_FactionState);
}

} // namespace

void CMainButtons::registerAllCallFunc()
{
    Bind({
        {kButtons, UI_CLICK, &CMainButtons::OnButton},
        {"Static_Function_System", UI_CLICK, WND_SystemState},
        {"Static_Function_Quit", UI_CLICK, WND_ExitBox},
    });
}

void CMainButtons::Draw()
{
    if (!GetHero()) return;
    for (const char* button : {"Static_Function_System", "Static_Function_Quit"})
        for (const char* lock : {"Pic_NotOpen", "Static_OpenLevel", "Button_Num"}) Ctrl(button, lock).Visible(false);
    for (auto [button, system] : Ctrl().Fill(Listed(), kButtons)) {
        button.Pic(system->picture);
        button.Set<ATTR_PIC_LIGHT>(system->pressed);
        button["Pic_NotOpen"].Visible(!IsUnlocked(system));
        button["Static_OpenLevel"].Caption(IsUnlocked(system) ? "" : OpenLevelText(system->condition, system->circle));
        button["Button_Num"].Visible(false);
        button["Button_Numblack"].Pic("");
    }
    SetAchieveNum();
    ShowBagGridNum();
}

int CMainButtons::GetMainButtonIndex(int system)
{
    const auto systems = Listed();
    const auto found = std::ranges::find(systems, system, [](const auto* row) { return int(row->id); });
    return found == systems.end() ? -1 : int(found - systems.begin()) + 1;
}

void CMainButtons::SetMainButtonShowNum(int system, std::string_view text) const
{
    const int n = GetMainButtonIndex(system);
    if (n < 0) return;
    const CtrlRef button = Ctrl(kButtons[n]);
    button["Button_Num"].Caption(text);
    button["Button_Num"].Visible(!text.empty());
    button["Button_Numblack"].Pic(text.empty() ? kNoPicture : kBadge);
}

void CMainButtons::SetAchieveNum() const
{
    SetMainButtonShowNum(SYSTEM_Achievements, AchieveBadge(GetAchieveSystem()->GetCanGetAwardCount()));
}

void CMainButtons::ShowBagGridNum() const
{
    const int free = GetRestOfTheBag();
    if (free < 0) return;
    SetMainButtonShowNum(SYSTEM_Bag, BagBadge(free));
    if (free > kNearlyFull)
        RemoveNotice(PENDING_FullBag);
    else if (free == kNearlyFull && !IsPending(PENDING_FullBag))
        AddNotice({.type = PENDING_FullBag});
}

void CMainButtons::OnButton(int n)
{
    const auto systems = Listed();
    if (const auto* system = At(systems, n - 1)) OnMainFunction((*system)->id);
}

void CMainButtons::OnMainFunction(int system)
{
    if (!GetHero() || !MayUse(system)) return;
    for (const auto& [of, window] : kWindows)
        if (of == system) UIManager()->ShowOrHideState(window);
    switch (system) {
    case SYSTEM_Role:
        return OpenRole();
    case SYSTEM_Bag:
        return OpenBag();
    case SYSTEM_Skills:
        return CMainState::SetMode(HUD_Fight); // where he puts them on the wheel
    case SYSTEM_Guild:
        return OpenGuild();
    case SYSTEM_Vip:
        return UIManager()->ShowState(WND_VIPState);
    case SYSTEM_GoldEggs:
        return UIManager()->ShowState(WND_OpenGoldEggsState);
    default:
        break;
    }
}

void OpenRole()
{
    if (!GetHero()) return;
    if (IsShowing(WND_RoleState)) return UIManager()->GetState(WND_RoleState)->OnClose();
    UIManager()->ShowState(WND_RoleState);
}

std::string OpenLevelText(int condition, int circle)
{
    constexpr int kMostLevel = 70;
    int kind = 0, level = 0;
    AnalyseOpenSystemCondtion(condition, kind, level);
    if (kind != CONDITION_Level || level > kMostLevel) return "";
    return circle > 0 ? tostring(circle) + "转" + tostring(level) : "LV" + tostring(level);
}

std::string AchieveBadge(int waiting) { return waiting < 1 ? "" : tostring(std::min(waiting, 99)); }

std::string BagBadge(int free) { return free > kNearlyFull ? "" : free > 0 ? tostring(free) : "满"; }
