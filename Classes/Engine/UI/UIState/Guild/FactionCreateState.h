// Founds a guild.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionCreateState : public CUIState {
public:
    CFactionCreateState() : CUIState("Dialog_FactionCreate&Pic_Content") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void OnTyped();
    void OnCreate();
    std::string m_Name; // as far as he has typed it
};
