// Gives flowers to another player: red or blue roses, one or up to 999, with a few words.
#pragma once
#include "Engine/UI/UIState.h"
#include "Game/Object/Mail/Presents.h"

class CPresentedState : public CUIState {
public:
    CPresentedState() : CUIState("Dialog_Presented") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // flowers go at once

private:
    enum TAB { TAB_Banger, TAB_RedPacket, TAB_Flower };
    CtrlRef Page() const { return Ctrl("Pic_Flower"); }
    void OnShow(int id, std::string_view name, bool isHidden);
    void OnTab(TAB tab);
    void OnFlowerType(int kind);
    void OnFlowerCount(int button);
    void OnMoneyReplace();
    void OnAnonymous();
    void ShowPresentPrice();
    void OnPresent();

    int m_nTarget = 0;
    std::string m_Target;
    int m_nKind = ROSE_Red, m_nCount = 0; // the button of the count
    bool m_bForIngots = false, m_bAnonymous = false;
};
