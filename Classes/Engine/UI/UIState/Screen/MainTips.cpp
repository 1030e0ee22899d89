#include "Engine/UI/UIState/Screen/MainTips.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Event/InvestState.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Guide/OpenSystems.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Reward/DayAwards.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr BOX kTakeIt{20071}, kRepair{20137};

struct LastWarning { // that something will break
    int64_t at = 0;
};

// With a notice, in scenes that he can't leave for it.
bool RefusedHere()
{
    const int scene = MySelf().scene;
    if (scene != 38 && (scene < 55 || scene > 57) && (scene < 141 || scene > 144)) return false;
    Notice(NOTICE_NotHere);
    return true;
}

} // namespace

bool IsFinishDayActive()
{
    const auto* hero = GetHero();
    return hero && std::ranges::any_of(kDayAwards, [&](const DayAward& award) {
               return hero->m_Attrib.nActvity >= award.points && (hero->m_Attrib.nSocialMask >> award.taken & 1) == 0;
           });
}

bool IsGetInvest()
{
    constexpr int kPlans = 4, kSteps = 15;
    for (int plan = 1; plan <= kPlans; ++plan)
        for (int step = 1; step <= kSteps; ++step)
            if (CInvestState::StateOf(plan, step) == STEP_Ready) return true;
    return false;
}

void OnOffLine(const TipsMsgInfo& tip) { Ask(kTakeIt, {tip.text}, {tip.id, tip.kind, tip.value}); }

bool IsWorn(const CObject_Item& item)
{
    const int kind = item.GetType();
    return item.maxDurability > 0 && item.durability * 10.0 <= item.maxDurability && (kind < 11 || kind > 13);
}

void ShowNoticeFix()
{
    constexpr NOTICE kWillBreak{235};
    constexpr int kAgain = 60'000;
    int64_t& last = RoleData<LastWarning>().at;
    std::string names;
    for (const CObject_Item* item : ItemsOf(BAG_Equipment))
        if (IsWorn(*item)) names.append(GetTypeName(item->GetType())).append(" ");
    if (names.empty())
        RemoveNotice(PENDING_WornItems);
    else if (!IsPending(PENDING_WornItems) && !IsShowing(kRepair))
        AddNotice({.type = PENDING_WornItems});
    if (GetMSTime() - last <= kAgain) return;
    last = GetMSTime();
    if (!names.empty()) Notice(kWillBreak, names);
}

void OnClickSports()
{
    if (RefusedUntilOpen(SYSTEM_Arena) || RefusedHere()) return;
    ModActive()->Request_ChallageMemInfoList();
    UIManager()->ShowState(WND_StrengthAthleticsState);
}

void OnHistory()
{
    if (RefusedUntilOpen(SYSTEM_Tower) || RefusedHere()) return;
    ModActive()->Request_OpenPataSystem();
    UIManager()->ShowState(WND_PataState);
}

void OnPurgatory()
{
    if (RefusedHere()) return;
    UIManager()->ShowOrHideState(WND_Pata2State);
    ModActive()->Request_Pata2(PATA2_Open);
}

void OnLoginAward()
{
    ModPlayer()->Request_GetLoginAwardsData();
    UIManager()->ShowState(WND_LoginAwardState);
}
