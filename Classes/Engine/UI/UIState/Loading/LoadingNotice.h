// Tells the player that the client waits for the server, but only when an answer is slow.
#pragma once
#include "Engine/UI/UIState.h"

class CLoadingNotice : public CUIState {
public:
    CLoadingNotice() : CUIState("Dialog_LodingNotice") {}
    void registerAllCallFunc() override;
    void Tick() override;
    void HideForm() override;
    void SetIsShowWait(bool waits);
    bool Waits() const { return m_bWaitPending || IsFormShow(); }

private:
    void OnShow();

    bool m_bWaitPending = false;
    int64_t m_nWaitStart = 0;
};
