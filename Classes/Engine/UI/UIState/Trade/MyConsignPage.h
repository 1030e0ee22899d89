// What the player himself has on the market, and what he has sold there.
#pragma once
#include "ClientNet/Source/Unheard.h"
#include "Engine/UI/UIPages.h"

struct CConsignNote;

class CMyConsignPage : public CUIPage {
public:
    explicit CMyConsignPage(CUIState& market) : CUIPage(market, "Static_MyConsign_Info", "Button_My_Consign") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void DrawPlaces();
    static void DrawPlace(const CtrlRef& place, const CConsignNote& note, bool open);
    void OnItem(const Tap& tap) { m_Window.OnItem(tap); }
    void OnTake(int place);
    void OnTaken();
    void OnMoney(int place);
    void OnOpenPlace(int place);
    void OnDrop(int place);

    int m_nTaken = -1; // the last one that he has asked for,
    Waiting m_Answer;  // which comes once
};
