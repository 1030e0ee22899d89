// Answers about activities, towers, rewards and what is sold.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnAddSaoDangTimes = [] NOT_YET_GIVES(OnAddSaoDangTimes, 0)
;
const CCallBack Callbacks::OnBeastOpenVIP = [] NOT_YET_GIVES(OnBeastOpenVIP, 0)
;
const CCallBack Callbacks::OnRequestImmPass = [] NOT_YET_GIVES(OnRequestImmPass, 0)
;
const CCallBack Callbacks::OnRefreshJingJi = [] NOT_YET_GIVES(OnRefreshJingJi, 0)
;
const CCallBack Callbacks::OnClearCD = [] NOT_YET_GIVES(OnClearCD, 0)
;
const CCallBack Callbacks::OnAddChallageTimes = [] NOT_YET_GIVES(OnAddChallageTimes, 0)
;
const CCallBack Callbacks::OnRenewTimePet = [] NOT_YET_GIVES(OnRenewTimePet, 0)
;
const CCallBack Callbacks::OnFreeHero = [] NOT_YET_GIVES(OnFreeHero, 0)
;
const CCallBack Callbacks::OnProOffLine = [] NOT_YET_GIVES(OnProOffLine, 0)
;
const CCallBack Callbacks::OnSecKillAchieve = [] NOT_YET_GIVES(OnSecKillAchieve, 0)
;
const CCallBack Callbacks::OnGetTenDaysAward = [] NOT_YET_GIVES(OnGetTenDaysAward, 0)
;
const CCallBack Callbacks::OnYBCallPartner = [] NOT_YET_GIVES(OnYBCallPartner, 0)
;
const CCallBack Callbacks::OnGoPay = [] NOT_YET_GIVES(OnGoPay, 0)
;
const CCallBack Callbacks::OnGoLuckWheel = [] NOT_YET_GIVES(OnGoLuckWheel, 0)
;
const CCallBack Callbacks::OnContinuePata2Challenge = [] NOT_YET_GIVES(OnContinuePata2Challenge, 0)
;
const CCallBack Callbacks::OnContinuePata2Practice = [] NOT_YET_GIVES(OnContinuePata2Practice, 0)
;
const CCallBack Callbacks::OnPataYuanBaoRefresh = [] NOT_YET_GIVES(OnPataYuanBaoRefresh, 0)
;
const CCallBack Callbacks::OnOpenRechargeUI = [] NOT_YET_GIVES(OnOpenRechargeUI, 0)
;
const CCallBack Callbacks::OnFastPKOver = [] NOT_YET_GIVES(OnFastPKOver, 0)
;
const CCallBack Callbacks::OnVIPNotice = [] NOT_YET_GIVES(OnVIPNotice, 0)
;
const CCallBack Callbacks::OnActiveFastFinish = [] NOT_YET_GIVES(OnActiveFastFinish, 0)
;
const CCallBack Callbacks::OnActiveGetMoreAward = [] NOT_YET_GIVES(OnActiveGetMoreAward, 0)
;
const CCallBack Callbacks::OnBossFastFinish = [] NOT_YET_GIVES(OnBossFastFinish, 0)
;
const CCallBack Callbacks::OnPetNotice = [] NOT_YET_GIVES(OnPetNotice, 0)
;
const CCallBack Callbacks::OnSkill_Upgrade_By_YB = [] NOT_YET_GIVES(OnSkill_Upgrade_By_YB, 0)
;
const CCallBack Callbacks::OnOpenEMail = [] NOT_YET_GIVES(OnOpenEMail, 0)
;
const CCallBack Callbacks::OnHeroCircleNotice = [] NOT_YET_GIVES(OnHeroCircleNotice, 0)
;
const CCallBack Callbacks::OnHeroChangeName = [] NOT_YET_GIVES(OnHeroChangeName, 0)
;
const CCallBack Callbacks::OnFindOfflineExp = [] NOT_YET_GIVES(OnFindOfflineExp, 0)
;
const CCallBack Callbacks::OnOneKeyUpRide = [] NOT_YET_GIVES(OnOneKeyUpRide, 0)
;
const CCallBack Callbacks::OnGetIngot = [] NOT_YET_GIVES(OnGetIngot, 0)
;
