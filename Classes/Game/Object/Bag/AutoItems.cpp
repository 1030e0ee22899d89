#include "AutoItems.h"

#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

struct LastUse {
    int left = 0, hp = 0, mp = 0;
    Waiting answer;
};
struct LastUses {
    struct Way {
        int64_t at = 0;               // milliseconds
        std::map<int, LastUse> items; // by template: he may drink for his life and his magic in turn
    };
    std::array<Way, 3> ways;
};
struct RagePills {
    Waiting answer;
    int left = 0;
};

// On a slow line all potions would go for the same wound: the next one is for what has been lost since.
bool IsOnItsWay(const LastUse& last, int tid, int hp, int mp)
{
    return last.answer && CObject_Bag::GetBagItemNumber(tid) == last.left && hp >= last.hp && mp >= last.mp;
}

} // namespace

const CObject_Item* FreeItem(int tid)
{
    for (const CObject_Item* item : ItemsOf(BAG_Main))
        if (item->tid == tid && !WhereOffered(item->id)) return item;
    return nullptr;
}

void AutomaticUseItem(AUTO_USE way, int tid, int seconds, int hp, int mp)
{
    auto& [at, items] = RoleData<LastUses>().ways[way];
    const CObject_Item* item = FreeItem(tid);
    if (!item || !GetHero() || GetMSTime() - at < seconds * 1'000ll) return;
    if (way == USE_Drink && GetHero()->GetHp() <= 0) return;
    if (IsOnItsWay(items[tid], tid, hp, mp)) return;
    EventManager()->SetGameEvent(REQUEST_UseItem, item->id, int(way == USE_ForCompanion));
    at = GetMSTime();
    items[tid] = {CObject_Bag::GetBagItemNumber(tid), hp, mp};
    items[tid].answer.Begin();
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
    EventManager()->SetGameEvent(REQUEST_UseItem, FreeItem(*pill)->id);
}
