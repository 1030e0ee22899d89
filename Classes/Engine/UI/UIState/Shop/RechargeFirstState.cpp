#include "RechargeFirstState.h"

#include "Engine/Base/Rand.h"
#include "Engine/Base/Records/Figure.h"
#include "Game/Object/Achieve/AchieveSystem.h"

CRechargeFirstState::CRechargeFirstState()
    : CRechargeAward({.first = kFirstRecharge,
                      .panel = "Pic_First",
                      .other = "Pic_FirstNext",
                      .slots = 19,
                      .stage = AchieveOfVip,
                      .byStage = false,
                      .advertises = true})
{}

void CRechargeFirstState::registerAllCallFunc()
{
    CRechargeAward::registerAllCallFunc();
    Bind({
        {UI_HIDDEN, &CRechargeFirstState::OnHidden},
        {"Pic_First&Button_KnowVip", UI_CLICK, WND_VIPState},
    });
}

void CRechargeFirstState::PlayAniHand(bool play)
{
    Ctrl("Pic_First", "Button_GoToVoucherCenter", "Quest_ArrowDown").Play(play);
}

void CRechargeFirstState::OnGoToVoucherCenter()
{
    PlayAniHand(false);
    CRechargeAward::OnGoToVoucherCenter();
}

// A weapon in a gleam that differs from time to time.
void CRechargeFirstState::ShowWeaponModel(int show)
{
    constexpr int gleams[] = {3, 7, 2};
    const auto* weapon = Row<_DBC_SHOW_WEAPON>(show);
    if (!weapon) return;
    const CtrlRef panel = Ctrl("Pic_First");
    panel["Pic_ModleEffect"].Loop(nullptr);
    if (const auto* gleam = Row<_DBC_SHOW_HAND>(gleams[RandInt(0, 2)]))
        panel["Pic_ModleEffect"].Loop(&gleam->animation);
    for (const char* model : {"Pic_Model", "Pic_ModleEffect"}) panel[model].Set<ATTR_POS>({303, 263});
    panel["Pic_Model"].Loop(&weapon->animation);
}

void CRechargeFirstState::ShowSwingModel(int show)
{
    const auto* wings = Row<_DBC_SHOW_SWING>(show);
    if (!wings) return;
    const CtrlRef model = Ctrl("Pic_First", "Pic_Model");
    model.Set<ATTR_POS>({320, 300});
    model.Loop(&wings->animation);
}

void CRechargeFirstState::OnHidden()
{
    PlayAniHand(false);
    for (const char* model : {"Pic_Model", "Pic_ModleEffect"}) Ctrl("Pic_First", model).Loop(nullptr);
}
