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

// A day of a new server, and what the best get on it.
struct _DBC_OPEN_SERVER {
    Int id, item, prize; // templates
    Int count;
    Text title, description, picture, explanation;
};

// What an investment pays: the plan × 100000 + the step × 1000 + 1 or 2.
struct _DBC_INVESTAWARD {
    Int id;
    Any unread[4];
    Int item, count;
};

// What the best get for recharging.
struct _DBC_RECHARGE_AWARD_DATA {
    Int id, kind;
    Any unread;
    Text award;
};

// What the best of an event of merged servers get.
struct _DBC_MORE_ACTIVE_AWARD {
    Int id, event;
    Any unread;
    Int item, count;
    Int sex, job; // 2 and 0: everybody
    Int place;
};

// Who has taken the awards of a competition.
struct _DBC_COMPETITIVESHOW {
    using Unkeyed = void;
    Int kind;
    Text text;
};
