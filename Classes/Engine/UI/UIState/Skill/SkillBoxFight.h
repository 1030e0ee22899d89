// The attack in the middle of the wheel, and the buttons round it: rage, another target, fighting by himself, a stall.
#pragma once
#include "Engine/UI/UIState.h"

class CSkillBoxFight : public CUIPiece {
public:
    explicit CSkillBoxFight(CUIState& window) : CUIPiece(window, {}) {}
    void registerAllCallFunc() override;
    void Draw() const;
    void OnChangeArea(std::string_view area);

private:
    void OnClickFunctionButton();
    void OnLongClickFunction();
    void OnLongClickFunctionUp() { m_bLongPress = false; }
    void OnSwitch();
    void OnClickNuSkill();
    void ShowFunctionButton() const;

    bool m_bLongPress = false;   // a finger rests on the attack, which goes on and on
    bool m_bInStallArea = false; // where the own player may open a stall
    std::vector<int> m_vecLastTarget;
};

void SetMainAttackSkill(); // the best one that his job strikes with from afar, or what he has chosen
void OnNuChange();         // of the own player
void OnClickHungUp();      // he begins to fight by himself, or ends it; here and on the map
