// What goes on in the game by day and hour.
#pragma once

struct SYSTEMTIME_EX;
struct _DBC_ACTIVE;

bool IsRunning(const _DBC_ACTIVE& activity, const SYSTEMTIME_EX& now);
bool IsOpenTimeActivity(int activity); // it takes place today

// What begins is announced in a box of its own, unless nothing is known of it.
enum BEGINS { BEGINS_Activity = 1, BEGINS_Boss }; // with its row
void ActivityBegins(std::string_view name, int tip);
void BossComes(int monster); // one of the world

// He sets out for it, on foot or flying. False: he doesn't, and is told if he may not.
enum LISTED { LISTED_Daily, LISTED_Calendar }; // where he has read of it: the calendar leads to fewer NPCs
bool GoToActivity(const _DBC_ACTIVE& activity, LISTED by);
