// Little creatures of five parts, drawn by arithmetic, so that a scene needs no files.
#pragma once
#include "Stage/Pixels.h"

namespace host::Creatures {

constexpr int kParts = 5;  // back, body, face, hat, item: in this order from behind
constexpr int kKinds = 12; // of each part
constexpr int kFrames = 4, kSide = 64;

stage::Ref<stage::Pixels> sheet(int part, int kind); // its frames stand side by side
stage::Ref<stage::Pixels> grass(int side);           // meets itself on all edges

} // namespace host::Creatures
