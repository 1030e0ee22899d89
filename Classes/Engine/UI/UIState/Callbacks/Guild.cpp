// Answers about the guild.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnFindFaction = [] NOT_YET_GIVES(OnFindFaction, 0)
;
const CCallBack Callbacks::OnKickOutFactionMember = [] NOT_YET_GIVES(OnKickOutFactionMember, 0)
;
const CCallBack Callbacks::OnAgreeInviteGuild = [] NOT_YET_GIVES(OnAgreeInviteGuild, 0)
;
const CCallBack Callbacks::OnQuitFaction = [] NOT_YET_GIVES(OnQuitFaction, 0)
;
const CCallBack Callbacks::OnExpandGuild = [] NOT_YET_GIVES(OnExpandGuild, 0)
;
const CCallBack Callbacks::OnModifyNotice = [] NOT_YET_GIVES(OnModifyNotice, 0)
;
const CCallBack Callbacks::OnSealSatanCallNPC = [] NOT_YET_GIVES(OnSealSatanCallNPC, 0)
;
const CCallBack Callbacks::OnCallMember = [] NOT_YET_GIVES(OnCallMember, 0)
;
const CCallBack Callbacks::OnRefuseCall = [] NOT_YET_GIVES(OnRefuseCall, 0)
;
const CCallBack Callbacks::OnFactionNoticeYes = [] NOT_YET_GIVES(OnFactionNoticeYes, 0)
;
const CCallBack Callbacks::OnSetInNotice = [] NOT_YET_GIVES(OnSetInNotice, 0)
;
const CCallBack Callbacks::OnSetOutNotice = [] NOT_YET_GIVES(OnSetOutNotice, 0)
;
const CCallBack Callbacks::OnSearchFactionNotice = [] NOT_YET_GIVES(OnSearchFactionNotice, 0)
;
const CCallBack Callbacks::OnAddFactionMember = [] NOT_YET_GIVES(OnAddFactionMember, 0)
;
const CCallBack Callbacks::OnOpenAureole = [] NOT_YET_GIVES(OnOpenAureole, 0)
;
const CCallBack Callbacks::OnAddBurnIncenseTimes = [] NOT_YET_GIVES(OnAddBurnIncenseTimes, 0)
;
const CCallBack Callbacks::RequestSbkTaxing = [] NOT_YET_GIVES(RequestSbkTaxing, 0)
;
const CCallBack Callbacks::OnGuildCallPerson = [] NOT_YET_GIVES(OnGuildCallPerson, 0)
;
const CCallBack Callbacks::OnKickSomeoneOutTheGuild = [] NOT_YET_GIVES(OnKickSomeoneOutTheGuild, 0)
;
const CCallBack Callbacks::OnRaiseGuild = [] NOT_YET_GIVES(OnRaiseGuild, 0)
;
const CCallBack Callbacks::OnAgreeApplyUnion = [] NOT_YET_GIVES(OnAgreeApplyUnion, 0)
;
const CCallBack Callbacks::OnRefuseApplyUnion = [] NOT_YET_GIVES(OnRefuseApplyUnion, 0)
;
const CCallBack Callbacks::OnSendGuildDeclareWar = [] NOT_YET_GIVES(OnSendGuildDeclareWar, 0)
;
const CCallBack Callbacks::OnRemoveGuildRelationShip = [] NOT_YET_GIVES(OnRemoveGuildRelationShip, 0)
;
const CCallBack Callbacks::OnRaiseGuildBuilding = [] NOT_YET_GIVES(OnRaiseGuildBuilding, 0)
;
const CCallBack Callbacks::OnSetGuildLeader = [] NOT_YET_GIVES(OnSetGuildLeader, 0)
;
const CCallBack Callbacks::OnOpenFactionWelfare = [] NOT_YET_GIVES(OnOpenFactionWelfare, 0)
;
const CCallBack Callbacks::OnGuildHelp = [] NOT_YET_GIVES(OnGuildHelp, 0)
;
const CCallBack Callbacks::OnSetGuildPosition = [] NOT_YET_GIVES(OnSetGuildPosition, 0)
;
const CCallBack Callbacks::OnShowSbkAwardRate = [] NOT_YET_GIVES(OnShowSbkAwardRate, 0)
;
