// Events that give something as it is: by lot, after a merger, at festivals, for recharging.
#pragma once
#include "EventPage.h"

class CLuckGiftPage : public CEventPage {
public:
    explicit CLuckGiftPage(CUIState& hub) : CEventPage(hub, "Static_LuckGift") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void OnGetGift();
};

class CMergeGiftPage : public CEventPage {
public:
    explicit CMergeGiftPage(CUIState& hub) : CEventPage(hub, "Static_MergeWelfare") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void OnGetGift();
};

enum FESTIVAL { FESTIVAL_Christmas, FESTIVAL_NewYear };

class CFestivalPage : public CEventPage {
protected:
    CFestivalPage(CUIState& hub, const char* panel, FESTIVAL festival) : CEventPage(hub, panel), m_Festival(festival) {}
    void registerAllCallFunc() override;
    void DrawAwards(int kind) const;
    virtual void OnGetAward() = 0;
    const FESTIVAL m_Festival;
};

// Who comes on the day gets something.
class CFestivalDayPage : public CFestivalPage {
public:
    CFestivalDayPage(CUIState& hub, FESTIVAL festival)
        : CFestivalPage(hub, festival == FESTIVAL_NewYear ? "Static_NewYearWelfare" : "Static_ChristmasWelfare",
                        festival)
    {}
    void Draw() override;

private:
    void OnGetAward() override;
};

// Who recharges on the day gets more, up to five times.
class CFestivalGiftPage : public CFestivalPage {
public:
    CFestivalGiftPage(CUIState& hub, FESTIVAL festival)
        : CFestivalPage(hub, festival == FESTIVAL_NewYear ? "Static_NewYearGift" : "Static_ChristmasGift", festival)
    {}
    void Draw() override;

private:
    void OnGetAward() override;
};

// Part of what he has withdrawn comes back.
class CDayReturnPage : public CEventPage {
public:
    explicit CDayReturnPage(CUIState& hub) : CEventPage(hub, "Static_DayReturn") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void OnGetAward();
};

// Each so many ingots bring the same awards again.
class CLoopRechargePage : public CEventPage {
public:
    explicit CLoopRechargePage(CUIState& hub) : CEventPage(hub, "Static_LoopRecharge") {}
    void Draw() override;

private:
    void registerAllCallFunc() override;
    void OnGetAward();
};
