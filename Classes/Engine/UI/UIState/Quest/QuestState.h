// The quest log: what the player has to do and what he may accept, each with its story, its goal and its rewards.
#pragma once
#include "Engine/UI/UIState.h"

class CQuestObj;

class CQuestState : public CUIState {
public:
    CQuestState() : CUIState("Dlg_Quest") {}
    void registerAllCallFunc() override;

private:
    enum TAB { TAB_Acceptable, TAB_Held };
    std::vector<const CQuestObj*> Listed() const;
    void OnShow();
    void OnNews();
    void Draw();
    void OnTitleQuestType(int tab);
    void OnClickItem(const Tap& tap);
    void Choose(int quest);
    void AskForAwards();
    void DrawChosen();
    void DrawRewards(const CQuestObj& quest);
    void OnGoTo();
    void OnClickGiveUp();
    const CQuestObj* Chosen() const;

    int m_nTab = TAB_Held;
    int m_nQuest = -1;
    std::vector<int> m_Shown; // their ids, as they are listed
};
