#include "GetOutItem.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Item/Item.h"

void CGetOutItem::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CGetOutItem::OnShow},
        {"Button_Enter", UI_CLICK, &CGetOutItem::OnClickEnter},
        {"Button_Cancel", UI_CLICK, &CGetOutItem::OnClose},
    });
}

void CGetOutItem::OnShow(int page, int row, int column, int item, int count)
{
    m_nPage = page;
    m_nRow = row;
    m_nColumn = column;
    const int most = GetParamByType(PARAM_MostSingle);
    Ctrl("StaticText_Content1")
        .Caption("您取出的物品为：" + CObject_Item::GetItemName(item) + ",数量为：" + tostring(count));
    Ctrl("StaticText_Content3").Caption("提示：装备最大取出数量为" + tostring(most));
    m_Count.Start(1, std::max(std::min(count, most), 1));
}

void CGetOutItem::OnClickEnter()
{
    if (m_Count.Shown() < 1) return;
    ModPlayer()->Request_GetItemFromLuckBag(m_nPage, m_nRow, m_nColumn, m_Count.Value());
    HideOnceSaid();
}
