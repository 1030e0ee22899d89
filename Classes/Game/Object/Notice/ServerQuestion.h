// A question that the server asks, whatever it is about.
#pragma once
#include "Engine/UI/UITexts.h"

struct ServerQuestion {
    int64_t id = 0;
    std::string text;
    std::vector<std::string> answers; // "caption/action"; empty ones are none
    int seconds = 0;                  // until it needs no answer any more; 0: never
    int echo = 0;                     // goes back with the answer
    Countdown time;                   // that is left of the seconds
    bool waits = false;               // for the answer
    bool IsOver() const { return !waits || (seconds > 0 && time.Left() == 0); }
};
