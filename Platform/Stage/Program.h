// A shader of the game's own.
#pragma once
#include "Stage/Shared.h"

namespace stage {

struct Target;

// It may use the attributes a_position, a_color, a_texCoord and b_texCoord (the mask's), and the uniforms u_transform,
// u_texture and u_mask.
class Program : public Shared {
public:
    static Ref<Program> make(const std::string& vertex, const std::string& fragment); // null when they don't build
    static const char* standardVertex(); // hands on v_fragmentColor and v_texCoord
    void set(const char* uniform, float);
    void set(const char* uniform, float, float);
    void set(const char* uniform, float, float, float, float);
    Program(const std::string& vertex, const std::string& fragment);
    ~Program() override;

private:
    friend class Renderer;
    enum Kind { Plain, Cutting, Kinds }; // a cutting one drops pixels at or below u_threshold
    struct Value {
        int count = 0;
        std::array<float, 4> numbers{};
    };
    void keep(const char* uniform, Value);
    unsigned build(Kind);
    bool use(const Target&);

    static constexpr unsigned kUntried = ~0u;
    std::string vertex_, fragment_;
    std::map<std::string, Value, std::less<>> values_;
    std::array<unsigned, Kinds> names_{};
    unsigned surface_ = 0;
};

} // namespace stage
