// Numbers and pictures that rise from a creature, and particles that fly.
#pragma once
#include "Game/Object/FlightPath.h"

class CBloodNumberEx : public CObject_Athletic {
public:
    enum KIND { Money, Gain, Drop };
    static stage::Ref<CBloodNumberEx> create(KIND, const std::string& text);
};

class CObject_Emitter : public CObject_Athletic {
public:
    static stage::Ref<CObject_Emitter> create(int particle);
};
