// An animated creature: its body, and the parts that it wears and rides.
#pragma once
#include "Render/RenderObj/RenderEntity.h"

class CRFObj_Actor : public CWXObject {
public:
    EntityType GetType() const override { return ETYPE_ACTOR; }
};
