#include "DailyEntries.h"

#include "DailyState.h"
#include "Engine/Base/PlatformHelper.h"
#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/UI/UIState/AirPlane/AirPlane.h"
#include "Engine/UI/UIState/Screen/MainTips.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/Guide/OpenSystems.h"
#include "Game/Object/Loading/PackageAwards.h"
#include "Game/Object/Reward/GiftCodes.h"
#include "Game/Object/Reward/LoginAwards.h"
#include "Game/Object/Reward/OnlineAward.h"
#include "Game/Object/Shop/FlashSales.h"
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

constexpr struct {
    int id;
    bool (*isListed)();
    void (*open)();
} kEntries[] = {
    {201, Always, Show<WND_BigBossState>},
    {202, Always, Show<WND_OpenGoldEggsState>},
    {203, Always, OnClickSports},
    {204, Always, [] { OnHistory(), Close(WND_DailyState); }},
    {205, Always, Show<WND_BossInforState, 3>},
    {206, Always, Describe<92>},
    {207, Always, Show<WND_OverLordState>},
    {208, Always, BurnIncense},
    {209, Always, [] { AirPlaneState()->SetAirPlayType(1), Open(WND_AirPlane); }},
    {210, Always, Dig},
    {211, Always, Show<WND_InterServiceState>},
    {212, Always, [] { Open(WND_DailyState, CDailyState::PAGE_HangUp, 1); }},
    {213, Always, Show<WND_ActiveState>},
    {301, Always, Show<WND_SupriseState>},
    {302, Always, Show<WND_InvestState>},
    {303, Always, Show<WND_OnlineState, 1>},
    {304, Always, Show<WND_SalaryState>},
    {305, Always, Show<WND_WelfareState>},
    {306, Always, Show<WND_PeeragesState>},
    {307, Always, Show<WND_Secretary, 2>},
    {308, [] { return !IsPackageAwardTaken(); }, Show<WND_DownloadResourceAwardState>},
    {309, Never, [] { ModActive()->Request_ClosedBetaTest(-1), Open(WND_ClosedBetaTest); }},
    {310, Always, Show<WND_GiveGift>},
    {311, HasLoginAwards, OnLoginAward},
    {312, [] { return !RoleData<FlashSales>().all.empty(); }, Show<WND_SecondActivity>},
    {313, [] { return RoleData<COnlineAward>().IsRunning(); }, Show<WND_OnlineAwardState>},
    {314, [] { return !RoleData<GiftCodes>().IsUsed(GiftCodes::kWifi); }, Show<WND_WifiState>},
    {315, Always, Show<WND_RedPacketState>},
    {316, Always, Dig},
    {401, Always, Show<WND_OnlineState, 3>},
    {402, Always, Show<WND_Secretary>},
    {403, Always, Show<WND_AresState>},
    {404, Always, [] { Open(GetHero() && GetHero()->m_Attrib.nGMLevel > 0 ? WND_GMState : WND_CustomerServiceState); }},
    {405, Always, Show<WND_EMailState>},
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

std::vector<const _DBC_OPEN_ACTIVITY*> EntriesOf(int list)
{
    std::vector<const _DBC_OPEN_ACTIVITY*> entries;
    for (const auto& entry : Rows<_DBC_OPEN_ACTIVITY>())
        if (entry.id >= list && entry.id < list + 100 && IsListed(entry)) entries.push_back(&entry);
    return entries;
}

void OpenEntry(int entry)
{
    const auto* row = Row<_DBC_OPEN_ACTIVITY>(entry);
    const auto* known = Find(entry);
    if (!row || !known || RefusedUntilOpen(ACTIVITY(entry))) return;
    if (row->crossServer == 0 && RefusedOnCrossServer()) return;
    known->open();
}
