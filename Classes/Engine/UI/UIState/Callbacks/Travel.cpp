// Answers that send the hero somewhere, and about quests and fights.
#include "Engine/Base/Records/Scene.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UIState/Bag/BagState.h"
#include "Engine/UI/UIState/Screen/MainTips.h"
#include "Engine/UI/UIState/Shop/VIPState.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr NOTICE kNoPoints{13};

// Wherever he stands; of several places, at the last one.
void FlyToNPC(int npc)
{
    const _DBC_MAP_NPC* place = nullptr;
    for (const auto& row : Rows<_DBC_MAP_NPC>())
        if (row.npc == npc) place = &row;
    if (place)
        CQuestObj::Quest_FlyTo(
            {.scene = place->id / kMapRows, .tile = {place->x, place->y}, .name = place->name, .quest = 0});
}

} // namespace

const CCallBack Callbacks::OnQuestBoot = [](int id) {
    if (const CQuestObj* quest = CQuestObj::GetQuest(id)) CQuestObj::Quest_FlyTo(quest->NextWay());
};
const CCallBack Callbacks::OnRemoveBuff = [](int buff) { ModPlayer()->Request_RemoveBuff(buff); };
const CCallBack Callbacks::GotoMission = [] {};
const CCallBack Callbacks::OnExitFuBen = [](int answer) { ModPlayer()->Request_Delete_SingWnd(answer); };
const CCallBack Callbacks::OnClear100PointRedName = [](int points) {
    if (GetHero() && GetHero()->GetPKValue() != points) return GetVIPState()->OnClear(); // another price
    points > 0 ? void(ModPlayer()->Request_ClearRedName(points)) : void(Notice(kNoPoints));
};
const CCallBack Callbacks::OnClearAllRedName = [] {};
const CCallBack Callbacks::OnAttackShouWei = [](int target) {
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero || hero->HasState(STATE_CantFight)) return;
    hero->m_nConfirmedGuard = target;
    hero->SetTargetID(target);
    hero->SetAutoAttack(true);
};
const CCallBack Callbacks::OnCancleAttackShouWei = [](int target) {
    CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    if (const CObject* guard = CObjectManager::GetMe()->FindObject(target)) hero->m_AI.LeaveAlone(*guard, true);
    hero->m_nConfirmedGuard = -1;
    if (hero->GetTargetID() != target) return; // he has turned to somebody else
    hero->SetTargetID(-1);
    hero->SetAutoAttack(false);
};
const CCallBack Callbacks::OnFlyToWC = [](int scene, int at) { // the lower half is x
    const tagPOINT tile{at & 0xFFFF, int(uint32_t(at) >> 16)};
    CQuestObj::Quest_FlyTo({.scene = scene, .tile = tile, .quest = 0}, 0);
};
const CCallBack Callbacks::OnDigKuangNotice = [] { FlyToNPC(10000020); };
const CCallBack Callbacks::OnBuyHero = [] {
    Close(WND_RoleState);
    FlyToNPC(10000108);
};
const CCallBack Callbacks::OnMoveToCircle = [] {
    for (const WND window : {WND_MagicWeapon, WND_EquipStrong}) Close(window);
    CloseBag();
    FlyToNPC(10000083);
};
const CCallBack Callbacks::OnGiveupQuest = [](int quest) { ModQuest()->Response_GiveUpQuest(quest); };
const CCallBack Callbacks::OnNPCTalk = [](int, int64_t npc, const std::string& answer) {
    ModPlayer()->RequestNPCTalk(npc, answer);
};
const CCallBack Callbacks::OnStartEscortBelle = [] { ModQuest()->Request_StartAdvDart(false); };
const CCallBack Callbacks::OnQuestRefreshResult = [](const std::string& answer) {
    ModQuest()->Request_RefreshQuestResult(answer);
};
const CCallBack Callbacks::OnOpenHistory = [] { OnHistory(); };
const CCallBack Callbacks::OnGoToReincarnation = [](int scene, int x, int y, const std::string& name) {
    CQuestObj::Quest_FlyTo({scene, {x, y}, name, 0}, 0);
};
const CCallBack Callbacks::OnCombatPowerDecrease = [] { OnClickSports(); };
