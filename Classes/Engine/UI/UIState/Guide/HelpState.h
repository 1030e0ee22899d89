// The game's help: groups of pages, each page a row of pictures.
#pragma once
#include "Engine/UI/UIState.h"

class CHelpState : public CUIState {
public:
    CHelpState() : CUIState("Dialog_Help") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int page); // 0: the usual one
    void OnMenu(const Tap& tap, int group);
    void ShowPage(int page, int group);
    CtrlRef Group(int group) const { return Ctrl("View_Menu", "DownBox_Menu", kGroups[group]); }
    static constexpr Numbered kGroups{"Button_Help", 1, 14};
    int m_nGroup = 0;
    CtrlRef m_Entry; // that is chosen
};
