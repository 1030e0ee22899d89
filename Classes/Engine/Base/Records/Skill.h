// Rows of skills and what they leave behind.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_SKILL {
    Int id;
    Text name;
    Any unread1;
    Int type; // also the kind of its effect in the scene
    Any unread2;
    Int release;  // see RELEASE
    Int coolDown; // milliseconds, shared by all skills
    Int mainAttack;
    Any unread3;
    Int sound;
    Int kind;           // 1: it helps, 0: it hurts
    Int book, bookGood; // what teaches it to a companion: an item, and the game store's good
    Int repeats;
    Int forgotten;               // it isn't used again by itself
    Int knockBack, shakeOnDeath; // percent
    Int cell;                    // of the skill bar, when it is learnt; -1: none
    Int shake;                   // percent
    Any unread5;
    Int flyKind, flyEffect, hitEffect;
    Int clientFirst; // it shows before the server has answered
    Int notice;
};

struct _DBC_SKILL_LEVEL {
    Int id; // skill × 1000 + level
    Any unread1[2];
    Int action; // 0 attack, 1 and 2 magic
    Int effect;
    Text description;
    Any unread2[2];
    Int coolDown, icon;
    Int castTime; // milliseconds, as is the other
    Int experience;
    Int needLevel, needCircle; // of the player
    Int mp, distance;          // in tiles; -1: used at once where one taps
    Int rage;
    Int otherEffect;
    Int item;    // raises it to the next level; up to 1: experience does
    Int preload; // 1: its pictures are kept
};

struct _DBC_SKILL_UPGRADE {
    Int level, experience;
    Any unread[2];
    Int rate, cost;
};

struct _DBC_SKILL_ICON {
    Int id;
    Text picture;
    Real width, height;
    Text largePicture;
};

// What a book teaches.
struct _DBC_SKILL_BOOK {
    Int id; // its template
    Any unread;
    Int skill;
};

struct _DBC_BUFF {
    Int id;
    Text picture;
};
