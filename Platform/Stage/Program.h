// A shader of the game's own.
#pragma once
#include "Stage/Shared.h"

namespace stage {

class Program : public Shared {
public:
    static Ref<Program> make(const std::string& vertex, const std::string& fragment);
    static const char* standardVertex();
    void set(const char* uniform, float);
    void set(const char* uniform, float, float);
    void set(const char* uniform, float, float, float, float);
};

} // namespace stage
