#include "Host/Window/Window.h"

#include "Engine/UI/EditLayout.h"
#include "Host/Window/Controls.h"
#include "Stage/Log.h"
#include "Stage/Pixels.h"
#include "Stage/Screen.h"

#include <SDL.h>
#include <png.h>

namespace host::Window {

namespace {

using stage::KeyboardPhase;
using stage::Touch;
using stage::Host::touch;
using stage::Log::error;

constexpr int kMouse = 0, kFirstFinger = 1;
constexpr float kNothingCovered = 1; // pixels; 0 would say that the height is not known
constexpr const char* kName = "春风";
constexpr const char* kFont = "/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc";

struct Desktop : stage::HostCalls {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    bool everOpened = false;

    // There is no keyboard on the screen, so it is up at once.
    void keyboard(bool open, bool) override
    {
        open ? SDL_StartTextInput() : SDL_StopTextInput();
        stage::Host::keyboard(open ? KeyboardPhase::Shown : KeyboardPhase::Hidden, kNothingCovered);
    }
    std::string font() override { return kFont; }
};

Desktop& desktop()
{
    static auto& one = *new Desktop;
    return one;
}

stage::Vec pixels()
{
    int w = 0, h = 0;
    SDL_GL_GetDrawableSize(desktop().window, &w, &h);
    return {float(w), float(h)};
}

// The system's ids grow with every touch; ours are the lowest free ones.
int finger(const SDL_TouchFingerEvent& event)
{
    static auto& down = *new std::vector<std::optional<SDL_FingerID>>;
    auto place = std::ranges::find(down, std::optional(event.fingerId));
    if (place == down.end()) place = std::ranges::find(down, std::optional<SDL_FingerID>());
    if (place == down.end()) place = down.insert(place, std::nullopt);
    *place = event.type == SDL_FINGERUP ? std::nullopt : std::optional(event.fingerId);
    return kFirstFinger + int(place - down.begin());
}

void develop(const SDL_Keysym& key)
{
    if (key.sym == SDLK_F1) chooseControls();
    if (key.sym == SDLK_F2) readLayouts();
    if (key.sym == SDLK_F3) readTables();
    constexpr SDL_Keycode arrows[] = {SDLK_LEFT, SDLK_UP, SDLK_RIGHT, SDLK_DOWN};
    const auto arrow = std::ranges::find(arrows, key.sym) - arrows;
    if (arrow < 4) moveControl(CEditLayout::Left + int(arrow), key.mod & KMOD_CTRL);
}

void handle(const SDL_Event& event)
{
    switch (event.type) {
    case SDL_QUIT:
        stage::Host::closed();
        break;
    case SDL_MOUSEBUTTONDOWN:
        if (event.button.which != SDL_TOUCH_MOUSEID) touch(Touch::Down, kMouse, event.button.x, event.button.y);
        break;
    case SDL_MOUSEBUTTONUP:
        if (event.button.which != SDL_TOUCH_MOUSEID) touch(Touch::Up, kMouse, event.button.x, event.button.y);
        break;
    case SDL_MOUSEMOTION:
        if (event.motion.which != SDL_TOUCH_MOUSEID && event.motion.state & SDL_BUTTON_LMASK)
            touch(Touch::Move, kMouse, event.motion.x, event.motion.y);
        break;
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: {
        const auto phase = event.type == SDL_FINGERDOWN ? Touch::Down
                           : event.type == SDL_FINGERUP ? Touch::Up
                                                        : Touch::Move;
        const stage::Vec size = pixels();
        touch(phase, finger(event.tfinger), event.tfinger.x * size.x, event.tfinger.y * size.y);
        break;
    }
    case SDL_KEYDOWN:
        develop(event.key.keysym);
        if (event.key.repeat == 0 && event.key.keysym.sym == SDLK_ESCAPE) stage::Host::key(stage::Key::Back);
        if (event.key.repeat == 0 && event.key.keysym.sym == SDLK_MENU) stage::Host::key(stage::Key::Menu);
        if (event.key.keysym.sym == SDLK_BACKSPACE) stage::Host::erased();
        if (event.key.keysym.sym == SDLK_RETURN) stage::Host::typed("\n");
        break;
    case SDL_TEXTINPUT:
        stage::Host::typed(event.text.text);
        break;
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) stage::Host::background();
        if (event.window.event == SDL_WINDOWEVENT_RESTORED) stage::Host::foreground();
        break;
    }
}

} // namespace

bool open(int w, int h)
{
    Desktop& d = desktop();
    if (SDL_Init(SDL_INIT_VIDEO) != 0) {
        error("no picture: %s", SDL_GetError());
        return false;
    }
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 2);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
    d.window = SDL_CreateWindow(kName, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, w, h, SDL_WINDOW_OPENGL);
    d.context = d.window ? SDL_GL_CreateContext(d.window) : nullptr;
    if (!d.context) {
        error("no picture: %s", SDL_GetError());
        return false;
    }
    d.everOpened = true;
    SDL_StopTextInput();
    stage::Host::use(d);
    const stage::Vec size = pixels();
    stage::Screen::surface(int(size.x), int(size.y));
    stage::Screen::unseen(SDL_GetCurrentVideoDriver() == std::string_view("offscreen"));
    return true;
}

stage::HostCalls& calls() { return desktop(); }
bool everOpened() { return desktop().everOpened; }

void poll()
{
    SDL_Event event;
    while (SDL_PollEvent(&event)) handle(event);
}

void swap() { SDL_GL_SwapWindow(desktop().window); }

bool save(const std::string& png)
{
    const auto shot = stage::Screen::shot();
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = shot->width;
    image.height = shot->height;
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST;
    for (size_t i = 3; i < shot->rgba.size(); i += 4) shot->rgba[i] = '\xFF'; // the window itself lets nothing through
    if (png_image_write_to_file(&image, png.c_str(), 0, shot->rgba.data(), 0, nullptr)) return true;
    error("no picture in %s: %s", png.c_str(), image.message);
    return false;
}

void clipboard(const std::string& text) { SDL_SetClipboardText(text.c_str()); }

void close()
{
    Desktop& d = desktop();
    SDL_GL_DeleteContext(std::exchange(d.context, nullptr));
    SDL_DestroyWindow(std::exchange(d.window, nullptr));
    SDL_Quit();
}

} // namespace host::Window
