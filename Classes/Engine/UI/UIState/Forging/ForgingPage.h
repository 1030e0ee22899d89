// What all pages share on which something is made of equipment or materials: one window's choices, and a price.
#pragma once
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Forging/ForgingData.h"
#include "Game/Object/Forging/ForgingNeed.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Item/Item.h"

struct ForgedItem;

struct EquipWork { // what the pages of one window share
    int64_t piece = 0;
    bool ingots = false; // stand in for what is missing
    bool runs = false;   // an operation repeats itself: meanwhile no other page opens, and the window stays
    int operation = 0;   // a MAKE: some pages are there for several
    int page = 0;        // with which skill books begin
};

enum PRICE { PRICE_Item, PRICE_Coins = 6, PRICE_Ingots = 15 };              // kinds of its rows
bool Counts(const ForgingData::Material& row, PRICE kind);                  // it is one, for what he does himself
int64_t SumOf(const ForgingData& price, PRICE kind, bool byItself = false); // what an automatic making takes instead
std::vector<ItemLine> LinesOf(const CObject_Item& piece);

// The last one is heard, and seen on the player, if no other window that forges lies above this one; which code is
// success.
void ShowForgingResult(const CUIState& window, int done = 0);

class CForgingPage : public CUIPage {
public:
    static constexpr int kPayMode = 2; // the last choice of most operations
    bool MayOpen() override;
    virtual void DrawCosts() const = 0; // also when the choice of ingots has changed
    virtual bool TakesIngots() const { return true; }

protected:
    CForgingPage(CUIState& window, EquipWork& work, CtrlPath panel) : CUIPage(window, panel), m_Work(work) {}
    virtual void Refresh() = 0; // what he has or is has changed, but not what he wants

    void AskPrice(const std::vector<ForgedItem>& items, int code, const std::vector<int>& choices);
    void ForgetPrice();
    void OnPrice(int command); // bound by each to what brings its own
    bool IsPriced() const { return m_bPriced; }
    const ForgingData& Price() const { return m_Price; } // the last one for what lies here
    int Ingots() const { return m_Work.ingots && TakesIngots(); }

    static void Order(const std::vector<ForgedItem>& items, int code, const std::vector<int>& choices);
    static bool IsAwaited(); // what came of the last one

    EquipWork& m_Work;

private:
    int m_nAsked = 0;       // the operation whose price is awaited,
    int m_nAwaited = 0;     // so many times: each question is answered,
    Countdown m_Answers;    // if at all by now
    bool m_bWants = false;  // it is still of interest
    bool m_bPriced = false; // it has come
    ForgingData m_Price;
};
