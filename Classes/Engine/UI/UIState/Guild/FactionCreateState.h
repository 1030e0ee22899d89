// Founds a guild.
#pragma once
#include "Engine/UI/UIState.h"

class CFactionCreateState : public CUIState {
public:
    CFactionCreateState() : CUIState("Dialog_FactionCreate&Pic_Content") {}
    void registerAllCallFunc() override;

private:
    void OnCreate();
};
