// Answers about what lies in the bag and what he wears.
#include "Game/Object/Bag/Bag.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/BagState.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Forging/MaterialsNotice.h"
#include "Engine/UI/UIState/Magic/MagicWeapon.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Magic/Mod_MagicItem.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/ItemMarks.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Item/ItemArrival.h"
#include "Game/Object/Item/KnownItems.h"

namespace {

void ChangeMagicWeapon(int64_t weapon)
{
    constexpr NOTICE hasGone{90};
    if (!FindItem(weapon)) return Notice(hasGone);
    ModItem()->Request_OperateEquip({{0, weapon}}, FORGING_ChangeMagicWeapon, {});
}

void Sell(int64_t item) { EventManager()->SetGameEvent(REQUEST_SellItemToNPC, item); }

void Insure(int64_t item, int times)
{
    if (item >= 0) EventManager()->SetGameEvent(REQUEST_EquipInsure, item, times);
}

void ChooseForQuickSale(int64_t id)
{
    if (!FindItem(id)) return;
    RoleData<ItemMarks>().forSale.insert(id);
    TellItemsChanged();
}

} // namespace

const CCallBack Callbacks::OnGiveUpItem = [](int64_t id, int count) {
    const CObject_Item* item = FindItem(id);
    if (item && item->count != count) return DropItem(id); // more has come meanwhile, or he has used some
    EventManager()->SetGameEvent(REQUEST_DropItem, id);
};
const CCallBack Callbacks::OnActive_BagGird = [](int cells, int last) { BagState()->BuyCells(cells, last); };
const CCallBack Callbacks::OnSellItem = [](int64_t id, int count) {
    constexpr int kSells = 2;
    const CObject_Item* item = FindItem(id);
    if (!item) return;
    if (item->count != count) return SellItem(id); // more has come meanwhile, or he has used some
    if (item->GetNeedLevel() < GetParamByType(PARAM_ValuableLevel) || IsNoShowAgain(BOX_SellsValuable)) return Sell(id);
    Ask(BOX_SellsValuable, {}, {kSells, id}, id);
};
const CCallBack Callbacks::OnSplitItem = [](int64_t item, const Answer<std::string>& typed) {
    const int count = ToInt(typed.value);
    if (count > 0) EventManager()->SetGameEvent(REQUEST_SplitItem, item, count);
};
const CCallBack Callbacks::OnZhengLiBeiBao = [] { Open(WND_TreasureHouseState); };
const CCallBack Callbacks::OnBagNotice = [] {
    constexpr int kTwoPages = 84, kAllPages = 196; // cells that are open
    const CObject_Bag* bag = CObject_Bag::GetBag(BAG_Main);
    const int open = bag ? bag->GetActiveNum() : INT_MAX;
    OpenBag(open > kAllPages ? 0 : open <= kTwoPages ? 3 : 4);
};
const CCallBack Callbacks::OnEquipOpNotice = [] { MaterialsNotice()->Finish(); };
const CCallBack Callbacks::OnFixEquipNotice = [] { EventManager()->SetGameEvent(REQUEST_OneKeyReEquip); };
const CCallBack Callbacks::OnEquipInSure1 = [](int64_t item) { Insure(item, 1); };
const CCallBack Callbacks::OnEquipInSure10 = [](int64_t item) { Insure(item, 10); };
const CCallBack Callbacks::OnSellItemNotice = [](int kind, int64_t item) {
    constexpr int kQuickSale = 1;
    kind == kQuickSale ? ChooseForQuickSale(item) : Sell(item);
};
const CCallBack Callbacks::OnEquipDestroyNotice = [](int code, int64_t to, int64_t from, int ingots) {
    constexpr int payMode = 2;
    if (code == FORGING_ChangeMagicWeapon) return ChangeMagicWeapon(to);
    if (!FindItem(to) || !FindItem(from)) return Notice(NOTICE_Incomplete);
    ModItem()->Request_OperateEquip({{0, to}, {0, from}}, code, {ingots, payMode});
};
const CCallBack Callbacks::OnDeleteBead = [](int64_t bead) { ModMagicItem()->Request_DeletMagicBead(bead); };
const CCallBack Callbacks::OnUseBindIngot = [] {}; // what is bound is taken first, unasked
const CCallBack Callbacks::OnUseBindMaterial = [] { MagicWeapon()->InsureUseBindMaterial(); };
const CCallBack Callbacks::OnRemoveBind = [](int64_t item) { ModItem()->Request_RemoveBind(item); };
const CCallBack Callbacks::OnStoneCompose = [](int stone) {
    ModItem()->Request_OperateEquip({}, FORGING_Stone, {stone, 0, 0, 0});
};
