// What can be done each day.
#pragma once
#include "Engine/UI/UIState.h"
#include "FastFinish.h"

struct _DBC_OPEN_ACTIVITY;
enum DAILY_LIST : int;

class CDailyState : public CUIState {
public:
    CDailyState() : CUIState("Dialog_Daily") {}
    void registerAllCallFunc() override;

    // Open(WND_DailyState, page, entry): with what the entry is about.
    enum PAGE { PAGE_Activities, PAGE_HangUp };
    static bool IsShowActiveEffect();                // something is open that he hasn't finished
    static int GetIndex(DAILY_LIST list, int entry); // its place there, from 1; -1: none

private:
    void OnShow(int page, int entry);
    void AskTime(); // the server's may have been changed
    void ShowTimeActive();
    void UpDateEffect();
    void OnClickImportant(const Tap& tap);
    void OnClickEntry(const Tap& tap, int list);
    void ShowActivieDes(int activity);
    void OnClickGoTo();
    void OnCloseBoxes();
    void HideChoseBox() { m_Finish.HideChoseBox(); }
    void ShowGuajiDes(int n);
    void OnTurn(int by) { ShowGuajiDes(m_nGuaji + by); }
    void OnSwipe(int by) { OnTurn(-by); } // as the server's players know it: to the right is on
    void OnClickGoLevel();

    std::vector<const _DBC_OPEN_ACTIVITY*> m_Timed, m_Entries[3];
    int m_nActivity = 0, m_nGuaji = 1;
    CFastFinish m_Finish{*this, "Static_ActiveBox"};
};
