// Rows of the server's events.
#pragma once
#include "Engine/Base/Table.h"

// An event in the hub. Functions have their names in "CallbackList.inl".
struct _DBC_MORE_ACTIVE {
    Int id;
    Any unread;
    Text panel;
    Text opens;
    Int value;  // that its opener is told
    Text waits; // says whether an award does
    Text shows; // says whether it is there; "NULL": always
    Int group;
    Text picture;
    Int tellsRule;
};
