// A light that runs round a ring of cells. The wheel that it belongs to says how the pace changes and where it rests.
#pragma once

struct RunningLight {
    int cells = 1;
    int cell = 1;     // from 1
    int wait = 0;     // milliseconds from the last cell to the next one
    int64_t next = 0; // when that is due

    void Start(int at, int milliseconds)
    {
        cell = at;
        wait = milliseconds;
        next = 0;
    }

    // One cell on as soon as it is time; the way from there to the next one takes so much longer, or less long. After
    // a late step it goes on at its pace and makes up for nothing.
    bool Step(int64_t now, int longer)
    {
        if (now < next) return false;
        next = now + wait;
        wait += longer;
        cell = cell % cells + 1;
        return true;
    }
};
