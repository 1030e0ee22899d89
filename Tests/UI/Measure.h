// Measures a window that stands on the screen, as a player's eyes and thumbs do.
#pragma once
#include "Engine/UI/UIObject.h"

namespace test {

// A line for each fault, empty when there is none: something beyond its window, two touch areas over each other, a
// touch area that a thumb misses, a text that is cut off or too small. A control that passes its touches on
// (swallow="false") may lie over others.
std::string FaultsOf(CUIObject& form);

// Texts that lose something where no "…" says so.
std::string LostIn(CUIObject& control);

} // namespace test
