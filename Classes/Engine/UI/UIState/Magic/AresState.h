// A book of famous pieces: what they look like and give, and how one comes by them.
#pragma once
#include "Engine/UI/UIPages.h"

struct _DBC_ARES_SHOW;

// The suit for one's own sex.
class CSuitPage : public CUIPage {
public:
    explicit CSuitPage(CUIState& window) : CUIPage(window, "Static_Ares", "Button_Ares") {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    enum VIEW { VIEW_Suit, VIEW_Piece, VIEW_Ways };
    void OnPiece(int n);
    void OnView(int view);

    std::vector<const _DBC_ARES_SHOW*> m_Pieces;
    int m_nPiece = 0, m_nView = VIEW_Suit;
};

// Kinds of pieces, and those of the chosen kind.
class CPiecesPage : public CUIPage {
public:
    enum WHICH { Artifacts, Equipment };
    CPiecesPage(CUIState& window, WHICH which)
        : CUIPage(window, which == Artifacts ? "Static_Artifact" : "Static_Find",
                  which == Artifacts ? "Button_Artifact" : "Button_Find"),
          m_Which(which)
    {}
    void registerAllCallFunc() override;
    void Draw() override;

private:
    void OnKind(int kind);
    void OnPiece(int tid);
    void OnView(bool ways);

    const WHICH m_Which;
    std::vector<const _DBC_ARES_SHOW*> m_Pieces;
    int m_nPiece = 0; // its template
    CChooser m_Kind{*this, {"Button_ChoseType", "ButtonRed_List1", "Static_choseboxType"}, &CPiecesPage::OnKind};
    CChooser m_Piece{*this, {"Button_ChoseItem", "ButtonRed_List2", "Static_choseboxItem"}, &CPiecesPage::OnPiece};
};

class CAresState : public CUIState {
public:
    CAresState() : CUIState("Dialog_Artifact_Form") {}
    void registerAllCallFunc() override;

private:
    void OnShow() { OpenPage(m_Suit); }
    CSuitPage m_Suit{*this};
    CPiecesPage m_Artifacts{*this, CPiecesPage::Artifacts}, m_Equipment{*this, CPiecesPage::Equipment};
};
