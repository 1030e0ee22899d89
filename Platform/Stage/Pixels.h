// A decoded picture in memory. It alone crosses threads, and it dies at once when nobody holds it.
#pragma once
#include "Stage/Shared.h"
#include "Stage/Values.h"

namespace stage {

class Pixels : public Shared {
public:
    Pixels() : Shared(AtOnce) {}
    // PNG or JPEG, by signature. False, and one line with its name, when it is damaged.
    bool decode(std::string_view data, const std::string& name);
    void premultiply(); // nothing to do for one without alpha
    void halve();       // to 16 bits a pixel, which large pictures can do with

    int width = 0, height = 0, bits = 8;
    bool hasAlpha = false, premultiplied = false;
    bool blank = false; // wholly transparent: known once it is premultiplied
    bool halved = false;
    Bytes rgba; // or, halved, 4 bits each; without alpha 5 bits red, 6 green and 5 blue
};

} // namespace stage
