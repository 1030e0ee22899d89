// What the player gets for coming and for what he does, page by page.
#pragma once
#include "GiftBags.h"
#include "GiftCards.h"
#include "WelfareActivityPage.h"
#include "WelfareOnlinePage.h"

class CWelfareState : public CUIState {
public:
    CWelfareState() : CUIState("Dialog_Welfare") {}
    void registerAllCallFunc() override;

private:
    template <class Piece> class CPageOf : public CUIPage { // another window has it as well
    public:
        using CUIPage::CUIPage;
        void Draw() override { m_Piece.Show(); }

    private:
        Piece m_Piece{*this};
    };
    void OnShow();

    CWelfareActivityPage m_Activity{*this};
    CPageOf<CGiftBags> m_Suprise{*this, "Static_Suprise", "Button_Suprise"};
    CPageOf<CGiftCards> m_Give{*this, "Static_GiftGive", "Button_Give"};
    CWelfareOnlinePage m_Online{*this};
};
