// Another player's voice clip: the decoder doesn't know where it ends.
#include "Stage/Voice.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const stage::Bytes clip(reinterpret_cast<const char*>(data), size);
    if (stage::Voice::toWav("#!AMR\n" + clip).size() % 320 != 44) std::abort(); // a header and whole frames
    const stage::Bytes other = stage::Voice::toWav(clip);
    if (!other.empty() && !stage::Voice::isWav(other)) std::abort(); // the mixer would guess what it is
    return 0;
}
