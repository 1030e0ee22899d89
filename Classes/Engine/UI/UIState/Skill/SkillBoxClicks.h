// What a tap on one of the wheel's buttons does: it uses what lies there, or puts something there.
#pragma once
#include "Engine/UI/UIState.h"

class CSkillBoxClicks : public CUIPiece {
public:
    explicit CSkillBoxClicks(CUIState& window) : CUIPiece(window, "Skill_BackGround") {}
    void registerAllCallFunc() override;

private:
    void OnClick(int n);
    void OnSkillClick(int n);
    void OnLongClickShortBox(int n);
    void OnLongClickShortBoxUp() { m_bLongPress = m_bPlaced = false; }
    void UseSkill(int skill) const;

    bool m_bLongPress = false; // a finger rests on a button, which acts again and again
    bool m_bPlaced = false;    // it has put something there, and doesn't use it, too
    int m_nEmpty = 0;          // the empty button that was tapped last
    int64_t m_nEmptySince = 0;
};

bool IsPlacing(); // the bag or the skill window is open, and something of it is meant for the wheel
