// Guilds as the server told of them at first.
#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/TableNames.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Found.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/RoleData.h"
#include "Stage/Log.h"

namespace {

void ShowResult(int code) { ShowSysNotice(TBL_faction_system_notice, code); }
void ShowResultWith(int code, int value) { ShowSysNotice(TBL_faction_system_notice, code, value); }
bool Accepted(int code) { return Accepted(TBL_faction_system_notice, code); }
void ShowRefusal(int code) { Accepted(code); }
void ShowRefusalOf(int code, Skip) { Accepted(code); }

void Handle_Found_Faction(CObject_PlayerMySelf& hero, int code, const std::vector<FactionFacts>& guilds)
{
    if (!Accepted(code) || guilds.size() != 1) return;
    hero.SetGuildID(guilds[0].id);
    hero.NameFaction(guilds[0].name);
}

void Handle_Disband_Faction(CObject_PlayerMySelf& hero, int code, Skip)
{
    if (Accepted(code)) GetGuildSystem()->Leave(hero);
}

void Handle_Accept_Request(CObject_PlayerMySelf& hero, int code)
{
    if (!Accepted(code)) return;
    ModFaction()->Request_Request_List(hero.GetGuildID());
    ModFaction()->Request_Member_List(hero.GetGuildID());
}

void Handle_Deny_Request(CObject_PlayerMySelf& hero, int code)
{
    if (Accepted(code)) ModFaction()->Request_Request_List(hero.GetGuildID());
}

void Handle_Appoint_Job(CObject_PlayerMySelf& hero, int code, int post)
{
    constexpr int appointed = 43;
    if (code != appointed) return ShowResult(code);
    ModFaction()->Request_Member_List(hero.GetGuildID());
    int& before = RoleData<FactionInfo>().facts.post;
    if (std::exchange(before, post) != post) Open(WND_FactionState);
}

void Handle_Modify_Faction_Notice(Skip, const std::vector<FactionFacts>& guilds)
{
    if (guilds.size() == 1) RoleData<FactionInfo>().facts.notice = guilds[0].notice;
}

void Handle_Quit_Faction(int code)
{
    if (Accepted(code)) Close(WND_FactionState);
}

void Handle_My_Faction_Info(CObject_PlayerMySelf& hero, const std::vector<FactionInfo>& guilds)
{
    if (guilds.size() != 1) return;
    RoleData<FactionInfo>() = guilds[0];
    hero.SetGuildID(guilds[0].facts.id);
    hero.SetFactionName(guilds[0].facts.name);
}

void Handle_Donate_Money(CObject_PlayerMySelf& hero, int code, int64_t amount)
{
    ShowResult(code);
    if (code != 1 || amount <= 0) return;
    int64_t& coins = hero.m_Attrib.nCoins;
    coins -= std::min(amount, coins);
    Announce(UIEvent::UpDateMoney);
}

void Handle_SignUpShaBaKe(int status) { stage::Log::line("sign up nStatus %d ", status); }

void Handle_ViewAddFactionName(CObject_PlayerNPC& who, const std::string& guild) { who.NameFaction(guild); }

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Found_Faction, 1, On<Handle_Found_Faction>, "%s%s", "%b%[%d%s%d%s%t%t%t%d%d%s%s%b%d%d%d]"},
    {CMD_Disband_Faction, 2, On<Handle_Disband_Faction>, "%d", "%b%d"},
    {CMD_Faction_Request, 3, On<ShowRefusalOf>, "%d", "%b%[%d%d%s%d%t%d%d%d]"},
    {CMD_Cancel_Request, 4, On<ShowRefusalOf>, "%d", "%b%d"},
    {CMD_Accept_Request, 5, On<Handle_Accept_Request>, "%d", "%b"},
    {CMD_Deny_Request, 6, On<Handle_Deny_Request>, "%d", "%b"},
    {CMD_Appoint_Job, 7, On<Handle_Appoint_Job>, "%d%d", "%d%d"},
    {CMD_Dismiss_Job, 8, On<ShowRefusal>, "%d", "%b"},
    {CMD_Kickout_Member, 9, On<ShowRefusal>, "%d", "%b"},
    {CMD_Master_Transfer, 10, Ignored, "%d", "%b"},
    {CMD_Function_List, 11, Ignored, "%s%s%d%d", "%d%d%[%d%s%d%s%t%t%t%d%d%s%d]"},
    {CMD_Request_List, 12, Ignored, "%d", "%[%d%d%s%d%t%d%d%d]"},
    {CMD_Member_List, 13, Ignored, "%d%s", "%[%d%s%d%b%d%b%l]"},
    {CMD_Modify_Faction_Desc, 14, Ignored, "%d%s", "%b%[%d%s%d%s%t%t%t%d%d%s%s%b%d%d%d]"},
    {CMD_Modify_Faction_Notice, 15, On<Handle_Modify_Faction_Notice>, "%d%s", "%b%[%d%s%d%s%t%t%t%d%d%s%s%b%d%d%d]"},
    {CMD_Quit_Faction, 16, On<Handle_Quit_Faction>, "", "%b"},
    {CMD_Quit_Job, 17, Ignored, "", "%b"},
    {CMD_My_Faction_Info, 18, On<Handle_My_Faction_Info>, "", "%[%d%s%d%s%t%t%t%d%d%s%s%b%d%d%d%l%l]"},
    {CMD_Found_Faction_Coin, 19, Ignored, "", "%d"},
    {CMD_Modify_Group_Number, 20, Ignored, "%d%d", "%b%[%d%s%d%s%t%t%t%d%d%s%s%b%d%d%d]"},
    {CMD_Faction_Contribution_List, 21, Ignored, "", "%[%d%s%d%d]"},
    {CMD_Faction_God_Info, 22, Ignored, "", "%d%d%d%d%d%b%[%d%s%d%d%d]"},
    {CMD_Incense, 23, Ignored, "%d", "%b"},
    {CMD_Get_Blessing_Count, 24, Ignored, "", "%d%d"},
    {CMD_Blessing_Count_Change, 25, Ignored, "", "%b%d"},
    {CMD_Faction_Message_Notify, 26, Ignored, "", "%d%b%d%s%d%d"},
    {CMD_Clean_Faction_Request, 27, On<Handle_Deny_Request>, "%d", "%b"},
    {CMD_Join_Seal_Satan, 28, On<ShowRefusal>, "", "%d"},
    {CMD_Seal_Satan_Call_NPC, 29, On<ShowRefusal>, "", "%b"},
    {CMD_Seal_Satan_Join_Notify, 30, Ignored, "", "%[%d%s%d%d%b]"},
    {CMD_Seal_Satan_Call_Faction_Member, 31, On<ShowRefusal>, "", "%b"},
    {CMD_Seal_Satan_Info, 32, Ignored, "", "%b%b%d%d"},
    {CMD_Seal_Satan_Award_Notify, 33, On<ShowResultWith>, "", "%b%d"},
    {CMD_Seal_Satan_Member_List, 34, Ignored, "", "%[%d%s%d%d%b]"},
    {CMD_Close_Seal_Satan, 35, Ignored, "", "%b"},
    {CMD_Call_Eat_Info, 36, Ignored, "", "%b%d%d"},
    {CMD_Call_Eat, 37, Ignored, "", "%b"},
    {CMD_Call_Eat_Detailed_Info, 38, Ignored, "", "%d%s%d%b"},
    {CMD_Join_Eat, 39, Ignored, "", "%b"},
    {CMD_Get_Faction_Level, 40, Ignored, "", "%d"},
    {CMD_Is_Can_Join_Activity, 41, Ignored, "", "%b"},
    {CMD_Get_Faction_Master_Trace, 42, Ignored, "", "%d%d%d%b"},
    {CMD_Seize_The_Throne, 43, Ignored, "", "%b"},
    {CMD_Faction_Roll_Cake_Remain_Times, 44, Ignored, "", "%b"},
    {CMD_Faction_Roll_Cake_Info, 45, Ignored, "", "%d%d%b%d%[%d%s%d]"},
    {CMD_Roll_Cake, 46, Ignored, "", "%b%b%d%d%[%b]"},
    {CMD_Hand_Up_Material, 47, On<ShowResult>, "%d", "%b"},
    {CMD_Donate_Money, 48, On<Handle_Donate_Money>, "%d%d%l", "%d%l"},
    {CMD_UpGrade_Faction, 49, On<ShowResult>, "%d", "%d"},
    {CMD_SignUpShaBaKe, 50, On<Handle_SignUpShaBaKe>, "", "%d"},
    {CMD_ViewAddFactionName, 51, On<Handle_ViewAddFactionName>, "%d%s", "%d%s"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFaction, kCmds);

