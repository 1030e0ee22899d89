// The stage in a window of its own, for benchmarks that draw. SDL's renderer has another one.
#pragma once
#include "Host/Window/Window.h"
#include "Stage/Renderer.h"
#include "Stage/Screen.h"

#include <SDL.h>

extern double* painted; // where the pixels of all that the client draws are counted, if anybody asks

struct Stage {
    static constexpr int kWidth = 1280, kHeight = 720;
    SDL_Window* window;
    SDL_GLContext context;

    Stage()
    {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        setenv("LP_NUM_THREADS", "1", 1);
        host::Window::open(kWidth, kHeight);
        stage::Screen::unseen(false);
        stage::Screen::design(stage::Screen::designFor(kWidth, kHeight));
        stage::Renderer::get().units(8); // as on a phone
        window = SDL_GL_GetCurrentWindow();
        context = SDL_GL_GetCurrentContext();
    }
    void use() { SDL_GL_MakeCurrent(window, context); }
    static Stage& get()
    {
        static auto& one = *new Stage;
        return one;
    }
};
