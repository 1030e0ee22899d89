// Sparks, smoke and rain out of a file.
#pragma once
#include "Stage/Node.h"

namespace stage {

class Texture;

// Hangs in a node that carries it about. What is born there stays behind, in the space of that node's parent.
class Particles : public Node {
public:
    Particles();
    static Ref<Particles> make(const std::string& path); // null when the file or its picture is missing
    void additive(bool on) { recipe_.additive = on; }
    bool additive() const { return recipe_.additive; }
    void drawSelf(Painter&) override;

private:
    struct Varied {
        float middle = 0, spread = 0;
        float any() const;
    };
    struct Colour {
        float r = 255, g = 255, b = 255, a = 255;
    };
    struct Recipe { // lengths in points, times in seconds, angles in degrees
        int count = 0;
        float seconds = -1; // below 0: endless
        Varied life, angle, speed;
        Vec gravity, area; // area: half of where they are born
        float startSize = 0, endSize = 0, spin = 0;
        Colour startColour, endColour;
        bool additive = false;
    };
    struct Particle {
        Vec at, speed;
        float age, life;
    };
    static Colour colour(const std::string& text);
    void pass(float seconds);
    void bear(float seconds);
    Matrix toWorld() const;

    Recipe recipe_;
    Ref<Texture> texture_;
    std::vector<Particle> alive_;
    float age_ = 0, due_ = 0; // due: the part of a particle that is still to be born
    Slot slot_;
};

} // namespace stage
