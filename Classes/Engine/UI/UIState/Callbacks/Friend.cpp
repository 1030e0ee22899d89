// Answers about friends, teams, marriage and masters.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnAddFriend = NOT_YET_CALL(OnAddFriend);
const CCallBack Callbacks::OnAgreeRelation = NOT_YET_CALL(OnAgreeRelation);
const CCallBack Callbacks::OnRefuseRelation = NOT_YET_CALL(OnRefuseRelation);
const CCallBack Callbacks::OnDeleteFriend = NOT_YET_CALL(OnDeleteFriend);
const CCallBack Callbacks::OnAddFriendFromAttented = NOT_YET_CALL(OnAddFriendFromAttented);
const CCallBack Callbacks::OnAlterTrackPlayerInfo = NOT_YET_CALL(OnAlterTrackPlayerInfo);
const CCallBack Callbacks::OnAgreeInviteJoinTeam = NOT_YET_CALL(OnAgreeInviteJoinTeam);
const CCallBack Callbacks::OnRefuseMarried = NOT_YET_CALL(OnRefuseMarried);
const CCallBack Callbacks::OnAgreeInviteTo = NOT_YET_CALL(OnAgreeInviteTo);
const CCallBack Callbacks::OnTeacherCall = NOT_YET_CALL(OnTeacherCall);
const CCallBack Callbacks::OnAgreeMarried = NOT_YET_CALL(OnAgreeMarried);
const CCallBack Callbacks::OnRefuseInviteJoinTeam = NOT_YET_CALL(OnRefuseInviteJoinTeam);
const CCallBack Callbacks::OnAgreeApplyJoinTeam = NOT_YET_CALL(OnAgreeApplyJoinTeam);
const CCallBack Callbacks::OnRefuseApplyJoinTeam = NOT_YET_CALL(OnRefuseApplyJoinTeam);
const CCallBack Callbacks::OnExitYes = NOT_YET_CALL(OnExitYes);
const CCallBack Callbacks::OnDismissYes = NOT_YET_CALL(OnDismissYes);
const CCallBack Callbacks::OnSetMoodYes = NOT_YET_CALL(OnSetMoodYes);
const CCallBack Callbacks::OnDelSomeoneInMyFriend = NOT_YET_CALL(OnDelSomeoneInMyFriend);
const CCallBack Callbacks::OnExpelOrBetray = NOT_YET_CALL(OnExpelOrBetray);
const CCallBack Callbacks::OnFriendTrackPlayer = NOT_YET_CALL(OnFriendTrackPlayer);
