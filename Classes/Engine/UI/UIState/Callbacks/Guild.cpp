// Answers about the guild.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnFindFaction = NOT_YET_CALL(OnFindFaction);
const CCallBack Callbacks::OnKickOutFactionMember = NOT_YET_CALL(OnKickOutFactionMember);
const CCallBack Callbacks::OnAgreeInviteGuild = NOT_YET_CALL(OnAgreeInviteGuild);
const CCallBack Callbacks::OnQuitFaction = NOT_YET_CALL(OnQuitFaction);
const CCallBack Callbacks::OnExpandGuild = NOT_YET_CALL(OnExpandGuild);
const CCallBack Callbacks::OnModifyNotice = NOT_YET_CALL(OnModifyNotice);
const CCallBack Callbacks::OnSealSatanCallNPC = NOT_YET_CALL(OnSealSatanCallNPC);
const CCallBack Callbacks::OnCallMember = NOT_YET_CALL(OnCallMember);
const CCallBack Callbacks::OnRefuseCall = NOT_YET_CALL(OnRefuseCall);
const CCallBack Callbacks::OnFactionNoticeYes = NOT_YET_CALL(OnFactionNoticeYes);
const CCallBack Callbacks::OnSetInNotice = NOT_YET_CALL(OnSetInNotice);
const CCallBack Callbacks::OnSetOutNotice = NOT_YET_CALL(OnSetOutNotice);
const CCallBack Callbacks::OnSearchFactionNotice = NOT_YET_CALL(OnSearchFactionNotice);
const CCallBack Callbacks::OnAddFactionMember = NOT_YET_CALL(OnAddFactionMember);
const CCallBack Callbacks::OnOpenAureole = NOT_YET_CALL(OnOpenAureole);
const CCallBack Callbacks::OnAddBurnIncenseTimes = NOT_YET_CALL(OnAddBurnIncenseTimes);
const CCallBack Callbacks::RequestSbkTaxing = NOT_YET_CALL(RequestSbkTaxing);
const CCallBack Callbacks::OnGuildCallPerson = NOT_YET_CALL(OnGuildCallPerson);
const CCallBack Callbacks::OnKickSomeoneOutTheGuild = NOT_YET_CALL(OnKickSomeoneOutTheGuild);
const CCallBack Callbacks::OnRaiseGuild = NOT_YET_CALL(OnRaiseGuild);
const CCallBack Callbacks::OnAgreeApplyUnion = NOT_YET_CALL(OnAgreeApplyUnion);
const CCallBack Callbacks::OnRefuseApplyUnion = NOT_YET_CALL(OnRefuseApplyUnion);
const CCallBack Callbacks::OnSendGuildDeclareWar = NOT_YET_CALL(OnSendGuildDeclareWar);
const CCallBack Callbacks::OnRemoveGuildRelationShip = NOT_YET_CALL(OnRemoveGuildRelationShip);
const CCallBack Callbacks::OnRaiseGuildBuilding = NOT_YET_CALL(OnRaiseGuildBuilding);
const CCallBack Callbacks::OnSetGuildLeader = NOT_YET_CALL(OnSetGuildLeader);
const CCallBack Callbacks::OnOpenFactionWelfare = NOT_YET_CALL(OnOpenFactionWelfare);
const CCallBack Callbacks::OnGuildHelp = NOT_YET_CALL(OnGuildHelp);
const CCallBack Callbacks::OnSetGuildPosition = NOT_YET_CALL(OnSetGuildPosition);
const CCallBack Callbacks::OnShowSbkAwardRate = NOT_YET_CALL(OnShowSbkAwardRate);
