// Answers that send the hero somewhere, and about quests and fights.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnQuestBoot = NOT_YET_CALL(OnQuestBoot);
const CCallBack Callbacks::OnRemoveBuff = NOT_YET_CALL(OnRemoveBuff);
const CCallBack Callbacks::GotoMission = NOT_YET_CALL(GotoMission);
const CCallBack Callbacks::OnExitFuBen = NOT_YET_CALL(OnExitFuBen);
const CCallBack Callbacks::OnClear100PointRedName = NOT_YET_CALL(OnClear100PointRedName);
const CCallBack Callbacks::OnClearAllRedName = NOT_YET_CALL(OnClearAllRedName);
const CCallBack Callbacks::OnAttackShouWei = NOT_YET_CALL(OnAttackShouWei);
const CCallBack Callbacks::OnCancleAttackShouWei = NOT_YET_CALL(OnCancleAttackShouWei);
const CCallBack Callbacks::OnFlyToWC = NOT_YET_CALL(OnFlyToWC);
const CCallBack Callbacks::OnDigKuangNotice = NOT_YET_CALL(OnDigKuangNotice);
const CCallBack Callbacks::OnBuyHero = NOT_YET_CALL(OnBuyHero);
const CCallBack Callbacks::OnMoveToCircle = NOT_YET_CALL(OnMoveToCircle);
const CCallBack Callbacks::OnGiveupQuest = NOT_YET_CALL(OnGiveupQuest);
const CCallBack Callbacks::OnNPCTalk = NOT_YET_CALL(OnNPCTalk);
const CCallBack Callbacks::OnStartEscortBelle = NOT_YET_CALL(OnStartEscortBelle);
const CCallBack Callbacks::OnQuestRefreshResult = NOT_YET_CALL(OnQuestRefreshResult);
const CCallBack Callbacks::OnOpenHistory = NOT_YET_CALL(OnOpenHistory);
const CCallBack Callbacks::OnGoToReincarnation = NOT_YET_CALL(OnGoToReincarnation);
const CCallBack Callbacks::OnCombatPowerDecrease = NOT_YET_CALL(OnCombatPowerDecrease);
