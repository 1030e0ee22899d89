// The rankings: tabs with up to four lists each, and beside the list whoever is chosen in it.
#pragma once
#include "TopPanels.h"

class CTopState : public CUIState {
public:
    CTopState() : CUIState("Dialog_Rankings") {}
    void registerAllCallFunc() override;

private:
    static constexpr int kFirstTab = 1'000;

    void OnShow();
    void OnHide();
    void OnTab(int tab);
    void OpenTab(int tab);
    void OnList(int list);
    void OnRanking();
    void OnPage(int page);
    void OnRow(int row);
    void ChooseOne(const RankedOne* one);
    void DrawRows();
    void AskForChosen();
    void AskAgain();
    void OnAnswer(int);

    CPager m_Pages{*this, &CTopState::OnPage, {.counter = "Static_Counter"}};
    CTopPanels m_Panels{*this};
    int m_nTab = kFirstTab, m_nRanking = RANKING_None, m_nPage = 1;
    std::vector<RankedOne> m_Ranked;
    RankedOne m_Chosen;
    int m_nAsked = 0;    // how often he was asked for
    int m_nQuestion = 0; // the first time
    bool m_bWaits = false;
};
