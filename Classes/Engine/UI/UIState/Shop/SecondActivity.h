// The flash sale: awards for tokens, one by one or all at once. Ingots may stand in for the tokens that are missing.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CSecondActivity : public CUIState {
public:
    CSecondActivity() : CUIState("Dialog_SecondActivity") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a claim may cost ingots

private:
    enum WAY { WAY_One = 1, WAY_Free = 3, WAY_All };
    void OnShow();
    void OnComplete();
    void OnClaimed();
    void DrawClaims();
    void ShowSecSkill();
    void ShowActivityDate(const Cell& cell);
    void ShowTokenNum();
    void OnPage(int page);
    void OnClickKill(const Tap& tap);
    void OnClickCheckUse();
    void Claim(WAY way);

    int m_nPage = 1;
    int m_nChosen = 0;          // the entry's id; 0: none
    bool m_bChooseFirst = true; // the player hasn't touched anything yet
    bool m_bClaimed = false;    // the next list comes of that
    bool m_bUseIngots = false;
    CAnswer m_Claim{*this, {CMD_SECKILLOverFlag}, &CSecondActivity::DrawClaims}; // he sees what is left
    bool m_bGrey = false;                                                        // as the list was drawn
    CPager m_Pages{*this, &CSecondActivity::OnPage, {"Button_Left", "Button_Right", "Text_Page"}};
};
