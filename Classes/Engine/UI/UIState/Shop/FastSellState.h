// Sells many things at once: those that are ticked. Open(WND_FastSellState, SALE_Worse) ticks what is worse than what
// he wears.
#pragma once
#include "Engine/Base/TimeSystem.h"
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
    void OnSold() { m_Answers.End(); }
    void OnUse() { m_Use.UseAll(); }
    std::vector<int64_t> m_Shown; // what was ticked first
    std::set<int64_t> m_Sold;     // what the shop has been asked to take
    Waiting m_Answers;
    CBagUse m_Use{*this};
};

bool IsCanSell(const CObject_Item& item); // equipment that is worse than all that he wears in its place
bool IsLearnSkillBook(int book);          // he knows the skill that it teaches
