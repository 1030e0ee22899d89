// What the daily window lists, and where each entry leads.
#pragma once

struct _DBC_OPEN_ACTIVITY;

enum DAILY_LIST : int {
    DAILY_Timed = 100,
    DAILY_Events = 200,
    DAILY_FeedBack = 300,
    DAILY_Help = 400
}; // their entries follow
std::vector<const _DBC_OPEN_ACTIVITY*> EntriesOf(int list);
void OpenEntry(int entry); // unless it hasn't opened to him yet
