#include "Rand.h"

namespace {

std::mt19937_64& Generator()
{
    static auto& one = *new std::mt19937_64;
    return one;
}

} // namespace

int RandInt(int least, int most) { return std::uniform_int_distribution(least, most)(Generator()); }
void SeedRand(uint64_t seed) { Generator().seed(seed); }
