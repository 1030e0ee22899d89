// The phone's surface, as a picture in memory.
#define EGL_EGLEXT_PROTOTYPES
#include "Android/Java.h"

#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <GLES2/gl2.h>

namespace {

EGLDisplay display = EGL_NO_DISPLAY;
EGLContext context = EGL_NO_CONTEXT;
EGLSurface surface = EGL_NO_SURFACE;

} // namespace

JAVA_NATIVE(jboolean, Surface, open, jint width, jint height)
{
    constexpr EGLint wishes[][2] = {{EGL_SURFACE_TYPE, EGL_PBUFFER_BIT},
                                    {EGL_RENDERABLE_TYPE, EGL_OPENGL_ES2_BIT},
                                    {EGL_RED_SIZE, 8},
                                    {EGL_GREEN_SIZE, 8},
                                    {EGL_BLUE_SIZE, 8},
                                    {EGL_STENCIL_SIZE, 8},
                                    {EGL_NONE}};
    const EGLint version[] = {EGL_CONTEXT_CLIENT_VERSION, 2, EGL_NONE};
    const EGLint size[] = {EGL_WIDTH, width, EGL_HEIGHT, height, EGL_NONE};
    display = eglGetPlatformDisplay(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
    EGLConfig config = nullptr;
    EGLint found = 0;
    eglInitialize(display, nullptr, nullptr);
    eglChooseConfig(display, wishes[0], &config, 1, &found);
    context = eglCreateContext(display, config, EGL_NO_CONTEXT, version);
    surface = eglCreatePbufferSurface(display, config, size);
    return eglMakeCurrent(display, surface, surface, context);
}

JAVA_NATIVE(void, Surface, swap) { eglSwapBuffers(display, surface); }

JAVA_NATIVE(jintArray, Surface, pixels, jint width, jint height)
{
    std::vector<jint> pixels(size_t(width) * height);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    const jintArray result = env->NewIntArray(width * height);
    for (jint row = 0; row < height; ++row)
        env->SetIntArrayRegion(result, (height - 1 - row) * width, width, &pixels[size_t(row) * width]);
    return result;
}

JAVA_NATIVE(void, Surface, close)
{
    eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
    eglDestroySurface(display, surface);
    eglDestroyContext(display, context);
}
