// What the own companions can do. The player teaches each of them the skills of his job out of books, and raises these.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"

class Hero_Obj;

class CHeroSkillState : public CUIState {
public:
    CHeroSkillState() : CUIState("Dialog_HeroSkill") {}
    void registerAllCallFunc() override;
    void OfferSkills(std::vector<int> skills); // that he could learn, too; until another skill is chosen

private:
    void OnShow();
    void OnHero(int n);
    void OnSkill(int slot);
    void OnLearnSkill(const Tap& tap, int n);
    void OnLearn();
    void OnUpGrand();
    void OnUseIngot();
    void OnShowSkill(const Tap& tap);
    void OnBuyItem();
    void OnBuySkillBook();
    void OnReturn();

    void Draw();
    void ShowHeroes() const;
    void ShowSkill() const;
    Hero_Obj* Hero() const;      // null: he has none
    int SkillIn(int slot) const; // 0: empty

    struct Material {
        int tid = 832, good = 50010; // of the game store
    };
    Material m_Material;
    std::vector<int> m_Offered;
    int m_nHero = 0, m_nSlot = 1;
    bool m_bIngots = false; // for what he lacks
    CAnswer m_Asked{*this,
                    {CMD_HeroLearnSkill, CMD_HeroSkillUpLevel, CMD_HeroAddSkillExp},
                    &CHeroSkillState::Draw}; // what he has paid for
};
