// What can be made of one piece of equipment, a page for each operation. Two windows show them.
#pragma once
#include "Engine/UI/UIState/Bag/EquipSelectState.h"
#include "Engine/UI/UITexts.h"
#include "ForgingPage.h"
#include "Game/Object/Item/ItemStory.h"

class CEquipPage : public CForgingPage {
public:
    void Draw() override;      // the window's piece, if it fits here, and its price is asked
    void PutIn(int64_t piece); // another one
    void DrawCosts() const override;
    PICK Purpose() const { return m_Purpose; }

protected:
    CEquipPage(CUIState& window, EquipWork& work, PICK purpose, CtrlPath panel)
        : CForgingPage(window, work, panel),
          m_Purpose(purpose)
    {}
    void registerAllCallFunc() override;
    PriceOf Chosen() const override;
    void DrawWork() override;

    virtual FORGING Priced(const CObject_Item& piece) const = 0; // the operation whose price is asked
    virtual bool IsResultOf(int operation) const = 0;            // it was done here
    virtual void DrawPiece(const CObject_Item* piece) = 0;       // null: none
    virtual ItemStory Preview(const CObject_Item&) const { return {}; }
    virtual bool Start() { return false; } // the operation, if it can be asked for
    virtual const char* StartButton() const { return "Button_Start"; }
    virtual bool Keeps(const CObject_Item& piece) const { return Fits(&piece, m_Purpose); } // that was put in here
    virtual bool Takes(int) const { return true; }                                          // what lies in this place
    virtual ForgingNeed Locks() const { return {}; }

    const CObject_Item* Piece() const;
    void Operate(FORGING operation, const std::vector<int>& choices);
    void OnStart();
    void ShowPlace(int place, const char* cell, const char* label, bool shown = true) const; // its material
    void ShowProcess(bool lit) const;                              // the arrow from the piece to what it will be
    void ShowStart(bool repeats) const;                            // beside it, or alone, the button that repeats
    void ShowSharpness(const CObject_Item* piece, int most) const; // null: it has none
    void Explain(int description) const;

private:
    void OnResult(int command);
    void OnPiece(const Tap& tap);
    void OnPreview(const Tap& tap);
    void OnMaterial(const Tap& tap) { m_Window.OnItem(tap); }
    void OnRun();
    void OnWait();
    void StopRun();
    void DrawRun() const;
    void Pick();

    const PICK m_Purpose;
    int64_t m_nPiece = 0;
    Countdown m_Patience; // with an operation that repeats itself
};

// Into a better piece; footprints step by step.
class CUpgradePage : public CEquipPage {
public:
    CUpgradePage(CUIState& window, EquipWork& work, CtrlPath panel) : CEquipPage(window, work, PICK_Upgrade, panel) {}

private:
    FORGING Priced(const CObject_Item& piece) const override;
    bool IsResultOf(int operation) const override;
    void DrawPiece(const CObject_Item* piece) override;
    ItemStory Preview(const CObject_Item& piece) const override;
    bool Start() override;
};

// To the next level; wings and phantom weapons step by step.
class CStrengthenPage : public CEquipPage {
public:
    CStrengthenPage(CUIState& window, EquipWork& work, CtrlPath panel)
        : CEquipPage(window, work, PICK_Strengthen, panel)
    {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    FORGING Priced(const CObject_Item& piece) const override;
    bool IsResultOf(int operation) const override;
    void DrawPiece(const CObject_Item* piece) override;
    ItemStory Preview(const CObject_Item& piece) const override;
    bool Start() override;
    bool Keeps(const CObject_Item&) const override { return true; } // he sees that it can't become stronger
    bool Takes(int place) const override;
    void OnProtect();
    void DrawProtection(bool offered) const;
    bool m_bProtects = false;
};

// One more rebirth, for which a second piece of the same goes.
class CForgePage : public CEquipPage {
public:
    CForgePage(CUIState& window, EquipWork& work, CtrlPath panel) : CEquipPage(window, work, PICK_Circle, panel) {}
    bool TakesIngots() const override { return false; }

private:
    FORGING Priced(const CObject_Item&) const override { return FORGING_Circle; }
    bool IsResultOf(int operation) const override { return operation == FORGING_Circle; }
    void DrawPiece(const CObject_Item* piece) override;
    ItemStory Preview(const CObject_Item& piece) const override;
    bool Start() override;
};
