// Answers about activities, towers, rewards and what is sold.
#include "Engine/Base/GameEventMannager.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UIState/Bag/BagState.h"
#include "Engine/UI/UIState/Companion/HeroChangeLife.h"
#include "Engine/UI/UIState/Reward/FeedBackActivityState.h"
#include "Engine/UI/UIState/Skill/SkillState.h"
#include "Engine/UI/UIState/Tower/Pata2PKState.h"
#include "Engine/UI/UIState/Tower/Pata2State.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/GameModule/ModActive.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/Ride/ModPet.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/Screen/AwardTips.h"
#include "Game/Object/Tower/PlayerRecords.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

void Remember(REMEMBER_SELECT choice, bool on) { RoleData<CRememberSelect>().Remember(choice, on); }

} // namespace

const CCallBack Callbacks::OnAddSaoDangTimes = [] { ModActive()->Request_Pata(PATA_BuyTimes, 1); };
const CCallBack Callbacks::OnBeastOpenVIP = [] { Open(WND_VIPState); };
const CCallBack Callbacks::OnRequestImmPass = [] { // the server refuses him if he has too few
    if (!GetHero()) return;
    const int64_t cost = int64_t(GetMsgBoxPrice(BOX_FinishSweep)) * RoleData<CSaoDangData>().times;
    const int64_t has = Balance(MONEY_Ingot);
    if (has < cost && Balance(MONEY_BindIngot) < cost) Ask(BOX_TooFewIngots, {cost - has});
    ModActive()->Request_Pata(PATA_FinishSweep);
};
const CCallBack Callbacks::OnRefreshJingJi = [](int kind) { ModActive()->Request_SendRefreshCombatPower(kind); };
const CCallBack Callbacks::OnClearCD = [] { ModActive()->Request_OnClearCD(); };
const CCallBack Callbacks::OnAddChallageTimes = [] { ModActive()->Request_SendAddChallageTimes(); };
const CCallBack Callbacks::OnRenewTimePet = [](int ride) { ModPet()->Request_RenewTimeRide(ride); };
const CCallBack Callbacks::OnFreeHero = [](int hero) { ModGirl()->Request_DeleteHero(hero); };
const CCallBack Callbacks::OnProOffLine = [](int64_t id, int kind, int single) {
    constexpr int kArena = 20, kVip = 47;
    if (kind == kArena)
        ModActive()->Request_MyCombatAward();
    else if (kind == kVip)
        ModPlayer()->Request_VIPWelfare();
    else if (single)
        EventManager()->SetGameEvent(REQUEST_ProOffLineMsg, id);
    else
        EventManager()->SetGameEvent(REQUEST_ProOffLineMsgType, kind);
    DealetFirstAward();
};
const CCallBack Callbacks::OnSecKillAchieve = [](int entry) { ModActive()->Request_SecKillAchieve(entry); };
const CCallBack Callbacks::OnGetTenDaysAward = [](int entry) { ModActive()->Request_GetTenDaysAward(entry); };
const CCallBack Callbacks::OnYBCallPartner = [](int partner, Answer<bool> ticked) {
    RoleData<CPata2Data>().callsUnasked = ticked;
    if (partner >= 0) ModPet()->Request_CallPartner(partner);
};
const CCallBack Callbacks::OnGoPay = [] { Open(WND_INFOState); };
const CCallBack Callbacks::OnGoLuckWheel = [](int times, int64_t cost) {
    if (times >= 0) DrawLots(times, cost);
};
const CCallBack Callbacks::OnContinuePata2Challenge = [](int floor, Answer<bool> ticked) {
    Pata2State()->Challenge(floor, true);
    Remember(REMEMBER_Pata2Challenge, ticked);
};
const CCallBack Callbacks::OnContinuePata2Practice = [](Answer<bool> ticked) {
    ModActive()->Request_Pata2(PATA2_Sweep, 1);
    Remember(REMEMBER_Pata2Practice, ticked);
};
const CCallBack Callbacks::OnPataYuanBaoRefresh = [](int price) { Pata2State()->Refresh(price); };
const CCallBack Callbacks::OnOpenRechargeUI = [] { Open(WND_INFOState); };
const CCallBack Callbacks::OnFastPKOver = [] { Pata2PKState()->RequestFastPKOver(true); };
const CCallBack Callbacks::OnVIPNotice = [] {
    CloseBag();
    for (const WND window : {WND_WarehouseState, WND_BagShop}) // and what stands beside them; a trade goes on
        if (IsShowing(window)) UIManager()->GetState(window)->OnClose();
    Open(WND_VIPState);
};
const CCallBack Callbacks::OnActiveFastFinish = [] {};
const CCallBack Callbacks::OnActiveGetMoreAward = [] {};
const CCallBack Callbacks::OnBossFastFinish = [](int activity, int times, const std::string& name) {
    if (activity > 0 && times > 0) ModActive()->Request_FastFinishActive(activity, times, name);
};
const CCallBack Callbacks::OnPetNotice = [] { ModPet()->Request_UpdateLevelPet(); };
const CCallBack Callbacks::OnSkill_Upgrade_By_YB = [](int skill) { SkillState()->RaiseForIngots(skill); };
const CCallBack Callbacks::OnOpenEMail = [] { Open(WND_EMailState); };
const CCallBack Callbacks::OnHeroCircleNotice = [](int hero, int givenUp) { HeroChangeLife()->Begin(hero, givenUp); };
const CCallBack Callbacks::OnHeroChangeName = [](int hero, const Answer<std::string>& name) {
    if (hero > 0 && !name.value.empty()) ModGirl()->Request_ChangeHeroName(hero, name);
};
const CCallBack Callbacks::OnFindOfflineExp = [](int choice, Answer<bool> ticked) {
    EventManager()->SetGameEvent(REQUEST_GetOutLineExp, choice, int(ticked));
};
const CCallBack Callbacks::OnOneKeyUpRide = [] { ModPet()->Request_UpdateRidePet(3); };
const CCallBack Callbacks::OnGetIngot = [] { Open(WND_INFOState); };
