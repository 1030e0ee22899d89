#include "AwardFunctions.h"

#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Activity/DailyEntries.h"
#include "Engine/UI/UIState/Activity/DailyState.h"
#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Loading/NewManWelfareState.h"
#include "Engine/UI/UIState/Reward/LoginAwardState.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Loading/PackageAwards.h"
#include "Game/Object/Reward/OnlineAward.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Shop/RechargeEvents.h"
#include "MainTips.h"

namespace {

bool Always() { return true; }
bool Never() { return false; }
template <int Entry> bool Calls() { return IsPlaySubMenuAnimation(Entry); }
template <WND Window> void Show() { UIManager()->ShowState(Window); }

bool HasRecharged()
{
    const CAchieveSystem& achieved = *GetAchieveSystem();
    return achieved.IsAchieveFinished(kFirstRecharge) && achieved.IsAchieveGiveAwards(kFirstRecharge);
}

bool HasDayAwards()
{
    const EventSteps& day = RoleData<RechargeEvents>().day;
    return std::ranges::any_of(std::views::iota(1, day.steps + 1),
                               [&](int step) { return StepState(day.reached, day.taken, step) != STEP_Taken; });
}

void OfferFirstTip()
{
    if (const AwardTips& tips = RoleData<AwardTips>(); !tips.empty()) OnOffLine(tips.front());
}

void OpenLoginAwards()
{
    ModPlayer()->Request_GetLoginAwardsData();
    Open(WND_OpenServiceState, COpenServiceState::PAGE_LoginAward);
}

constexpr int kRecycling = 1; // one of the uses of its window

// By their numbers, from 1.
constexpr struct {
    bool (*isOffered)();
    bool (*calls)();
    void (*open)();
} kFunctions[] = {
    {Always, Never, [] { Open(WND_MagicGeneralState, kRecycling); }},
    {Always, Never, Show<WND_VIPState>},
    {Always, CDailyState::IsShowActiveEffect, Show<WND_DailyState>},
    {Always, Never, Show<WND_ActiveState>},
    {Always, Never, Show<WND_Secretary>},
    {Always, [] { return Calls<201>() || Calls<205>(); }, Show<WND_BossInforState>},
    {Always, Calls<204>, OnHistory},
    {Always, Calls<203>, OnClickSports},
    {Always, Never, Show<WND_TopState>},
    {Always, Never, [] { Open(WND_DailyState, CDailyState::PAGE_HangUp, 1); }},
    {[] { return !HasRecharged(); }, Always, Show<WND_RechargeFirstState>},
    {[] { return RoleData<MergeActivity>().isOpen && !RoleData<MergeActivity>().isTaken; }, Always,
     Show<WND_MergeActivityState>},
    {[] { return HasRecharged() && HasDayAwards(); }, Always,
     [] { Open(WND_OpenServiceState, COpenServiceState::PAGE_DayRecharge); }},
    {Always, COpenServiceState::HasGetAward, Show<WND_OpenServiceState>},
    {Always, Calls<305>, Show<WND_WelfareState>},
    {CLoginAwardState::IsShowMainEffect, Always, OpenLoginAwards},
    {[] { return RoleData<COnlineAward>().IsReady(); }, Always, Show<WND_OnlineAwardState>},
    {[] { return !RoleData<AwardTips>().empty(); }, Always, OfferFirstTip},
    {CNewManWelfareState::IsShowDownloadResourceAwardButton, IsPackageAwardReady, Show<WND_NewManWelfareState>},
};

const auto* Find(int function) { return At(kFunctions, function - 1); }

} // namespace

bool IsShowMainUIButton(int function) { return Find(function) && Find(function)->isOffered(); }
bool IsShowButtonEffect(int function) { return Find(function) && Find(function)->calls(); }
void OpenMainFunction(int function)
{
    if (const auto* known = Find(function)) known->open();
}
