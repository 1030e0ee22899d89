// Animated pictures in a layer of the scene: the flash of a skill, a missile, a glow.
#pragma once
#include "Render/RenderObj/RenderEntity.h"

// Holds one effect.
class CRFObj_Dummy : public CWXObject {
public:
    EntityType GetType() const override { return ETYPE_DUMMY; }
};
