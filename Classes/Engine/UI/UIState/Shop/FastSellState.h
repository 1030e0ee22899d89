// Sells many things at once: those that are ticked. Open(WND_FastSellState, SALE_Worse) ticks what is worse than what
// he wears.
#pragma once
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Bag/BagUse.h"

class CObject_Item;

enum SALE { SALE_Plain = 1, SALE_Worse };

class CFastSellState : public CUIState {
public:
    CFastSellState() : CUIState("Dialog_FastSell") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // what is ticked is sold at once

private:
    void OnShow(int sale);
    void Draw();
    void DrawGoods();
    void DrawMoney();
    void OnTick(const Tap& tap);
    void OnSell();
    void OnUse() { m_Use.UseAll(); }
    std::vector<int64_t> m_Shown; // what was ticked first
    CBagUse m_Use{*this};
};

bool OpenQuickSale();                     // with what is worse ticked; not while he trades
bool IsCanSell(const CObject_Item& item); // equipment that is worse than all that he wears in its place
bool IsLearnSkillBook(int book);          // he knows the skill that it teaches
