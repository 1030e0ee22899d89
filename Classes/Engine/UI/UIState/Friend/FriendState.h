// Friends and foes, masters and pupils: how they are, and what the player can do with them.
#pragma once
#include "Engine/UI/UIPages.h"
#include "Game/Object/Friend/FriendSystem.h"

class CFriendState : public CUIState {
public:
    CFriendState() : CUIState("Dialog_Friend") {}
    void registerAllCallFunc() override;

private:
    struct SShown : FriendRelation {
        RELATION relation; // for which he is shown
    };
    void OnShow(int tab);
    void SetMoodToUI();
    void OnChangeLabel(int tab);
    void OnPage(int page);
    void ShowInfo();
    void ShowCards();
    void DrawCards();
    void ShowMasterList();
    void OnTurn(int by) { m_Pages.OnTurn(by); } // as the pager does when a finger goes sideways

    void OnSelect(const Tap& tap, int card);
    void OnClickMasterList(const Tap& tap);
    void Select(const SShown& player, stage::Vec at);
    void OnTrack();

    int m_nTab = 0, m_nPage = 1;
    unsigned m_nMoods = 0;       // which ones those have who have told none, until he opens it again
    std::vector<SShown> m_Shown; // on cards or in the list
    std::string m_SelectName;    // empty: nobody is chosen
    CPager m_Pages{*this, &CFriendState::OnPage, {"Button_Left", "Button_Right", "TTF_Page", {}, {}, "dirslider"}};
};
