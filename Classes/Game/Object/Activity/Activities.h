// What goes on in the game by day and hour.
#pragma once

struct SYSTEMTIME_EX;
struct _DBC_ACTIVE;

bool IsRunning(const _DBC_ACTIVE& activity, const SYSTEMTIME_EX& now);
