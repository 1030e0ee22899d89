// What the calendar lists, what it gives, and the way there.
#pragma once
#include "Engine/UI/UIState/Item/ItemCell.h"

enum CALENDAR : int { CALENDAR_Dungeons = 1, CALENDAR_Activities };

struct CalendarEntry {
    int id = 0;
    std::string name, award, level, time, state, description; // marked up
    std::string npc;                                          // the same; empty: none
    bool canGo = false, hasPlace = false;
};
std::vector<CalendarEntry> EntriesOf(CALENDAR list); // activities by the hour: those that run come first

struct CalendarAward {
    ItemLook look;
    std::string tip; // of any piece of a level
};
std::vector<CalendarAward> AwardsOf(CALENDAR list, int entry); // for the own player

bool OpenOwnWindow(int entry); // if it has one; false: it hasn't opened to him yet
void GoToEntry(CALENDAR list, int entry);
