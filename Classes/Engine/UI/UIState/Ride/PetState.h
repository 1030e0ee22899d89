// Beside the own player's frame while he has a pet: what it shall do.
#pragma once
#include "Engine/UI/UIPages.h"

class CPetState : public CUIState {
public:
    CPetState();
    void registerAllCallFunc() override;

private:
    void ComeOrGo();
    void OnShow();
    void OnClickMain() { Unfold(!m_bUnfolded); }
    void Unfold(bool unfolded);
    void OnChange();
    void DrawChange();
    void OnCallBack();
    void OnUpground();

    bool m_bUnfolded = false;
    bool m_bFights = false;
    int64_t m_nRaised = 0; // when
    CHints m_Hint{*this, {"Static_TipsLeft"}, {5, 0}};
};
