// Rows of companions, NPCs and monsters.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_GIRL {
    Int id;
    Int actor;
    Text name, description;
    Int icon;
};
constexpr bool IsGirl(int templateID) { return templateID > 80'000'000 && templateID <= 90'000'000; }

struct _DBC_CLONE {
    Int id;
    Text name;
};

// NPCs and monsters begin alike.
struct _DBC_NPC_TEMPLATE {
    Int id, actor;
    Int person; // it looks like a player
    Text name;
    Int icon, kind, display, level;
    Any unread;
    Int hp;
};

struct _DBC_MONSTER_TEMPLATE : _DBC_NPC_TEMPLATE {
    Any unread2[11];
    Int knockBack, shake; // percent, at its death
    Int corpse;           // milliseconds
    Int sex;
};

// What those who look like people say by themselves.
struct _DBC_PERSON_MONSTER_TALK {
    Int id;
    Int monster; // its template
    Any unread;
    Text words;
};

// Their faces.
struct _DBC_NPC_ICON {
    Int id;
    Any unread[2];
    Text picture;
};

struct _DBC_MONSTER_ICON {
    Int id;
    Any unread;
    Text picture;
};