int CModFaction::Request_Found_Faction(const std::string& name)
{
    return name.empty() ? -1 : Send<CMD_Found_Faction>(name, "");
}

int CModFaction::Request_Disband_Faction(int guild) { return Send<CMD_Disband_Faction>(guild); }
int CModFaction::Request_Faction_Request(int guild) { return Send<CMD_Faction_Request>(guild); }
int CModFaction::Request_Cancel_Request(int guild) { return Send<CMD_Cancel_Request>(guild); }
int CModFaction::Request_Accept_Request(int applicant) { return Send<CMD_Accept_Request>(applicant); }
int CModFaction::Request_Deny_Request(int applicant) { return Send<CMD_Deny_Request>(applicant); }
int CModFaction::Request_Appoint_Job(int member, int job) { return Send<CMD_Appoint_Job>(member, job); }
int CModFaction::Request_Dismiss_Job(int member) { return Send<CMD_Dismiss_Job>(member); }
int CModFaction::Request_Kickout_Member(int member) { return Send<CMD_Kickout_Member>(member); }
int CModFaction::Request_Request_List(int guild) { return Send<CMD_Request_List>(guild); }
int CModFaction::Request_Member_List(int guild) { return Send<CMD_Member_List>(guild, ""); }
int CModFaction::Request_Modify_Faction_Notice(const std::string& text)
{
    return Send<CMD_Modify_Faction_Notice>(0, text);
}
int CModFaction::Request_Quit_Faction() { return Send<CMD_Quit_Faction>(); }
int CModFaction::Request_My_Faction_Info() { return Send<CMD_My_Faction_Info>(); }
int CModFaction::Request_Faction_Contribution_List() { return Send<CMD_Faction_Contribution_List>(); }
int CModFaction::Request_Clean_Faction_Request(int guild) { return Send<CMD_Clean_Faction_Request>(guild); }
int CModFaction::Request_Join_Seal_Satan() { return Send<CMD_Join_Seal_Satan>(); }
int CModFaction::Request_Seal_Satan_Call_NPC() { return Send<CMD_Seal_Satan_Call_NPC>(); }
int CModFaction::Request_Seal_Satan_Join_Notify() { return Send<CMD_Seal_Satan_Join_Notify>(); }
int CModFaction::Request_Seal_Satan_Call_Faction_Member() { return Send<CMD_Seal_Satan_Call_Faction_Member>(); }
int CModFaction::Request_Seal_Satan_Info() { return Send<CMD_Seal_Satan_Info>(); }
int CModFaction::Request_Seal_Satan_Member_List() { return Send<CMD_Seal_Satan_Member_List>(); }
int CModFaction::Request_Hand_Up_Material(int material) { return Send<CMD_Hand_Up_Material>(material); }
int CModFaction::Request_UpGrade_Faction(int guild) { return Send<CMD_UpGrade_Faction>(guild); }
int CModFaction::Request_SignUp_ShaBaKe() { return Send<CMD_SignUpShaBaKe>(); }
