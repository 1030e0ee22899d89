// Strengthens equipment: a list of his pieces, a page for each operation, and a shop for what they take.
#pragma once
#include "IdentifyPage.h"
#include "MaterialShop.h"

class CEquipStrong : public CUIState {
public:
    CEquipStrong() : CUIState("Dialog_EquipStrong") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    static constexpr int kFirstHelp = 15, kFirstRule = 6; // a page of the help and a description for each tab
    void OnResult(int) { ShowForgingResult(*this); }      // each of them
    void OnShow();
    void OnTab(int page);
    void OnPlace(PIECES place);
    void OnPiece(const Tap& tap);
    void OnDoubleTap(const Tap& tap);
    void OnIngots();
    void OnHelp() { OpenState(WND_HelpState, {kFirstHelp + m_nPage}); }
    void OnRule(const Tap& tap);
    void DrawPieces();
    void PutIn(int64_t piece);
    CEquipPage& OpenOne() const { return *m_Pages[size_t(m_nPage)]; }

    EquipWork m_Work;
    CUpgradePage m_Upgrade{*this, m_Work, "Static_Equipment_Upgrade"};
    CStrengthenPage m_Strengthen{*this, m_Work, "Static_Equipment_Strong"};
    CIdentifyPage m_Identify{*this, m_Work, CIdentifyPage::LastLine::IfUnbound, "Static_Equipment_Identify"};
    CForgePage m_Forge{*this, m_Work, "Static_Equipment_Forge"};
    const std::array<CEquipPage*, 4> m_Pages{&m_Upgrade, &m_Strengthen, &m_Identify, &m_Forge};
    CMaterialShop m_Shop{*this, "StrongShop_List", "StrongItemBox"};
    int m_nPage = 0; // he finds the last one again
    PIECES m_Place = PIECES_Worn;
    std::vector<int64_t> m_Shown;
};
