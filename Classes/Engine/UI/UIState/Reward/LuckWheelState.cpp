#include "LuckWheelState.h"

#include "Engine/Base/Rand.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/Reward/ModLuckWheel.h"
#include "Game/Object/Reward/LuckyWheel.h"

namespace {

constexpr Numbered kPrizes{"Button_Prop", 1, CSpinLight::kCells}, kLights{"Static_", 1, CSpinLight::kCells};

std::string IconOf(int prize)
{
    constexpr int item = 1;
    const auto* found = At(RoleData<LuckyWheel>().prizes, prize);
    return found && found->kind == item ? LookOf(found->id).icon : "";
}

} // namespace

void CLuckWheelState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CLuckWheelState::OnShow},
        {UI_HIDDEN, &CLuckWheelState::Clear},
        {CMD_StartLuckyWheel, &CLuckWheelState::OnStarted},
        {"Button_exit", UI_CLICK, &CLuckWheelState::OnClose},
        {"Button_Start", UI_CLICK, &CLuckWheelState::OnClickButtonStart},
    });
}

void CLuckWheelState::OnShow()
{
    for (int n = kPrizes.first; n <= kPrizes.last; ++n) Ctrl(kPrizes[n]).Pic(IconOf(n - 1));
    if (!m_Light.IsRunning()) m_bTurned = false;
    Draw();
}

// A turn each time it is opened.
void CLuckWheelState::Draw()
{
    const bool runs = m_Light.IsRunning();
    Ctrl("Button_Start").Visible(!runs && !m_bTurned);
    Ctrl("Button_Start").Enabled(!m_Asked);
    Ctrl("Button_exit").Visible(!runs);
    Ctrl("Button_GetProp").Pic(runs || !m_bTurned ? "" : IconOf(m_nPrize));
    for (int n = kLights.first; n <= kLights.last; ++n) Ctrl(kLights[n]).Visible(m_bTurned && n == m_Light.Cell());
}

void CLuckWheelState::OnClickButtonStart()
{
    ModLuckyWheel()->Response_StartLuckyWheel();
    m_Asked.Await();
}

// It may have been refused.
void CLuckWheelState::OnStarted()
{
    constexpr int most = 99;
    const int prize = std::exchange(RoleData<LuckyWheel>().target, -1);
    if (prize >= 0) {
        m_nPrize = prize;
        m_bTurned = true;
        m_Light.Start(prize, RandInt(0, most));
    }
    Draw();
}

void CLuckWheelState::Tick()
{
    if (IsFormShow() && m_Light.Step(GetMSTime())) Draw();
}

void CLuckWheelState::OnClose()
{
    if (m_Light.IsRunning()) return;
    HideForm();
    RoleData<LuckyWheel>() = {};
}

void CLuckWheelState::Clear()
{
    m_Light = {};
    m_Asked.End();
    m_bTurned = false;
}
