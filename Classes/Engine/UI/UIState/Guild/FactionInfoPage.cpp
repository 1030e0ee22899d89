#include "FactionInfoPage.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/SmallBag.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Role/MySelf.h"
#include "GuildControls.h"

constexpr NOTICE kNoEscortHere{63}, kNotHere{64}, kLeaderStays{65}, kIsFull{66};
constexpr BOX kLeave{20004}, kForMembers{20035}, kForOthers{20036};
constexpr int kNobodyLeaves[] = {59, 119, 61}; // scenes
constexpr int kMostMembers = 100;

void CFactionInfoPage::registerAllCallFunc()
{
    constexpr auto signUp = [] {
        if (!RefusedToMembers()) ModFaction()->RequestSBKSignUp();
    };
    constexpr auto openDepot = [] {
        if (MakePlaceFor(WND_FactionStoreState)) ModFaction()->Request_OpenFactionWarehouse();
    };
    constexpr auto toEscort = [] { Notice(kNoEscortHere); };
    constexpr int castle = 2;
    Bind({
        {CMD_GetGuildInfo, &CFactionInfoPage::Draw},
        {CMD_GetGuildCoin, &CFactionInfoPage::Draw},
        {CMD_SetGuildCoin, &CFactionInfoPage::Draw},
        {CMD_GuildTotalGX, &CFactionInfoPage::Draw},
        {UIEvent::GuildContribution, &CFactionInfoPage::Draw},
        {CMD_UpgradeOver, &CFactionInfoPage::Draw},
        {UIEvent::GuildNotice, &CFactionInfoPage::DrawNotice},
        {"Static_RightDown&Button_Attack", UI_CLICK, signUp},
        {"Static_RightDown&Button_Query", UI_CLICK, WND_FactionDetailState, castle},
        {"Static_RightDown&Button_Chat", UI_CLICK, WND_FactionChatState},
        {"Static_RightDown&Button_Event", UI_CLICK, WND_FactionEventState},
        {"Static_RightDown&Button_Building", UI_CLICK, WND_FactionBuildState},
        {"Static_RightDown&Button_Warehouse", UI_CLICK, openDepot},
        {"Static_RightDown&Button_Fly", UI_CLICK, toEscort},
        {"Static_LeftDown&Button_Exit", UI_CLICK, &CFactionInfoPage::OnLeave},
        {"Static_LeftDown&Button_Get", UI_CLICK, &CFactionInfoPage::OnWelfare},
        {"Static_LeftUp&Button_ExpandFlushesTheGuild", UI_CLICK, &CFactionInfoPage::OnExpand},
        {"Button_Edit", UI_CLICK, &CFactionInfoPage::OnEditNotice},
        {"Button_Notice", UI_CLICK, &CFactionInfoPage::OnNotice, false},
        {"Button_ForOut", UI_CLICK, &CFactionInfoPage::OnNotice, true},
    });
}

void CFactionInfoPage::Draw()
{
    const CGuildSystem& guild = *GetGuildSystem();
    const SelfGuildInfo& self = guild.self;
    const bool leads = self.myPosition == GUILD_Leader;
    const CtrlRef about = Ctrl("Static_LeftUp"), own = Ctrl("Static_LeftDown");
    about["Static_FName"].Caption(self.name);
    about["Static_FMaster"].Caption(self.leaderName);
    about["Static_FRanking"].Caption(self.ranking);
    about["Static_FTotal"].Caption(tostring(self.memberCount) + "/" + tostring(self.memberMax));
    about["Static_FMoney"].Caption(self.money);
    about["Button_ExpandFlushesTheGuild"].Visible(leads);
    DrawExpand();

    const bool isTold = guild.totalContribution >= 0;
    own["Static_FPosition"].Caption(PostName(self.myPosition, "成员"));
    own["Static_FContribution"].Caption(isTold ? guild.totalContribution : self.todayContribution);
    own["Text_Award1"].Caption(self.awards[1]);
    own["Text_Award2"].Caption("");
    own["Pic_Award2"].Visible(leads);
    own["Button_Get"].Enabled(self.welfare == 1 && !self.name.empty());

    Ctrl("Button_Edit").Visible(leads);
    DrawNotice();
}

void CFactionInfoPage::DrawNotice()
{
    const SelfGuildInfo& self = GetGuildSystem()->self;
    Ctrl("Button_Notice").Selected(!m_bForOthers);
    Ctrl("Button_ForOut").Selected(m_bForOthers);
    ShowGuildNotice(Ctrl(), "Static_RightUp", m_bForOthers ? self.outerNotice : self.innerNotice);
}

void CFactionInfoPage::DrawExpand() { Ctrl("Static_LeftUp", "Button_ExpandFlushesTheGuild").Enabled(!m_Price); }

void CFactionInfoPage::OnNotice(bool forOthers)
{
    m_bForOthers = forOthers;
    DrawNotice();
    ModFaction()->Request_GetGuildInfo();
}

void CFactionInfoPage::OnEditNotice() { Ask(m_bForOthers ? kForOthers : kForMembers); }

void CFactionInfoPage::OnExpand()
{
    constexpr int askPrice = 1;
    const SelfGuildInfo& self = GetGuildSystem()->self;
    if (self.name.empty()) return;
    if (self.memberMax == kMostMembers) return Notice(kIsFull);
    ModFaction()->Request_Upgrade(askPrice);
    m_Price.Await();
}

void CFactionInfoPage::OnLeave()
{
    if (std::ranges::count(kNobodyLeaves, MySelf().scene)) return Notice(kNotHere);
    if (GetGuildSystem()->self.myPosition == GUILD_Leader) return Notice(kLeaderStays);
    Ask(kLeave);
}

// He has had it, whatever news from before are still on their way.
void CFactionInfoPage::OnWelfare()
{
    SelfGuildInfo& self = GetGuildSystem()->self;
    if (self.name.empty()) return;
    ModFaction()->Request_GetGuildZJ();
    ModFaction()->Request_GetGuildInfo();
    self.welfare = 0;
    Draw();
}
