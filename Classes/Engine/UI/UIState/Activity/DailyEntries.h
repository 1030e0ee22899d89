// What the daily window lists, when an entry calls for attention, and where it leads.
#pragma once

struct _DBC_OPEN_ACTIVITY;

// The entries of each list have the numbers that follow its own.
enum DAILY_LIST : int { DAILY_Timed = 100, DAILY_Events = 200, DAILY_FeedBack = 300, DAILY_Help = 400 };
std::vector<const _DBC_OPEN_ACTIVITY*> EntriesOf(DAILY_LIST list);
bool IsPlaySubMenuAnimation(int entry); // there is something to do or to take, and it has opened to him
void OpenEntry(int entry);              // unless it hasn't
