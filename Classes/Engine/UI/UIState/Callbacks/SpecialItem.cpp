// What using an item leads to, where it isn't simply used up.
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Job.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/BagState.h"
#include "Engine/UI/UIState/Forging/MaterialsNotice.h"
#include "Engine/UI/UIState/Magic/MagicBeadPage.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr NOTICE kNoUseHere{152}, kNoGuild{153}, kHasGuild{154}, kEggLevel{155};
constexpr BOX kCostsIngots{20148};

// Where the item is spent, with the window's page.
template <class... S> void GoTo(WND window, const S&... subject)
{
    Open(window, subject...);
    CloseBag();
}

// Who has no guild, or has one already, hears why nothing opens.
void GoToGuild(bool own, NOTICE otherwise, WND window, int page)
{
    const CObject_PlayerMySelf* hero = GetHero();
    (hero && hero->GetGuildID() > 0) == own ? GoTo(window, page) : void(Notice(otherwise));
}

void Use(int64_t item) { EventManager()->SetGameEvent(REQUEST_UseItem, item); }

// Uses one of the template. Without one, the window of missing materials offers it, and goes on from there.
template <class... S> bool UseCard(int card, int operation, const S&... subject)
{
    const CObject_Item* item = CheckTheItemByTID(card);
    if (item)
        Use(item->id);
    else
        Open(WND_MaterialsNotice, card, operation, subject...);
    return item;
}

} // namespace

const CCallBack Callbacks::OnDigChuTou = [] {
    struct Tool {
        int item, above; // the level that it needs
    };
    static constexpr Tool kTools[] = {{325, 49}, {326, 39}, {327, 39}, {727, 39}, {728, 44}};
    if (!GetHero()) return;
    const SMySelf me = MySelf();
    for (const auto& [tool, above] : kTools) {
        const CObject_Item* item = CheckTheItemByTID(tool);
        if (item && WholeLevel(me.level, me.circle) > above) return Use(item->id);
    }
};
const CCallBack Callbacks::OnUseExpCardNPCTalk = [](int card, int64_t npc, const std::string& answer) {
    if (UseCard(card, FINISH_Talk, npc, answer)) ModPlayer()->RequestNPCTalk(npc, answer);
};
const CCallBack Callbacks::OnUseExpCardStartEscortBelle = [](int card) {
    if (UseCard(card, FINISH_Escort)) ModQuest()->Request_StartAdvDart(false);
};
const CCallBack Callbacks::OnOpenRide = [] { Open(WND_RoleState, ROLE_Ride); };
const CCallBack Callbacks::OnOpenComposeSoulStone = [] { Open(WND_EquipForgingExState, int(MAKE_Stone)); };
const CCallBack Callbacks::OnUseMagicWeapon = [](int64_t item) { Use(item); };
const CCallBack Callbacks::OnSpecialItemChangeName = [](int, int64_t item) { Open(WND_ChangeName, item); };
const CCallBack Callbacks::OnSpecialItemLanRen = [] { GoTo(WND_SecondActivity); };
const CCallBack Callbacks::OnSpecialItemStrongCard = [](int kind) { GoTo(WND_EquipHighStrong, kind); };
const CCallBack Callbacks::OnSpecialItemRideUpgrade = [] { GoTo(WND_RoleState, ROLE_Ride); };
const CCallBack Callbacks::OnSpecialItemBanLanShi = [] { // it is recycled
    GoTo(WND_MagicGeneralState, 1);
    CMainState::SetMode(HUD_Fight);
};
const CCallBack Callbacks::OnSpecialItemMoJingShi = [] { Notice(kNoUseHere); };
const CCallBack Callbacks::OnSpecialItemLingZhu = [] { GoTo(WND_EquipForgingExState, int(MAKE_Upgrade)); };
const CCallBack Callbacks::OnSpecialItemStrongMaterial = [] { GoTo(WND_EquipForgingExState, int(MAKE_Strengthen)); };
const CCallBack Callbacks::OnSpecialItemIdentifyMaterial = [] { GoTo(WND_EquipForgingExState, int(MAKE_Identify)); };
const CCallBack Callbacks::OnSpecialItemComposeEquip = [] { GoTo(WND_MagicWeapon, int(MAGIC_Make)); };
const CCallBack Callbacks::OnSpecialItemPatch = [] { GoTo(WND_EquipForgingExState, int(MAKE_Material)); };
const CCallBack Callbacks::OnSpecialItemComposeWing = [] { GoTo(WND_EquipForgingExState, int(MAKE_Wings)); };
const CCallBack Callbacks::OnSpecialItemAttrMove = [] { GoTo(WND_EquipForgingExState, int(MAKE_MoveSpecial)); };
const CCallBack Callbacks::OnSpecialItemAttrClear = [] { GoTo(WND_EquipForgingExState, int(MAKE_ClearSpecial)); };
const CCallBack Callbacks::OnSpecialItemEuqipUpgrade = [] { GoTo(WND_EquipForgingExState, int(MAKE_Circle)); };
const CCallBack Callbacks::OnSpecialItemTrackCard = [] { GoTo(WND_FriendState); };
const CCallBack Callbacks::OnSpecialItemJingYanDan = [] { GoTo(WND_OnlineState, 1); };
const CCallBack Callbacks::OnSpecialItemGuildCallCard = [] { GoToGuild(true, kNoGuild, WND_FactionDetailState, 3); };
const CCallBack Callbacks::OnSpecialItemGuildCreate = [] { GoToGuild(false, kHasGuild, WND_FactionState, 0); };
const CCallBack Callbacks::OnSpecialItemGuildAttack = [] { GoToGuild(true, kNoGuild, WND_FactionDetailState, 1); };
const CCallBack Callbacks::OnSpecialItemHero = [] { GoTo(WND_RoleState, ROLE_Companions); };
const CCallBack Callbacks::OnSpecialItemGolEgg = [](int least) {
    constexpr int kUsualLevel = 36;
    if (!GetHero()) return;
    const SMySelf me = MySelf();
    const bool may = me.circle > 0 || me.level >= (least > 0 ? least : kUsualLevel);
    may ? GoTo(WND_OpenGoldEggsState) : void(Notice(kEggLevel));
};
const CCallBack Callbacks::OnSpecialItemNeedInGot = [](int ingots, int64_t id) {
    const CObject_Item* item = GetHero() ? FindItem(id) : nullptr;
    if (item) Ask(kCostsIngots, {item->GetName(), ingots}, {id}, id);
};
const CCallBack Callbacks::OnSpecialItemUseItem = [](int64_t first, int64_t second) { Use(second ? second : first); };
const CCallBack Callbacks::OnSpecialItemTreasureBox = [](int, int64_t box) { Open(WND_TreasureBoxState, box); };
const CCallBack Callbacks::OnSpecialItemMagicWeapon = [] { GoTo(WND_MagicWeapon, 0); };
