// What game masters order in the chat, as buttons. The server decides whom it obeys.
#pragma once
#include "Engine/UI/UIState.h"

class CGMState : public CUIState {
public:
    CGMState() : CUIState("Dialog_GM") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnSpeed(int speed);
    void OnOrder(std::string_view order);
    void OnLvUp(int levels);
    void OnMobMonster();
    void OnRow(const char* row, std::string_view order);
    void OnGMAddItem();
    void OnChangeTime(std::string_view order);
    void OnTimeToday(const char* time);
    void OnSetServerTime();
};
