#include "OpenServiceGifts.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Reward/PrizeCells.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Event/EventGifts.h"
#include "Game/Object/Shop/RechargeEvents.h"

namespace {

constexpr Numbered kFestivalCells{"Button_Item", 1, 6};

// As a row of steps does it.
void ShowGift(const CtrlRef& page, const char* button, STEP state)
{
    ShowStep(page, state);
    page[button].Visible(state == STEP_Ready);
}

} // namespace

void CLuckGiftPage::registerAllCallFunc()
{
    Bind({
        {CMD_LuckyGift, &CLuckGiftPage::Draw},
        {"Award_List", UI_CLICK, &CLuckGiftPage::OnItem},
        {"Button_GetGift", UI_CLICK, &CLuckGiftPage::OnGetGift},
    });
}

void CLuckGiftPage::Draw()
{
    const auto& gift = RoleData<LuckGift>();
    ShowGifts(Ctrl("Award_List"), gift.items, [](int item) { return LookOf(item); });
    Centre(Ctrl("Award_List"), gift.items.size());
    Ctrl("Static_GetNum").Caption("可领取数量：" + tostring(std::max(gift.ready, 0)));
    Ctrl("Button_GetGift").Enabled(gift.ready > 0);
}

void CLuckGiftPage::OnGetGift() { ModActive()->Request_LuckyGift(1); }

void CMergeGiftPage::registerAllCallFunc()
{
    Bind({
        {CMD_CombineGift, &CMergeGiftPage::Draw},
        {"Award_List", UI_CLICK, &CMergeGiftPage::OnItem},
        {"Button_GetGift", UI_CLICK, &CMergeGiftPage::OnGetGift},
    });
}

void CMergeGiftPage::Draw()
{
    const auto& gift = RoleData<MergeGift>();
    ShowGifts(Ctrl("Award_List"), gift.items, [](const auto& award) { return LookOf(award.item, award.count); });
    Centre(Ctrl("Award_List"), gift.items.size());
    ShowGift(Ctrl(), "Button_GetGift", gift.state == 2 ? STEP_Taken : gift.state == 1 ? STEP_Ready : STEP_Closed);
}

void CMergeGiftPage::OnGetGift() { ModActive()->Request_CombineGift(1); }

void CFestivalPage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateAwardEffect, &CFestivalPage::Draw},
        {CMD_FestivalActiveAwardList, &CFestivalPage::Draw},
        {kFestivalCells, UI_CLICK, &CFestivalPage::OnItem},
        {"Button_GetAward", UI_CLICK, &CFestivalPage::OnGetAward},
    });
}

// What the new year brings stands in the layout.
void CFestivalPage::DrawAwards(int kind) const
{
    std::vector<ItemLook> looks;
    if (m_Festival == FESTIVAL_NewYear) {
        for (int n = kFestivalCells.first; n <= kFestivalCells.last; ++n)
            looks.push_back(LookOf(int(Ctrl(kFestivalCells[n]).Get<ATTR_PARAM_INT64>())));
    } else {
        for (const RechargeShowAward& award : RoleData<EventHub>().festivalAwards)
            if (award.step == kind) looks.push_back(LookOf(award.item, award.count));
    }
    ShowPrizes(Ctrl(), kFestivalCells, looks);
}

void CFestivalDayPage::Draw()
{
    constexpr int byComing = 2;
    const EventHub& hub = RoleData<EventHub>();
    const FestivalDay& day = m_Festival == FESTIVAL_NewYear ? hub.newYear : hub.christmas;
    DrawAwards(byComing);
    ShowStep(Ctrl(), day.isOffered != 1 ? STEP_Closed : day.isTaken == 1 ? STEP_Taken : STEP_Ready);
}

void CFestivalDayPage::OnGetAward()
{
    if (m_Festival == FESTIVAL_NewYear)
        ModActive()->Request_GetNewYearWelfareAward();
    else
        ModActive()->Request_GetChristmasWelfareAward();
}

void CFestivalGiftPage::Draw()
{
    constexpr int byRecharging = 1, most = 5;
    const EventHub& hub = RoleData<EventHub>();
    const FestivalGift& gift = m_Festival == FESTIVAL_NewYear ? hub.newYearGift : hub.christmasGift;
    const bool isReady = gift.isReached == 1 && gift.isTaken != 1;
    const int taken = std::max(gift.taken, 0);
    const auto ingots = [](int amount) { return "{002" + tostring(amount) + "}{007元宝"; };
    DrawAwards(byRecharging);
    Ctrl("Static_NeedNum")
        .Text("{007您当前已充值}" + ingots(gift.recharged) + ",}" +
              (isReady         ? "{007点击领取丰厚礼包！}"
               : taken >= most ? "{007今天已经领取完了，请明天再来！}"
                               : "{007还差}" + ingots(gift.missing) + "即可领取丰厚礼包！}"));
    Ctrl("Static_Time")
        .Caption((m_Festival == FESTIVAL_NewYear ? "您当前已领取次数：" : "当前已领取次数：") + tostring(taken));
    Ctrl("Button_GetAward").Visible(isReady);
    Ctrl("Button_GoToVoucherCenter").Visible(!isReady);
}

void CFestivalGiftPage::OnGetAward()
{
    if (m_Festival == FESTIVAL_NewYear)
        ModActive()->Request_GetNewYearGifAward();
    else
        ModActive()->Request_GetChristmasGifAward();
}

void CDayReturnPage::registerAllCallFunc()
{
    Bind({
        {CMD_DrawYbRebate, &CDayReturnPage::Draw},
        {"Button_GetAward", UI_CLICK, &CDayReturnPage::OnGetAward},
    });
}

void CDayReturnPage::Draw()
{
    const DayReturn& event = RoleData<RechargeEvents>().dayReturn;
    constexpr const char* boxes[] = {"Pic_boxread3", "Pic_boxread1", "Pic_boxread2"};
    for (size_t n = 0; n < event.ingots.size(); ++n) Ctrl(boxes[n], "Static_IngotNum").Caption(event.ingots[n]);
    Ctrl("Static_Time").Caption(event.time);
    Ctrl("Button_GetAward").Enabled(event.ingots[0] > 0);
}

void CDayReturnPage::OnGetAward() { ModActive()->Request_DrawYbRebate(1); }

void CLoopRechargePage::registerAllCallFunc()
{
    Bind({
        {CMD_CircleCharge, &CLoopRechargePage::Draw},
        {CMD_CircleChargeAwardinfo, &CLoopRechargePage::Draw},
        {"AwardItem_Static", UI_CLICK, &CLoopRechargePage::OnItem},
        {"AwardItem_Dynamic", UI_CLICK, &CLoopRechargePage::OnItem},
        {"Button_GetAward", UI_CLICK, &CLoopRechargePage::OnGetAward},
    });
}

void CLoopRechargePage::Draw()
{
    const LoopRecharge& loop = RoleData<RechargeEvents>().loop;
    Ctrl("Text_Cardinal").Caption(loop.base);
    Ctrl("Text_MyNum").Caption(loop.own);
    Ctrl("Text_AwardNum").Caption(std::max(loop.ready, 0));
    Ctrl("Button_GetAward").Enabled(loop.mayTake != 0);
    ShowGifts(LineFor(Ctrl(), loop.awards.size()), loop.awards,
              [](const auto& award) { return LookOf(award.item, award.count); }, "Item_Button", {});
}

void CLoopRechargePage::OnGetAward() { ModActive()->Request_CircleCharge(1); }
