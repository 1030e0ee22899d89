// A picture whose corners keep their size while its middle stretches.
#pragma once
#include "Stage/Node.h"
#include "Stage/Texture.h"

namespace stage {

class NineSlice : public Node {
public:
    NineSlice();
    static Ref<NineSlice> make(const std::string& path);                         // null when there is no such picture
    static Ref<NineSlice> make(const std::string& path, Box source, Box middle); // both from the top left
    bool show(const std::string& path); // the whole of it; its middle third stretches
    bool show(const std::string& path, Box source, Box middle);
    void drawSelf(Painter&) override;

private:
    struct Piece {
        Box at, part; // in the node; 0 to 1 in the texture
    };
    void layOut();

    Ref<Texture> texture_;
    Box source_, middle_;
    Size laidOut_{-1, -1};
    std::vector<Piece> pieces_;
};

} // namespace stage
