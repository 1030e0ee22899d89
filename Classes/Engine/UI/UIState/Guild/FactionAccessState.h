// The price for which an own thing goes into the guild's depot or onto the stall, and what it costs to take one out.
#pragma once

enum ITEM_ACCESS {
    ACCESS_ToDepot,
    ACCESS_FromDepot,
    ACCESS_ToStall
}; // Open(WND_FactionAccessState, ACCESS_ToDepot, id)
