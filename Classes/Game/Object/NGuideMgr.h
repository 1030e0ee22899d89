// Leads the new player by the hand: while it does, only the control it points at reacts.
#pragma once

class CState;
class CUIObject;
class UIEventEx;

class CNGuideMgr {
public:
    static void Logic(); // once a frame
    static void Release();
    static int GetDoingGuide(); // its number, or -1
    static void StopAllNoobGuide();
    static void CreateGuide(int type, int a, int b, int c);
    static void OnShowEvent(const UIEventEx& event, CState& window);
    static void OnShowOrHideEndEvent(const UIEventEx& event, CState& window);
    static bool OnEvent(const UIEventEx& event, CState& window, CUIObject* control); // whether the window may react
};
