// The skills of the own player's job: what each does and costs, how it is raised, and its way to the wheel.
// Open(WND_SkillState, true): all of them glint, for any may go there.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class CSkillState : public CUIState {
public:
    CSkillState() : CUIState("Dialog_Skill") {}
    void registerAllCallFunc() override;
    int GetSkillIndex(int skill) const; // its row, where lessons point; 0 for one that isn't here
    void RaiseForIngots(int skill);

private:
    void OnShow(bool anyToWheel);
    void OnHide();
    void OnSkill(const Tap& tap) { Select(tap.index); }
    void OnStudySkill();
    void OnLevelUpSkill();
    void Select(int row, bool anyToWheel = false);
    void OnLevel();
    void DrawAnew(); // with texts of another length
    void Draw();
    void ShowSkillDetail(int skill);
    void Await(int skill);
    void DrawRaise();
    int Selected() const; // 0: his job has no skills

    std::vector<int> m_Skills;
    int m_nLevel = 0; // that he reads about
    int m_nRow = 0;
    bool m_bAnyToWheel = false;
    CAnswer m_Raise{*this, {CMD_Skill_Upgrade}, &CSkillState::DrawRaise};
    int m_nRaised = 0; // the next level of this skill has another price
};
