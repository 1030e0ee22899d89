// The skill bar of the main screen: a wheel with three pages of buttons round the attack.
#pragma once
#include "Engine/UI/UIState/Skill/SkillBoxClicks.h"
#include "Engine/UI/UIState/Skill/SkillBoxFight.h"
#include "Game/Object/Skill/SkillBar.h"
#include "Stage/Motion.h"

class CObject_Skill;

class CSkillBoxBarState : public CUIState {
public:
    CSkillBoxBarState();
    void registerAllCallFunc() override;

    void SetShortBoxIndex(int cell, const SkillBar::Cell& what); // the server hears of it
    void ShowAllListSkillBox() const;
    void InitSkillBoxStatus(); // the page that the player has chosen
    void SetSliderStatus();    // the arrows that lead to the other pages
    void ClearWaitSkill(int skill);

private:
    void OnShow();
    void ShowShortBoxPic(int cell) const;
    void SetSkillAngle(float angle) const;
    void RunSkillRotation(int quarters);

    void OnUpdateItem();
    void OnLearnNewSkill(int skill);
    void OnChangeArea(std::string_view area);

    stage::Ref<stage::Run> m_Turn;
    CSkillBoxClicks m_Clicks{*this};
    CSkillBoxFight m_Fight{*this};
};

bool IsPassive(const CObject_Skill& skill);                          // it works by itself
std::string_view SkillPicture(const CObject_Skill& skill);           // at its level; empty without one
void ShowCoolDown(const CtrlRef& timer, const CObject_Skill* skill); // goes on from where it is by now
