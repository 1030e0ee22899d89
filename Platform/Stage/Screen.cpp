#include "Stage/Screen.h"

#include "Stage/Host.h"
#include "Stage/Inside.h"
#include "Stage/Log.h"
#include "Stage/Loop.h"
#include "Stage/Names.h"
#include "Stage/Pixels.h"
#include "Stage/Renderer.h"

#include <GLES2/gl2.h>

namespace stage::Screen {

namespace {

constexpr float kLeastSide = 600, kGreatSide = 1000; // points
constexpr float kUnknownDpi = 160;

struct View {
    Size pixels, design;
};
View view;

} // namespace

void surface(int w, int h)
{
    if (Inside::ended()) return;
    if (w <= 0 || h <= 0) {
        Log::line("the surface is %d x %d: waiting for a real one", w, h);
        return;
    }
    const bool again = ready();
    view.pixels = {float(w), float(h)};
    Inside::takeThread();
    if (again) {
        Inside::surfaceGone();
        Names::dropAll();
    }
    Inside::haveSurface(true);
    Inside::surfaceNew();
    int stencil = 8; // some tests have no surface to ask
    glGetIntegerv(GL_STENCIL_BITS, &stencil);
    if (stencil < 8) Log::error("the surface has %d stencil bits, not 8: nothing is cut out", stencil);
}

bool ready() { return view.pixels.w > 0 && !Inside::ended(); }

Size designFor(int w, int h)
{
    const float height = float(h) * kGreatSide / float(w);
    if (height >= kLeastSide) return {kGreatSide, height};
    return {float(w) * kLeastSide / float(h), kLeastSide};
}

Size design() { return view.design.w > 0 ? view.design : view.pixels; }
void design(Size size) { view.design = size; }
Size pixels() { return view.pixels; }

float scale()
{
    if (!ready()) return 1;
    return std::min(view.pixels.w / design().w, view.pixels.h / design().h);
}

Vec border()
{
    const auto half = [](float all, float used) { return all - used < 1 ? 0 : (all - used) / 2; };
    return {half(view.pixels.w, design().w * scale()), half(view.pixels.h, design().h * scale())};
}

float dpi()
{
    const float dots = Host::calls().dpi();
    return dots > 0 ? dots : kUnknownDpi;
}

void unseen(bool is) { Renderer::get().unseen = is; }

Ref<Pixels> shot()
{
    if (Renderer::get().unseen && Loop::root()) {
        unseen(false);
        Inside::drawStage(Loop::root());
        unseen(true);
    }
    auto picture = Ref<Pixels>::make();
    const int w = picture->width = int(view.pixels.w), h = picture->height = int(view.pixels.h);
    Bytes rows(size_t(w) * h * 4, '\0');
    glReadPixels(0, 0, w, h, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    for (int y = h - 1; y >= 0; --y) picture->rgba.append(rows, size_t(y) * w * 4, size_t(w) * 4);
    return picture;
}

} // namespace stage::Screen
