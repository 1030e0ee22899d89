#include "Stage/Canvas.h"

#include "Stage/Log.h"
#include "Stage/Names.h"
#include "Stage/Screen.h"

#include <GLES2/gl2.h>

namespace stage {

namespace {
constexpr int kLongestSide = 4096; // in points
}

// Has the pixels of the surface, not of the design, and a stencil of its own.
class CanvasTexture : public Texture {
public:
    CanvasTexture(int w, int h) : w_(w), h_(h) { measure(); }
    ~CanvasTexture() override { dropBuffers(); }
    unsigned name() override { return onSurface() ? name_ : 0; }

    bool open()
    {
        if (!Renderer::get().surface()) return false;
        if (onSurface() && scale_ == Screen::scale()) return framebuffer_ != 0;
        if (onSurface()) dropBuffers();
        measure();
        newName();
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, pixels_.w, pixels_.h, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
        framebuffer_ = Names::make(NAME::Framebuffer);
        stencil_ = Names::make(NAME::Renderbuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, framebuffer_);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, name_, 0);
        glBindRenderbuffer(GL_RENDERBUFFER, stencil_);
        glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, pixels_.w, pixels_.h);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, stencil_);
        filled_ = glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE;
        if (filled_) return true;
        Log::error("no canvas of %d x %d", w_, h_);
        dropBuffers();
        return false;
    }

    Target target() const { return {.framebuffer = framebuffer_, .w = pixels_.w, .h = pixels_.h}; }
    Size pixels() const { return {float(pixels_.w), float(pixels_.h)}; }

private:
    // Whole pixels, so that it can lie on the surface pixel by pixel.
    void measure()
    {
        scale_ = Screen::scale();
        pixels_ = {int(std::ceil(float(w_) * scale_ - 0.01f)), int(std::ceil(float(h_) * scale_ - 0.01f))};
        size_ = {float(pixels_.w) / scale_, float(pixels_.h) / scale_};
    }
    void dropBuffers()
    {
        if (onSurface() && framebuffer_) {
            Names::drop(NAME::Framebuffer, framebuffer_);
            Names::drop(NAME::Renderbuffer, stencil_);
        }
        framebuffer_ = stencil_ = 0;
    }

    const int w_, h_;
    struct {
        int w = 0, h = 0;
    } pixels_;
    float scale_ = 1;
    unsigned framebuffer_ = 0, stencil_ = 0;
};

Canvas::Canvas(int w, int h) : texture_(Ref<CanvasTexture>::make(w, h))
{
    anchor({0.5, 0.5});
    size({float(w), float(h)});
}

Canvas::~Canvas() = default;

Ref<Canvas> Canvas::make(int w, int h)
{
    if (w > 0 && h > 0 && w <= kLongestSide && h <= kLongestSide) return Ref<Canvas>::make(w, h);
    Log::error("no canvas of %d x %d", w, h);
    return nullptr;
}

void Canvas::open()
{
    if (around_) return;
    Renderer& renderer = Renderer::get();
    renderer.flush();                             // the new buffers take the place of the target at hand
    if (!Painter::get().now_) renderer.newStep(); // between two steps textures may have changed
    const Target before = renderer.target();
    if (!texture_->open()) return renderer.target(before);
    const double scale = Screen::scale();
    const Size pixels = texture_->pixels();
    corner_.matrix = {scale, 0, 0, scale, 0, 0};
    around_ = Painter::get().start(texture_->target(), &corner_, {0, 0, pixels.w, pixels.h});
    renderer.clear(0);
}

// Drawn at once: outside the drawing of the stage, what a node shows may be gone by the time the canvas is closed.
void Canvas::draw(Node& node)
{
    if (!around_) return;
    Painter::get().draw(node);
    Renderer::get().flush();
}

void Canvas::drawInPlace(Node& node)
{
    if (!around_) return;
    Painter::State parent{fromDesign()};
    if (node.parent()) parent.matrix = parent.matrix * node.parent()->toDesign();
    for (const Node* above = node.parent(); above; above = above->parent())
        parent.opacity *= float(above->opacity()) / 255;
    const auto* before = std::exchange(Painter::get().now_, &parent);
    draw(node);
    Painter::get().now_ = before;
}

// From the stage to its pixels. A canvas lies on whole pixels when it can, and what is drawn into it then does too.
Matrix Canvas::fromDesign() const
{
    const double scale = Screen::scale();
    const Vec border = Screen::border();
    const Matrix surface{scale, 0, 0, scale, border.x, border.y}, own = surface * toDesign();
    if (own.a != scale || own.d != scale || !own.upright())
        return Matrix{scale, 0, 0, scale, 0, 0} * toDesign().inverse();
    return {scale, 0, 0, scale, border.x - Painter::wholePixel(own.x), border.y - Painter::wholePixel(own.y)};
}

void Canvas::close()
{
    if (!around_) return;
    Painter::get().goOn(std::move(*around_));
    around_.reset();
}

Ref<Texture> Canvas::texture() { return texture_; }

void Canvas::drawSelf(Painter& painter)
{
    const Size size = texture_->size();
    if (texture_->ready())
        painter.sharp(*texture_, {0, 0, size.w, size.h}, texture_->pixels(), {0, 1, 1, 0},
                      painter.colour(tint(), false));
}

} // namespace stage
