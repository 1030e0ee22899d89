#include "DownloadResourceAwardState.h"

#include "Engine/Base/Records/Award.h"
#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Ride.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr Numbered kAwards{"Pic_Bg2&Button_Award", 0, 6};
constexpr int kRide = 5;
constexpr float kRideX = 530, kRideY = 270;

void Place(const CtrlRef& picture, const AnimationCells& animation)
{
    picture.Set<ATTR_X>(kRideX);
    picture.Set<ATTR_Y>(kRideY);
    picture.Loop(&animation);
}

} // namespace

void CDownloadResourceAwardState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CDownloadResourceAwardState::OnShow},
        {kAwards, UI_CLICK, &CDownloadResourceAwardState::OnAward},
        {"Pic_Bg2&Button_Show", UI_CLICK, &CDownloadResourceAwardState::OnClickShow},
    });
}

void CDownloadResourceAwardState::OnShow()
{
    Ctrl("Pic_Bg2").Visible(true);
    ShowAllAward();
    m_Award.Show();
}

void CDownloadResourceAwardState::ShowAllAward()
{
    const auto* reward = Row<_DBC_PACKAGE_REWARD>(PackageAwards::kAllResources);
    if (!GetHero() || !reward) return;
    for (int n = 0; n < int(std::size(reward->items)); ++n) {
        Ctrl(kAwards[n]).Visible(reward->items[n] > 0 && reward->counts[n] > 0);
        ShowItem(Ctrl(kAwards[n]), LookOf(reward->items[n], reward->counts[n]), {"Pic_Grid", "Text_Num"});
    }
    ShowRideModel(kRide);
}

void CDownloadResourceAwardState::ShowRideModel(int ride)
{
    const auto* body = Row<_DBC_SHOW_RIDE>(ride);
    const auto* row = Row<_DBC_RIDE>(ride);
    if (!body) return;
    Place(Ctrl("Pic_Bg2", "Pic_Modle"), body->animation);
    if (const auto* effect = row ? Row<_DBC_SHOW_RIDE_EFFECT>(row->effect) : nullptr)
        Place(Ctrl("Pic_Bg2", "Pic_ModleEffect"), effect->animation);
}

// All of them shine, whichever he looks at.
void CDownloadResourceAwardState::OnAward(const Tap& tap)
{
    ShowItemTip(tap.at, StoryOf(int(tap.ctrl.Get<ATTR_PARAM_INT64>())));
}

void CDownloadResourceAwardState::OnClickShow(const Tap& tap) { OnAward({.ctrl = Ctrl(kAwards[0]), .at = tap.at}); }
