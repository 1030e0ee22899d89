// Rows of scenes, creatures and what they wear.
#pragma once
#include "Engine/Base/Table.h"

// The frames of one picture sheet, each shown so many milliseconds.
struct ActionCells {
    Text sheet;
    Int frames, time;
};
struct AnimationCells {
    Text folder, sheet;
    Int frames, time;
};

struct _DBC_SCENE_CITY {
    Int id;
    Text name, map, picture;
    Any unread1;
    Int music;
    Any unread4;
    Int columns, rows; // in tiles
    Int width, height; // in pixels
    Any unread2[3];
    Int top, bottom, left, right; // margins of the view
    Int callPartner, copy, showTime;
    Int noCoarseGround; // it shows coarsely first, unless 1
    Int reviveHere, mayFly, deathPill, enterNotice;
};

struct _DBC_CROSS_MAP_WALK {
    Int scene;
    Int next[13]; // 0 or less: none
};

struct _DBC_MAP_NPC {
    Int id; // scene × 1000 + n
    Text name;
    Int npc, kinds;
    Any unread[2];
    Int x, y;
};

// Companions, NPCs and monsters begin alike.
struct _DBC_GIRL {
    Int id;
    Int actor;
    Int person; // it looks like a player
    Text name;
};

struct _DBC_NPC_TEMPLATE {
    Int id, actor, person;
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

struct _DBC_SHOW_CLOTHES {
    Int id;
    Any unread1;
    Int isNew;
    AnimationCells animation;
    Any unread2;
    Int noWeapon;
};

struct _DBC_SHOW_WEAPON {
    Int id;
    Any unread;
    Int isNew;
    AnimationCells animation;
    Text womensSheet;
};

// Parts of a figure in a window: wings, headgear, effects, rides.
struct _DBC_SHOW_PART {
    Int id;
    Any unread;
    AnimationCells animation;
};
struct _DBC_SHOW_HEAD : _DBC_SHOW_PART {};
struct _DBC_SHOW_SWING : _DBC_SHOW_PART {};
struct _DBC_SHOW_BODY_EFFECT : _DBC_SHOW_PART {};
struct _DBC_SHOW_HAND : _DBC_SHOW_PART {};
struct _DBC_SHOW_RIDE : _DBC_SHOW_PART {};
struct _DBC_SHOW_RIDE_EFFECT : _DBC_SHOW_PART {};
struct _DBC_MAGIC_EFFECT : _DBC_SHOW_PART {};
struct _DBC_MAGIC_WEAPON : _DBC_SHOW_PART {};

// Bodies in the world. The placeholder is the row that stands in until the picture is there; an emptied batch of
// sprites is kept for so many seconds, -1 for ever.
struct _DBC_HUMAN_ACTORS {
    Int id;
    Int dress; // 1: it hides the weapon
    Int placeholder, keep;
    Int isNew; // women have animations of their own for weapons
    Text folder;
    ActionCells idle, run, attack, magic, dead, beAttacked, walk;
};

struct _DBC_NPC_ACTORS {
    Int id, placeholder, keep;
    Text folder;
    Int direction; // -1: free
    ActionCells idle, run, attack, magic, dead;
    Real rate;
    Int layer;
};

struct _DBC_WEAPON_ACTORS {
    Int id, placeholder, keep;
    Any unread;
    Text folder;
    struct Set {
        ActionCells idle, run, attack, magic, dead, beAttacked, walk;
    } sets[2]; // the second for women on new bodies
};

struct _DBC_SWING_ACTOR {
    Int id, placeholder, keep;
    Text folder;
    ActionCells idle, run, attack, magic, dead, beAttacked, walk;
};

struct _DBC_RIDE_ACTOR {
    Int id, placeholder, keep, rider; // the rider's row
    Text folder;
    ActionCells idle, run, attack, magic;
};
struct _DBC_RIDE_EFFECT_ACTOR : _DBC_RIDE_ACTOR {};

struct _DBC_RIDER {
    Int id, man, woman; // bodies
    Int hidesWings;     // from 1 on
};

struct _DBC_RIDE {
    Int id;
    Text name;
    Int show, effect; // in windows
    Any unread1[3];
    Text icon;
    Any unread2[2];
    Text description;
    Any unread3[5];
    struct {
        Real attribute, value;
    } gives[6];
};

struct _DBC_RIDE_STEP {
    Int step, ride;
};

// How everybody looks in the castle.
struct _DBC_CASTLE_LOOK {
    Int id; // job × 1000 + sex
    Any unread[2];
    Int actor, weapon, swing;
};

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
};

// Effects that are there while something lasts: selection ring, shadow, tap.
struct _DBC_TOUSLE_EFFECT {
    Int id;
    Int plays; // also the time that its batch is kept
    AnimationCells animation;
    Int x, y;
};

struct _DBC_ACTOR_BODY {
    Int id, keep;
    AnimationCells animation;
};

struct _DBC_MAGIC_WEAPON_SHOW {
    Int id;
    AnimationCells animation;
    Real rate;
};

struct _DBC_EFFECT {
    Int id;
    Int directions; // 2 rotated, 3 sixteen, 4 eight
    Int surface;    // how it moves
    Int keep;
    Text sheet, frame;
    Int frames, time;
    Real anchorX, anchorY; // percent
    Real unused1, unused2;
    Int sound, layer, own;
};

struct _DBC_SPECIAL_EFFECT {
    Int id, keep;
    Text sheet, frame;
    Int frames, time;
    Real anchorX, anchorY; // percent
};

struct _DBC_PARTICLE {
    Int id;
    Text file;
    Any unread[2];
    Int linked[3]; // effects that play with it
};

struct _DBC_DEFAULT_MODEL {
    Int id;
    Text picture;
};

struct _DBC_DEFAULT_ACTOR {
    Int id; // sex + job × 1000
    Any unread[2];
    Int actor;
};

struct _DBC_BUFF {
    Int id;
    Text picture;
};

struct _DBC_PLAYER_ICON {
    Int id; // job × 2 + sex − 1
    Any unread;
    Text picture;
};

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
    Int kind; // 1: it helps, 0: it hurts
    Any unread4[2];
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
    Any unread3;
    Int experience;
    Any unread4[2];
    Int mp, distance; // in tiles; -1: used at once where one taps
    Any unread5;
    Int otherEffect;
    Any unread6;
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
};

struct _DBC_MAP_TELEPORT {
    Int id; // scene × 1000 + n
    Text name;
};

struct _DBC_MAP_MONSTER {
    Int id; // scene × 1000 + n
    Int monster;
    Text name;
    Any unread;
    Int x, y; // its tile
    Int kind, patrol;
};

struct _DBC_SCENE_GATE {
    Int id;
    Int target; // a town, or the stage of an instance
    Int isStage;
};

struct _DBC_SCENE_COPY {
    Int id;
    Any unread[6];
    Int town; // to which one leaves it
};

struct _DBC_CAMERA_SHAKE {
    Int id;
    Int off;
    Int axis; // 0 up and down, 1 sideways
    Real frequency, amplitude, duration;
};
