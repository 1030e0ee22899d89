// Rows that windows read: their texts, colours and pictures, and what opens when.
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
struct _DBC_CLIENT_NOTICE : _DBC_ID_TEXT {};
struct _DBC_UI_PICTURE : _DBC_ID_TEXT {};
struct _DBC_TEXT_PICTURE : _DBC_ID_TEXT {};

struct _DBC_GLOBAL_PARAM {
    Int id, value;
};

struct _DBC_OpenSystem {
    Int id;
    Text picture;
    Int width, height;
    Text pressed;
    Any unread[3];
    Int lastDay;     // of the server's days; negative: none
    Int condition;   // 10000 + level, 20000 + achievement; negative: none
    Int listed;      // negative: it never opens
    Int description; // its number
    Int circle;
    Int crossServer; // 0: not there
};

struct _DBC_MSG_BOX {
    Int id;
    Any unread;
    Int type;
    Int inputLimit, inputKind;
    Text title, body, second;
    Int countdown; // milliseconds
    Text onOK, onCancel;
    Int price;
    Int okPicture, cancelPicture;
    Int closable, ticked;
    Int once; // not asked again until the player has left the world
    Int alignH, alignV;
};

struct _DBC_MSG_BOX_BUTTON {
    Int id;
    Text picture;
};

struct _DBC_BEAD {
    Int id;
    Text color, description;
};

struct _DBC_CIRCLE {
    Int id;
    Text picture, color;
};

struct _DBC_SHOW_COLOR {
    Int id, red, green, blue;
    Text peerage, overhead; // its name in windows, and over a head
};

struct _DBC_EQUIP_LEVEL {
    Int id;
    Text description, picture;
};

struct _DBC_ROLE_ATTR {
    Int id;
    Text text, control;
};

struct _DBC_VIP {
    Int id; // the level + 1
    Any unread;
    Text privileges;
    Int ingots;
    Real experience;
};

struct _DBC_QUEST_TYPE {
    Int id;
    Text name, target; // its name in the log, and in texts of targets
};

struct _DBC_QUEST_TARGET {
    Int id;
    Text log, tracker;
};

struct _DBC_QUEST_AWARD {
    Int id;
    Text picture, name, text;
};

struct _DBC_FONT_COLOR {
    Int id, red, green, blue;
};

struct _DBC_UI_EFFECT {
    Int id;
    Text sheet, frame;
    Int frames, time; // milliseconds each
};

struct _DBC_WIDE_SCREEN {
    Int id; // the window's number × 1000 and one of its own
    Text control;
    Real x;
};

// A page of the help.
struct _DBC_HELP {
    Int id, group;
    Text title, name; // "NULL": the menu doesn't show it
    Text pictures[6];
};

// A step of the awards for staying online.
struct _DBC_ONLINE_AWARD {
    Int id, seconds;
    struct {
        Int id, count;
    } items[4];
};

// What the player gets for having all resources.
struct _DBC_PACKAGE_REWARD {
    Int id;
    Int items[8], counts[8];
};

struct _DBC_NEW_MAN_GIFT {
    Int id, item;
    Any unread;
    Int job, sex; // for whom
    Int shines;
};
