#include "Stage/Painter.h"

#include "Stage/Screen.h"

namespace stage {

namespace {

Counts lastStep;
bool waited = false;

Area common(const Area& a, const Area& b)
{
    return {std::max(a.left, b.left), std::max(a.bottom, b.bottom), std::min(a.right, b.right), std::min(a.top, b.top)};
}

// A single pixel for what has a colour and no picture.
Texture& white()
{
    static auto& one = *new Ref<Texture>;
    if (one) return *one;
    const auto pixels = Ref<Pixels>::make();
    pixels->width = pixels->height = 1;
    pixels->rgba = "\xff\xff\xff\xff";
    one = Ref<Texture>::make();
    one->fill(pixels);
    return *one;
}

void set(Vertex& corner, float x, float y, float u, float v, uint32_t colour)
{
    corner.x = x;
    corner.y = y;
    corner.u = u;
    corner.v = v;
    corner.colour = colour;
}

} // namespace

void Inside::surfaceGone() { Renderer::get().surface(false); }
void Inside::surfaceNew() { Renderer::get().surface(true); }
bool Inside::waitingForPixels() { return waited; }
Counts Loop::counts() { return {lastStep.drawCalls, lastStep.uploads, Inside::nodes(), Inside::textures()}; }

void Inside::drawStage(Node* root)
{
    Renderer& renderer = Renderer::get();
    const Size pixels = Screen::pixels();
    const Vec border = Screen::border();
    const double scale = Screen::scale();
    Painter& painter = Painter::get();
    renderer.newStep();
    const Painter::State design{{scale, 0, 0, scale, border.x, border.y}};
    painter.start({.w = int(pixels.w), .h = int(pixels.h)}, &design,
                  {border.x, border.y, pixels.w - border.x, pixels.h - border.y});
    renderer.clear(1);
    painter.draw(*root);
    if (Node* text = statistics()) painter.draw(*text);
    renderer.flush();
    painter.now_ = nullptr;
    lastStep = std::exchange(renderer.counted, {});
    waited = renderer.waiting;
}

Painter& Painter::get()
{
    static auto& one = *new Painter;
    return one;
}

// Halves go one way, or letters of one line would stand on two.
double Painter::wholePixel(double place) { return std::floor(place + 0.501); }

Painter::Scene Painter::start(const Target& target, const State* state, Area whole)
{
    Scene before{renderer_.target(), now_, clip_, clips_.size()};
    renderer_.target(target);
    now_ = state;
    clip_ = whole;
    return before;
}

void Painter::goOn(Scene before)
{
    renderer_.target(before.target);
    now_ = before.state;
    clip_ = before.clip;
    clips_.resize(before.clips);
}

Painter::State Painter::inside(const Node& node) const
{
    return {now_->matrix * node.matrix(), now_->opacity * float(node.opacity()) / 255};
}

void Painter::draw(Node& node)
{
    if (!node.visible() || clip_.empty()) return;
    const State state = inside(node);
    const State* before = std::exchange(now_, &state);
    node.drawTree(*this);
    now_ = before;
}

void Painter::draw(Node& batch, Node& child)
{
    if (!batch.visible()) return;
    const State state = inside(batch);
    const State* before = std::exchange(now_, &state);
    draw(child);
    now_ = before;
}

void Painter::clip(Box box)
{
    const Box pixels = now_->matrix.around(box);
    clips_.push_back(clip_);
    clip_ = common(clip_, {pixels.x, pixels.y, pixels.x + pixels.w, pixels.y + pixels.h});
}

void Painter::unclip()
{
    if (clips_.empty()) return;
    clip_ = clips_.back();
    clips_.pop_back();
}

uint32_t Painter::colour(Tint tint, bool additive, float opacity) const
{
    const auto alpha = uint32_t(now_->opacity * opacity * 255 + 0.5f);
    if (tint == Tint()) return alpha * (additive ? 0x010101u : 0x01010101u);
    const auto part = [alpha](uint32_t value) { return (value * alpha + 127) / 255; };
    return part(tint.r) | part(tint.g) << 8 | part(tint.b) << 16 | (additive ? 0 : alpha << 24);
}

void Painter::quad(Texture& texture, Box at, Box place, Tint tint, bool additive)
{
    const uint32_t shade = colour(renderer_.grey ? Tint() : tint, additive);
    if (!shade) return;
    const Matrix& m = now_->matrix;
    const Place part{place.x, place.y, place.x + place.w, place.y + place.h};
    if (!m.upright()) return turned(texture, at, part, shade);
    upright(texture,
            {float(m.a * at.x + m.x), float(m.d * at.y + m.y), float(m.a * (double(at.x) + at.w) + m.x),
             float(m.d * (double(at.y) + at.h) + m.y)},
            part, shade);
}

// Cut to the clip right here, which then costs no call of its own.
void Painter::upright(Texture& texture, Area at, Place place, uint32_t colour)
{
    if (at.left > at.right) std::swap(at.left, at.right), std::swap(place.left, place.right);
    if (at.bottom > at.top) std::swap(at.bottom, at.top), std::swap(place.bottom, place.top);
    const Area seen = common(at, clip_);
    if (seen.empty()) return;
    if (seen != at) {
        const float u = (place.right - place.left) / (at.right - at.left);
        const float v = (place.bottom - place.top) / (at.top - at.bottom);
        place = {place.left + (seen.left - at.left) * u, place.top + (at.top - seen.top) * v,
                 place.right - (at.right - seen.right) * u, place.bottom - (seen.bottom - at.bottom) * v};
    }
    Vertex* corner = renderer_.quad(texture);
    if (!corner) return;
    set(corner[0], seen.left, seen.top, place.left, place.top, colour);
    set(corner[1], seen.left, seen.bottom, place.left, place.bottom, colour);
    set(corner[2], seen.right, seen.top, place.right, place.top, colour);
    set(corner[3], seen.right, seen.bottom, place.right, place.bottom, colour);
}

void Painter::turned(Texture& texture, Box at, Place place, uint32_t colour)
{
    const Matrix& m = now_->matrix;
    const float right = at.x + at.w, top = at.y + at.h;
    const std::array at4{m * Vec{at.x, top}, m * Vec{at.x, at.y}, m * Vec{right, top}, m * Vec{right, at.y}};
    const Area* scissor = nullptr;
    if (outside(at4, scissor)) return;
    Vertex* corner = renderer_.quad(texture, scissor);
    if (!corner) return;
    set(corner[0], at4[0].x, at4[0].y, place.left, place.top, colour);
    set(corner[1], at4[1].x, at4[1].y, place.left, place.bottom, colour);
    set(corner[2], at4[2].x, at4[2].y, place.right, place.top, colour);
    set(corner[3], at4[3].x, at4[3].y, place.right, place.bottom, colour);
}

// What reaches over the clip needs a scissor, unless the clip ends where the target does.
bool Painter::outside(std::span<const Vec> corners, const Area*& scissor) const
{
    Area round{corners[0].x, corners[0].y, corners[0].x, corners[0].y};
    for (const Vec corner : corners) {
        round.left = std::min(round.left, corner.x);
        round.right = std::max(round.right, corner.x);
        round.bottom = std::min(round.bottom, corner.y);
        round.top = std::max(round.top, corner.y);
    }
    const Area seen = common(round, clip_);
    const Target& target = renderer_.target();
    const Area whole{0, 0, float(target.w), float(target.h)};
    if (seen != round && clip_ != whole) scissor = &clip_;
    return seen.empty();
}

void Painter::letters(std::span<const Letter> letters, Tint tint)
{
    constexpr float kUnit = 1.0f / GlyphPage::kSide;
    const uint32_t shade = colour(tint, false);
    if (!shade) return;
    for (const Letter& letter : letters) {
        if (!letter.page || !letter.w) continue;
        const Place place{float(letter.x) * kUnit, float(letter.y) * kUnit, float(letter.x + letter.w) * kUnit,
                          float(letter.y + letter.h) * kUnit};
        sharp(*letter.page, letter.at, {float(letter.w), float(letter.h)}, place, shade);
    }
}

void Painter::sharp(Texture& texture, Box at, Size pixels, Place place, uint32_t colour)
{
    const Matrix& m = now_->matrix;
    if (!m.upright()) return turned(texture, at, place, colour);
    const double w = m.a * at.w, h = m.d * at.h;
    double left = m.a * at.x + m.x, bottom = m.d * at.y + m.y;
    if (std::abs(w - pixels.w) < 0.05 && std::abs(h - pixels.h) < 0.05) {
        left = wholePixel(left);
        bottom = wholePixel(bottom);
    }
    upright(texture, {float(left), float(bottom), float(left + w), float(bottom + h)}, place, colour);
}

void Painter::polygon(std::span<const Vec> points, Tint tint, uint8_t opacity)
{
    fan(white(), points, {0, 0, 1, 1}, {0.5, 0.5, 0.5, 0.5}, colour(tint, false, float(opacity) / 255));
}

void Painter::fan(Texture& texture, std::span<const Vec> points, Box at, Place place, uint32_t colour)
{
    if (points.size() < 3 || !colour) return;
    corners_.clear();
    for (const Vec point : points) corners_.push_back(now_->matrix * point);
    const Area* scissor = nullptr;
    if (outside(corners_, scissor)) return;
    const size_t last = points.size() - 1;
    for (size_t i = 1; i < last; i += 2) { // the first and two more triangles' worth of the rim make a quad
        Vertex* corner = renderer_.quad(texture, scissor);
        if (!corner) return;
        for (const size_t n : {i, size_t(0), i + 1, std::min(i + 2, last)}) {
            const float right = (points[n].x - at.x) / at.w, down = 1 - (points[n].y - at.y) / at.h;
            set(*corner++, corners_[n].x, corners_[n].y, place.left + (place.right - place.left) * right,
                place.top + (place.bottom - place.top) * down, colour);
        }
    }
}

std::array<Vec, 4> Painter::placed(const Quad& quad) const
{
    std::array<Vec, 4> at;
    std::ranges::transform(quad, at.begin(), [this](const Corner& corner) { return now_->matrix * corner.at; });
    return at;
}

void Painter::corners(Texture& texture, const Quad& quad, bool additive)
{
    const auto at = placed(quad);
    const Area* scissor = nullptr;
    if (outside(at, scissor)) return;
    Vertex* corner = renderer_.quad(texture, scissor);
    if (!corner) return;
    for (size_t i = 0; i < 4; ++i)
        set(corner[i], at[i].x, at[i].y, quad[i].place.x, quad[i].place.y,
            colour(quad[i].tint, additive, float(quad[i].opacity) / 255));
}

void Painter::strip(Program& program, Texture& texture, Texture* mask, const Quad& quad, bool additive)
{
    const auto at = placed(quad);
    const Area* scissor = nullptr;
    if (outside(at, scissor)) return;
    std::array<StripVertex, 4> corners;
    for (size_t i = 0; i < 4; ++i)
        corners[i] = {at[i].x,
                      at[i].y,
                      quad[i].place.x,
                      quad[i].place.y,
                      quad[i].mask.x,
                      quad[i].mask.y,
                      colour(quad[i].tint, additive, float(quad[i].opacity) / 255)};
    renderer_.strip(program, texture, mask, corners, scissor);
}

} // namespace stage
