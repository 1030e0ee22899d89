// Ingots that were paid for and aren't in the game yet.
#pragma once

struct PaidIngots {
    int waiting = 0;
    int asked = 0; // whether he draws so many
};
