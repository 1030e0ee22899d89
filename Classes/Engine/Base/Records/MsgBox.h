// Rows of message boxes.
#pragma once
#include "Engine/Base/Table.h"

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
