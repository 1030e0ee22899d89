/*
 * Lists guilds page by page, narrowed by relation, and lets the player choose one to look up, to
 * ally with or to declare war on. The rows, the page number and the relation are shared data held
 * elsewhere; the page itself keeps only the id of the chosen guild and finds the guild anew
 * whenever it needs it. Requests go out through ModFaction, and their answers draw in a chain:
 * DrawGuilds calls DrawWars, which calls DrawChosen. The later stages also run alone, the wars
 * each second and the choice after a click.
 */
#include "FactionBrowsePage.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/RoleData.h"

namespace {

// Ally and Enemy have the same places, 1 and 2, in kRelations below, but None does not: the label
// at 0 there means all, and the one for none comes last, at 3.
enum { None, Ally, Enemy };
constexpr Numbered kRows{"Static_Item", 1, 9};
constexpr BOX kRaise{20091}, kDeclareWar{20099}, kCannotPay{20100}, kEndUnion{20101};
const std::string kRelations[] = {"全部", "联盟", "敌对", "无"};

int Relation() { return RoleData<ListedGuilds>().relation; } // all of those on the page

} // namespace

void CFactionBrowsePage::registerAllCallFunc()
{
    constexpr auto search = [] { Ask(BOX_FindGuild); };
    constexpr auto toCastle = [] {
        Close(WND_FactionDetailState);
        Open(WND_OverLordState);
    };
    Bind({
        {UI_HIDDEN, &CFactionBrowsePage::OnHidden},
        {CMD_AllGuildInfo, &CFactionBrowsePage::DrawGuilds},
        {CMD_FindGuild, &CFactionBrowsePage::DrawGuilds},
        {CMD_GetMemberList, &CFactionBrowsePage::DrawChosen},
        {CMD_GetGuildInfo, &CFactionBrowsePage::DrawChosen},
        {UIEvent::AskAgain, &CFactionBrowsePage::AskAgain},
        {CMD_GuildDeclareWar, &CFactionBrowsePage::AskAgain},
        {CMD_GuildRemoveRelationship, &CFactionBrowsePage::AskAgain},
        {CMD_GuildAgreeRelationship, &CFactionBrowsePage::AskAgain},
        {Every(1'000), &CFactionBrowsePage::DrawWars},
        {kRows, UI_CLICK, &CFactionBrowsePage::OnSelect},
        {"Button_LookUp", UI_CLICK, &CFactionBrowsePage::OnLookUp},
        {"Button_Search", UI_CLICK, search},
        {"Button_Raise", UI_CLICK, &CFactionBrowsePage::OnRaise},
        {"Button_King", UI_CLICK, toCastle},
        {"Button_Union", UI_CLICK, &CFactionBrowsePage::OnUnion},
        {"Button_DeclareWar", UI_CLICK, &CFactionBrowsePage::OnDeclareWar},
    });
}

void CFactionBrowsePage::Draw()
{
    // With 0 here the wait in OnRaise does not carry over from an earlier visit to the page.
    m_nLastRaise = 0;
    AskPage(1);
    m_Relations.Fold();
    // Shows the list held so far; the answer to AskPage draws it again.
    DrawGuilds();
}

void CFactionBrowsePage::AskPage(int page) { ModFaction()->Request_AllGuildInfo(page, Relation()); }
// Runs after a war is declared or a union begins or ends, since the relations in the rows may have
// changed by then.
void CFactionBrowsePage::AskAgain() { ModFaction()->Request_ListedGuilds(); }
// With nothing chosen, the next DrawGuilds takes the first guild of the page.
void CFactionBrowsePage::OnHidden() { m_nChosen = 0; }

void CFactionBrowsePage::OnRelation(int relation)
{
    // The label changes before the answer is there; DrawGuilds later sets it again from the stored
    // relation.
    m_Relations.Show(kRelations, relation);
    ModFaction()->Request_AllGuildInfo(GetGuildSystem()->page, relation);
}

// The chosen one stays chosen as long as it is there.
void CFactionBrowsePage::DrawGuilds()
{
    const CGuildSystem& all = *GetGuildSystem();
    m_Relations.Show(kRelations, Relation());
    m_Pages.Set(all.page, all.pages);
    Ctrl("Text_NoData").Visible(all.guilds.empty());
    for (auto [row, guild] : Ctrl().Fill(all.guilds, kRows)) {
        row["Static_Number"].Caption(guild.ranking);
        row["Static_FactionName"].Caption(guild.name);
        row["Static_PlayerName"].Caption(guild.leaderName);
        row["Static_Count"].Caption(tostring(guild.memberCount) + "/" + tostring(guild.memberMax));
        row["Static_Relationship"].Caption(GuildRelation(guild.relation));
    }
    // If the chosen guild is not among the new rows, the first one takes its place: with 17 chosen
    // and a page of 4 and 9, it becomes 4. An empty page gives 0. This must come before DrawWars,
    // which ends by drawing the choice.
    if (!Chosen()) m_nChosen = all.guilds.empty() ? 0 : all.guilds[0].id;
    DrawWars();
}

void CFactionBrowsePage::DrawWars()
{
    for (auto [row, guild] : Ctrl().Fill(GetGuildSystem()->guilds, kRows))
        row["Static_State"].Caption(GuildState(guild));
    // The button for declaring war depends on the time left too, so it has to be drawn again with
    // the states.
    DrawChosen();
}

void CFactionBrowsePage::DrawChosen()
{
    constexpr int endUnion = 29002, offerUnion = 29003; // pictures
    const CGuildSystem& own = *GetGuildSystem();
    for (auto [row, guild] : Ctrl().Fill(own.guilds, kRows)) row["Pic_Select"].Visible(guild.id == m_nChosen);
    const NormalGuildInfo* guild = Chosen();
    for (const char* button : {"Button_Union", "Button_DeclareWar", "Button_LookUp"}) Ctrl(button).Shows(m_nChosen);
    // False without a chosen guild, which is what lets the lines below read guild->relation and
    // guild->war after testing only this. One's own guild is told by its name.
    const bool may = guild && own.IsOperationPermit() && guild->name != own.self.name;
    Ctrl("Button_Union").Visible(may && guild->relation != Enemy);
    Ctrl("Button_Union", "Pic_Font").Pic(guild && guild->relation == Ally ? endUnion : offerUnion);
    Ctrl("Button_DeclareWar").Visible(may && guild->relation != Ally && guild->war.Left() == 0);
    Ctrl("Button_Raise").Visible(own.IsMySelfGuildLeader());
}

// The result points into the shared list, so fetch it again for each use rather than keep it while
// answers may replace the list.
const NormalGuildInfo* CFactionBrowsePage::Chosen() const
{
    const auto& guilds = GetGuildSystem()->guilds;
    const auto found = std::ranges::find(guilds, m_nChosen, &NormalGuildInfo::id);
    return found == guilds.end() ? nullptr : &*found;
}

// Looks only through the rows now held and sends no request. A name that is not among them leaves
// the choice as it was.
bool CFactionBrowsePage::Choose(std::string_view name)
{
    const auto& guilds = GetGuildSystem()->guilds;
    const auto found = std::ranges::find(guilds, name, &NormalGuildInfo::name);
    if (found == guilds.end()) return false;
    m_nChosen = found->id;
    DrawChosen();
    return true;
}

void CFactionBrowsePage::OnSelect(int row)
{
    // Rows count from 1 and the list from 0: row 3 takes guilds[2]. A row without a guild changes
    // nothing.
    const NormalGuildInfo* guild = At(GetGuildSystem()->guilds, row - kRows.first);
    if (!guild) return;
    m_nChosen = guild->id;
    DrawChosen();
}

// What can be done with it

void CFactionBrowsePage::OnLookUp()
{
    constexpr bool mayApply = false;
    // The card disables its button for joining when this is false.
    if (Chosen()) Open(WND_FactionCardState, m_nChosen, mayApply);
}

void CFactionBrowsePage::OnUnion()
{
    const NormalGuildInfo* guild = Chosen();
    if (!guild) return;
    // Ending a union is put to the player as a question first; offering one is sent at once.
    if (guild->relation == Ally)
        Ask(kEndUnion, {PlainText(guild->name)}, {guild->id});
    else
        ModFaction()->Request_GuildUnion(guild->id);
}

void CFactionBrowsePage::OnDeclareWar()
{
    constexpr int usual = 50'000;
    const NormalGuildInfo* guild = Chosen();
    if (!guild) return;
    // A negative price means that none was told, and 50,000 is taken instead; a price of 0 counts
    // as told.
    const int told = GetMsgBoxPrice(kCannotPay), price = told < 0 ? usual : told;
    if (GetGuildSystem()->self.money < price) return Ask(kCannotPay, {price});
    Ask(kDeclareWar, {PlainText(guild->name), GetMsgBoxPrice(kDeclareWar)}, {guild->id});
}

void CFactionBrowsePage::OnRaise()
{
    constexpr int wait = 500;
    const int64_t now = GetMSTime();
    // Only an accepted press is noted, so refused ones do not prolong the wait. Of presses at
    // 1000, 1300 and 1501 ms the second is refused, and the third passes because 501 is more than
    // 500.
    if (now - m_nLastRaise <= wait) return Notice(NOTICE_TooSoon);
    m_nLastRaise = now;
    Confirm(kRaise, {GetMsgBoxPrice(kRaise)});
}
