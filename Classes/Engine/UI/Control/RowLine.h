// Equal rows, one below the other or side by side, as lists and tables lay them out.
#pragma once
#include "Engine/Base/UIValue.h"

struct CRowLine {
    bool down = true; // else to the right
    stage::Size row;
    int count = 0;

    stage::Size Whole() const { return down ? stage::Size{row.w, row.h * count} : stage::Size{row.w * count, row.h}; }
    stage::Vec PlaceOf(int index) const // of its lower left corner, below the content's upper edge
    {
        return down ? stage::Vec{0, -row.h * (index + 1)} : stage::Vec{row.w * index, -row.h};
    }

    stage::Vec Along(float rows) const { return down ? stage::Vec{0, row.h * rows} : stage::Vec{row.w * rows, 0}; }

    // The rows that a view of this size shows when the content lies at the offset, and some behind them.
    CRange Seen(stage::Vec offset, stage::Size view, int behind) const
    {
        const float length = down ? row.h : row.w, start = down ? offset.y - view.h : -offset.x;
        const float last = count - 1;
        if (!(length > 0) || last < 0) return {1, 0};
        const auto at = [=](float place) { return int(std::clamp(place / length, 0.0f, last)); };
        const int end = at(start + (down ? view.h : view.w));
        return {at(start), std::min(end + behind, count - 1)};
    }
};
