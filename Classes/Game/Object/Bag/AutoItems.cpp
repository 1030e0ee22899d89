#include "AutoItems.h"

#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/Trade/TradeData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

struct LastUse {
    int64_t at = 0; // milliseconds
    int tid = 0, left = 0;
    int hp = 0, mp = 0;
    Waiting answer;
};
struct LastUses {
    std::array<LastUse, 3> ways;
};
struct RagePills {
    Waiting answer;
    int left = 0;
};

// On a slow line all potions would go for the same wound: the next one is for what he has lost since.
bool IsOnItsWay(const LastUse& last, int tid)
{
    return last.answer && tid == last.tid && CObject_Bag::GetBagItemNumber(tid) == last.left &&
           GetHero()->GetHp() >= last.hp && GetHero()->GetMp() >= last.mp;
}

// What stands on his stall or is offered in a trade stays there: the next one does as well.
const CObject_Item* FreeItem(int tid)
{
    const auto& offered = RoleData<TradeData>().mine.items;
    for (const CObject_Item* item : ItemsOf(BAG_Main))
        if (item->tid == tid && !IsOnStall(item->id) && std::ranges::count(offered, item->id) == 0) return item;
    return nullptr;
}

} // namespace

void AutomaticUseItem(AUTO_USE way, int tid, int seconds)
{
    auto& last = RoleData<LastUses>().ways;
    const CObject_Item* item = FreeItem(tid);
    if (!item || !GetHero() || GetMSTime() - last[way].at < seconds * 1'000ll) return;
    if (way == USE_Drink && GetHero()->GetHp() <= 0) return;
    if (way != USE_ForCompanion && IsOnItsWay(last[way], tid)) return;
    EventManager()->SetGameEvent(REQUEST_UseItem, item->GetID(), int(way == USE_ForCompanion));
    last[way] = {GetMSTime(), tid, CObject_Bag::GetBagItemNumber(tid), GetHero()->GetHp(), GetHero()->GetMp()};
    last[way].answer.Begin();
}

// The next one waits until the server has taken the last one.
void AutomaticUseAngerDan()
{
    constexpr int level = 30, pills[] = {702, 703, 704};
    auto& [answer, left] = RoleData<RagePills>();
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero || hero->GetHp() < 1 || hero->GetLevel() < level) return;
    const auto* pill = std::ranges::find_if(pills, FreeItem);
    if (pill == std::end(pills)) return;
    const int count = CObject_Bag::GetBagItemNumber(*pill);
    if (answer && count == left) return;
    answer.Begin();
    left = count;
    EventManager()->SetGameEvent(REQUEST_UseItem, FreeItem(*pill)->GetID());
}
