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
    void OnTaken(int command);
    void OnMoney(int place);
    void OnOpenPlace(int place);
    void OnDrop(int place);

    std::deque<int> m_Taken; // what he has asked for, each once: the answers come in this order
    Waiting m_Answer;        // to the last of them; it may never come
};
