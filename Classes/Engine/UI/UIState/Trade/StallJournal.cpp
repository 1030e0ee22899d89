#include "StallJournal.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/Trade/StallData.h"
#include "StallState.h"

static std::string LineOf(const StallMessage& message)
{
    return Coloured(2, PlainText(message.from)) + "留言： " + Coloured(7, SaidText(message.text));
}

void CStallJournal::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CStallJournal::Draw},
        {CMD_GetStallBuyLog, &CStallJournal::Draw},
        {CMD_LeaveMsg, &CStallJournal::Draw},
    });
}

void CStallJournal::Draw()
{
    const auto& record = RoleData<StallRecord>();
    Ctrl("Static_Red1", "Infor1").Lines(record.sales);
    Ctrl("Static_Red2", "Infor2").Lines(record.messages, LineOf);
    Ctrl("CoinNum").Caption("本次摆摊总共收入：" + tostring(record.ingots) + "元宝" + tostring(record.coins) + "金币");
}

void CStallJournal::OnClose()
{
    HideForm();
    if (IsShowing(WND_StallState)) Open(WND_SmallBag, PARTNER_Stall);
    StallState()->ShowBagOrLog(false);
}
