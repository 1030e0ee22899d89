// Rows of the towers.
#pragma once
#include "Engine/Base/Table.h"

// A floor of the first tower.
struct _DBC_PATA {
    Int id, scene;
    Text chapter; // only at its first floor
    Any unread1[3];
    Int passed; // the achievement that says so
    Text description;
    Any unread2;
    Int floor;
    Text name;
    Int picture;
    Int open; // the achievement that opens it
    Any unread3[6];
    struct {
        Any unread;
        Int monster, count;
    } bosses[4];
    struct {
        Int kind, item, count;
    } drops[11];
    struct {
        Any unread;
        Int count, item;
        Any unread2[2];
        Int kind;
    } masterAwards[4]; // for who holds the floor
};
