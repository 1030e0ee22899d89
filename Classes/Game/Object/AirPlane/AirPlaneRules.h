// What it costs and brings to finish a play of the aeroplane game without flying.
#pragma once

namespace AirPlane {

int FinishPrice(int option, bool cheap); // ingots
int64_t FinishGain(int64_t bestScore, int factor);
int64_t FinishExperience(int64_t levelsExperience, int64_t gain); // of what the next level takes

} // namespace AirPlane
