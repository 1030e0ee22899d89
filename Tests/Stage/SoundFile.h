#pragma once
#include "Stage/Values.h"

namespace test {

// A steady level for so long, at 8 kHz, one channel.
inline stage::Bytes wav(int loudness, double seconds)
{
    const auto number = [](uint32_t value, size_t bytes) {
        return stage::Bytes(reinterpret_cast<const char*>(&value), bytes);
    };
    stage::Bytes samples;
    for (int i = 0; i < int(seconds * 8000); ++i) samples += number(uint32_t(loudness), 2);
    return "RIFF" + number(uint32_t(36 + samples.size()), 4) + "WAVEfmt " + number(16, 4) + number(1, 2) +
           number(1, 2) + number(8000, 4) + number(16000, 4) + number(2, 2) + number(16, 2) + "data" +
           number(uint32_t(samples.size()), 4) + samples;
}

} // namespace test
