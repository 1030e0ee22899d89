// Attributes move from one piece to another, or go; phantom weapons and soul stones are exchanged.
#pragma once
#include "Engine/UI/UIState/Bag/EquipSelectState.h"
#include "ForgingPage.h"
#include "Game/Object/Item/ItemStory.h"

class CTransferPage : public CForgingPage {
public:
    bool TakesIngots() const override;
    void Draw() override; // always begins empty
    void DrawCosts() const override;

protected:
    enum SLOT { Receiver, Giver };
    static constexpr int kSlots = 2;

    CTransferPage(CUIState& window, EquipWork& work, CtrlPath panel) : CForgingPage(window, work, panel) {}
    void registerAllCallFunc() override;
    void DrawWork() override;

    virtual PICK PurposeOf(SLOT slot) const = 0;
    virtual void DrawResult() = 0;
    virtual ItemStory Preview() const { return {}; }
    virtual void Start() = 0;
    virtual bool IsTooLate() const { return false; } // the pieces don't fit together any more

    const CObject_Item* Piece(SLOT slot) const;
    bool HasBoth() const { return Piece(Receiver) && Piece(Giver); }
    SLOT Before() const { return m_Filled == Receiver ? Giver : Receiver; } // filled earlier than the other one

private:
    void OnItems();
    void OnSlot(const Tap& tap, SLOT slot);
    void OnResult(const Tap& tap);
    void OnMaterial(const Tap& tap) { m_Window.OnItem(tap); }
    void OnStart();
    void DrawStart() const;
    void Pick(SLOT slot);
    void PutIn(SLOT slot, int64_t piece); // 0: none
    void DrawMaterial() const;

    std::array<int64_t, kSlots> m_Pieces{};
    SLOT m_Filled = Receiver;
};

// Fashion, footprints, what is special and strength move; phantom weapons change places.
class CMovePage : public CTransferPage {
public:
    CMovePage(CUIState& window, EquipWork& work, CtrlPath panel) : CTransferPage(window, work, panel) {}
    void DrawCosts() const override;

private:
    PICK PurposeOf(SLOT slot) const override;
    PriceOf Chosen() const override;
    void DrawResult() override;
    ItemStory Preview() const override;
    void Start() override;
    bool IsTooLate() const override;
};

class CClearPage : public CTransferPage {
public:
    CClearPage(CUIState& window, EquipWork& work) : CTransferPage(window, work, "Static_Move&Static_CommonClear") {}

private:
    PICK PurposeOf(SLOT) const override { return PICK_SpecialToClear; }
    PriceOf Chosen() const override;
    void DrawResult() override;
    ItemStory Preview() const override;
    void Start() override;
    bool IsTooLate() const override { return Piece(Receiver) && Piece(Receiver)->special == 0; }
};

// Soul stones for as many of another kind.
class CExchangePage : public CForgingPage {
public:
    CExchangePage(CUIState& window, EquipWork& work) : CForgingPage(window, work, "Static_Move&Static_Stone") {}
    void Draw() override;
    void DrawCosts() const override;
    bool TakesIngots() const override { return false; }

private:
    void registerAllCallFunc() override;
    PriceOf Chosen() const override { return {}; } // a table has it
    void DrawWork() override;
    void OnStone(const Tap& tap);
    void OnOther(const Tap& tap) { m_Window.OnItem(tap); }
    void OnChosen(int) { Refresh(); }
    void OnCount(int) {}
    void Pick();
    void PutIn(int64_t stone);
    void OnStart();
    void Start();
    void DrawStart() const;
    int Owned() const;

    int64_t m_nStone = 0;
    int m_nMost = 1; // that he can exchange
    CChooser m_What{ // a template
                    *this,
                    {"Button_ChoseType", "List_Level", "Button_ChoseType&Text_Name", {{365, 90}}},
                    &CExchangePage::OnChosen};
    CAmount m_Count{*this, {"Box_Num_Value", "Button_Less", "Button_More"}, &CExchangePage::OnCount};
};
