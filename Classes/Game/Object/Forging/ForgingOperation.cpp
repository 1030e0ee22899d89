#include "ForgingOperation.h"

int IngotChoice(int operation)
{
    switch (operation) {
    case FORGING_Identify:
    case FORGING_Wash:
    case FORGING_Circle:
    case 11: // attributes move, or go
    case 12:
    case 21:
    case 23:
        return 0;
    case FORGING_Upgrade:
    case FORGING_Strengthen:
    case FORGING_StrengthenPhantom:
    case FORGING_StrengthenWings:
    case FORGING_UpgradeFootprint:
    case 5: // wings are made
    case 9: // gems are put together
    case 22:
        return 1;
    case 8: // things are made
        return 3;
    default:
        return -1;
    }
}
