// Answers about activities, towers, rewards and what is sold.
#include "Engine/UI/UIState/Callbacks.h"
#include "NotYet.h"

const CCallBack Callbacks::OnAddSaoDangTimes = NOT_YET_CALL(OnAddSaoDangTimes);
const CCallBack Callbacks::OnBeastOpenVIP = NOT_YET_CALL(OnBeastOpenVIP);
const CCallBack Callbacks::OnRequestImmPass = NOT_YET_CALL(OnRequestImmPass);
const CCallBack Callbacks::OnRefreshJingJi = NOT_YET_CALL(OnRefreshJingJi);
const CCallBack Callbacks::OnClearCD = NOT_YET_CALL(OnClearCD);
const CCallBack Callbacks::OnAddChallageTimes = NOT_YET_CALL(OnAddChallageTimes);
const CCallBack Callbacks::OnRenewTimePet = NOT_YET_CALL(OnRenewTimePet);
const CCallBack Callbacks::OnFreeHero = NOT_YET_CALL(OnFreeHero);
const CCallBack Callbacks::OnProOffLine = NOT_YET_CALL(OnProOffLine);
const CCallBack Callbacks::OnSecKillAchieve = NOT_YET_CALL(OnSecKillAchieve);
const CCallBack Callbacks::OnGetTenDaysAward = NOT_YET_CALL(OnGetTenDaysAward);
const CCallBack Callbacks::OnYBCallPartner = NOT_YET_CALL(OnYBCallPartner);
const CCallBack Callbacks::OnGoPay = NOT_YET_CALL(OnGoPay);
const CCallBack Callbacks::OnGoLuckWheel = NOT_YET_CALL(OnGoLuckWheel);
const CCallBack Callbacks::OnContinuePata2Challenge = NOT_YET_CALL(OnContinuePata2Challenge);
const CCallBack Callbacks::OnContinuePata2Practice = NOT_YET_CALL(OnContinuePata2Practice);
const CCallBack Callbacks::OnPataYuanBaoRefresh = NOT_YET_CALL(OnPataYuanBaoRefresh);
const CCallBack Callbacks::OnOpenRechargeUI = NOT_YET_CALL(OnOpenRechargeUI);
const CCallBack Callbacks::OnFastPKOver = NOT_YET_CALL(OnFastPKOver);
const CCallBack Callbacks::OnVIPNotice = NOT_YET_CALL(OnVIPNotice);
const CCallBack Callbacks::OnActiveFastFinish = NOT_YET_CALL(OnActiveFastFinish);
const CCallBack Callbacks::OnActiveGetMoreAward = NOT_YET_CALL(OnActiveGetMoreAward);
const CCallBack Callbacks::OnBossFastFinish = NOT_YET_CALL(OnBossFastFinish);
const CCallBack Callbacks::OnPetNotice = NOT_YET_CALL(OnPetNotice);
const CCallBack Callbacks::OnSkill_Upgrade_By_YB = NOT_YET_CALL(OnSkill_Upgrade_By_YB);
const CCallBack Callbacks::OnOpenEMail = NOT_YET_CALL(OnOpenEMail);
const CCallBack Callbacks::OnHeroCircleNotice = NOT_YET_CALL(OnHeroCircleNotice);
const CCallBack Callbacks::OnHeroChangeName = NOT_YET_CALL(OnHeroChangeName);
const CCallBack Callbacks::OnFindOfflineExp = NOT_YET_CALL(OnFindOfflineExp);
const CCallBack Callbacks::OnOneKeyUpRide = NOT_YET_CALL(OnOneKeyUpRide);
const CCallBack Callbacks::OnGetIngot = NOT_YET_CALL(OnGetIngot);
