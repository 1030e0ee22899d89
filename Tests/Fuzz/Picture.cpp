// A picture from the server: whatever it holds, it is refused or whole.
#include "Stage/Pixels.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size)
{
    const auto pixels = stage::Ref<stage::Pixels>::make();
    const bool whole = pixels->decode({reinterpret_cast<const char*>(data), size}, "");
    if (pixels->rgba.size() != (whole ? size_t(pixels->width) * pixels->height * 4 : 0)) std::abort();
    return 0;
}
