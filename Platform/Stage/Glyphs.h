// The glyphs of all texts: each is drawn once, at the resolution of the device, and kept on pages that texts share.
#pragma once
#include "Stage/Texture.h"

namespace stage {

class Face;

struct Letter {
    Texture* page = nullptr; // null: nothing to be seen
    Box at;                  // in whole pixels, from the corner of the node
    Box place;               // on the page, 0 to 1
};

namespace Glyphs {

Letter find(Face&, int size, char32_t, float edge); // in points; its place is around the pen
int age();                                          // another number: letters found earlier are no longer valid
void drop();

} // namespace Glyphs
} // namespace stage
