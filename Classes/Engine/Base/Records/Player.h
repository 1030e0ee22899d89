// Rows of what players are: their values, ranks and portraits.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_ROLE_ATTR {
    Int id;
    Text text, control;
};

struct _DBC_SHOW_COLOR {
    Int id, red, green, blue;
    Text mark, name; // behind a name in the chat, with its colours; in all other places
};

struct _DBC_VIP {
    Int id; // the level + 1
    Any unread;
    Text privileges;
    Int ingots;
    Real experience;
    Int offersCard;
    Real cardExperience;
};

// Cards with which he earns more experience for a while.
struct _DBC_MORE_EXP {
    Int id; // of the item
    Any unread;
    Real experience;
};

struct _DBC_PLAYER_ICON {
    Int id;     // job × 2 + sex − 1; of a companion kind × 2 + sex + 1
    Text faint; // while another one is chosen
    Text picture;
};

struct _DBC_ATTRIB_CHANGE_PIC {
    Int id; // of an attribute whose changes float up
    Text picture;
    Any unread;
    Real numberX; // behind the picture
};
