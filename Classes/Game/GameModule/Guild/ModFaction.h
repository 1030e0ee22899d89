// Guilds and the castle they fight for.
#pragma once

struct ReviewListInfo;
enum GUILD_POST : int;

enum GUILD_MEMO : int { MEMO_Inner = 1, MEMO_Outer, MEMO_Chat };

class CModFaction {
public:
    // ModFaction.cpp
    int Request_CreateGuild(const std::string& name);
    int Request_GetMemberList();
    int Request_LeaveGuild();
    int Request_GetGuildInfo();
    int Request_AgreeInviteGuild(int guild, int64_t inviter);
    int Request_SetGuildMemo(GUILD_MEMO memo, const std::string& text);
    int Request_RemoveMember(int member); // only the leader's go out, here and below
    int Request_LeaderChange(int member);
    int Request_ChangeGuildPos(int member, GUILD_POST post);
    int Request_EventRecord(int page, int lines);

    // ModFactionBoss.cpp
    int Request_GuildBossData();
    int Request_ChallangeBoss(int way, int boss, int grade); // ways: 1 alone, 2 opens it for the guild, 3 joins
    int Request_AddBossTimes();

    // ModFactionBuild.cpp
    int Request_Upgrade(int kind);
    int Request_GuildBuff(int buff);
    int Request_UpBuild(int building); // in the order of GuildBuildings, from 1
    int Request_GuildBuildLevel();
    int Request_UpRank();
    int Request_ClearBuildCDTime();

    // ModFactionCastle.cpp
    int RequestSBKInfo();
    int RequestSBKWeal();
    int RequestSBKSignUp();                                          // for the next siege
    int Request_SetSBKPosition(int post, const std::string& member); // from 1
    int Request_SetTax(int amount);
    int Request_SbkRewardInfo();
    int Request_SetSbkRewardRate(int member, int rate);

    // ModFactionDepot.cpp
    int Request_OpenFactionWarehouse();
    int Request_Item2Depot(int money, int price, int64_t item);
    int Request_DepotItem2Bag(int64_t item);
    int Request_GuildDepotRecord(int page, int lines);

    // ModFactionExpedition.cpp
    int Request_MoonBoxItemData();
    int Request_MoonBoxExplorerResult(); // sets out
    int Request_GetMoonBoxAward();

    // ModFactionIncense.cpp
    int Request_SXOpt(int grade); // burns it
    int Request_GuildSXData();
    int Request_SXAddTimes();
    int Request_GuGongClose(); // the day's award

    // ModFactionList.cpp
    int Request_ApplyJoin(int guild);
    int Request_ApplyMsg_List();
    int Request_JoinGuildResult(const ReviewListInfo& applicant, bool accepted);
    int Request_AllGuildInfo(int page, int relation = 0); // see ListedGuilds
    int Request_FindGuild(const std::string& name);
    int Request_ListedGuilds(); // those again
    int Request_GuildInfoByName(const std::string& name);
    int Request_InviteActor(int64_t actor, const std::string& name);

    // ModFactionMoney.cpp
    int Request_GetGuildZJ();
    int Request_TodayGX();
    int Request_BuyGuildItem(int item, int count);
    int Request_SubmitGuildCoin(int a, int b);
    int Request_GuildTotalGX();
    int Request_GetGuildCoin();

    // ModFactionOld.cpp
    int Request_Found_Faction(const std::string& name);
    int Request_Disband_Faction(int guild);
    int Request_Faction_Request(int guild);
    int Request_Cancel_Request(int guild);
    int Request_Accept_Request(int applicant);
    int Request_Deny_Request(int applicant);
    int Request_Appoint_Job(int member, int job);
    int Request_Dismiss_Job(int member);
    int Request_Kickout_Member(int member);
    int Request_Request_List(int guild);
    int Request_Member_List(int guild);
    int Request_Modify_Faction_Notice(const std::string& text);
    int Request_Quit_Faction();
    int Request_My_Faction_Info();
    int Request_Faction_Contribution_List();
    int Request_Clean_Faction_Request(int guild);
    int Request_Join_Seal_Satan();
    int Request_Seal_Satan_Call_NPC();
    int Request_Seal_Satan_Join_Notify();
    int Request_Seal_Satan_Call_Faction_Member();
    int Request_Seal_Satan_Info();
    int Request_Seal_Satan_Member_List();
    int Request_Hand_Up_Material(int material);
    int Request_UpGrade_Faction(int guild);
    int Request_SignUp_ShaBaKe();

    // ModFactionTalk.cpp
    int Request_GuildChat(const std::string& text);
    int Request_SendGuildDialogVoice(const std::string& text, std::string_view clip);
    int Request_CallMember(const std::string& name);
    int Request_AnswerCallMember(int64_t caller, int answer);
    int Request_GuildHelp();

    // ModFactionTitles.cpp
    int Request_GuildTitleList();
    int Request_GuildEditTitle(const std::array<std::string, 7>& names);
    int Request_RenewTitles(); // as they were before the guild has named them
    int Request_GuildSetMemberTitle(int member, int title);

    // ModFactionUnion.cpp
    int Request_GuildDeclareWar(int guild);
    int Request_GuildUnion(int guild);
    int Request_GuildRemoveRelationship(int guild);
    int Request_GuildAgreeRelationship(int guild, int answer, int kind);

    // ModFactionWelfare.cpp
    int Request_OpenWelfale(int goods);
    int Request_GetWelfale(int goods);
    int Request_WelfaleInfo();
};
CModFaction* ModFaction();
