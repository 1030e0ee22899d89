// A large picture that fills up with glyphs. It knows only how much of each pixel they cover.
#pragma once
#include "Stage/Texture.h"

namespace stage {

class GlyphPage : public Texture {
public:
    static constexpr int kSide = 1024;
    GlyphPage();
    ~GlyphPage() override;
    void put(int x, int y, int w, int h, const uint8_t* coverage, int pitch); // from the top left, rows downwards
    unsigned name() override;
    static void uploadAll(); // what was put since the last time

private:
    void upload();
    struct Free {
        void operator()(void* memory) const { std::free(memory); }
    };
    // Both bytes of a pixel are its coverage: white that is as opaque as that. Rows that nothing is put in take no
    // memory.
    std::unique_ptr<uint16_t[], Free> pixels_{static_cast<uint16_t*>(std::calloc(size_t(kSide) * kSide, 2))};
    int firstRow_ = kSide, endRow_ = 0; // not uploaded yet
    int usedRows_ = 0;
};

} // namespace stage
