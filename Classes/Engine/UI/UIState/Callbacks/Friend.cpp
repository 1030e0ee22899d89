// Answers about friends, teams, marriage and masters.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnAddFriend = [] NOT_YET_GIVES(OnAddFriend, 0)
;
const CCallBack Callbacks::OnAgreeRelation = [] NOT_YET_GIVES(OnAgreeRelation, 0)
;
const CCallBack Callbacks::OnRefuseRelation = [] NOT_YET_GIVES(OnRefuseRelation, 0)
;
const CCallBack Callbacks::OnDeleteFriend = [] NOT_YET_GIVES(OnDeleteFriend, 0)
;
const CCallBack Callbacks::OnAddFriendFromAttented = [] NOT_YET_GIVES(OnAddFriendFromAttented, 0)
;
const CCallBack Callbacks::OnAlterTrackPlayerInfo = [] NOT_YET_GIVES(OnAlterTrackPlayerInfo, 0)
;
const CCallBack Callbacks::OnAgreeInviteJoinTeam = [] NOT_YET_GIVES(OnAgreeInviteJoinTeam, 0)
;
const CCallBack Callbacks::OnRefuseMarried = [] NOT_YET_GIVES(OnRefuseMarried, 0)
;
const CCallBack Callbacks::OnAgreeInviteTo = [] NOT_YET_GIVES(OnAgreeInviteTo, 0)
;
const CCallBack Callbacks::OnTeacherCall = [] NOT_YET_GIVES(OnTeacherCall, 0)
;
const CCallBack Callbacks::OnAgreeMarried = [] NOT_YET_GIVES(OnAgreeMarried, 0)
;
const CCallBack Callbacks::OnRefuseInviteJoinTeam = [] NOT_YET_GIVES(OnRefuseInviteJoinTeam, 0)
;
const CCallBack Callbacks::OnAgreeApplyJoinTeam = [] NOT_YET_GIVES(OnAgreeApplyJoinTeam, 0)
;
const CCallBack Callbacks::OnRefuseApplyJoinTeam = [] NOT_YET_GIVES(OnRefuseApplyJoinTeam, 0)
;
const CCallBack Callbacks::OnExitYes = [] NOT_YET_GIVES(OnExitYes, 0)
;
const CCallBack Callbacks::OnDismissYes = [] NOT_YET_GIVES(OnDismissYes, 0)
;
const CCallBack Callbacks::OnSetMoodYes = [] NOT_YET_GIVES(OnSetMoodYes, 0)
;
const CCallBack Callbacks::OnDelSomeoneInMyFriend = [] NOT_YET_GIVES(OnDelSomeoneInMyFriend, 0)
;
const CCallBack Callbacks::OnExpelOrBetray = [] NOT_YET_GIVES(OnExpelOrBetray, 0)
;
const CCallBack Callbacks::OnFriendTrackPlayer = [] NOT_YET_GIVES(OnFriendTrackPlayer, 0)
;
