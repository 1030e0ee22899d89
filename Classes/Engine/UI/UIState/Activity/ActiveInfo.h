// What other layouts of the calendar have: a panel for each list, beside them the NPC of the chosen entry, and the name
// of the server.
#pragma once
#include "Calendar.h"

class CActiveInfo : public CUIPiece {
public:
    explicit CActiveInfo(CUIPiece& window) : CUIPiece(window, {}) {}
    static void ShowTime(); // asks for all that goes by it

private:
    void registerAllCallFunc() override;
    void OnButtonSelect(int list);
    void ShowRows();
    void OnClickInfo(const Tap& tap);
    void ShowInclueInfo(const CalendarEntry& entry);
    void OnClickFly();
    void ShowNowArea();

    CALENDAR m_List = CALENDAR_Activities;
    int m_nChosen = 0;
    std::vector<CalendarEntry> m_Listed;
};
