// Invitations, requests and reminders that the player may answer later.
#pragma once
#include "Engine/Base/UIValue.h"

struct CNotice {
    void (*callback)(const SParam (&args)[4]) = nullptr; // when he does
    int type = 0;                                        // 1 to 29: where it waits, and how long
    SParam args[4];
};
void AddNotice(const CNotice& notice);
