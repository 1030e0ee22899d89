// Another player's voice clip: the decoder doesn't know where it ends.
#include "Stage/Voice.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const stage::Bytes clip = "#!AMR\n" + stage::Bytes(reinterpret_cast<const char*>(data), size);
    if (stage::Voice::toWav(clip).size() % 320 != 44) std::abort(); // a header and whole frames
    return 0;
}
