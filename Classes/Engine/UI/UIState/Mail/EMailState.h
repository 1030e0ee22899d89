// The mailbox: on the left its mails, on the right the one he reads, with what came along.
#pragma once
#include "Engine/UI/UIState.h"

struct EMail_Detail;

class CEMailState : public CUIState {
public:
    CEMailState() : CUIState("Dialog_EMail") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnHidden();
    void SetEMailList();
    void Draw();
    void ShowLeftList();
    void ShowEMailMajor();
    void Choose(const EMail_Detail* mail);
    void ChooseTop();
    void ShowChosen();
    void DoSomethingByOptType();
    void ClickSingleEMail(const Tap& tap);
    void SelectAllEMail();
    void WillDelect();
    void CollectItem();
    void OnClickEMailItem(const Tap& tap);

    // Mails are known by their ids, for each new one moves the others.
    int64_t m_nChosen = 0, m_nShown = 0; // the chosen one is shown once the server has heard that he reads it
    int64_t m_nReadThen = 0;             // the chosen one, as he had others deleted
    std::set<int64_t> m_Selected;        // to be deleted
    std::set<int64_t> m_Old;             // had been read before: they stand below the others
    float m_fOffset = 0;                 // of the list
};
