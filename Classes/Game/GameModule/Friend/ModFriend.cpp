#include "ModFriend.h"

#include "ClientNet/Source/CommandTable.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/TableNames.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Friend/FriendData.h"
#include "Game/Object/Friend/FriendSystem.h"
#include "Game/Object/Notice/PendingNotices.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/RoleData.h"
#include "Stage/Log.h"

namespace {

void Tell(int result) { ShowSysNotice(TBL_friend_system_notice, result); }

void Handle_Add_Friend(int result)
{
    if (result == 0) ModFriend()->Request_Get_FriendList(LIST_Friends);
    Tell(result);
}

void Handle_Add_Black(int result)
{
    if (result == 0)
        ModFriend()->Request_Get_FriendList(LIST_Black);
    else
        Tell(result);
}

void Handle_Delete_Friend(int result)
{
    constexpr int deleted = 6;
    if (result == deleted) ModFriend()->Request_Get_FriendList(LIST_Friends);
    Tell(result);
}

void Handle_Add_Enemy(int result)
{
    if (result == 0) ModFriend()->Request_Get_FriendList(LIST_Enemies);
    Tell(result);
}

struct Whereabouts {
    int id = 0;
    Skip name;
    uint8_t state = 0;
    int scene = 0;
    Skip unread;
};

void Handle_Get_FriendList(const std::vector<Whereabouts>& players)
{
    constexpr int offline = 8;
    for (const auto& player : players) {
        const auto* scene = GetSceneCity(player.scene);
        RoleData<FriendPlaces>()[player.id] = {scene ? std::string(scene->name) : "", player.state != offline};
    }
}

void Handle_Get_Listener(Skip, Skip, const std::vector<Whereabouts>& players) { Handle_Get_FriendList(players); }

struct Relation {
    int flags, id;
    std::string name;
    int job, level;
    Skip grade;
    std::string mood;
    int sex, online, intimacy;
};

void Handle_UpdataSocial(const std::vector<Relation>& players)
{
    for (const Relation& player : players)
        GetFriendSystem()->AddRelation({.id = player.id,
                                        .flags = player.flags,
                                        .name = player.name,
                                        .job = player.job,
                                        .level = player.level,
                                        .sex = player.sex,
                                        .mood = player.mood,
                                        .online = player.online > 0,
                                        .intimacy = player.intimacy});
}

void Handle_ADD_FRIENDINFO(int flags, int id, const std::string& name, int level, int job, Skip, int sex, int intimacy)
{
    if (id < 1) return;
    GetFriendSystem()->AddRelation({.id = id,
                                    .flags = flags,
                                    .name = name,
                                    .job = job,
                                    .level = level,
                                    .sex = sex,
                                    .mood = GetFriendSystem()->GetMood(id), // it isn't told here
                                    .online = true,
                                    .intimacy = intimacy});
}

void Handle_ReplaceFriendInfo(int flags, int id) { GetFriendSystem()->ReplaceInfo(id, flags); }

void Handle_Apply_AddRelation(int relation, int id, const std::string& name, Skip, Skip, Skip, Skip)
{
    if (id > 0 && !name.empty()) AddNotice({PENDING_Relation, {name, id, relation}});
}

void Handle_SetTrackActorInfo(const TrackedPlayer& player)
{
    RoleData<LookedFor>().answer.End();
    if (player.id <= 0) return;
    RoleData<TrackedPlayer>() = player;
    RoleData<LookedFor>() = {player.name, true}; // he may have thought of somebody else meanwhile
}

void Handle_SetMod(const std::string& mood)
{
    if (!mood.empty()) RoleData<OwnMood>().text = mood;
}

void Handle_RequestMarried(int id, const std::string& name) { Ask(BOX_Proposal, {PlainText(name)}, {id}); }

void Handle_InviteToMarryScene(int a, const std::string& one, const std::string& other, int b, int c)
{
    Ask(BOX_Wedding, {PlainText(one), PlainText(other)}, {a, b, c});
}

void Handle_TeacherExecute(int kind, const std::string& name)
{
    constexpr int calls = 3;
    if (kind == calls) Ask(BOX_MasterCalls, {PlainText(name)}, {name});
}

void Hanlde_AddFriend_NewMan(const std::vector<RecommendedFriend>& players)
{
    constexpr int kFirstSteps = 342;
    auto& recommended = RoleData<RecommendedFriends>().players;
    recommended = players;
    if (std::erase_if(recommended, [](const auto& player) { return player.name.empty(); }) > 0)
        stage::Log::line("a recommended player has no name");
    if (!CQuestObj::GetQuest(kFirstSteps)) Open(WND_AddFriendState);
}

} // namespace

