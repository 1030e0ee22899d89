#include "Engine/UI/UIState/Loading/LoadingNotice.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITables.h"

constexpr Client_GlobalParamID kWaitingNotice{24}; // milliseconds until the player is told that the server is slow

void CLoadingNotice::registerAllCallFunc() { Bind({{UI_SHOWN, &CLoadingNotice::OnShow}}); }

void CLoadingNotice::SetIsShowWait(bool waits)
{
    if (!waits) return HideForm();
    m_bWaitPending = true;
    m_nWaitStart = GetMSTime();
}

void CLoadingNotice::Tick()
{
    if (!m_bWaitPending || GetMSTime() - m_nWaitStart < GetParamByType(kWaitingNotice)) return;
    m_bWaitPending = false;
    ShowForm();
}

void CLoadingNotice::OnShow()
{
    Ctrl("StaticText_Content").Visible(false);
    Ctrl("Ani_Wait").Play(true);
}

// However it goes, nothing is waited for any more.
void CLoadingNotice::HideForm()
{
    m_bWaitPending = false;
    Ctrl("Ani_Wait").Play(false);
    CUIState::HideForm();
}
