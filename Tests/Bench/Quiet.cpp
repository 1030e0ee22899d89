// The drawing itself is left out on both sides of a benchmark: here it would be done by the processor, on a phone it
// isn't. Who is linked to these calls finds the ones below; who asks for them by name does too.
#include <GLES2/gl2.h>
#include <dlfcn.h>

extern "C" {

void glDrawElements(GLenum, GLsizei, GLenum, const void*) {}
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
