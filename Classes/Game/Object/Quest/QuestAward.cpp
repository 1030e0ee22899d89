#include "QuestAward.h"

#include "Engine/Base/Records/Quest.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/Item.h"

SAwardLine CObject_Quest::GetAwardInfo(int type, int64_t id, int count)
{
    if (type == AWARD_Item)
        return {CObject_Item::GetItemIconPath(int(id)),
                "物品:" + CObject_Item::GetItemName(int(id)) + " x " + std::to_string(count)};
    const auto* row = GetQuestAward(type);
    return row ? SAwardLine{row->picture, FormatClientString(row->text, {id})} : SAwardLine();
}
