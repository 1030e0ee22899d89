// Answers that send the hero somewhere, and about quests and fights.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnQuestBoot = [] NOT_YET_GIVES(OnQuestBoot, 0)
;
const CCallBack Callbacks::OnRemoveBuff = [] NOT_YET_GIVES(OnRemoveBuff, 0)
;
const CCallBack Callbacks::GotoMission = [] NOT_YET_GIVES(GotoMission, 0)
;
const CCallBack Callbacks::OnExitFuBen = [] NOT_YET_GIVES(OnExitFuBen, 0)
;
const CCallBack Callbacks::OnClear100PointRedName = [] NOT_YET_GIVES(OnClear100PointRedName, 0)
;
const CCallBack Callbacks::OnClearAllRedName = [] NOT_YET_GIVES(OnClearAllRedName, 0)
;
const CCallBack Callbacks::OnAttackShouWei = [] NOT_YET_GIVES(OnAttackShouWei, 0)
;
const CCallBack Callbacks::OnCancleAttackShouWei = [] NOT_YET_GIVES(OnCancleAttackShouWei, 0)
;
const CCallBack Callbacks::OnFlyToWC = [] NOT_YET_GIVES(OnFlyToWC, 0)
;
const CCallBack Callbacks::OnDigKuangNotice = [] NOT_YET_GIVES(OnDigKuangNotice, 0)
;
const CCallBack Callbacks::OnBuyHero = [] NOT_YET_GIVES(OnBuyHero, 0)
;
const CCallBack Callbacks::OnMoveToCircle = [] NOT_YET_GIVES(OnMoveToCircle, 0)
;
const CCallBack Callbacks::OnGiveupQuest = [] NOT_YET_GIVES(OnGiveupQuest, 0)
;
const CCallBack Callbacks::OnNPCTalk = [] NOT_YET_GIVES(OnNPCTalk, 0)
;
const CCallBack Callbacks::OnStartEscortBelle = [] NOT_YET_GIVES(OnStartEscortBelle, 0)
;
const CCallBack Callbacks::OnQuestRefreshResult = [] NOT_YET_GIVES(OnQuestRefreshResult, 0)
;
const CCallBack Callbacks::OnOpenHistory = [] NOT_YET_GIVES(OnOpenHistory, 0)
;
const CCallBack Callbacks::OnGoToReincarnation = [] NOT_YET_GIVES(OnGoToReincarnation, 0)
;
const CCallBack Callbacks::OnCombatPowerDecrease = [] NOT_YET_GIVES(OnCombatPowerDecrease, 0)
;
