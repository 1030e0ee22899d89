#include "Stage/Particles.h"

#include "Stage/Log.h"
#include "Stage/Painter.h"
#include "Stage/Properties.h"
#include "Stage/Texture.h"

namespace stage {

namespace {

constexpr int kMost = 2000;            // alive at once, whatever a file says
constexpr float kShortestLife = 0.01f; // seconds

float radians(float degrees) { return degrees * std::numbers::pi_v<float> / 180; }
float real(double number) { return std::isfinite(number) ? float(number) : 0; }
float between(float from, float to, float share) { return from + (to - from) * share; }

} // namespace

float Particles::Varied::any() const { return middle + spread * float(drand48() * 2 - 1); }

Particles::Colour Particles::colour(const std::string& text)
{
    Colour colour;
    std::sscanf(text.c_str(), "%f,%f,%f,%f", &colour.r, &colour.g, &colour.b, &colour.a);
    for (float* part : {&colour.r, &colour.g, &colour.b, &colour.a}) *part = std::clamp(real(*part), 0.0f, 255.0f);
    return colour;
}

Particles::Particles() : slot_(everyFrame([this](float seconds) { pass(seconds); })) {}

Ref<Particles> Particles::make(const std::string& path)
{
    const auto file = Properties::file(path);
    if (!file) return nullptr;
    if (file->text("picture").empty()) {
        Log::once("%s: particles without a \"picture\", or with the keys of another tool", path.c_str());
        return nullptr;
    }
    const auto texture = TextureStore::get().add(pictureOf(path, file->text("picture")));
    if (!texture) return nullptr;

    const auto number = [&](const char* key) { return real(file->real(key)); };
    auto made = Ref<Particles>::make();
    made->texture_ = texture;
    made->recipe_ = {
        .count = std::clamp(file->integer("count"), 0, kMost),
        .seconds = number("seconds"),
        .life = {number("life"), number("lifeVar")},
        .angle = {number("angle"), number("angleVar")},
        .speed = {number("speed"), number("speedVar")},
        .gravity = {number("gravityX"), number("gravityY")},
        .area = {number("areaX"), number("areaY")},
        .startSize = number("startSize"),
        .endSize = number("endSize"),
        .spin = number("spin"),
        .startColour = colour(file->text("startColor")),
        .endColour = colour(file->text("endColor")),
        .additive = file->integer("additive") != 0,
    };
    made->alive_.reserve(size_t(made->recipe_.count));
    return made;
}

// From here to the space in which what is born stays.
Matrix Particles::toWorld() const { return parent() ? parent()->matrix() * matrix() : matrix(); }

void Particles::pass(float seconds)
{
    for (Particle& particle : alive_) {
        particle.age += seconds;
        particle.speed = particle.speed + recipe_.gravity * seconds;
        particle.at = particle.at + particle.speed * seconds;
    }
    std::erase_if(alive_, [](const Particle& particle) { return particle.age >= particle.life; });
    if (recipe_.seconds < 0 || age_ < recipe_.seconds) bear(seconds);
    age_ += seconds;
}

void Particles::bear(float seconds)
{
    const int room = recipe_.count - int(alive_.size());
    due_ = std::min(due_ + seconds * float(recipe_.count) / std::max(recipe_.life.middle, kShortestLife), float(room));
    const Matrix world = toWorld();
    for (; due_ >= 1; --due_) {
        const float angle = radians(recipe_.angle.any()), speed = recipe_.speed.any();
        const Vec place{Varied{0, recipe_.area.x}.any(), Varied{0, recipe_.area.y}.any()};
        alive_.push_back({world * place, Vec{std::cos(angle), std::sin(angle)} * speed, 0,
                          std::max(recipe_.life.any(), kShortestLife)});
    }
}

void Particles::drawSelf(Painter& painter)
{
    const Matrix here = toWorld().inverse();
    const Colour &first = recipe_.startColour, &last = recipe_.endColour;
    for (const Particle& particle : alive_) {
        const float share = particle.age / particle.life;
        const auto mix = [share](float from, float to) { return uint8_t(between(from, to, share)); };
        const Tint tint{mix(first.r, last.r), mix(first.g, last.g), mix(first.b, last.b)};
        const uint8_t opacity = mix(first.a, last.a);
        const float half = between(recipe_.startSize, recipe_.endSize, share) / 2;
        const float turn = radians(recipe_.spin * particle.age);
        const Vec middle = here * particle.at;
        const Vec right{half * std::cos(turn), -half * std::sin(turn)}, up{-right.y, right.x};
        painter.corners(*texture_,
                        {{{middle - right + up, tint, opacity, {0, 0}},
                          {middle - right - up, tint, opacity, {0, 1}},
                          {middle + right + up, tint, opacity, {1, 0}},
                          {middle + right - up, tint, opacity, {1, 1}}}},
                        recipe_.additive);
    }
}

} // namespace stage
