#include "NewItems.h"

#include "Engine/Base/Records/Award.h"
#include "Engine/Base/Records/Skill.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

int ScoreAt(int pos, int ofNothing)
{
    const CObject_Item* worn = CObject_Bag::GetBag(BAG_Equipment)->GetItemByUIPos(pos);
    return worn ? worn->score : ofNothing;
}

// Of two places the weaker one.
int WornScore(int kind, int ofNothing)
{
    return std::ranges::min(SlotsOf(kind) | std::views::transform([=](int pos) { return ScoreAt(pos, ofNothing); }));
}

bool CanWear(const CObject_Item& item) { return IsEquipProp(item.GetType()) && IsCanUseProp(item.id); }

bool IsWorthOffering(const CObject_Item& item)
{
    if (IsSkillBook(item.tid)) {
        const auto* book = Row<_DBC_SKILL_BOOK>(item.tid);
        return book && IsCanUseProp(item.id) && !GetHero()->GetSkillManager().IsLearn(book->skill);
    }
    const int kind = item.GetType();
    return CanWear(item) && item.score > WornScore(kind, SlotsOf(kind).size() > 1 ? 0 : -1);
}

int64_t GetNewManGift(int level)
{
    for (const auto& gift : Rows<_DBC_NOOB_GIFT>()) {
        const CObject_Item* item = CheckTheItemByTID(gift.item);
        if (item && level >= gift.level) return item->id;
    }
    return -1;
}

} // namespace

void OfferNewItem(const CObject_Item& item)
{
    auto& offered = RoleData<NewItems>();
    if (std::ranges::count(offered.ids, item.id) > 0) return;
    if (!IsWorthOffering(item)) return;
    offered.cameNow = true;
    offered.ids.push_back(item.id);
    NGuideMgr()->CreateOtherGuide(GUIDE_NewItem, WND_NewItemBox);
}

void OfferWhatFits()
{
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero) return;
    auto& offered = RoleData<NewItems>();
    if (hero->GetCircle() == 0) {
        offered.gift = GetNewManGift(hero->GetLevel());
        if (offered.gift > 0) NGuideMgr()->CreateOtherGuide(GUIDE_NewManGift, WND_NoobGiftState);
    }
    offered.ids.clear();
    for (const CObject_Item* item : ItemsOf(BAG_Main))
        if (CanWear(*item) && item->score > ScoreAt(CObject_Bag::GetEquipBagUIPosByType(item->GetType(), 0), -1))
            offered.ids.push_back(item->id);
    if (offered.ids.empty()) return;
    offered.cameNow = false;
    NGuideMgr()->CreateOtherGuide(GUIDE_NewItem, WND_NewItemBox);
}

// By now he may wear something better.
std::vector<CObject_Item*> NewItemsLeft()
{
    std::vector<CObject_Item*> items;
    std::erase_if(RoleData<NewItems>().ids, [&](int64_t id) {
        CObject_Item* item = CObject_Bag::GetItemByBagType(id, BAG_Main);
        const bool helps = item && IsWorthOffering(*item);
        if (helps) items.push_back(item);
        return !helps;
    });
    return items;
}

int GetUpPower(const CObject_Item& item) { return CanWear(item) ? item.score - WornScore(item.GetType(), 0) : -1; }
