#include "OpenServiceState.h"

#include "Engine/Base/Records/Event.h"
#include "Engine/UI/Callbacks.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/World/ObjectManager.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

bool Says(const CCallBack* function) { return function && (*function)(0, 0, 0, 0).Bool(); }

} // namespace

bool COpenServiceState::IsShowActiveButton(int activity)
{
    const auto* row = Row<_DBC_MORE_ACTIVE>(activity);
    if (!GetHero() || !row) return false;
    const auto isIt = [activity](const OpenServerCondition& condition) { return condition.activity == activity; };
    auto conditions = RoleData<EventHub>().conditions | std::views::filter(isIt);
    if (conditions.empty() || !std::ranges::all_of(conditions, &OpenServerCondition::isOpen)) return false;
    const CCallBack* shows = G_UICallBackFunc(row->shows);
    return !shows || Says(shows);
}

int COpenServiceState::GetActiveID(std::string_view waits)
{
    for (const auto& row : Rows<_DBC_MORE_ACTIVE>())
        if (row.waits == waits && IsShowActiveButton(row.id)) return row.id;
    return -1;
}

bool COpenServiceState::HasGetAward()
{
    return std::ranges::any_of(Rows<_DBC_MORE_ACTIVE>(), [](const _DBC_MORE_ACTIVE& row) {
        return Says(G_UICallBackFunc(row.waits)) && IsShowActiveButton(row.id);
    });
}
