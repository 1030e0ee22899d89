// A tool for whoever makes a layout: moves the touched control with the arrow keys and shows its place.
#pragma once
#include "Engine/UI/UIStates.h"
#include "Stage/NineSlice.h"
#include "Stage/TextBlock.h"

class CEditLayout {
public:
    enum Key { Left = 37, Up, Right, Down };

    bool IsOn() const { return m_bOn; }
    void Turn(bool on) { m_bOn = on; }
    void AddSelectedCtrl(WND window, std::vector<std::string> path); // its names, the innermost first
    void CtrlMoved(int key, bool faster);                            // faster with each press

private:
    void Mark(stage::Box place, stage::Vec at);

    bool m_bOn = false;
    WND m_nWindow = WND_All; // none
    std::vector<std::string> m_Path;
    float m_fStep = 1;
    stage::Ref<stage::NineSlice> m_pFrame;
    stage::Ref<stage::TextBlock> m_pPlace;
};
CEditLayout& EditLayout();
