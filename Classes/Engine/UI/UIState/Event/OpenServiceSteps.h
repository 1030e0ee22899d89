// Events whose steps bring awards: what he recharges, spends, reaches.
#pragma once
#include "EventPage.h"
#include "Game/Object/Shop/RechargeEvents.h"

// What each of these pages has of its own stands in a row of a table.
class CStepsPage : public CEventListPage {
public:
    CStepsPage(CUIState& hub, const char* panel);

protected:
    void registerAllCallFunc() override;
    void DrawAll() override;
    int m_nKind = 0; // of those that share the page

private:
    struct Own;
    static const Own& Find(std::string_view panel);
    int Count() const override { return m_Event.steps; }
    STEP StateOf(int step) const override;
    void DrawRow(const CtrlRef& row, int step) const override;
    void Take(int step) const override;
    void DrawTime();

    const Own& m_Own;
    EventSteps m_Event; // as it was drawn
};

// Who gets there first: level, ride, companion or soul stones.
class CRankingPage : public CStepsPage {
public:
    explicit CRankingPage(CUIState& hub) : CStepsPage(hub, "Static_Competitive") {}
    void SetKind(int competition) { m_nKind = competition; }
    void Draw() override;
    static std::string GetActiveName(int competition, int step); // a question that offers its award; or nothing

private:
    void registerAllCallFunc() override;
    void DrawAll() override;
    void OnClickLookGet();
};

enum EXPERT { EXPERT_Recharge, EXPERT_Cost };

// Who recharges or spends the most.
class CExpertPage : public CEventPage {
public:
    explicit CExpertPage(CUIState& hub) : CEventPage(hub, "Static_RechargeExpert") {}
    void SetKind(int expert);
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void DrawAll();
    void OnAward(const Tap& tap);
    void OnLookUp();
    void OnRanking(int);
    const RechargeExpert& Event() const;
    int m_nKind = EXPERT_Recharge;
    int m_nQuestion = 0; // for the last ranking, which opens with its answer
};
