#include "AirPlaneRules.h"

int AirPlane::FinishPrice(int option, bool cheap)
{
    constexpr int kPrices[] = {10, 20, 35, 55, 98}, kLess = 10;
    const int price = kPrices[option > 0 && option < int(std::size(kPrices)) ? option : 0];
    return cheap ? price - kLess : price;
}

int64_t AirPlane::FinishGain(int64_t bestScore, int factor)
{
    constexpr int64_t kLeast = 500'000;
    return std::max(bestScore * 4 / 5, kLeast) * factor;
}

int64_t AirPlane::FinishExperience(int64_t levelsExperience, int64_t gain)
{
    return int64_t(double(levelsExperience) * 0.05 * double(gain) / 10'000'000);
}
