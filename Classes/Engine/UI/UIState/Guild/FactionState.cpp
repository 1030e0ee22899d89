#include "FactionState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "GuildControls.h"

constexpr Numbered kRows{"Guild", 1, 5};

void CFactionState::registerAllCallFunc()
{
    constexpr int topic = 7;
    constexpr auto search = [] { Ask(BOX_FindGuild); };
    Bind({
        {UI_SHOWN, &CFactionState::OnShow},
        {UI_HIDDEN, &CFactionState::OnHidden},
        {UIEvent::AskAgain, [] { ModFaction()->Request_ListedGuilds(); }},
        {CMD_AllGuildInfo, &CFactionState::Draw},
        {CMD_FindGuild, &CFactionState::Draw},
        {CMD_My_Faction_Info, &CFactionState::DrawOwn},
        {CMD_Modify_Faction_Notice, &CFactionState::DrawOwn},
        {CMD_JoinGuildResult, &CFactionState::OnTaken},
        {{"Guild", 1, 5, "Static_FactionApply"}, UI_CLICK, &CFactionState::OnApply},
        {{"Guild", 1, 5, "Static_FactionCat"}, UI_CLICK, &CFactionState::OnLookUp},
        {"Button_Find", UI_CLICK, search},
        {"Button_Create", UI_CLICK, WND_FactionCreateState},
        {"Button_Help", UI_CLICK, WND_HelpState, topic},
    });
}

void CFactionState::OnShow()
{
    AskPage(1);
    m_Shown.clear();
    Ctrl().Fill(m_Shown, kRows);
    Ctrl("Text_NoData").Visible(false);
    DrawOwn();
}

void CFactionState::AskPage(int page) { ModFaction()->Request_AllGuildInfo(page); }

// Servers may still tell of his guild as they did at first.
void CFactionState::DrawOwn()
{
    const auto& [facts, money, moneyMax] = RoleData<FactionInfo>();
    const bool isTold = facts.id > 0;
    Ctrl("Static_NoGuild").Visible(!isTold);
    Ctrl("Static_OwnGuild").Visible(isTold);
    const std::pair<const char*, std::string> values[] = {
        {"Static_F_Name_Value", facts.name},
        {"Static_F_Lv_Value", tostring(facts.level)},
        {"Static_F_Rank_Value", tostring(facts.ranking)},
        {"Static_Count_Value", tostring(facts.memberCount) + "/" + tostring(facts.memberMax)},
        {"Static_Money_Value", GuildCoins(money)},
        {"Static_Max_Money_Value", GuildCoins(moneyMax)}};
    for (const auto& [control, value] : values) Ctrl(control).Caption(isTold ? value : "");
    Ctrl("Static_Notice_Value").Text(NoticeText(facts.notice));
}

void CFactionState::Draw()
{
    const CGuildSystem& all = *GetGuildSystem();
    const auto hasMembers = [](const NormalGuildInfo& guild) { return guild.memberCount > 0; };
    m_Shown.clear();
    for (auto [row, guild] : Ctrl().Fill(all.guilds | std::views::filter(hasMembers), kRows)) {
        m_Shown.push_back(guild.id);
        row["Static_FactionRanking"].Caption(guild.ranking);
        row["Static_FactionName"].Caption(guild.name);
        row["Static_FactionMaster"].Caption(guild.leaderName);
        row["Static_FactionTotal"].Caption(tostring(guild.memberCount) + "/" + tostring(guild.memberMax));
    }
    m_Pages.Set(all.page, all.pages);
    Ctrl("Text_NoData").Visible(m_Shown.empty());
}

void CFactionState::OnApply(int row)
{
    constexpr int wait = 1'000;
    constexpr NOTICE tooSoon{182};
    const int64_t now = GetMSTime();
    if (now <= m_LastApply + wait) return Notice(tooSoon, m_LastApply);
    m_LastApply = now;
    if (const int* guild = At(m_Shown, row - kRows.first)) ApplyToGuild(*guild);
}

void CFactionState::OnTaken()
{
    if (!GetHero() || GetHero()->GetGuildID() <= 0 || IsToldAnew()) return;
    HideForm();
    Close(WND_FactionCardState);
    Open(WND_FactionDetailState);
}

void CFactionState::OnLookUp(int row)
{
    constexpr bool mayApply = true;
    if (const int* guild = At(m_Shown, row - kRows.first)) Open(WND_FactionCardState, *guild, mayApply);
}
