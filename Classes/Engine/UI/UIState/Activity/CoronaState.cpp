#include "CoronaState.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/JsonRecords.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Tower/PlayerRecords.h"

constexpr Numbered kCells{"item", 1, 8};

void CCoronaState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCoronaState::OnShow},
        {UI_HIDDEN, &CCoronaState::OnHidden},
        {CMD_FuBenPassReward, &CCoronaState::OnShow},
        {Record<strFuBenPassReward>, &CCoronaState::OnShow},
        {"button_choujiang", UI_CLICK, &CCoronaState::OnStart},
        {"button_tingzhi", UI_CLICK, &CCoronaState::OnStop},
        {"button_lingqu", UI_CLICK, &CCoronaState::OnGetReward},
        {"rewardani", UI_FINISHED, &CCoronaState::OnGetReward},
        {kCells, UI_CLICK, &CCoronaState::ClickItem},
    });
}

void CCoronaState::OnShow()
{
    const CPassFbAward& prizes = RoleData<PassAward>().items;
    for (int n = kCells.first; n <= kCells.last; ++n) {
        const auto* prize = At(prizes, n - 1);
        ShowItem(Ctrl(kCells[n]), prize ? LookOfAward(prize->nType, prize->nId, prize->nCount) : ItemLook(), {"Pic"});
        Ctrl(kCells[n], "Ani").Play(false);
    }
    SetStatus(Rests);
}

// Also unplayed.
void CCoronaState::OnHidden()
{
    m_Phase = Rests;
    ClaimPassAward();
    NGuideMgr()->OnEvent(WND_CoronaState);
}

void CCoronaState::SetStatus(PHASE phase)
{
    m_Phase = phase;
    Ctrl("button_choujiang").Visible(phase == Rests);
    Ctrl("button_tingzhi").Visible(phase == Spins || phase == Slows);
    Ctrl("button_tingzhi").Enabled(phase == Spins);
    Ctrl("button_lingqu").Visible(phase == Won);
    Ctrl("congratulation").Visible(phase == Won);
    Ctrl("rewardani").Play(phase == Won);
    DrawLight();
}

void CCoronaState::DrawLight()
{
    constexpr int lit = 255, faint = 100;
    for (int n = kCells.first; n <= kCells.last; ++n)
        Ctrl(kCells[n], "Pic").Set<ATTR_ALPHA>(m_Phase == Rests || n == m_Light.cell ? lit : faint);
}

void CCoronaState::OnStart()
{
    constexpr int slowest = 300; // milliseconds
    if (m_Phase != Rests) return;
    m_Light.Start(1, slowest);
    SetStatus(Spins);
}

void CCoronaState::OnStop()
{
    if (m_Phase == Spins) SetStatus(Slows);
}

void CCoronaState::Tick()
{
    constexpr int faster = -50, fastest = 50, slower = 30, slow = 300; // milliseconds
    if ((m_Phase != Spins && m_Phase != Slows) || !IsFormShow()) return;
    if (m_Phase == Spins && m_Light.wait <= fastest) SetStatus(Slows);
    if (!m_Light.Step(GetMSTime(), m_Phase == Slows ? slower : faster)) return;
    DrawLight();
    if (m_Phase != Slows || m_Light.wait <= slow || m_Light.cell != RoleData<PassAward>().drawn) return;
    Ctrl(kCells[m_Light.cell], "Ani").Play(true);
    SetStatus(Won);
}

void CCoronaState::ClickItem(const Tap& tap, int n)
{
    ShowItemTip(tap.at, StoryOf(int(Ctrl(kCells[n]).Get<ATTR_PARAM_INT64>())));
}
