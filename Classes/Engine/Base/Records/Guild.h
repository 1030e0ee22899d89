// Rows of the guild's works.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_FACTION_BOSS_INFO {
    Int id; // ten grades for each boss, from 0
    Any unread1[5];
    Int monster; // its template
    Any unread2;
    Int contribution, level, power, money; // what it costs, and for whom it is
};

struct _DBC_FACTION_BOSS_AWARD {
    Int id;
    Int boss, item, kind, amount;
    Any unread[2];
};

struct _DBC_FACTION_SHOP {
    using Unkeyed = void;
    Int item;
    Any unread1;
    Int price; // in contribution
    Any unread2;
    Int shopLevel; // that the guild needs
    Any unread3[2];
};

struct _DBC_BOSS_ICON {
    Int id;
    Text picture;
};

struct _DBC_GUILD_BUIDING_DESC {
    Int id; // the first four are the buildings' names
    Text text;
};

struct _DBC_GUILD_BUIDING {
    Int level;
    struct Building {
        Any unread;
        Int about[2];                // texts
        Int mainHall, cost, seconds; // what raising it further asks for; 0: nothing
    } buildings[4];
};

// What an expedition may bring.
struct _DBC_MOONITEM {
    Int id;
    Int item; // whose picture stands for all
    Text tip;
    Text items; // their templates, as numbers
};
