// Rows for those who begin: names, looks and skills of new characters, tips while they wait.
#pragma once
#include "Engine/Base/Table.h"

// Each column is a list by itself.
struct _DBC_ROLE_NAME {
    using Unkeyed = void;
    Text surname, man, woman; // empty or "-1": none
};

struct _DBC_ROLE_SKILL {
    using Unkeyed = void;
    Int job, skill;
};

// What a new character wears in its picture: rows of the show tables.
struct _DBC_CREATE_SHOW {
    Int id; // job × 100 + sex
    Any unread;
    Int body, weapon, bodyEffect, wings, weaponEffect;
};

struct _DBC_LOADING_TIP {
    Int id;
    Text text;
};
