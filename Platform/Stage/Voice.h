// Voice clips of players, turned into what the mixer plays.
#pragma once
#include "Stage/Values.h"

namespace stage::Voice {

bool isWav(const Bytes& data);
Bytes toWav(const Bytes& clip); // empty when it is neither AMR nor WAV: anybody may have written it

} // namespace stage::Voice
