// The glyphs of all texts: each is drawn once, at the resolution of the device, and kept on pages that texts share.
#pragma once
#include "Stage/Painter.h"

namespace stage {

class Face;

namespace Glyphs {

// Size and edge are in points, its place is in pixels around the pen. Without a page there is nothing to see.
Letter find(Face&, int size, char32_t, float edge);
int age(); // another number: letters found earlier are no longer valid

} // namespace Glyphs
} // namespace stage
