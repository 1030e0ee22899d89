// Events whose steps bring awards: what he recharges, spends, reaches.
#pragma once
#include "EventPage.h"

struct EventSteps;
struct StepsKind;

// The list of steps. What each of these pages has of its own stands in a row of a table.
class CStepsPage : public CEventPage {
public:
    CStepsPage(CUIState& hub, const char* panel);
    void Draw() override; // from the first step whose award waits

protected:
    void registerAllCallFunc() override;
    virtual void DrawSteps();
    int m_nKind = 0; // of those that share the page

private:
    void DrawTime();
    void OnStep(const Tap& tap);
    const StepsKind& m_Own;
};

// Who gets there first: level, mount, hero or soul stones.
class CRankingPage : public CStepsPage {
public:
    explicit CRankingPage(CUIState& hub) : CStepsPage(hub, "Static_Competitive") {}
    void SetKind(int ranking) { m_nKind = ranking; }
    void Draw() override;

private:
    void DrawSteps() override;
};

enum EXPERT { EXPERT_Recharge, EXPERT_Cost };

// Who recharges or spends the most.
class CExpertPage : public CEventPage {
public:
    explicit CExpertPage(CUIState& hub) : CEventPage(hub, "Static_RechargeExpert") {}
    void SetKind(int expert) { m_nKind = expert; }
    void Draw() override;

private:
    void registerAllCallFunc() override;
    int m_nKind = EXPERT_Recharge;
};
