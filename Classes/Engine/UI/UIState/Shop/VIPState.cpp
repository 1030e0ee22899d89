#include "VIPState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Player.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Event/OpenServiceState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/Item/Money.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr int kHighest = 16;
constexpr Numbered kGifts{"Gift_Grid_", 1, 9};

int OwnLevel() { return GetHero() ? GetHero()->GetVipLevel() : 0; }

// Ingots that clear all his PK points.
int GetNeedMoney()
{
    constexpr Client_GlobalParamID pointsForOne{61};
    const int points = GetHero() ? GetHero()->GetPKValue() : 0, each = GetParamByType(pointsForOne);
    return points > 0 && each > 0 ? (points - 1) / each + 1 : 0;
}

} // namespace

void CVIPState::registerAllCallFunc()
{
    constexpr int help = 10;
    Bind({
        {UI_SHOWN, &CVIPState::OnShow},
        {UIEvent::UpdateExtractionIngots, &CVIPState::Draw},
        {UIEvent::UpdateAchieve, &CVIPState::ShowGiftPacketButtonStatus},
        {CMD_AchieveAwards, &CVIPState::ShowGiftPacketButtonStatus},
        {CMD_SendVipLevel, &CVIPState::Draw},
        {"Button_GoToVoucherCenter", UI_CLICK, WND_INFOState},
        {"Button_InputIngot", UI_CLICK, &CVIPState::OnClickInputIngot},
        {"Button_Help", UI_CLICK, WND_HelpState, help},
        {"Button_Detail", UI_CLICK, WND_VIPDetailState},
        {"Button_Clear", UI_CLICK, &CVIPState::OnClear},
        {"Button_Weal", UI_CLICK, WND_OpenServiceState, COpenServiceState::PAGE_VipAward},
        {"Static_Down&Button_Left", UI_CLICK, &CVIPState::OnBrowse, -1},
        {"Static_Down&Button_Right", UI_CLICK, &CVIPState::OnBrowse, 1},
        {{"Static_Down&Gift_Grid_", kGifts.first, kGifts.last}, UI_CLICK, &CVIPState::OnClickShowGiftItem},
    });
}

void CVIPState::OnShow(int level)
{
    m_nLevel = std::clamp(level > 0 ? level : OwnLevel(), 1, kHighest);
    Draw();
}

void CVIPState::Draw()
{
    constexpr int digits = 6000; // pictures
    const int own = OwnLevel();
    const CtrlRef top = Ctrl("Static_Top");
    top["Pic_vip1"].Pic(digits + (own > 9 ? own / 10 : own));
    top["Pic_vip2"].Pic(own > 9 ? digits + own % 10 : 0);
    ShowNowVip();
    ShowVipDes();
    OnShowVipGiftPackct();
}

// To the level that he looks at, or to the next one when he has that already.
void CVIPState::ShowNowVip()
{
    const int level = std::max(m_nLevel, OwnLevel() + 1);
    const CtrlRef top = Ctrl("Static_Top");
    const auto* row = level <= kHighest ? GetVipInfo(level) : nullptr;
    top["Pic_front"].Visible(row);
    const int64_t need = row ? int64_t(row->ingots) : 0;
    const int64_t has = GetHero() ? std::max(GetHero()->m_Attrib.nExtractionIngots, 0) : 0;
    top["Vip_Exp"].Percent(has, need);
    top["Show_NeedNum"].Caption(row ? tostring(has) + "/" + tostring(need) : "");
    top["Text_NeedNum"].Caption(row ? tostring(std::max<int64_t>(need - has, 0)) : "");
    top["Text_NextLevel"].Caption(row ? tostring(level) : "");
}

void CVIPState::ShowVipDes()
{
    const auto* row = GetVipInfo(m_nLevel);
    const CtrlRef down = Ctrl("Static_Down");
    down["Text_Name"].Caption(m_nLevel);
    down["Static_Red"]["Infor"].Text(row ? std::string_view(row->privileges) : "");
    down["Static_Red"].ToTop();
    down["Button_Left"].Enabled(m_nLevel > 1);
    down["Button_Right"].Enabled(m_nLevel < kHighest);
}

void CVIPState::OnShowVipGiftPackct()
{
    Unmark();
    const auto gifts = GiftsOf(AchieveOfVip(m_nLevel));
    for (int n = kGifts.first; n <= kGifts.last; ++n) {
        const auto* gift = At(gifts, n - kGifts.first);
        ShowItem(Ctrl("Static_Down", kGifts[n]), gift ? LookOf((*gift)->item, (*gift)->count) : ItemLook(),
                 {"Static_Grid", "Text_Num"});
    }
    ShowGiftPacketButtonStatus();
}

void CVIPState::ShowGiftPacketButtonStatus()
{
    const int achievement = AchieveOfVip(m_nLevel);
    const bool isTaken = GetAchieveSystem()->IsAchieveGiveAwards(achievement);
    Ctrl("Button_Weal").Visible(!isTaken);
    Ctrl("Button_Weal").Enabled(GetAchieveSystem()->CanGetAward(achievement));
    Ctrl("Pic_Finish").Visible(isTaken);
}

void CVIPState::OnBrowse(int by)
{
    m_nLevel = std::clamp(m_nLevel + by, 1, kHighest);
    Draw();
}

// A piece may be given as one of a higher rebirth.
void CVIPState::OnClickShowGiftItem(const Tap& tap, int n)
{
    Mark(tap);
    const auto gifts = GiftsOf(AchieveOfVip(m_nLevel));
    if (const auto* gift = At(gifts, n - kGifts.first))
        ShowItemTip(tap.at, StoryOf((*gift)->item, {.circle = (*gift)->tip}));
}

void CVIPState::OnClear()
{
    constexpr Client_GlobalParamID lowestLevel{41};
    constexpr NOTICE levelTooLow{214}, nothingToClear{215};
    constexpr BOX clearIt{20003};
    if (!GetHero()) return;
    if (OwnLevel() < GetParamByType(lowestLevel)) return Notice(levelTooLow);
    const int need = GetNeedMoney(), points = GetHero()->GetPKValue();
    if (need == 0) return Notice(nothingToClear);
    if (const int64_t missing = need - Balance(MONEY_Ingot); missing > 0) return Ask(BOX_TooFewIngots, {missing});
    Ask(clearIt, {points, need}, {points});
}

void CVIPState::OnClickInputIngot()
{
    HideForm();
    Open(WND_INFOState);
}
