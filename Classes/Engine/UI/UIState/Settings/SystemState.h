// What the player sees and hears, picks up and fights with by himself, and when he drinks.
#pragma once
#include "Engine/UI/UIState/Settings/ProtectRules.h"

class CSystemState : public CUIState {
public:
    CSystemState() : CUIState("Dialog_ActiveLeft") {}
    void registerAllCallFunc() override;

private:
    enum TAB { Base, Item, Fight, Protect, Key };

    void OnShow();
    void Draw();
    void DrawSkills();
    void OnTab(int tab);
    void OnSwitch(int n);
    void OnMusic(bool on);
    void OnSwitchMusic();
    void OnSwitchEffects();
    void OnAdjustSound(float volume);
    void OnSwitchAutoCommitQuest();
    void OnStart();

    int m_nTab = Base;
    CProtectRules m_Rules{*this};
};
