#include "Stage/Names.h"

#include <GLES2/gl2.h>

namespace stage {

namespace {

std::set<std::pair<NAME, unsigned>>& given()
{
    static auto& all = *new std::set<std::pair<NAME, unsigned>>;
    return all;
}

void erase(NAME kind, unsigned name)
{
    switch (kind) {
    case NAME::Texture:
        return glDeleteTextures(1, &name);
    case NAME::Buffer:
        return glDeleteBuffers(1, &name);
    case NAME::Framebuffer:
        return glDeleteFramebuffers(1, &name);
    case NAME::Renderbuffer:
        return glDeleteRenderbuffers(1, &name);
    case NAME::Program:
        if (glIsProgram(name)) glDeleteProgram(name);
    }
}

} // namespace

unsigned Names::make(NAME kind)
{
    unsigned name = 0;
    switch (kind) {
    case NAME::Texture:
        glGenTextures(1, &name);
        break;
    case NAME::Buffer:
        glGenBuffers(1, &name);
        break;
    case NAME::Framebuffer:
        glGenFramebuffers(1, &name);
        break;
    case NAME::Renderbuffer:
        glGenRenderbuffers(1, &name);
        break;
    case NAME::Program:
        name = glCreateProgram();
        break;
    }
    given().emplace(kind, name);
    return name;
}

void Names::drop(NAME kind, unsigned name)
{
    if (given().erase({kind, name})) erase(kind, name);
}

void Names::dropAll()
{
    if (!glGetString(GL_VERSION)) return; // no context is at hand; the next surface brings it
    for (const auto& [kind, name] : std::exchange(given(), {})) erase(kind, name);
}

} // namespace stage
