// Lies over the screen while a lesson points at something: it leaves light only there, and has a board or an arrow
// beside it.
#pragma once
#include "Engine/UI/UIPages.h"

class CNoobGuideState : public CUIState {
public:
    CNoobGuideState() : CUIState("Dialog_NoobGuide") {}
    void registerAllCallFunc() override;

    enum BILLBOARD { BILLBOARD_Words = 1, BILLBOARD_Arrow };
    void SetRectTouchPositionAndSize(const stage::Box& light, int stencil, bool boardLeft);
    void SetRectTouchVisible(bool visible);
    void SetBillboardType(int type); // any other: neither
    void OnSetDesc(std::string_view text);

private:
    void OnShow() { m_Light = {}; }

    stage::Box m_Light;
    CHints m_Board{*this, {"Pic_Desc", "Text_Desc", "Pic_Arrow"}, {5, 0}};
};

// Beside the light, on the screen: right of it if there is room.
enum SIDE { SIDE_Right = 1, SIDE_Left };
struct BillboardPlace {
    stage::Vec at;
    SIDE side;
};
BillboardPlace GetBillboardPosition(const stage::Box& light, stage::Size board, stage::Size screen, bool left);
