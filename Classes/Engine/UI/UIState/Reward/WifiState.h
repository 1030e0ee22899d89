// What a player gets for playing over Wi-Fi: some things, and a ride.
#pragma once
#include "Engine/UI/UIState.h"

class CWifiState : public CUIState {
public:
    CWifiState() : CUIState("Dialog_VoucherCenter") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnTaken();
    void OnGetAward();
    void OnShowTooltip(const Tap& tap);
};
