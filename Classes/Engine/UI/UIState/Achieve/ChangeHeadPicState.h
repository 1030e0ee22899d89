// The player chooses one of four head pictures. The chosen one moves.
#pragma once
#include "Engine/UI/UIState.h"

class CChangeHeadPicState : public CUIState {
public:
    CChangeHeadPicState() : CUIState("Dialog_ChangeHeadPic") {}
    void registerAllCallFunc() override;

private:
    void Draw();
    void ToChangePic(int picture);

    int m_nPicture = 1; // as nobody tells which one the server knows
};
