// Two beasts, each in ten grades, whom a member challenges alone or with the whole guild.
#pragma once
#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UIState/Role/Puppet.h"

struct _DBC_FACTION_BOSS_AWARD;

class CFactionBeastTabletState : public CUIState {
public:
    CFactionBeastTabletState() : CUIState("Dialog_FactionBeastTablet") {}
    void registerAllCallFunc() override;
    bool MustBeRead() const override { return true; } // a challenge costs coins

private:
    static constexpr int kStars = 10;

    void OnShow();
    void DrawBeasts();
    void DrawBoss();
    void DrawFigure(int actor);
    void DrawTimes();
    void Strike();
    void OnMonster(int beast);
    void OnStar(int by);
    void OnAddChallengeTimes();
    void OnChallenge(int way);
    void OnSelectAward(const Tap& tap, int slot);
    int Boss() const { return m_nBeast * kStars + m_nStar; }

    CAnswer m_Bought{*this, {CMD_GuildBossData}, &CFactionBeastTabletState::DrawTimes}; // another challenge
    int m_nBeast = 0, m_nStar = 0;
    std::vector<const _DBC_FACTION_BOSS_AWARD*> m_Awards;
    stage::Ref<CPuppet> m_pFigure;
};
