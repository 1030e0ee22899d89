// The own guild: what it is, the castle, its members, and all other guilds. Open(WND_FactionDetailState, 3) shows the
// members; without a number the tab that was open last is there again.
#pragma once
#include "FactionAttackPage.h"
#include "FactionBrowsePage.h"
#include "FactionInfoPage.h"
#include "FactionMemberPage.h"

class CFactionDetailState : public CUIState {
public:
    CFactionDetailState() : CUIState("Dialog_FactionDetail") {}
    void registerAllCallFunc() override;
    void HideForm() override;
    int Browser_HandleSearchFaction(std::string_view name) { return m_Browse.Choose(name) ? 1 : -1; }

private:
    void OnShow(int tab);
    CFactionInfoPage m_Info{*this};
    CFactionAttackPage m_Attack{*this};
    CFactionMemberPage m_Members{*this};
    CFactionBrowsePage m_Browse{*this};
    int m_nLastPage = 0;
};
