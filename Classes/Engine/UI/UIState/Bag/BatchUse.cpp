#include "BatchUse.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/ItemBatch.h"
#include "Game/Object/Item/KnownItems.h"

constexpr int kMost = 100;

void CBatchUse::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CBatchUse::OnShow},
        {"Button_Enter", UI_CLICK, &CBatchUse::OnEnter},
        {"Button_Cancel", UI_CLICK, &CBatchUse::OnClose},
    });
}

void CBatchUse::OnShow(int64_t id)
{
    constexpr Client_GlobalParamID toldMost{43};
    m_nItem = id;
    const CObject_Item* item = FindItem(id);
    const int count = item ? item->count : 0;
    m_Amount.Start(std::min(count, 1), std::min(count, kMost));
    Ctrl("StaticText_Content1").Caption(item ? "您使用的物品为：" + item->GetName() + ",数量：" + tostring(count) : "");
    Ctrl("StaticText_Content3").Caption("提示：批量使用最大数量为" + tostring(GetParamByType(toldMost)));
}

void CBatchUse::OnEnter()
{
    constexpr NOTICE running{43};
    auto& batch = RoleData<ItemBatch>();
    if (batch.left > 0) return Notice(running);
    const CObject_Item* item = FindItem(m_nItem);
    const int count = item ? std::min(m_Amount.Shown(), item->count) : 0;
    if (item) batch = {m_nItem, count, item->count - count};
    HideForm();
}
