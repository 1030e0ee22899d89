#include "BagUse.h"

#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Bag.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Bag/ItemBatch.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/Trade/StallData.h"
#include "ItemActions.h"

constexpr int kPause = 300; // milliseconds between two requests

void CBagUse::registerAllCallFunc() { Bind({{Every(50), &CBagUse::Step}, {UI_HIDDEN, &CBagUse::OnHide}}); }

void CBagUse::OnHide()
{
    m_All.clear();
    Stop();
}

void CBagUse::Stop() { RoleData<ItemBatch>() = {}; }

void CBagUse::Step()
{
    if (const bool away = LoginData::m_IsReLogin; std::exchange(m_bAway, away) != away) away ? Pause() : GoOn();
    if (m_bAway) return;
    if (GetMSTime() - m_nBatchSent > kPause) SendBatch();
    if (GetMSTime() - m_nAllSent > kPause) SendAll();
}

// What was said last may have been lost with the line: when he is back, the stack tells.
void CBagUse::Pause()
{
    constexpr int64_t longest = 60'000; // milliseconds that a line can be silent: what was refused before stays so
    const ItemBatch& batch = RoleData<ItemBatch>();
    const CObject_Item* item = FindItem(batch.item);
    const bool isOver = batch.left < 1 && Unheard().Heard() > m_nBatchSent;
    if (!item || item->count <= batch.stays || isOver || GetMSTime() - m_nBatchSent > longest) Stop();
}

void CBagUse::GoOn()
{
    auto& batch = RoleData<ItemBatch>();
    if (const CObject_Item* item = FindItem(batch.item)) batch.left = item->count - batch.stays;
}

void CBagUse::SendBatch()
{
    constexpr int atOnce = 10;
    auto& batch = RoleData<ItemBatch>();
    if (batch.left < 1) return;
    const CObject_Item* item = FindItem(batch.item);
    if (!item || RefusedAsOffered(item->id)) return Stop();
    const int count = std::min(batch.left, atOnce);
    ModItem()->Request_OneKeyUse(batch.item, count);
    batch.left -= count;
    m_nBatchSent = GetMSTime();
}

void CBagUse::UseAll()
{
    constexpr NOTICE nothing{262};
    LogMissingItems();
    const auto isListed = [](const CObject_Item& item) {
        return std::ranges::any_of(Rows<_DBC_BATCHUSE>(),
                                   [&](const _DBC_BATCHUSE& row) { return row.item == item.tid && row.oneKey == 1; });
    };
    m_All.clear();
    NOTICE offered{};
    for (const CObject_Item* item : ItemsOf(BAG_Main)) {
        if (!isListed(*item)) continue;
        if (const NOTICE where = WhereOffered(item->id))
            offered = where;
        else
            m_All.push_back(item->id);
    }
    if (offered || m_All.empty()) Notice(offered ? offered : nothing);
}

void CBagUse::SendAll()
{
    if (m_All.empty()) return;
    for (const int64_t id : std::exchange(m_All, {})) {
        const CObject_Item* item = FindItem(id);
        if (!item) continue;
        if (item->count > 1)
            ModItem()->Request_OneKeyUse(id, item->count);
        else
            EventManager()->SetGameEvent(REQUEST_UseItem, id);
    }
    m_nAllSent = GetMSTime();
}

void JoinStacks()
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    if (!bag) return;
    std::vector<ItemPair> pairs;
    std::set<int> joined; // templates
    for (const CObject_Item* item : bag->Items()) {
        const auto* row = item->GetTemplate();
        if (!row || row->merges <= 1 || IsOnStall(item->id) || joined.contains(item->tid)) continue;
        auto same = bag->GetBagSameItem(item->tid, item->bound, item->circle, item->level);
        std::erase_if(same, [row](int64_t id) { return FindItem(id)->count == row->merges; }); // full
        if (same.size() < 2) continue;
        pairs.push_back({same[1], same[0]});
        joined.insert(item->tid);
    }
    ModItem()->Request_CombindItem(pairs);
}
