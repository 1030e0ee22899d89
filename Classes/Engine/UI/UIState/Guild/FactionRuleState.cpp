#include "FactionRuleState.h"

#include "Engine/Base/Records/Figure.h"
#include "Engine/Base/Records/Ride.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Castle/CrossServerData.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr int kWeapon = 573, kRide = 736; // templates

constexpr struct {
    int text, title; // the latter a picture
    LookRows winners[2];
} kTexts[] = {
    // by CASTLE_WAR, from 1
    {3, 29004, {{32, 35, 6, 7}, {33, 35, 6, 7}}},
    {4, 29005, {}},
    {60, 29004, {{67, 0, 6, 0}, {76, 0, 6, 0}}},
    {0, 29006, {{67, 0, 6, 0}, {76, 0, 6, 0}}},
};

constexpr CFigure::Pictures kPictures[] = {{.body = "Pic_Modle0",
                                            .weapon = "Pic_Weapon0",
                                            .bodyEffect = "Pic_ModleEffect0",
                                            .weaponEffect = "Pic_WeaponEffect0"},
                                           {.body = "Pic_Modle1",
                                            .weapon = "Pic_Weapon1",
                                            .bodyEffect = "Pic_ModleEffect1",
                                            .weaponEffect = "Pic_WeaponEffect1"}};
constexpr stage::Vec kPlaces[] = {{110, 330}, {870, 330}};

} // namespace

void CFactionRuleState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionRuleState::OnShow},
        {"Button_Weapon", UI_CLICK, &CFactionRuleState::OnPrize, kWeapon},
        {"Button_Ride", UI_CLICK, &CFactionRuleState::OnPrize, kRide},
    });
}

void CFactionRuleState::OnShow(int about)
{
    if (At(kTexts, about - 1)) m_nAbout = about;
    if (m_nAbout == 0) return HideForm();
    const auto& [text, title, winners] = kTexts[m_nAbout - 1];
    for (int n = 0; n < 2; ++n) {
        const CFigure::Pictures& pictures = kPictures[n];
        for (const char* part : {pictures.body, pictures.weapon, pictures.bodyEffect, pictures.weaponEffect})
            Ctrl(part).Set<ATTR_POS>(kPlaces[n]);
        CFigure(pictures).Show(Ctrl(), LookOf(winners[n]));
    }
    const bool prizes = m_nAbout == WAR_Awards;
    if (prizes) ShowPrizes();
    for (const char* button : {"Button_Weapon", "Button_Ride"}) Ctrl(button).Visible(prizes);

    constexpr float beside = 50, between = 265; // where the text has room
    const CtrlRef view = Ctrl("View_Content");
    view["Text_Content"].Text(m_nAbout == WAR_JoinedGuilds ? RoleData<CrossServerData>().joinedGuilds
                                                           : GetDescriptionString(text));
    view.Set<ATTR_X>(prizes ? beside : between);
    view.ToTop();
    Ctrl("Pic_Title", "Pic_Font").Pic(title);
}

void CFactionRuleState::ShowPrizes()
{
    constexpr int weapon = 33, gleam = 7, ride = 14; // rows
    constexpr stage::Vec weaponAt{790, 370}, rideAt{750, 90};
    const auto* named = Row<_DBC_RIDE>(ride);
    Show("Pic_Modle0", weaponAt, Row<_DBC_SHOW_WEAPON>(weapon));
    Show("Pic_ModleEffect0", weaponAt, Row<_DBC_SHOW_HAND>(gleam));
    Show("Pic_Modle1", rideAt, Row<_DBC_SHOW_RIDE>(ride));
    Show("Pic_ModleEffect1", rideAt, named ? Row<_DBC_SHOW_RIDE_EFFECT>(named->effect) : nullptr);
}

template <class R> void CFactionRuleState::Show(const char* picture, stage::Vec place, const R* row)
{
    Ctrl(picture).Set<ATTR_POS>(place);
    Ctrl(picture).Loop(row ? &row->animation : nullptr);
}

void CFactionRuleState::OnPrize(const Tap& tap, int item) { ShowItemTip(tap.at, StoryOf(item)); }
