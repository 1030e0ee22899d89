// A large picture that fills up with glyphs. It knows only how much of each pixel they cover.
#pragma once
#include "Stage/Texture.h"

namespace stage {

class GlyphPage : public Texture {
public:
    static constexpr int kSide = 2048;
    GlyphPage();
    ~GlyphPage() override;
    void put(int x, int y, int w, int h, const uint8_t* coverage, int pitch); // from the top left, rows downwards
    unsigned name() override;
    static void uploadAll(); // what was put since the last time

private:
    void upload();
    // Both bytes of a pixel are its coverage: white that is as opaque as that.
    std::unique_ptr<uint16_t[]> pixels_ = std::make_unique<uint16_t[]>(size_t(kSide) * kSide);
    int firstRow_ = kSide, endRow_ = 0; // not uploaded yet
    int usedRows_ = 0;
};

} // namespace stage
