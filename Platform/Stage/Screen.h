// The surface and the design space that lies on it: points, origin bottom left.
#pragma once
#include "Stage/Shared.h"
#include "Stage/Values.h"

namespace stage {

class Pixels;

namespace Screen {

void surface(int w, int h); // at every native init, on the thread that is the game thread from now on
bool ready();
Size designFor(int w, int h); // the design size that suits a surface
Size design();
void design(Size);
Size pixels();
float scale(); // pixels a point
Vec border();  // pixels beside and below the picture
float dpi();
Ref<Pixels> shot();
void unseen(bool); // nobody looks at the surface: what is on stage is drawn for a shot alone

} // namespace Screen
} // namespace stage
