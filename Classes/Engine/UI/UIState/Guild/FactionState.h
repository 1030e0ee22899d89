// For who has no guild: the guilds of the server, which he may look at or ask to take him in.
#pragma once
#include "Engine/UI/UIPages.h"

class CFactionState : public CUIState {
public:
    CFactionState() : CUIState("Dialog_Faction") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnHidden() { m_LastApply = 0; }
    void AskPage(int page);
    void DrawOwn();
    void Draw();
    void OnApply(int row);
    void OnTaken();
    void OnLookUp(int row);

    std::vector<int> m_Shown; // their ids
    int64_t m_LastApply = 0;
    CPager m_Pages{*this,
                   &CFactionState::AskPage,
                   {"Button_UpPage", "Button_NextPage", "Button_PageNum", "Button_HeadPage", "Button_TailPage"}};
};
