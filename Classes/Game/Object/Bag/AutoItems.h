// Items of the own player that are used by themselves. The server says what they did.
#pragma once

enum AUTO_USE { USE_Drink, USE_Flee, USE_ForCompanion };    // each has its own clock
void AutomaticUseItem(AUTO_USE way, int item, int seconds); // at most once in so many seconds
void AutomaticUseAngerDan();
