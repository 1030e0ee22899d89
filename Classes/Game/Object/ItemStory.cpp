#include "ItemStory.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/UI/UITables.h"
#include "Item.h"

ItemStory StoryOf(int tid, const StoryWay& way)
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
    if (!row) return {};
    return {CObject_Item::GetItemIconPath(tid), GetCirclePic(way.circle), "{013" + row->name + "}", row->description};
}

ItemStory StoryOf(const CObject_Item* item, const StoryWay& way)
{
    if (!item) return {};
    StoryWay own = way;
    if (own.circle <= 0) own.circle = item->circle;
    return StoryOf(item->tid, own);
}
