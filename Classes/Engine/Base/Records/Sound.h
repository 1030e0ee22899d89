// Rows of sounds.
#pragma once
#include "Engine/Base/Table.h"

struct _DBC_SKILL_SOUND {
    Int id;
    Text folder;
    Text file;
};
struct _DBC_SOUND : _DBC_SKILL_SOUND {};
struct _DBC_MONSTER_SOUND : _DBC_SKILL_SOUND {};
struct _DBC_SPECIAL_SOUND : _DBC_SKILL_SOUND {};
