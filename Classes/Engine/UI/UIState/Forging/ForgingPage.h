// What all pages share on which something is made of equipment or materials: one window's choices, and a price.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Forging/ForgingData.h"
#include "Game/Object/Forging/ForgingNeed.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Item/Item.h"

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

struct PriceOf { // what is chosen
    std::vector<ForgedItem> items;
    int code = 0; // 0: nothing that has a price
    std::vector<int> choices = {};
    bool operator==(const PriceOf&) const = default;
};

class CForgingPage : public CUIPage {
public:
    static constexpr int kPayMode = 2; // the last choice of most operations
    bool MayOpen() override;
    virtual void DrawCosts() const = 0; // also when the choice of ingots has changed
    virtual bool TakesIngots() const { return true; }

protected:
    CForgingPage(CUIState& window, EquipWork& work, CtrlPath panel) : CUIPage(window, panel), m_Work(work) {}
    virtual PriceOf Chosen() const = 0;
    virtual void DrawWork() = 0;

    void Refresh();     // what he has, is or wants has changed
    void ForgetPrice(); // it is asked anew, whatever is chosen then
    void AskPrice() { m_Asks.Ask(); }
    bool IsPriced() const { return m_bPriced; }
    const ForgingData& Price() const { return m_Price; } // of what is chosen

    CtrlRef Cost(const char* name) const; // in its own panel, or in the one that lies around all its neighbours
    void TellIngots(const std::string& text) const; // nothing starts until he has read them, and what comes out
    int Ingots() const { return m_Work.ingots && TakesIngots(); }
    void Order(const std::vector<ForgedItem>& items, int code, const std::vector<int>& choices);
    bool IsAwaited() const; // the price, or what came of the last one: he hasn't seen what he would pay for

    EquipWork& m_Work;

private:
    void AskForChosen();
    void OnPrice(int command);
    PriceOf m_Asked;
    bool m_bPriced = false; // it has come
    ForgingData m_Price;
    CInquiry m_Asks{*this,
                    {CMD_GetEquipItemConsume, CMD_GetEquipUpdateInfo, CMD_GetEquipStrongInfo,
                     CMD_SendEquipAuthenticateConsumeMsg, CMD_GetItemOperComsume, CMD_GetItemCompositeComsume,
                     CMD_GetFathionDressConsume},
                    &CForgingPage::AskForChosen,
                    &CForgingPage::OnPrice};
};
