// Answers about the guild.
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/Castle/ModCrossServer.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildSystem.h"
#include "Game/Object/Quest/QuestObj.h"

namespace {

void Find(const std::string& guild)
{
    if (!guild.empty()) ModFaction()->Request_FindGuild(guild);
}

// The server says nothing more of it.
void SetMemo(GUILD_MEMO memo, std::string SelfGuildInfo::* kept, const std::string& text)
{
    if (ModFaction()->Request_SetGuildMemo(memo, text) <= 0) return; // there is none, or the line is lost
    GetGuildSystem()->self.*kept = text;
    Announce(UIEvent::GuildNotice);
}

void AnswerUnion(int guild, int answer, int kind)
{
    if (guild > 0) ModFaction()->Request_GuildAgreeRelationship(guild, answer, kind);
}

} // namespace

const CCallBack Callbacks::OnFindFaction = [](const Answer<std::string>& name) { Find(name); };
const CCallBack Callbacks::OnKickOutFactionMember = [](int member) { ModFaction()->Request_Kickout_Member(member); };
const CCallBack Callbacks::OnAgreeInviteGuild = [](int guild, int64_t inviter) {
    ModFaction()->Request_AgreeInviteGuild(guild, inviter);
};
const CCallBack Callbacks::OnQuitFaction = [] {
    ModFaction()->Request_LeaveGuild();
    Close(WND_FactionDetailState);
};
const CCallBack Callbacks::OnExpandGuild = [] { ModFaction()->Request_Upgrade(2); };
const CCallBack Callbacks::OnModifyNotice = [](const Answer<std::string>& text) {
    ModFaction()->Request_Modify_Faction_Notice(text);
};
const CCallBack Callbacks::OnSealSatanCallNPC = [] { ModFaction()->Request_Seal_Satan_Call_NPC(); };
const CCallBack Callbacks::OnCallMember = [](int64_t caller) { ModFaction()->Request_AnswerCallMember(caller, 1); };
const CCallBack Callbacks::OnRefuseCall = [](int64_t caller) { ModFaction()->Request_AnswerCallMember(caller, 0); };
const CCallBack Callbacks::OnFactionNoticeYes = [](const Answer<std::string>& text) {
    SetMemo(MEMO_Chat, &SelfGuildInfo::chatNotice, text);
};
const CCallBack Callbacks::OnSetInNotice = [](const Answer<std::string>& text) {
    SetMemo(MEMO_Inner, &SelfGuildInfo::innerNotice, text);
};
const CCallBack Callbacks::OnSetOutNotice = [](const Answer<std::string>& text) {
    SetMemo(MEMO_Outer, &SelfGuildInfo::outerNotice, text);
};
const CCallBack Callbacks::OnSearchFactionNotice = [](const Answer<std::string>& name) { Find(name); };
const CCallBack Callbacks::OnAddFactionMember = [](const Answer<std::string>& name) {
    if (!name.value.empty()) ModFaction()->Request_InviteActor(-1, name);
};
const CCallBack Callbacks::OnOpenAureole = [](int buff) {
    if (buff >= 0 && buff <= 6) ModFaction()->Request_GuildBuff(buff);
};
const CCallBack Callbacks::OnAddBurnIncenseTimes = [] { ModFaction()->Request_SXAddTimes(); };
const CCallBack Callbacks::RequestSbkTaxing = [](int amount) { ModFaction()->Request_SetTax(amount); };
const CCallBack Callbacks::OnGuildCallPerson = [](int scene, int x, int y) {
    CQuestObj::Quest_FlyTo({.scene = scene, .tile = {x, y}, .quest = 0});
};
const CCallBack Callbacks::OnKickSomeoneOutTheGuild = [](int member) { ModFaction()->Request_RemoveMember(member); };
const CCallBack Callbacks::OnRaiseGuild = [] {
    ModFaction()->Request_UpRank();
    ModFaction()->Request_ListedGuilds();
};
const CCallBack Callbacks::OnAgreeApplyUnion = [](int guild, int kind) { AnswerUnion(guild, 1, kind); };
const CCallBack Callbacks::OnRefuseApplyUnion = [](int guild, int kind) { AnswerUnion(guild, 0, kind); };
const CCallBack Callbacks::OnSendGuildDeclareWar = [](int guild) {
    if (guild > 0) ModFaction()->Request_GuildDeclareWar(guild);
};
const CCallBack Callbacks::OnRemoveGuildRelationShip = [](int guild) {
    if (guild > 0) ModFaction()->Request_GuildRemoveRelationship(guild);
};
const CCallBack Callbacks::OnRaiseGuildBuilding = [](int building) {
    if (building >= 1 && building <= 4) ModFaction()->Request_UpBuild(building);
};
const CCallBack Callbacks::OnSetGuildLeader = [](int member) {
    if (member > 0) ModFaction()->Request_LeaderChange(member);
};
const CCallBack Callbacks::OnOpenFactionWelfare = [](int kind, int goods) {
    if (kind < 1 || kind > 4 || goods <= 0) return;
    ModFaction()->Request_OpenWelfale(goods);
    ModFaction()->Request_WelfaleInfo();
};
const CCallBack Callbacks::OnGuildHelp = [] { ModFaction()->Request_GuildHelp(); };
const CCallBack Callbacks::OnSetGuildPosition = [](int post, const std::string& member) {
    ModCrossServer()->Request_ClientSetKFSBKPosition(post, member);
};
const CCallBack Callbacks::OnShowSbkAwardRate = [] { Open(WND_FactionDetailState, 3); };
