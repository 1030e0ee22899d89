// Voice clips of players, turned into what the mixer plays.
#pragma once
#include "Stage/Values.h"

namespace stage::Voice {

bool isWav(const Bytes& data);
Bytes toWav(const Bytes& clip); // empty when it is neither AMR nor WAV. Others have made it: only its samples stay

} // namespace stage::Voice
