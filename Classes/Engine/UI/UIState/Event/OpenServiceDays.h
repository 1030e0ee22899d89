// Events by day or level: what each day of a new server brings, logging in, VIP levels, investing.
#pragma once
#include "Engine/UI/UIState/Login/ClosedBetaAwards.h"
#include "EventPage.h"

struct EventDays;
struct _DBC_OPEN_SERVER;

// Who was best on each day. Two more lists lie below it: what levels bring, and what a day's ingots do.
class CActivitiesPage : public CEventPage {
public:
    explicit CActivitiesPage(CUIState& hub) : CEventPage(hub, "Static_Activites") {}
    void Draw() override { ShowList(0); }

private:
    void registerAllCallFunc() override;
    void ShowList(int n); // from 0
    void DrawDays();
    void DrawDay(const CtrlRef& row, const _DBC_OPEN_SERVER& day) const;
    void DrawIngots();
    void OnDay(const Tap& tap);
    void OnIngots(const Tap& tap);
    CClosedBetaAwards m_Levels{*this, "Static_LevelYB"};
};

// A day or a level has its name as a picture.
class CDaysPage : public CEventListPage {
protected:
    CDaysPage(CUIState& hub, const char* panel, const char* row, int pictures)
        : CEventListPage(hub, panel, row),
          m_nPictures(pictures)
    {}
    virtual const EventDays& Days() const = 0;
    int Count() const override;
    void DrawRow(const CtrlRef& row, int day) const override;

private:
    const int m_nPictures; // the first one is of day 0
};

class CLoginAwardPage : public CDaysPage {
public:
    explicit CLoginAwardPage(CUIState& hub) : CDaysPage(hub, "Static_LoginAward", "Button_Login", 50'000) {}

private:
    const EventDays& Days() const override;
    STEP StateOf(int day) const override;
    void DrawRow(const CtrlRef& row, int day) const override;
    void Take(int day) const override;
};

class CVipAwardPage : public CDaysPage {
public:
    explicit CVipAwardPage(CUIState& hub) : CDaysPage(hub, "Static_InforAward", "Button_Vip", 51'000) {}

private:
    void registerAllCallFunc() override;
    void DrawAll() override;
    const EventDays& Days() const override;
    STEP StateOf(int level) const override;
    void Take(int level) const override;
    void OnAward(const Tap& tap, int level) override;
    void ClickLookVip();
};

// The first plan: it pays on each day from the one of investing on.
class CInvestPage : public CDaysPage {
public:
    explicit CInvestPage(CUIState& hub) : CDaysPage(hub, "Static_Invenst", "Button_Invenst", 50'000) {}

private:
    void registerAllCallFunc() override;
    void DrawAll() override;
    const EventDays& Days() const override;
    STEP StateOf(int day) const override;
    void Take(int day) const override;
    void OpenInvenst();
};
