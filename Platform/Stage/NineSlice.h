// A picture whose corners keep their size while its middle stretches.
#pragma once
#include "Stage/Node.h"

namespace stage {

class NineSlice : public Node {
public:
    NineSlice();
    static Ref<NineSlice> make(const std::string& path);
    static Ref<NineSlice> make(const std::string& path, Box source, Box middle); // both from the top left
    bool show(const std::string& path);
    bool show(const std::string& path, Box source, Box middle);
    void drawSelf(Painter&) override;
};

} // namespace stage
