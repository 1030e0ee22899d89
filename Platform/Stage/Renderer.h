// The layer's one way to the graphics processor: quads gather here and go out in few calls.
#pragma once
#include "Stage/Loop.h"
#include "Stage/Program.h"
#include "Stage/Texture.h"

#include <source_location>

namespace stage {

struct Vertex {
    float x, y; // pixels of the target, from the bottom left
    float u, v;
    uint32_t colour; // premultiplied; alpha 0 adds to what is there
    uint8_t unit, grey, unused[2];
};

struct StripVertex {
    float x, y, u, v, maskU, maskV;
    uint32_t colour;
};

struct Area { // pixels of the target
    float left = 0, bottom = 0, right = 0, top = 0;
    bool empty() const { return left >= right || bottom >= top; }
    bool operator==(const Area&) const = default;
};

// What is drawn into, and which of its pixels.
struct Target {
    unsigned framebuffer = 0;
    int w = 0, h = 0;
    uint8_t tested = 0;    // stencil bits that have to be set
    uint8_t written = 0;   // the one that is drawn in place of colours
    bool inverted = false; // drawing takes it away
    float threshold = 0;   // of the alpha that draws it
};

class Renderer {
public:
    static Renderer& get();

    unsigned surface() const { return surface_; } // each has another number; 0: there is none
    void surface(bool);
    void units(int count) { wanted_ = count; } // textures in one call; 0: as the processor likes it
    void newStep();

    // Four corners for the caller to fill: top left, bottom left, top right, bottom right. Null: nothing to show.
    Vertex* quad(Texture& texture, const Area* scissor = nullptr)
    {
        const bool joined = texture.use_.call == call_ && quads_ < kQuads && !scissor && !calls_.back().scissored;
        if (!joined && !join(texture, scissor)) return nullptr;
        Vertex* corners = &vertices_[size_t(quads_++) * 4];
        for (int i = 0; i < 4; ++i) {
            corners[i].unit = uint8_t(texture.use_.unit);
            corners[i].grey = grey;
        }
        return corners;
    }
    void strip(Program&, Texture&, Texture* mask, const std::array<StripVertex, 4>&, const Area* scissor);
    void flush();

    unsigned stepsSince(const Texture& texture) const { return step_ - texture.use_.step; } // it was shown
    const Target& target() const { return target_; }
    void target(const Target&); // what was collected is drawn first
    void clear(float alpha);
    void stencil(uint8_t bit, bool on); // in every pixel

    bool unseen = false;                  // the surface is; a canvas is drawn all the same
    bool grey = false;                    // all that comes now is pale and without colours
    Counts counted;                       // in the step under way
    bool waiting = false;                 // for pixels of something shown
    size_t uploaded = 0;                  // bytes of pictures in this step
    std::chrono::nanoseconds refilling{}; // spent in this step on what the last surface took along

    static void logErrors(std::source_location = std::source_location::current());

private:
    static constexpr int kQuads = 16384, kUnits = 8; // indices have 16 bits
    struct Call {
        int first = 0, textures = 0;
        std::array<unsigned, kUnits> names{};
        bool scissored = false;
        Area scissor;
    };
    bool forNobody() const { return unseen && !target_.framebuffer; }
    bool join(Texture&, const Area* scissor);
    unsigned shown(Texture&);
    void begin(const Area* scissor);
    void prepare();
    void draw(const Call&, int end);

    unsigned surface_ = 0, surfaces_ = 0, prepared_ = 0;
    unsigned vertexBuffer_ = 0, indexBuffer_ = 0;
    int units_ = 1, wanted_ = 0;
    Ref<Program> program_;
    const std::unique_ptr<Vertex[]> vertices_ = std::make_unique_for_overwrite<Vertex[]>(size_t(kQuads) * 4);
    std::vector<Call> calls_;
    int quads_ = 0;
    unsigned step_ = 1, call_ = 1;
    Target target_;
};

} // namespace stage
