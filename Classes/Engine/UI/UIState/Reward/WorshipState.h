// The best player of all is worshipped, or scorned, and whoever does it learns from it, so many times as he has luck.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CWorshipState : public CUIState {
public:
    CWorshipState() : CUIState("Dialog_Worship") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a better rate costs ingots

private:
    void OnHidden();
    void Draw();
    void DrawRates();
    void DrawChoice();
    void OnSift();
    void OnRefresh();
    void OnRefreshed();
    void OnAddTimes();
    void OnWorship(int worship);
    void DrawDeeds();
    void OnUnfold() { ShowList(!m_bUnfolded); }
    void OnHideView() { ShowList(false); }
    void OnDropList(int entry);
    void ShowList(bool shown);

    static constexpr int kEntries = 5;
    int m_nTarget = kEntries; // the rate that he wants, by its entry
    bool m_bSifts = false;    // it is refreshed until he has that
    bool m_bUnfolded = false;
    CAnswer m_Asked{*this,
                    {CMD_ReFreshMoBaiCount, CMD_AddMoBaiCountResult},
                    &CWorshipState::DrawDeeds}; // what comes of his last deed
};
