// What stands still: a piece of the ground, a dropped item with its name.
#pragma once
#include "Render/RenderObj/RenderEntity.h"

class CRFObj_Static : public CWXObject {
public:
    EntityType GetType() const override { return ETYPE_STATIC; }
};

// Shows nothing.
class CRFObj_Model : public CWXObject {
public:
    EntityType GetType() const override { return ETYPE_MODEL; }
};
