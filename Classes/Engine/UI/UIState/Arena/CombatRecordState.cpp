#include "CombatRecordState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Arena/CombatData.h"

static std::string TextOf(const strSendChallageRecord& fight)
{
    const std::string text = "新战报：您挑战了" + Coloured(2, PlainText(fight.szName));
    if (fight.nResult == 0) return text + "您{007失败}了，排名不变";
    return text + "您{007胜利}了，排名" + Coloured(2, std::to_string(fight.nRanking));
}

void CCombatRecordState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCombatRecordState::OnCombatRecord},
        {CMD_ChallageRecord, &CCombatRecordState::OnCombatRecord},
        {Record<strSendChallageRecordList>, &CCombatRecordState::OnCombatRecord},
    });
}

void CCombatRecordState::OnCombatRecord()
{
    const auto& records = RoleData<CCombatData>().records;
    Ctrl("Scroll_List", "RecordText").Lines(records | std::views::reverse, TextOf);
    Ctrl("Static_Nothing").Visible(records.empty());
}
