// What can be done each day.
#pragma once
#include "Engine/UI/UIStates.h"

class CDailyState {
public:
    // Open(WND_DailyState, page, entry): with what the entry is about.
    enum PAGE { PAGE_Activities, PAGE_HangUp };
    static bool IsShowActiveEffect(); // something is open that he hasn't finished

    enum LIST { LIST_Events = 200, LIST_FeedBack = 300, LIST_Help = 400 };
    static int GetIndex(LIST list, int entry); // its place there, from 1; -1: none
};
