#include "AutoItems.h"

#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/TimeSystem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Trade/StallData.h"
#include "Game/Object/World/PlayerMySelf.h"

void AutomaticUseItem(AUTO_USE way, int tid, int seconds)
{
    static std::array<int64_t, 3> last;
    const CObject_Item* item = CObject_Item::CheckTheItemByTID(tid);
    if (!item || !GetHero() || GetMSTime() - last[way] < seconds * 1'000ll) return;
    if (way == USE_Drink && (GetHero()->GetHp() <= 0 || IsOnStall(item->id))) return;
    EventManager()->SetGameEvent(REQUEST_UseItem, item->GetID(), int(way == USE_ForCompanion));
    last[way] = GetMSTime();
}

// The next one waits until the server has taken the last one.
void AutomaticUseAngerDan()
{
    constexpr int level = 30, pills[] = {702, 703, 704};
    static Waiting answer;
    static int left;
    const CObject_PlayerMySelf* hero = GetHero();
    if (!hero || hero->GetHp() < 1 || hero->GetLevel() < level) return;
    const auto* pill = std::ranges::find_if(pills, [](int tid) { return CObject_Bag::GetBagItemNumber(tid) > 0; });
    const CObject_Item* item = pill != std::end(pills) ? CObject_Item::CheckTheItemByTID(*pill) : nullptr;
    if (!item || IsOnStall(item->id)) return;
    const int count = CObject_Bag::GetBagItemNumber(*pill);
    if (answer && count == left) return;
    answer.Begin();
    left = count;
    EventManager()->SetGameEvent(REQUEST_UseItem, item->GetID());
}
