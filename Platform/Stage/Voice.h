// Voice clips of players (".amr"), turned into what the mixer plays.
#pragma once
#include "Stage/Values.h"

namespace stage::Voice {

bool is(const Bytes& data); // by content
Bytes toWav(const Bytes& clip);

} // namespace stage::Voice
