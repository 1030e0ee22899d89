// Answers about friends, teams, marriage and masters.
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/GameModule/Friend/ModFriend.h"
#include "Game/Object/Friend/FriendData.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

void AnswerInvitation(const std::string& inviter, int answer)
{
    if (GetHero()) ModFriend()->Request_ResponseInviteJoinTeam(inviter, answer, 0);
}

// He has no team any more.
void ShowNoTeam()
{
    if (IsShowing(WND_PlayerTeam)) Open(WND_PlayerTeam, 0);
}

} // namespace

const CCallBack Callbacks::OnAddFriend = [](const Answer<std::string>& name) {
    if (!name.value.empty()) ModFriend()->Request_AddSocialRelation(SOCIAL_Begins, SOCIAL_Friend, -1, name);
};
const CCallBack Callbacks::OnAgreeRelation = [](int relation, int id) {
    ModFriend()->Request_AgreeRelation(relation, id);
};
const CCallBack Callbacks::OnRefuseRelation = [](int relation, int id) {
    ModFriend()->Request_RefuseRelation(relation, id);
};
const CCallBack Callbacks::OnDeleteFriend = [](int id, int kind) { ModFriend()->Request_Delete_Friend(id, kind); };
const CCallBack Callbacks::OnAddFriendFromAttented = [](int id) { ModFriend()->Request_Add_Friend(id, ""); };
const CCallBack Callbacks::OnAlterTrackPlayerInfo = [](const Answer<std::string>& name) {
    if (!name.value.empty()) Open(WND_FriendTrackPlayerState, name.value);
};
const CCallBack Callbacks::OnAgreeInviteJoinTeam = [](const std::string& inviter) { AnswerInvitation(inviter, 1); };
const CCallBack Callbacks::OnRefuseMarried = [](int id) { ModFriend()->Request_MarriedReply(id, 0); };
const CCallBack Callbacks::OnAgreeInviteTo = [](int a, int b, int c) {
    ModFriend()->Request_InviteToMarryScene(a, b, c);
};
const CCallBack Callbacks::OnTeacherCall = [] {};
const CCallBack Callbacks::OnAgreeMarried = [](int id) { ModFriend()->Request_MarriedReply(id, 1); };
const CCallBack Callbacks::OnRefuseInviteJoinTeam = [](const std::string& inviter) { AnswerInvitation(inviter, 0); };
const CCallBack Callbacks::OnAgreeApplyJoinTeam = [](int id) { ModFriend()->Request_ResponseApplyJoinTeam(id, 1); };
const CCallBack Callbacks::OnRefuseApplyJoinTeam = [](int id) { ModFriend()->Request_ResponseApplyJoinTeam(id, 0); };
const CCallBack Callbacks::OnExitYes = [] {
    ModFriend()->Request_LeaveTeam();
    Close(WND_NotifyWinState);
    ShowNoTeam();
};
const CCallBack Callbacks::OnDismissYes = [] {
    ModFriend()->Request_DestoryTeam();
    ShowNoTeam();
};
const CCallBack Callbacks::OnSetMoodYes = [](const Answer<std::string>& mood) {
    if (mood.value.empty()) return;
    ModFriend()->Request_SetMod(mood);
    RoleData<OwnMood>().text = mood;
    Announce(UIEvent::OwnMood);
};
const CCallBack Callbacks::OnDelSomeoneInMyFriend = [](int id, const std::string& name) {
    if (!name.empty()) ModFriend()->Request_AddSocialRelation(SOCIAL_Ends, SOCIAL_Friend, id, name);
};
const CCallBack Callbacks::OnExpelOrBetray = [](int change, int relation, int id, const std::string& name) {
    if (!name.empty()) ModFriend()->Request_AddSocialRelation(SOCIAL_CHANGE(change), relation, id, name);
};
const CCallBack Callbacks::OnFriendTrackPlayer = [](const std::string& name) {
    if (!name.empty()) ModFriend()->Request_TrackActor(name);
};
