// What goes on in the game by day and hour.
#pragma once

struct CServerTime;
struct SYSTEMTIME_EX;
struct _DBC_ACTIVE;

bool IsRunning(const _DBC_ACTIVE& activity, const SYSTEMTIME_EX& now);
bool IsOpenTimeActivity(int activity); // it takes place today
bool IsOpenTimeActivity(const _DBC_ACTIVE& activity, const CServerTime& now);

// What begins is announced in a box of its own, unless nothing is known of it.
enum BEGINS { BEGINS_Activity = 1, BEGINS_Boss }; // with its row
void ActivityBegins(std::string_view name, int tip);
void BossComes(int monster); // one of the world

std::string GetdoingActive(); // by name, the one that runs now

enum LISTED { LISTED_Daily, LISTED_Calendar }; // where he reads of it

// How an activity's hours lie to the present one. For the calendar its last minute is over.
enum HOURS { HOURS_Run, HOURS_Come, HOURS_Over, HOURS_None };
HOURS HoursNow(int start, int end, LISTED by);

// He sets out for it, on foot or flying. False: he doesn't, and is told if he may not. The calendar
// leads to fewer NPCs.
bool GoToActivity(const _DBC_ACTIVE& activity, LISTED by);
void GoToDungeon(int dungeon); // to whoever lets him in
void CloseLists();             // that lead there: he sees where he goes
