// New magic weapons are made of what lies in the bag.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UIState/Forging/MaterialShop.h"
#include "Game/Object/Forging/ForgingData.h"

class CMagicMakePage : public CUIPage {
public:
    explicit CMagicMakePage(CUIState& window) : CUIPage(window, "Static_WeaponCompose", "Button_WeaponCompose") {}
    void registerAllCallFunc() override;
    void Draw() override;
    void UseBound(); // as well

private:
    enum TAKES { TAKES_Unbound, TAKES_Bound, TAKES_Both }; // of the materials; the server knows the numbers
    void Take(TAKES which);
    void OnUnbound();
    void OnBound();
    void OnType(int) { m_Price.Ask(); }
    void AskPrice();
    void OnPrice(int command);
    void OnMaterial(const Tap& tap, int cell);
    void OnThing(const Tap& tap, int cell);
    void OnMake();
    void DrawMake() { Ctrl("Button_Make").Enabled(!m_Made && !m_Price); }
    void DrawBag();
    void DrawCosts();

    CChooser m_Type{*this, {"Button_ChoseType", "ButtonRed_List", "Static_choseboxItem"}, &CMagicMakePage::OnType};
    CMaterialShop m_Shop{*this, "StrongShop_List", "StrongItemBox"};
    TAKES m_Takes = TAKES_Unbound;
    ForgingData::Places m_Costs; // of the chosen type
    CInquiry m_Price{*this, {CMD_GetEquipItemConsume}, &CMagicMakePage::AskPrice, &CMagicMakePage::OnPrice};
    CAnswer m_Made{*this,
                   {CMD_EquipOptypeResult, CMD_GetMaterialsNotice},
                   &CMagicMakePage::DrawMake}; // the weapon that he has paid for
    std::vector<int64_t> m_Shown;
};
