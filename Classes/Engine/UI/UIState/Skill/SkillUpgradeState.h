// Counts the items that would upgrade a skill, and says whether he has them or pays ingots. Nothing is sent from here.
#pragma once
#include "Engine/UI/UIPages.h"

class CSkillUpgradeState : public CUIState {
public:
    CSkillUpgradeState() : CUIState("Dialog_SkillUpgrade") {}
    void registerAllCallFunc() override;

private:
    void OnShow();
    void Draw() { OnCount(m_Items.Value()); }
    void OnCount(int items);

    CAmount m_Items{*this, {"Static_ItemCount", "Button_Dec", "Button_Inc"}, &CSkillUpgradeState::OnCount};
};
