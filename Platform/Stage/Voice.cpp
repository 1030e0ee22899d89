#include "Stage/Voice.h"

#include <opencore-amrnb/interf_dec.h>

namespace stage::Voice {

namespace {

constexpr std::string_view kMark = "#!AMR\n";
constexpr uint32_t kRate = 8000;
constexpr size_t kFrameSamples = 160, kMostFrames = 60 * kRate / kFrameSamples; // a minute

size_t frameLength(uint8_t first)
{
    static constexpr std::array<uint8_t, 9> lengths = {13, 14, 16, 18, 20, 21, 27, 32, 6};
    const size_t kind = first >> 3 & 15;
    return kind < lengths.size() ? lengths[kind] : 1;
}

struct WavHeader {
    char riff[4] = {'R', 'I', 'F', 'F'};
    uint32_t size;
    char wave[8] = {'W', 'A', 'V', 'E', 'f', 'm', 't', ' '};
    uint32_t formatSize = 16;
    uint16_t plain = 1, channels = 1;
    uint32_t rate = kRate, bytesASecond = kRate * 2;
    uint16_t bytesASample = 2, bits = 16;
    char data[4] = {'d', 'a', 't', 'a'};
    uint32_t dataSize;
};

Bytes withHeader(std::string_view samples)
{
    const auto size = uint32_t(std::min(samples.size(), kMostFrames * kFrameSamples * sizeof(short)) & ~size_t(1));
    if (size == 0) return {};
    const WavHeader header{.size = uint32_t(sizeof(WavHeader)) - 8 + size, .dataSize = size};
    Bytes wav(reinterpret_cast<const char*>(&header), sizeof header);
    return wav.append(samples.data(), size);
}

} // namespace

bool isWav(const Bytes& data) { return data.starts_with("RIFF") && data.substr(0, 12).ends_with("WAVE"); }

Bytes toWav(const Bytes& clip)
{
    // Its header could stop the mixer, or play it for hours. Phones all record alike.
    if (isWav(clip)) return withHeader(std::string_view(clip).substr(std::min(clip.size(), sizeof(WavHeader))));
    if (!clip.starts_with(kMark)) return {};
    std::vector<short> samples;
    void* decoder = Decoder_Interface_init();
    size_t at = kMark.size();
    for (size_t frame = 0; at < clip.size() && frame < kMostFrames; ++frame) {
        const size_t length = frameLength(uint8_t(clip[at]));
        if (at + length > clip.size()) break; // the decoder reads on
        samples.resize(samples.size() + kFrameSamples);
        Decoder_Interface_Decode(decoder, reinterpret_cast<const uint8_t*>(&clip[at]),
                                 samples.data() + samples.size() - kFrameSamples, 0);
        at += length;
    }
    Decoder_Interface_exit(decoder);

    return withHeader({reinterpret_cast<const char*>(samples.data()), samples.size() * sizeof(short)});
}

} // namespace stage::Voice
