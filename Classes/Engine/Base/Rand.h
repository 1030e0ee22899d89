// The one source of chance. Until it is seeded it gives the same numbers in every run.
#pragma once

int RandInt(int least, int most); // both included
void SeedRand(uint64_t seed);
