// The drawing itself is left out on both sides of a benchmark: here it would be done by the processor, on a phone it
// isn't. Who is linked to these calls finds the ones below; who asks for them by name does too. What the client would
// have painted is counted.
#include "Tests/Bench/Stage.h"

#include <GLES2/gl2.h>
#include <dlfcn.h>

double* painted = nullptr;

static const stage::Vertex* corners = nullptr;

// Of a quad as the renderer writes it: top left, bottom left, top right, bottom right.
static double area(const stage::Vertex* quad)
{
    const auto cross = [](const stage::Vertex& a, const stage::Vertex& b) {
        return double(a.x) * b.y - double(b.x) * a.y;
    };
    return std::abs(cross(quad[0], quad[1]) + cross(quad[1], quad[3]) + cross(quad[3], quad[2]) +
                    cross(quad[2], quad[0])) /
           2;
}

extern "C" {

void glBufferData(GLenum target, GLsizeiptr size, const void* data, GLenum usage)
{
    static const auto next = reinterpret_cast<decltype(&glBufferData)>(dlsym(RTLD_NEXT, "glBufferData"));
    if (target == GL_ARRAY_BUFFER) corners = static_cast<const stage::Vertex*>(data);
    next(target, size, data, usage);
}

void glDrawElements(GLenum, GLsizei count, GLenum, const void* first)
{
    if (!painted || !corners) return;
    constexpr size_t indices = 6, size = 2;
    const stage::Vertex* quad = corners + reinterpret_cast<size_t>(first) / indices / size * 4;
    for (const auto* end = quad + size_t(count) / indices * 4; quad != end; quad += 4) *painted += area(quad);
}
void glDrawArrays(GLenum, GLint, GLsizei) {}
void glClear(GLbitfield) {}

using Function = void (*)();
static Function (*find)(const char*) = nullptr;

static Function quiet(const char* name)
{
    const std::string_view wanted = name;
    if (wanted == "glDrawElements") return reinterpret_cast<Function>(glDrawElements);
    if (wanted == "glDrawArrays") return reinterpret_cast<Function>(glDrawArrays);
    if (wanted == "glClear") return reinterpret_cast<Function>(glClear);
    return find(name);
}

void* dlsym(void* library, const char* name) noexcept
{
    static const auto next = reinterpret_cast<void* (*)(void*, const char*)>(dlvsym(RTLD_NEXT, "dlsym", "GLIBC_2.2.5"));
    if (std::string_view(name) != "eglGetProcAddress") return next(library, name);
    find = reinterpret_cast<Function (*)(const char*)>(next(library, name));
    return reinterpret_cast<void*>(quiet);
}

} // extern "C"
