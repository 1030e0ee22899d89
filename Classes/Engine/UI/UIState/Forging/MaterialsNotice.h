// What is missing for something that he wants, how to come by it, and two short ways: to buy it, or to go on with
// ingots. Open(WND_MaterialsNotice, item, operation, …): an operation on equipment, or one of these; without one it
// only tells.
#pragma once
#include "Engine/UI/UIPages.h"

enum { FINISH_Escort = 1000, FINISH_Talk = 1001 }; // the latter with the NPC and the answer to him

class CMaterialsNotice : public CUIState {
public:
    CMaterialsNotice() : CUIState("Dialog_MaterialsNotice&Static_BG") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; }
    void ShowForm() override;
    void Finish(); // what was asked for, now with ingots

private:
    void OnShow(int item, int operation, int64_t npc, std::string_view answer);
    void OnBuy();
    void OnFinish();

    int m_nItem = 0, m_nOperation = 0;
    int64_t m_nNpc = 0;
    std::string m_Answer;
    CAnswers m_Answers{*this, {"Button_Return", "Button_FastBuy", "Button_FastFinish"}};
};
