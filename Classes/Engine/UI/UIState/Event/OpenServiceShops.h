// The shops of events. Their goods are there for a while.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIState/Shop/ECShopBox.h"
#include "EventPage.h"

// A touched good is explained, and sold in the small box; a double tap leads there at once.
class CEventShopPage : public CEventPage {
public:
    void Draw() override;

protected:
    struct Good {
        Offer offer;
        int oldPrice = 0;
        int badge = 0; // a picture
        std::string limit;
        bool isSold = false;
    };
    CEventShopPage(CUIState& hub, const char* panel, const char* list) : CEventPage(hub, panel), m_List(list) {}
    void registerAllCallFunc() override;
    virtual std::vector<Good> Goods() const = 0;
    virtual void DrawTimes() = 0;
    virtual void OnFresh() = 0;

private:
    void OnTime();
    void OnFreshOnce();
    void OnGood(const Tap& tap);
    void OnDoubleClick(const Tap& tap);
    const char* const m_List;
    std::vector<Good> m_Goods; // as they are shown
    int m_nShown = 0;          // how often they have come
    Waiting m_Asked;           // for others
};

class CDiscountPage : public CEventShopPage {
public:
    explicit CDiscountPage(CUIState& hub) : CEventShopPage(hub, "Static_Discount", "Discount_List") {}

private:
    std::vector<Good> Goods() const override;
    void DrawTimes() override;
    void OnFresh() override;
};

class CMysteryShopPage : public CEventShopPage {
public:
    explicit CMysteryShopPage(CUIState& hub) : CEventShopPage(hub, "Static_MysteryShop", "Mergeshop_List") {}

private:
    std::vector<Good> Goods() const override;
    void DrawTimes() override;
    void OnFresh() override;
};
