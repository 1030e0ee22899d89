// Items of the own player that are used by themselves. The server says what they did.
#pragma once

class CObject_Item;

enum AUTO_USE { USE_Drink, USE_Flee, USE_ForCompanion }; // each has its own clock
// At most once in so many seconds, for somebody with this life and magic.
void AutomaticUseItem(AUTO_USE way, int item, int seconds, int hp, int mp);
void AutomaticUseAngerDan();

// What stands on his stall or is offered in a trade stays there: the next one does as well. Null: there is none.
const CObject_Item* FreeItem(int tid);
