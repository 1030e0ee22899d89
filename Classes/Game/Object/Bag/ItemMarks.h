// Marks on things in the bag. They go by ids, since the server may tell the things anew: after a lost line, or a trade.
#pragma once
#include "Game/Object/RoleData.h"

struct ItemMarks {
    std::set<int64_t> isNew;   // he hasn't closed the bag since they came
    std::set<int64_t> forSale; // ticked in the quick sale
};
