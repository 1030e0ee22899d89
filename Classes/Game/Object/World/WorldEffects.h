// Sounds and effects that anybody may play in the world, by their rows in the tables.
#pragma once
#include "Engine/Base/Geometry.h"
#include "Render/RenderObj/RenderSystem.h"

class CObject_Emitter;
class CObject_PlayerNPC;
struct _DBC_SKILL_SOUND;

// Rows of "specialsound.txt".
void PreLoadSpecicalSound(int sound);
void UnLoadSpecicalSound(int sound);
int PlaySpecialSound(int sound, bool loop = false); // its number for StopSound, or 0
void StopSound(int64_t number);
int PlaySoundOf(const _DBC_SKILL_SOUND* row, bool loop = false); // of any table of sounds; null plays nothing

// One of "tousleeffect.txt" on a creature, or at a place of the scene. Gives its number in the creature's effects, or
// -1.
struct STousle {
    SENCELAYER layer = LAYER_BEYOND;
    fVector3 place{};
    bool atCreature = true;
    int repeat = 1;
    float scale = 1;
    stage::Vec anchor{0.5f, 0.5f};
};
int64_t PlayTousleEffect(int kind, CObject_PlayerNPC* creature, const STousle& how = {});
// Particles over the whole scene; the same one only once at a time.
stage::Ref<CObject_Emitter> PlaySceneEffect(int effect, int seconds, stage::Vec place);
void TickSceneEffects();
