// What lies on a page of the bag, what can be done with it, and when the next cell opens.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIPages.h"

class CObject_Bag;
class CObject_Item;

enum BAG_TAB { TAB_All = 1, TAB_Equipment, TAB_Materials, TAB_Consumables, TAB_Others };

class CBagCells : public CUIPiece {
public:
    static constexpr int kPages = 7;

    explicit CBagCells(CUIState& bag) : CUIPiece(bag, "Static_Grid") {}
    static int OfPage(); // how many of them; 0 before the tables are there
    void Draw(int tab, int page);
    int GetUIPosByItemID(int tid) const; // the cell of this page where the first of them lies; else 1
    void Buy(int cells, int last);       // as he has been asked: so many, up to this one

private:
    void registerAllCallFunc() override;
    void OnCell(const Tap& tap, int cell);
    void OnDoubleClick(int cell);
    stage::Vec Beside(stage::Vec at) const;
    void AskToOpen(int last); // and all before it
    void OnBought() { m_Bought.End(); }
    void DrawCountdown() const;
    bool IsLocked(int cell) const;

    int m_nFirst = 0;             // how many come before this page
    int m_nAsked = 0;             // up to which he has been asked to open them
    std::vector<int64_t> m_Shown; // the ids of its things; 0: nothing
    Waiting m_Bought;             // more of them
};

std::vector<int64_t> ShownIn(BAG_TAB tab); // ids in their order: all places, or the things of one kind
