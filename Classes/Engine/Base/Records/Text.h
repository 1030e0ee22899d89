// Texts and pictures by their numbers.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_DESCRIPTION {
    Int id;
    Any unread;
    Text text;
};

struct _DBC_ID_TEXT {
    Int id;
    Text text;
};
struct _DBC_EXPENSE : _DBC_ID_TEXT {};
struct _DBC_SYSTEM_NOTICE : _DBC_ID_TEXT {};
struct _DBC_ITEM_SYSTEM_NOTICE : _DBC_ID_TEXT {};
struct _DBC_CLIENT_NOTICE : _DBC_ID_TEXT {};
struct _DBC_FACTION_SYSTEM_NOTICE : _DBC_ID_TEXT {};
struct _DBC_CONSIGN_SYSTEM_NOTICE : _DBC_ID_TEXT {};
struct _DBC_FRIEND_SYSTEM_NOTICE : _DBC_ID_TEXT {};
struct _DBC_UI_PICTURE : _DBC_ID_TEXT {};
struct _DBC_TEXT_PICTURE : _DBC_ID_TEXT {};
struct _DBC_MOOD : _DBC_ID_TEXT {}; // for friends without one

// What can be done with an item, and how such a button looks: both are rows of one table.
struct _DBC_TOOLTIP {
    Int id;
    Text look;    // of a button the number of its look, of a look its picture
    Text picture; // of a button its words, of a look its picture while it is touched
    Text label;
};

// Faces that chats offer.
struct _DBC_EXPRESSION {
    Int id;
    Text animation; // its number
    Text code;      // that a text holds in its place
};
