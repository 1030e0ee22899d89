// Numbers and pictures that rise from a creature, and particles that fly.
#pragma once
#include "Game/Object/World/FlightPath.h"

class CBloodNumberEx : public CObject_Athletic {
public:
    enum KIND { Money, Gain, Drop };
    static stage::Ref<CBloodNumberEx> create(KIND, const std::string& text);
};

// Carries particles out of "Particle.txt". Without a row it flies alone.
class CObject_Emitter : public CObject_Athletic {
public:
    static stage::Ref<CObject_Emitter> create(int particle);
};

// A picture of a new item that swells, shrinks and fades; nobody shows it yet. Null without its frame.
stage::Ref<CObject_Athletic> createNewItemEffect(const std::string& sheet, const std::string& frame);

// A digit or a mark that hops up beside a figure in a window.
void PlayBloodNumber(const std::string& picture, stage::Vec place, stage::Node& parent);
