// Asks the player, one question at a time. What it says, how it looks and what the answers call stands in the table of
// boxes.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UITexts.h"

struct _DBC_MSG_BOX;

class CMsgBoxState : public CUIState {
public:
    CMsgBoxState() : CUIState("Dialog_MsgBox&Static_BG") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }
    void OnClose() override; // no answer

    void CreateBox(BOX id, std::string text, Values answer = {}, int64_t thing = 0); // its turn comes later
    void ShowBox(BOX id);                                                            // now
    void Withdraw(BOX id);                                                           // without an answer
    bool IsShowing(BOX id) const { return m_Box.id == id && IsFormShow(); }
    bool IsAsked(BOX id) const { return m_Box.id == id || std::ranges::count(m_Queue, id, &CMsgBox::id) > 0; }
    bool IsNoShowAgain(BOX id) const { return m_NotAgain.contains(id); }
    SParam Answer() const; // the fourth value for the OK button's function: what was typed, ticked or asked with

private:
    struct CMsgBox {
        BOX id{};
        std::string text;
        int64_t thing = 0; // what it is about; 0: anything else
        SParam answer[4];
        int64_t asked = GetMSTime();
    };

    void OnEnter();
    void OnCancel();
    void OnClickCheck();
    void OnItems();
    bool IsTicked() const;

    void Fill(const _DBC_MSG_BOX& row);
    void ShowBoxEnd(BOX id);

    CMsgBox m_Box; // on the screen
    std::list<CMsgBox> m_Queue;
    std::set<BOX> m_NotAgain;
};
