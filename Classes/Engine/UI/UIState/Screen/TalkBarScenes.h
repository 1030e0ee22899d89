// What single scenes add to the talk bar: skills of mounts, the airship's items, greetings, and a pickaxe.
#pragma once
#include "Engine/UI/UIState.h"

class CTalkBarScenes : public CUIPiece {
public:
    explicit CTalkBarScenes(CUIState& window) : CUIPiece(window, {}) {}
    void registerAllCallFunc() override;
    void Enter(); // another scene
    void Draw();

private:
    // Of the airship: what a tap uses up, and what a tap lays at hand for the next ones.
    enum MENU { MENU_None, MENU_Goods, MENU_Tools };
    void OnGoods() { OpenMenu(m_Menu == MENU_Goods ? MENU_None : MENU_Goods); }
    void OnTools() { OpenMenu(MENU_Tools); }
    void OpenMenu(MENU menu);
    void OnItem(int n);
    void OnUseTool();
    void TakeTool(); // one that he has, unless he still has the last one
    void DrawTool();

    void DrawRideSkills();
    void OnRideSkill(int n);
    void OnInteract(int n);
    void OnDigKuang();

    MENU m_Menu = MENU_None;
    int m_nTool = 0; // 0: none
};
