#include "DailyEntries.h"

#include "BigBossState.h"
#include "BossTexts.h"
#include "DailyState.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/UI/UIState/Login/ClosedBetaAwards.h"
#include "Engine/UI/UIState/Reward/LoginAwardState.h"
#include "Engine/UI/UIState/Reward/SalaryState.h"
#include "Engine/UI/UIState/Screen/MainTips.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Arena/CombatData.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/Guide/OpenSystems.h"
#include "Game/Object/Loading/PackageAwards.h"
#include "Game/Object/Reward/GiftCodes.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Game/Object/Reward/OnlineAward.h"
#include "Game/Object/Shop/FlashSales.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

bool Always() { return true; }
bool Never() { return false; }
template <WND Window, int Page = 0> void Show() { Open(Window, Page); }
template <int Activity> void Describe() { Open(WND_DailyState, CDailyState::PAGE_Activities, Activity); }

void Dig()
{
    constexpr int digging = 25;
    ModPlayer()->Request_DigTime();
    Describe<digging>();
}

void BurnIncense()
{
    constexpr NOTICE noGuild{46};
    if (GetHero() && GetHero()->GetGuildID() > 0) return Open(WND_FactionGuanGongState);
    Notice(noGuild);
}

bool HasLoginAwards() { return !RoleData<LoginAwards>().IsOver(RoleData<EventHub>().login.days); }
bool HasFlashSales() { return !RoleData<FlashSales>().all.empty(); }
template <BOSS_KIND Kind> bool HasBoss() { return CBigBossState::CurrentBossNum(Kind); }
bool MayFight() { return HasOpened(SYSTEM_Arena) && RoleData<CCombatData>().CanChallge(); }
bool HasGiftBag() { return GetAchieveSystem()->IsGetRechargeBag(); }

bool MayClimb()
{
    const CPataData& tower = RoleData<CPataData>();
    return HasOpened(SYSTEM_Tower) && tower.allTimes > tower.usedTimes;
}

bool HasReachedTarget()
{
    const auto targets = GetAchieveSystem()->GetTargets();
    return !targets.empty() && GetAchieveSystem()->CanGetAward(int(targets[0]->id)); // those come first
}

bool HasWifi() { return CPlatformHelper::sharedHelper()->phoneNetType() == NET_Wifi; }

constexpr struct {
    int id;
    bool (*isListed)();
    bool (*calls)(); // for attention
    void (*open)();
} kEntries[] = {
    {201, Always, HasBoss<KIND_World>, Show<WND_BigBossState>},
    {202, Always, Never, Show<WND_OpenGoldEggsState>},
    {203, Always, MayFight, OnClickSports},
    {204, Always, MayClimb, [] { OnHistory(), Close(WND_DailyState); }},
    {205, Always, HasBoss<KIND_Map>, Show<WND_BossInforState, KIND_Map>},
    {206, Always, Never, Describe<92>},
    {207, Always, Never, Show<WND_OverLordState>},
    {208, Always, Never, BurnIncense},
    {209, Always, Never, Show<WND_AirPlane>},
    {210, Always, Never, Dig},
    {211, Always, Never, Show<WND_InterServiceState>},
    {212, Always, Always, [] { Open(WND_DailyState, CDailyState::PAGE_HangUp, 1); }},
    {213, Always, Always, Show<WND_ActiveState>},
    {301, Always, HasGiftBag, Show<WND_SupriseState>},
    {302, Always, IsGetInvest, Show<WND_InvestState>},
    {303, Always, Never, Show<WND_OnlineState, 1>},
    {304, Always, CSalaryState::IsShowMainEffect, Show<WND_SalaryState>},
    {305, Always, IsFinishDayActive, Show<WND_WelfareState>},
    {306, Always, Never, Show<WND_PeeragesState>},
    {307, Always, HasReachedTarget, Show<WND_Secretary, 2>},
    {308, [] { return !IsPackageAwardTaken(); }, IsPackageAwardReady, Show<WND_DownloadResourceAwardState>},
    {309, Never, CClosedBetaAwards::HasGetAward,
     [] { ModActive()->Request_ClosedBetaTest(-1), Open(WND_ClosedBetaTest); }},
    {310, Always, Never, Show<WND_GiveGift>},
    {311, HasLoginAwards, CLoginAwardState::IsShowMainEffect, OnLoginAward},
    {312, HasFlashSales, HasFlashSales, Show<WND_SecondActivity>},
    {313, [] { return RoleData<COnlineAward>().IsRunning(); }, [] { return RoleData<COnlineAward>().IsReady(); },
     Show<WND_OnlineAwardState>},
    {314, [] { return !RoleData<GiftCodes>().IsUsed(GiftCodes::kWifi); }, HasWifi, Show<WND_WifiState>},
    {315, Always, Always, Show<WND_RedPacketState>},
    {316, Always, Never, Dig},
    {401, Always, Never, Show<WND_OnlineState, 3>},
    {402, Always, Never, Show<WND_Secretary>},
    {403, Always, Never, Show<WND_AresState>},
    {404, Always, Never,
     [] { Open(GetHero() && GetHero()->m_Attrib.nGMLevel > 0 ? WND_GMState : WND_CustomerServiceState); }},
    {405, Always, Never, Show<WND_EMailState>},
};

const auto* Find(int entry)
{
    const auto* found = std::ranges::find(kEntries, entry, [](const auto& known) { return known.id; });
    return found == std::end(kEntries) ? nullptr : found;
}

bool IsListed(const _DBC_OPEN_ACTIVITY& entry)
{
    auto* platform = CPlatformHelper::sharedHelper();
    if (entry.listed == 0 || (platform->IsAppStore() && entry.inStore == 0 && platform->IsCheckVersion())) return false;
    return entry.id < DAILY_Events || (Find(entry.id) && Find(entry.id)->isListed());
}

} // namespace

std::vector<const _DBC_OPEN_ACTIVITY*> EntriesOf(DAILY_LIST list)
{
    std::vector<const _DBC_OPEN_ACTIVITY*> entries;
    for (const auto& entry : Rows<_DBC_OPEN_ACTIVITY>())
        if (entry.id >= list && entry.id < list + 100 && IsListed(entry)) entries.push_back(&entry);
    return entries;
}

bool IsPlaySubMenuAnimation(int entry) { return HasOpened(ACTIVITY(entry)) && Find(entry) && Find(entry)->calls(); }

void OpenEntry(int entry)
{
    const auto* row = Row<_DBC_OPEN_ACTIVITY>(entry);
    const auto* known = Find(entry);
    if (!row || !known || RefusedUntilOpen(ACTIVITY(entry))) return;
    if (row->crossServer == 0 && RefusedOnCrossServer()) return;
    known->open();
}
