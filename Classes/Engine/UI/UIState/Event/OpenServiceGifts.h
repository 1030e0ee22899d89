// Events that give something as it is: by lot, after a merger, at festivals, for recharging.
#pragma once
#include "EventPage.h"

class CLuckGiftPage : public CEventPage {
public:
    explicit CLuckGiftPage(CUIState& hub) : CEventPage(hub, "Static_LuckGift") {}
    void Draw() override;
};

class CMergeGiftPage : public CEventPage {
public:
    explicit CMergeGiftPage(CUIState& hub) : CEventPage(hub, "Static_MergeWelfare") {}
    void Draw() override;
};

// Who comes on the day gets something.
class CFestivalDayPage : public CEventPage {
public:
    using CEventPage::CEventPage;
    void Draw() override;
};

// Who recharges on the day gets more.
class CFestivalGiftPage : public CEventPage {
public:
    using CEventPage::CEventPage;
    void Draw() override;
};

class CDayReturnPage : public CEventPage {
public:
    explicit CDayReturnPage(CUIState& hub) : CEventPage(hub, "Static_DayReturn") {}
    void Draw() override;
};

class CLoopRechargePage : public CEventPage {
public:
    explicit CLoopRechargePage(CUIState& hub) : CEventPage(hub, "Static_LoopRecharge") {}
    void Draw() override;
};
