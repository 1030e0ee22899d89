// The calendar: the dungeons and activities of all days, what they give and the way there. Open(WND_ActiveState, 2)
// shows the activities.
#pragma once
#include "ActiveInfo.h"
#include "Engine/UI/UIState.h"

class CActiveState : public CUIState {
public:
    CActiveState() : CUIState("Dialog_Active_Form") {}
    void registerAllCallFunc() override;

private:
    void OnShow(int list);
    void OnClickListActive(const Tap& tap);
    void ShowTab(CALENDAR list);
    void ShowList();
    void ShowSelected();
    void ShowWorld();
    void OnClickListChildActive(const Tap& tap);
    void OnFillActiveAwardCellData(const Cell& cell);
    void OnClickLastAardItem(const Tap& tap);
    void OnClickGoTo();

    CALENDAR m_nCurTab = CALENDAR_Dungeons;
    int m_nSelectedID = 0;
    std::vector<CalendarEntry> m_Listed;
    std::vector<CalendarAward> m_Awards; // of the selected one
    CActiveInfo m_Info{*this};
};
