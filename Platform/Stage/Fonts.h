// How much room a text takes.
#pragma once
#include "Stage/Values.h"

namespace stage::Fonts {

// A text is as wide as its characters together, in whole points, the same on every device.
Size measure(std::string_view font, int size, std::string_view text);
int lineHeight(std::string_view font, int size);

} // namespace stage::Fonts
