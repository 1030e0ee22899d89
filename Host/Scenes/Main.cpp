// Shows one development scene in a window.
#include "Host/Scenes/Scenes.h"
#include "Host/Window/Window.h"
#include "Stage/Host.h"
#include "Stage/Loop.h"
#include "Stage/Screen.h"

namespace {

using namespace stage;

struct Options {
    std::string scene = "crowd", picture;
    int w = 1280, h = 720;
    std::deque<Vec> taps; // pixels, each on a settled screen
};

// A finger goes down and, a step later, up.
void tap(std::deque<Vec>& taps)
{
    // Remembers between calls whether the finger is down. The point stays at the front until the
    // finger is up, so both touches fall on the same place and two taps take four calls.
    static bool isDown = false;
    isDown = !isDown;
    Host::touch(isDown ? Touch::Down : Touch::Up, 0, taps.front().x, taps.front().y);
    if (!isDown) taps.pop_front();
}

struct Show : Application {
    explicit Show(Ref<Node> (*scene)()) : scene(scene) {}
    bool launched() override
    {
        // The design size must be set before scene() runs, because scenes read Screen::design()
        // while they build themselves.
        Screen::design(Screen::designFor(int(Screen::pixels().w), int(Screen::pixels().h)));
        Loop::show(scene());
        return true;
    }
    Ref<Node> (*scene)();
};

// Gives a pointer to the function that makes the scene, or null for an unknown name. The list
// SCENES unfolds into one comparison for each scene.
Ref<Node> (*find(const std::string& name))()
{
#define SCENE(scene, text)                                                                                             \
    if (name == #scene) return host::Scenes::scene;
    SCENES(SCENE)
#undef SCENE
    return nullptr;
}

// Takes words in pairs of name and value. A tap or size that doesn't parse, or an unknown name,
// ends in the last branch and gives false.
bool read(int count, char** words, Options& options)
{
    for (int i = 1; i + 1 < count; i += 2) {
        const std::string name = words[i], value = words[i + 1];
        if (name == "--scene") {
            options.scene = value;
        } else if (name == "--picture") {
            options.picture = value;
        } else if (Vec at; name == "--tap" && std::sscanf(value.c_str(), "%f,%f", &at.x, &at.y) == 2) {
            options.taps.push_back(at);
        } else if (name != "--size" || std::sscanf(value.c_str(), "%dx%d", &options.w, &options.h) != 2) {
            return false;
        }
    }
    // The program's own name makes the count odd when the pairs are whole. "--scene text --tap"
    // counts 4: the first pair is read, the lone word is not, and the answer is false. No words at
    // all is fine and leaves the defaults.
    return count % 2 == 1;
}

} // namespace

int main(int count, char** words)
{
    Options options;
    if (!read(count, words, options) || !find(options.scene)) {
        std::fputs("scenes:\n", stderr);
#define SCENE(name, text) std::fputs("  " #name ": " text "\n", stderr);
        SCENES(SCENE)
#undef SCENE
        return 2;
    }
    if (!host::Window::open(options.w, options.h)) return 1;
    Host::folders(RESOURCES, std::string(RESOURCES) + "../build/data/");
    Show show(find(options.scene));
    Loop::start(show);
    // At most one touch a frame, and only on a settled screen. The picture waits until the taps
    // are used up and the screen has settled again, then ends the program; without one the loop
    // runs until Host::frame() says no.
    while (Host::frame()) {
        if (!options.taps.empty() && Loop::settled())
            tap(options.taps);
        else if (!options.picture.empty() && Loop::settled())
            return host::Window::save(options.picture) ? 0 : 1;
        host::Window::swap();
        host::Window::poll();
    }
    return 0;
}
