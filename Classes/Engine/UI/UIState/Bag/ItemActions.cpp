#include "ItemActions.h"

#include "BagState.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/SpecialItem.h"
#include "Engine/UI/Callbacks.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Chat/ChatState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "EquipSelectState.h"
#include "Game/GameModule/Companion/ModGirl.h"
#include "Game/GameModule/Magic/ModDiamond.h"
#include "Game/Object/Bag/AutoItems.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Bag/ItemBatch.h"
#include "Game/Object/Chat/ChatSystem.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/ConsignMarket.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Stage/Log.h"

namespace {

constexpr NOTICE kNeedsLevel{151}, kNotNow{157}, kNoSale{126};
constexpr BOX kSellsFor{20011}, kSplits{20014};

// Something of its own happens, or nothing where nobody knows the callback.
void UseSpecially(const _DBC_ITEM_SPECIAL& special, int64_t id)
{
    if (RefusedOnCrossServer()) return;
    if (const CCallBack* use = G_UICallBackFunc(special.use)) (*use)(int(special.value), id, 0, 0);
}

void ShowSoulStones()
{
    Open(WND_RoleState, ROLE_SoulStones);
    CloseBag();
    Close(WND_StoneStore);
}

} // namespace

void UseItem(int64_t id)
{
    CloseTips();
    const CObject_Item* item = FindItem(id);
    if (!item) return;
    if (RoleData<ItemBatch>().left > 0) return Notice(NOTICE_BatchRuns);
    if (RefusedAsOffered(id)) return;
    const SMySelf me = MySelf();
    if (WholeLevel(me.level, me.circle) < item->GetNeedLevel()) return Notice(kNeedsLevel, item->GetNeedLevel());
    if (IsHunStone(item->GetType())) ShowSoulStones();
    if (item->GetType() == ITEM_MagicWeapon && !item->bound && !IsNoShowAgain(BOX_BindsMagicWeapon))
        return Ask(BOX_BindsMagicWeapon, {}, {id}, id);
    const auto* special = Row<_DBC_ITEM_SPECIAL>(item->tid);
    if (special && special->on > 0) return UseSpecially(*special, id);
    EventManager()->SetGameEvent(REQUEST_UseItem, id);
}

bool UseFirst(int tid)
{
    const CObject_Item* item = FreeItem(tid);
    if (!item) item = CheckTheItemByTID(tid); // he hears why not
    if (item) EventManager()->SetGameEvent(REQUEST_UseItem, item->id);
    return item;
}

void OnUseStone(int64_t stone)
{
    constexpr NOTICE notOnStall{209};
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    if (hero->HasState(STATE_Stall)) return Notice(notOnStall);
    const StonePlace& place = RoleData<StonePlace>();
    const int hole = GetDiamondSystem()->GetValidSlot(place.Owner(), place.slot);
    if (hole < 0) return SendSysTemMsg("已经没有多余的镶嵌孔，请卸载魂石后再镶嵌！");
    GetDiamondSystem()->Await(place.Owner(), place.slot, hole);
    ModDiamond()->Request_TakeOnDiamond(place.Owner(), place.slot, hole, stone, place.Character());
}

void TakeOffItem(int64_t id)
{
    CloseTips();
    const CObject_Item* item = FindItem(id);
    if (item && !RefusedAsOffered(id) && !RefusedWithoutRoom()) EventManager()->SetGameEvent(REQUEST_TakeOFF_Equip, id);
}

void ChangeEquip(int kind, int64_t worn)
{
    const SMySelf me = MySelf();
    if (GetHero())
        PickItem({PICK_Wear, kind, {me.circle, me.level, me.sex, me.job}, worn},
                 [](int64_t id) { EventManager()->SetGameEvent(REQUEST_UseItem, id); });
}

void ChangeHeroEquip(int hero, int kind, int64_t worn)
{
    if (const Hero_Obj* who = GetHeroSystem()->GetHero(hero))
        PickItem({PICK_Wear, kind, {who->circle, who->level, who->sex, who->job}, worn},
                 [hero](int64_t id) { ModGirl()->Request_TakeOnHeroEquip(hero, id); });
}

void SplitItem(int64_t id)
{
    CloseTips();
    const CObject_Item* item = FindItem(id);
    if (!item) return;
    if (GetRestOfTheBag() < 1) return Notice(NOTICE_NoRoom);
    if (RefusedAsOffered(id)) return;
    if (GetHero() && GetHero()->HasState(STATE_Stall)) return Notice(kNotNow);
    Ask(kSplits, {}, {id}, id);
}

void ConsignItem(int64_t id)
{
    const CObject_Item* item = FindItem(id);
    const int place = RoleData<ConsignMarket>().FreePlace();
    if (item && place > 0 && !RefusedAsOffered(id)) Open(WND_ConsignItemState, place - 1, id);
}

void DropItem(int64_t id)
{
    if (RefusedOnCrossServer()) return;
    CloseTips();
    const CObject_Item* item = FindItem(id);
    if (item && !RefusedAsOffered(id)) Ask(BOX_DropItem, {item->GetName()}, {id, item->count}, id);
}

void SellItem(int64_t id)
{
    const CObject_Item* item = FindItem(id);
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row) return;
    if (row->noSell == 1) return Notice(kNoSale);
    Ask(kSellsFor, {item->GetName(), int64_t(row->price) * item->count}, {id, item->count}, id);
}

bool RefusedWithoutRoom(int tid)
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
    const bool joins = row && row->merges > 1 && CheckTheItemByTID(tid);
    const bool refused = GetRestOfTheBag() == 0 && !joins && !IsHunStone(CObject_Item::GetItemType(tid));
    if (refused) Notice(NOTICE_NoRoom);
    return refused;
}

void ShowInChat(const std::string& link)
{
    CloseTips();
    if (link.empty()) return;
    ChatState()->OnSendEquipShow("{002【}" + link + "{002】}");
    Open(WND_ChatState);
}

void LogMissingItems()
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    for (int pos = 1; bag && pos <= bag->GetActiveNum(); ++pos)
        if (const int64_t id = bag->GetItemClientID(bag->GetBagBaseIndex() + pos); id > 0 && !FindItem(id))
            stage::Log::line("ErrorLog****: the bag not find the Item = %d  obj  please check !", int(id));
}