static constexpr SCmd kCmds[] = {
    // command, function, handler, what we send, what we receive
    {CMD_Add_Friend, 0, On<Handle_Add_Friend>, "%d%s", "%b"},
    {CMD_Add_Black, 1, On<Handle_Add_Black>, "%s", "%b"},
    {CMD_Delete_Friend, 2, On<Handle_Delete_Friend>, "%d%d", "%b"},
    {CMD_SendMSG_Friend, 3, Ignored, "%d%s%s%s", "%b%d%s%d%s%s%s%d"},
    {CMD_RecMSG_Friend, 4, Ignored, "", "%d%s%b%b%s%s%s%d"},
    {CMD_Get_FriendList, 5, On<Handle_Get_FriendList>, "%b", "%[%d%s%b%d%d]"},
    {CMD_Get_FriendDetailInfo, 6, Ignored, "%d", "%s%d%s%s%s%d%d"},
    {CMD_Get_FriendInfo, 7, Ignored, "", "%s%s%d%d"},
    {CMD_Get_InfoAndRecord, 8, Ignored, "%d", "%d%d%s%d%s%b%b%b%[%d%s%s%s%d]"},
    {CMD_Check_RecMSG, 9, Ignored, "%d", "%s"},
    {CMD_Notify_OnLineState, 10, Ignored, "", "%d%b"},
    {CMD_Notify_MSGCount, 11, Ignored, "%d", "%b"},
    {CMD_Get_UnRecFriendList, 12, Ignored, "%d", "%b"},
    {CMD_Get_Group, 13, Ignored, "%d%s", "%b"},
    {CMD_Get_Listener, 14, On<Handle_Get_Listener>, "%d", "%d%d%[%d%s%b%d%d]"},
    {CMD_Get_VIPPlayerList, 15, Ignored, "", "%[%d%s%d%b%d%d]"},
    {CMD_Get_Message, 16, Ignored, "", "%[%d%s%b%b%s%s%s%d]"},
    {CMD_ReceiveFriendEnterState, 18, Ignored, "", "%d%b"},
    {CMD_Add_Enemy, 19, On<Handle_Add_Enemy>, "%d%s", "%b"},
    {CMD_UpdataSocial, 20, On<Handle_UpdataSocial>, "%d", "%[%d%d%s%d%d%d%s%d%d%d]"},
    {CMD_AddSocialRelation, 21, Ignored, "%d%d%d%s", ""},
    {CMD_Apply_AddRelation, 22, On<Handle_Apply_AddRelation>, "", "%d%d%s%d%d%d%d"},
    {CMD_ADD_FRIENDINFO, 23, On<Handle_ADD_FRIENDINFO>, "", "%d%d%s%d%d%d%d%d"},
    {CMD_ReplaceFriendInfo, 24, On<Handle_ReplaceFriendInfo>, "", "%d%d"},
    {CMD_SetTrackActorInfo, 25, On<Handle_SetTrackActorInfo>, "%s", "%d%s%d%s%d%d", SENT::Once},
    {CMD_RelationList, 26, Ignored, "", ""},
    {CMD_AgreeRelation, 27, Ignored, "%d%d%d", "", SENT::Surely},
    {CMD_RequestMarried, 43, On<Handle_RequestMarried>, "%d%d", "%d%s", SENT::InTime},
    {CMD_InviteToMarryScene, 44, On<Handle_InviteToMarryScene>, "%d%d%d", "%d%s%s%d%d"},
    {CMD_TeacherExecute, 45, On<Handle_TeacherExecute>, "%d%s", "%d%s"},
    {CMD_2335, 46, Ignored, "%d%d%d%d", ""},
    {CMD_MasterCall, 48, Ignored, "%d%s", ""},
    {CMD_SetMod, 52, On<Handle_SetMod>, "%s", "%s", SENT::Surely},
    {CMD_AddFriend_NewMan, 53, On<Hanlde_AddFriend_NewMan>, "", "%[%s%d%d%s]"},
    {CMD_FriendGuide, 54, Ignored, "", ""},
    {CMD_GetLevelUpFlag, 55, Ignored, "", "%d"},
};
template <CMD Id> static constexpr CSend<kCmds, Id> Send;
static const CFeature kFeature(MODULE::ModFriend, kCmds);

int CModFriend::Request_Add_Friend(int kind, const std::string& name) { return Send<CMD_Add_Friend>(kind, name); }
int CModFriend::Request_Add_Black(const std::string& name) { return Send<CMD_Add_Black>(name); }
int CModFriend::Request_Delete_Friend(int id, int kind) { return Send<CMD_Delete_Friend>(id, kind); }
int CModFriend::Request_Get_FriendList(LIST list) { return Send<CMD_Get_FriendList>(uint8_t(list)); }
int CModFriend::Request_Get_Listener() { return Send<CMD_Get_Listener>(0); }
int CModFriend::Request_Add_Enemy(int kind, const std::string& name) { return Send<CMD_Add_Enemy>(kind, name); }

int CModFriend::Request_AddSocialRelation(SOCIAL_CHANGE change, int relation, int id, const std::string& name)
{
    const bool isPaid = change == SOCIAL_Ends && relation == SOCIAL_Disciple;
    return Send<CMD_AddSocialRelation>.As(isPaid ? SENT::Freely : SENT::Surely, int(change), relation, id, name);
}

int CModFriend::Request_AgreeRelation(int relation, int id) { return Send<CMD_AgreeRelation>(1, relation, id); }
int CModFriend::Request_RefuseRelation(int relation, int id) { return Send<CMD_AgreeRelation>(0, relation, id); }
int CModFriend::Request_RelationList() { return Send<CMD_RelationList>(); }
int CModFriend::Request_TrackActor(const std::string& name)
{
    const int sent = Send<CMD_SetTrackActorInfo>(name);
    RoleData<LookedFor>().answer.Begin();
    return sent;
}

int CModFriend::Request_SetMod(const std::string& mood)
{
    if (!mood.empty()) return Send<CMD_SetMod>(mood);
    stage::Log::line("Get Player Mod Content Is NULL ,Please Check !!!");
    return 0;
}

int CModFriend::Request_MasterCall(int id, const std::string& name) { return Send<CMD_MasterCall>(id, name); }
int CModFriend::Request_MarriedReply(int id, int answer) { return Send<CMD_RequestMarried>(answer, id); }
int CModFriend::Request_InviteToMarryScene(int a, int b, int c) { return Send<CMD_InviteToMarryScene>(a, b, c); }
