// Red packets: those that he has given or taken from, who got how much of the one he looks at, and the way to give one.
#pragma once
#include "Engine/UI/UIState.h"

struct CRedPakcet;

class CRedPacketState : public CUIState {
public:
    CRedPacketState() : CUIState("Dialog_RedPacket") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnList();
    void OnGiven();
    const CRedPakcet* OnView() const; // whose record stands beside the list; null: there is none
    void ShowRedPacketList();
    void OnFillRedPacketData(const Cell& cell);
    void OnRedPacket(const Tap& tap);
    void OnClickDeleteRedPacket();
    void ShowRedPacketDetail();
    void ShowProvider();
    int m_nOpened = -1; // else he looks at the first one
};
