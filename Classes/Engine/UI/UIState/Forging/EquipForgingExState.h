// All that can be made of equipment and materials. Open(WND_EquipForgingExState, MAKE_SkillBook, 1) begins with one of
// it, on a page of its own; without a number it goes on where the player was.
#pragma once
#include "ForgingCompose.h"
#include "ForgingMove.h"
#include "IdentifyPage.h"
#include "MaterialShop.h"

class CEquipForgingExState : public CUIState {
public:
    CEquipForgingExState() : CUIState("Dialog_EquipForge") {}
    void registerAllCallFunc() override;
    void OnClose() override;

private:
    void OnResult(int) { ShowForgingResult(*this); } // each of them
    void OnShow(int make, int page);
    void OnTab(int tab);
    void OnFunction(int n);
    void OnIngots();
    void OnRule(const Tap& tap);
    void Show(int make);
    CForgingPage& PageOf(int make);

    EquipWork m_Work;
    CUpgradePage m_Upgrade{*this, m_Work, "Static_Equip&Static_Equipment_Upgrade"};
    CStrengthenPage m_Strengthen{*this, m_Work, "Static_Equip&Static_Equipment_Strong"};
    CIdentifyPage m_Identify{*this, m_Work, CIdentifyPage::LastLine::Always, "Static_Equip&Static_Equipment_Identify"};
    CForgePage m_Forge{*this, m_Work, "Static_Equip&Static_Equipment_Forge"};
    CMakePage m_Make{*this, m_Work};
    CStoneMakePage m_Stones{*this, m_Work};
    CWingPage m_Wings{*this, m_Work};
    CMovePage m_Move{*this, m_Work, "Static_Move&Static_CommonMove"};
    CMovePage m_Phantoms{*this, m_Work, "Static_Move&Static_MagicWeapon"};
    CExchangePage m_Exchange{*this, m_Work};
    CClearPage m_Clear{*this, m_Work};
    CMaterialShop m_Shop{*this, "ForgeShop_List", "ForgeItemBox"};
    std::vector<int> m_Offered; // on the open tab
};
