#include "GiftBags.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kBags[] = {487, 488, 489, 490, 491, 492, 493, 494, 495, 496, 721, 722, 1620, 2190, 2191, 2192}; // items
constexpr int kLast = int(std::size(kBags));
constexpr Numbered kCells{"Show_Grid_", 1, 9};

} // namespace

void CGiftBags::registerAllCallFunc()
{
    Bind({
        {CMD_AchieveAwards, &CGiftBags::OnAwardTaken},
        {CMD_AchieveData, &CGiftBags::UpdatePicState},
        {UIEvent::UpdateAchieve, &CGiftBags::UpdatePicState},
        {UIEvent::UpdateExtractionIngots, &CGiftBags::ShowIngots},
        {Every(1000), &CGiftBags::ShowGetAward},
        {{"Static_BagGrid&Bag_Grid_", 1, kLast}, UI_CLICK, &CGiftBags::OnClickGiftBag},
        {kCells, UI_CLICK, &CGiftBags::OnClickShowGiftItem},
        {"Button_GetAward", UI_CLICK, &CGiftBags::OnGetAward},
        {"Button_Pay", UI_CLICK, WND_INFOState},
        {"Button_GetIngot", UI_CLICK, [] { ModPlayer()->Request_DrawYB(); }},
    });
}

void CGiftBags::Show()
{
    ModPlayer()->Request_AchieveData();
    m_nAsked = 0;
    OnClickGiftBag(1);
}

void CGiftBags::UpdatePicState()
{
    const CAchieveSystem& achieved = *GetAchieveSystem();
    for (int n = 1; n <= kLast; ++n) {
        const int achievement = AchieveOfVip(n);
        const CtrlRef bag = Ctrl("Static_BagGrid", Numbered{"Bag_Grid_"}[n]);
        bag["Static_Grid"].Pic(LookOf(kBags[n - 1]).icon);
        bag["Ani_Grid"].Play(n == m_nBag);
        bag["Pic_Finish"].Visible(achieved.CanGetAward(achievement));
        bag["Pic_AlreadyGetAward"].Visible(achieved.IsAchieveFinished(achievement) &&
                                           achieved.IsAchieveGiveAwards(achievement));
    }
    ShowGetAward();
}

void CGiftBags::ShowGetAward()
{
    const bool waits = m_Answer && m_nAsked == m_nBag;
    Ctrl("Button_GetAward").Visible(GetAchieveSystem()->CanGetAward(AchieveOfVip(m_nBag)) && !waits);
}

void CGiftBags::ShowIngots()
{
    const int has = GetHero() ? std::max(GetHero()->m_Attrib.nExtractionIngots, 0) : 0;
    Ctrl("Text_Ingots").Caption(has);
    Ctrl("Text_DiffIngots").Caption(std::max(GetAchieveSystem()->GetRechargeNeedMoney(AchieveOfVip(m_nBag)) - has, 0));
}

void CGiftBags::OnClickGiftBag(int bag)
{
    m_nBag = bag;
    m_Answer.End();
    UpdatePicState();
    ShowIngots();
    m_Window.Unmark();
    const auto gifts = GiftsOf(AchieveOfVip(bag));
    for (int n = kCells.first; n <= kCells.last; ++n) {
        const auto* gift = At(gifts, n - kCells.first);
        ShowItem(Ctrl(kCells[n]), gift ? LookOf((*gift)->item, (*gift)->count) : ItemLook(),
                 {"Static_Grid", "Text_Num"});
    }
}

// A piece may be given as one of a higher rebirth.
void CGiftBags::OnClickShowGiftItem(const Tap& tap, int n)
{
    m_Window.Mark(tap);
    const auto gifts = GiftsOf(AchieveOfVip(m_nBag));
    if (const auto* gift = At(gifts, n - kCells.first))
        ShowItemTip(tap.at, StoryOf((*gift)->item, {.circle = (*gift)->tip}));
}

void CGiftBags::OnGetAward()
{
    if (GetRestOfTheBag() <= 0) return Notice(NOTICE_BagIsFull);
    m_nAsked = m_nBag;
    ModPlayer()->Request_AchieveAwards(AchieveOfVip(m_nBag));
    m_Answer.Begin();
    ShowGetAward();
}

// It goes on to the next bag, unless he looks at another one already.
void CGiftBags::OnAwardTaken()
{
    m_Answer.End();
    if (GetAchieveSystem()->IsAchieveGiveAwards(AchieveOfVip(m_nAsked)))
        if (const int taken = std::exchange(m_nAsked, 0); taken == m_nBag && taken < kLast)
            return OnClickGiftBag(taken + 1);
    UpdatePicState();
}
