// Something new is made of materials: wings, soul stones, skill books and all else.
#pragma once
#include "ForgingPage.h"

class CComposePage : public CForgingPage {
public:
    bool TakesIngots() const override;
    void DrawCosts() const override;

protected:
    CComposePage(CUIState& window, EquipWork& work, CtrlPath panel, int cells)
        : CForgingPage(window, work, panel),
          m_Cells{"Process_Grid_Material", 1, cells}
    {}
    void registerAllCallFunc() override;
    void DrawWork() override;

    virtual int Result() const { return Price().composed.item; } // its template
    virtual int64_t Times() const { return 1; }                  // that it is made at once
    virtual bool Start() = 0;
    virtual void DrawMaterials() = 0;

    using Material = ForgingData::Material;
    std::vector<Material> Materials() const;
    virtual ForgingNeed NeedFor(const Material& material) const;
    void ShowNeed(int cell, const Material* material, bool isMet, const std::string& count) const; // from 1; null: none
    void Clear() const;                                                                            // all of them
    void ShowEach(const Material& material, int owned) const; // a cell for each piece that it takes
    void Make(const std::vector<ForgedItem>& items, const std::vector<int>& choices);

    const Numbered m_Cells;

private:
    void OnItem(const Tap& tap) { m_Window.OnItem(tap); }
    void OnStart();
    void DrawStart() const;
};

// Skill books of two kinds, materials, beads and medals; as many as he wants.
class CMakePage : public CComposePage {
public:
    CMakePage(CUIState& window, EquipWork& work) : CComposePage(window, work, "Static_Compose&Static_Item", 2) {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    PriceOf Chosen() const override;
    void DrawMaterials() override;
    bool Start() override;
    int64_t Times() const override { return std::max(m_Count.Value(), 1); }
    int Kind() const;
    void Offer();
    void OnBooks(int page);
    void OnTarget(int target);
    void OnCount(int) { Refresh(); }

    int m_nTarget = 0; // 0: there is none
    CChooser m_What{
        *this, {"Button_Chose", "List_Target", "Button_Chose&Text_Name", {{475, 120}}}, &CMakePage::OnTarget};
    CAmount m_Count{*this, {"Box_Num_Value", "Button_Less", "Button_More"}, &CMakePage::OnCount};
};

// A higher stone out of several that are equal, or out of different ones.
class CStoneMakePage : public CComposePage {
public:
    CStoneMakePage(CUIState& window, EquipWork& work)
        : CComposePage(window, work, "Static_Compose&Static_StoneCompose", 3)
    {}
    void Draw() override;

private:
    PriceOf Chosen() const override;
    void DrawMaterials() override;
    int Result() const override { return m_nStone; }
    ForgingNeed NeedFor(const Material& material) const override;
    bool Start() override;
    void OnChosen(int);

    int m_nStone = 0;       // 0: there is none of this kind and level
    bool m_bFilled = false; // else he hasn't chosen yet
    CChooser m_Level{*this,
                     {"Button_ChoseLevel", "List_Level", "Button_ChoseLevel&Text_Name", {{490, 250}}},
                     &CStoneMakePage::OnChosen};
    CChooser m_Kind{*this,
                    {"Button_ChoseType", "List_Target", "Button_ChoseType&Text_Name", {{490, 90}}},
                    &CStoneMakePage::OnChosen};
};

class CWingPage : public CComposePage {
public:
    CWingPage(CUIState& window, EquipWork& work) : CComposePage(window, work, "Static_Compose&Static_Wing", 4) {}
    void Draw() override;

private:
    PriceOf Chosen() const override;
    void DrawMaterials() override;
    bool Start() override;
    void OnTarget(int target);

    int m_nTarget = 0;
    CChooser m_What{
        *this, {"Button_ChoseWing", "List_Target", "Button_ChoseWing&Text_Name", {{475, 120}}}, &CWingPage::OnTarget};
};
