// The lock on the character, step by step: locking him with a password and three questions, letting him in, and what
// helps who has forgotten it.
#pragma once
#include "Engine/UI/UIState.h"

// Buttons that show a question each; behind them lie those that none of them shows.
class CQuestionChoice : public CUIPiece {
public:
    CQuestionChoice(CUIState& window, const CtrlPath& dialog, std::initializer_list<const char*> buttons);
    void Offer(std::vector<int> questions); // the buttons show the first of them
    const std::vector<int>& Chosen() const { return m_Chosen; }

private:
    void registerAllCallFunc() override;
    void OnButton(int n);
    void OnRow(const Tap& tap);
    void Choose(int n, int question);
    void Show(bool shown);
    std::vector<int> Others() const;

    const std::vector<const char*> m_Buttons;
    std::vector<int> m_Offered, m_Chosen;
    int m_nButton = 0; // whose list was opened last
    bool m_bShown = false;
};

class CBanRoleState : public CUIState {
public:
    void registerAllCallFunc() override;
    bool ComesBack() const override;
    void OnClose() override; // who is locked finds himself before the lock

private:
    void OnShow(int step);
    void OnUnbanRole();
    void OnForgetPassword();
    void OnUnBanRoleForever();
    void OnSetPassword();
    void OnSetQuestionOk();
    void OnCheckQuestionOk();
    void OnAlterOrFindPasswardOK();
    void OnSetNewPasswardOK();
    void Empty();

    std::string m_Password;
    std::array<std::string, 3> m_Answers;
    std::string m_Answer; // to the one question that he is asked
    CQuestionChoice m_Questions{
        *this, "Dialog_SetQuestion&Pic_Content", {"Button_Question0", "Button_Question1", "Button_Question2"}};
    CQuestionChoice m_Asked{*this, "Dialog_AlterOrFindPassCheckQution&Pic_Content", {"Button_Question"}};
};
