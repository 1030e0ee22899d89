#include "MaterialsNotice.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Shop.h"
#include "Engine/UI/UIState/Shop/ECShopBox.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/Item.h"

namespace {

std::string TitleOf(int item)
{
    constexpr int coins = 618, guildMoney = 315;
    if (item == coins) return "金币不足!";
    if (item == guildMoney) return "行会资金不足!";
    const auto* row = Row<_DBC_MATERIALSNOTICE>(item);
    return "【" + (row ? std::string(row->name) : CObject_Item::GetItemName(item)) + "】不足!";
}

} // namespace

void CMaterialsNotice::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMaterialsNotice::OnShow},
        {"Button_Return", UI_CLICK, &CMaterialsNotice::OnClose},
        {"Button_FastBuy", UI_CLICK, &CMaterialsNotice::OnBuy},
        {"Button_FastFinish", UI_CLICK, &CMaterialsNotice::OnFinish},
    });
}

void CMaterialsNotice::ShowForm()
{
    if (NGuideMgr()->IsDoingGuide() <= 0) CUIState::ShowForm(); // a lesson has its own words
}

void CMaterialsNotice::OnShow(int item, int operation, int64_t npc, std::string_view answer)
{
    m_nItem = item;
    m_nOperation = operation;
    m_nNpc = npc;
    m_Answer = answer;
    const auto* row = Row<_DBC_MATERIALSNOTICE>(item);
    Ctrl("Static_Read").Caption(TitleOf(item));
    Ctrl("TXT_Type").Text(row ? std::string_view(row->ways) : "");
    Ctrl("Button_FastBuy").Visible(row && row->good > 0);
    Ctrl("Button_FastFinish").Visible(row && row->fastFinish == 1);
    m_Answers.Centre();
    Ctrl("Button_FastFinish").Enabled(operation > 0);
}

void CMaterialsNotice::OnBuy()
{
    constexpr NOTICE notSold{92};
    const auto* row = Row<_DBC_MATERIALSNOTICE>(m_nItem);
    if (!row || row->good <= 0)
        Notice(notSold);
    else if (Row<_DBC_ECSHOP>(row->good))
        OpenBuyBox(StoreOffer(row->good));
    HideForm();
}

void CMaterialsNotice::OnFinish()
{
    constexpr BOX costsIngots{20135};
    if (m_nOperation >= FINISH_Escort)
        Finish();
    else if (m_nOperation > 0)
        Confirm(costsIngots);
}

void CMaterialsNotice::Finish()
{
    if (m_nOperation <= 0) return;
    if (m_nOperation == FINISH_Escort)
        ModQuest()->Request_StartAdvDart(false, m_nItem);
    else if (m_nOperation == FINISH_Talk)
        ModPlayer()->RequestNPCTalk(m_nNpc, m_Answer, m_nItem);
    else
        ModItem()->Request_FinishOperation();
    HideOnceSaid();
}
