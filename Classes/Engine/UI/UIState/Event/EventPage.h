// What the pages of the event hub share.
#pragma once
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UIState/Item/ItemCell.h"

// By itself it shows what its layout says. From each page a button may lead to the recharge window.
class CEventPage : public CUIPage {
public:
    CEventPage(CUIState& hub, const char* panel) : CUIPage(hub, panel) {}
    void Draw() override {}

protected:
    void BindAll() final;
    void OnItem(const Tap& tap); // as the window does it
};

// A list of steps or days. Each has awards that can be taken once it is reached.
class CEventListPage : public CEventPage {
public:
    CEventListPage(CUIState& hub, const char* panel, const char* row) : CEventPage(hub, panel), m_Row(row) {}
    void Draw() override; // from the first one whose awards wait

protected:
    void registerAllCallFunc() override;
    virtual void DrawAll();
    virtual int Count() const = 0;
    virtual STEP StateOf(int n) const = 0; // from 1
    virtual void DrawRow(const CtrlRef& row, int n) const = 0;
    virtual void Take(int n) const = 0;
    virtual void OnAward(const Tap& tap, int) { OnItem(tap); }

private:
    void OnList(const Tap& tap);
    const char* const m_Row; // the control that holds all that a row shows
};

// Awards in the cells of a row, those that are precious with a shine.
constexpr Numbered kEventCells{"Button_Award", 0, 5};
void ShowEventAward(const CtrlRef& cell, int item, int count, bool shines);
template <class Awards> void ShowEventAwards(const CtrlRef& row, Awards&& awards)
{
    for (auto [cell, award] : row.Fill(std::forward<Awards>(awards), kEventCells))
        ShowEventAward(cell, award.item, award.count, award.shines == 1);
}

// As many as there are, in a line that scrolls. Where they have room they may stand in its middle.
template <class Awards, class Look>
void ShowGifts(const CtrlRef& line, const Awards& awards, Look lookOf, const char* cell = "Button_Item",
               const CellNames& names = {"Pic_Grid", "Text_Num"})
{
    for (auto [row, award] : line.Fill(awards)) ShowItem(row[cell], lookOf(award), names);
}
void Centre(const CtrlRef& line, size_t gifts);
CtrlRef LineFor(const CtrlRef& page, size_t gifts); // "AwardItem_Static"; a layout may have another one for many

std::string LeftText(int64_t seconds); // "01小时05分钟", in the last hour "59分钟07秒"
