// Rows of what peers have.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_JUE_WEI_DES {
    Int id; // the peerage
    Text bonus, salary;
};

// A tab of their shop.
struct _DBC_PEERAGESHOP {
    Int id;
    Any unread;
    Text title; // a picture
    Int money;  // for which its goods are sold
    Int shown;  // 0: there is none
};
