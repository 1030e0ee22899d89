#include "Host/Scenes/Crowd.h"
#include "Host/Scenes/Scenes.h"
#include "Stage/Loop.h"
#include "Stage/Painter.h"
#include "Stage/Picture.h"
#include "Tests/Bench/Beside.h"
#include "Tests/Bench/Stage.h"

using namespace stage;

namespace {

constexpr int kWidth = Stage::kWidth, kHeight = Stage::kHeight;
constexpr int kSteps = 20; // in a row, so that changing windows doesn't count

// The same crowd, sorted and drawn picture by picture.
class Reference {
public:
    Reference() : creatures_(host::Crowd::all(Screen::design()))
    {
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
        SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
        SDL_Window* window = SDL_CreateWindow("", 0, 0, kWidth, kHeight, SDL_WINDOW_OPENGL);
        renderer_ = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED);
        for (int part = 0; part < host::Creatures::kParts; ++part)
            for (int kind = 0; kind < host::Creatures::kKinds; ++kind)
                sheets_.push_back(texture(*host::Creatures::sheet(part, kind)));
        grass_ = texture(*host::Creatures::grass(256));
        letters_ = texture(*host::Creatures::grass(512));
        order_.resize(creatures_.size());
        std::iota(order_.begin(), order_.end(), 0);
    }

    int step(float seconds)
    {
        seconds_ += seconds;
        SDL_RenderClear(renderer_);
        for (int x = 0; x < 5; ++x)
            for (int y = 0; y < 3; ++y) copy(grass_, {0, 0, 256, 256}, float(x) * 256, float(y) * 256);
        places_.clear();
        for (const auto& creature : creatures_) places_.push_back(creature.at(seconds_));
        for (size_t i = 1; i < order_.size(); ++i)
            for (size_t j = i; j > 0 && places_[order_[j]].y > places_[order_[j - 1]].y; --j)
                std::swap(order_[j], order_[j - 1]);
        for (const size_t i : order_) creature(creatures_[i], places_[i]);
        for (size_t i = 0; i < creatures_.size(); ++i) {
            copy(grass_, {0, 0, 44, 5}, places_[i].x - 22, places_[i].y + 66);
            copy(grass_, {0, 9, int(44 * creatures_[i].health(seconds_)), 5}, places_[i].x - 22, places_[i].y + 66);
        }
        for (size_t i = 0; i < creatures_.size(); ++i) name(places_[i]);
        SDL_RenderFlush(renderer_);
        return 0;
    }

private:
    SDL_Texture* texture(const Pixels& pixels)
    {
        SDL_Texture* made =
            SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, pixels.width, pixels.height);
        SDL_UpdateTexture(made, nullptr, pixels.rgba.data(), pixels.width * 4);
        SDL_SetTextureBlendMode(made, SDL_BLENDMODE_BLEND);
        return made;
    }
    void copy(SDL_Texture* texture, SDL_Rect part, float x, float y, bool mirrored = false)
    {
        const float scale = 1.2f;
        const SDL_FRect at{x * scale, kHeight - y * scale, float(part.w) * scale, float(part.h) * scale};
        if (mirrored)
            SDL_RenderCopyExF(renderer_, texture, &part, &at, 0, nullptr, SDL_FLIP_HORIZONTAL);
        else
            SDL_RenderCopyF(renderer_, texture, &part, &at);
    }
    void creature(const host::Crowd::Creature& creature, Vec at)
    {
        constexpr int side = host::Creatures::kSide;
        for (int part = 0; part < host::Creatures::kParts; ++part)
            copy(sheets_[size_t(part * host::Creatures::kKinds + creature.kinds[size_t(part)])],
                 {creature.frame(seconds_) * side, 0, side, side}, at.x - side / 2, at.y, creature.goesLeft(seconds_));
    }
    void name(Vec at)
    {
        constexpr int letters = 7; // that can be seen, each with its edge behind it
        for (int i = 0; i < letters * 2; ++i)
            copy(letters_, {i * 16, 0, 14, 16}, at.x - 40 + float(i % letters) * 11, at.y + 69);
    }

    const std::vector<host::Crowd::Creature> creatures_;
    SDL_Renderer* renderer_;
    std::vector<SDL_Texture*> sheets_;
    SDL_Texture *grass_, *letters_;
    std::vector<size_t> order_;
    std::vector<Vec> places_;
    float seconds_ = 0;
};

void Crowd(benchmark::State& state)
{
    Stage& stage = Stage::get();
    Loop::show(host::Scenes::crowd());
    Reference reference;
    Beside(
        state,
        [&] {
            stage.use();
            for (int i = 0; i < kSteps; ++i) Loop::step(0.025);
            return 0;
        },
        [&] {
            for (int i = 0; i < kSteps; ++i) reference.step(0.025f);
            return 0;
        });
    stage.use();
    state.counters["calls"] = Loop::counts().drawCalls;
    Loop::show(nullptr);
}
BENCHMARK(Crowd)->UseManualTime()->Unit(benchmark::kMicrosecond);

// 2,000 pictures become vertices; the reference works out the corners of as many rectangles in an array.
void Walking(benchmark::State& state)
{
    constexpr int count = 2000;
    Stage::get().use();
    struct Rectangle {
        Vec at;
        Size size;
        Box place;
        uint32_t colour;
        float cosine, sine;
    };
    const auto root = Ref<Node>::make();
    std::vector<Rectangle> rectangles;
    const auto texture = Ref<Texture>::make();
    texture->fill(host::Creatures::grass(64));
    for (int i = 0; i < count; ++i) {
        const Vec at{float(i % 50) * 20, float(i / 50) * 14};
        const auto picture = Picture::make(texture);
        picture->position(at);
        root->attach(picture);
        rectangles.push_back({at, {64, 64}, {0, 0, 1, 1}, ~0u, 1, 0});
    }
    Loop::show(root);
    Loop::step(0);
    std::vector<Vertex> vertices(count * 4);
    Beside(
        state,
        [&] {
            Loop::step(0);
            return 0;
        },
        [&] {
            Vertex* corner = vertices.data();
            for (const auto& r : rectangles)
                for (int i = 0; i < 4; ++i) {
                    const float right = i < 2 ? 0 : 1, down = i % 2 ? 1 : 0;
                    const Vec from{r.size.w * (right - 0.5f), r.size.h * (0.5f - down)};
                    *corner++ = {r.at.x + from.x * r.cosine + from.y * r.sine,
                                 r.at.y - from.x * r.sine + from.y * r.cosine,
                                 r.place.x + r.place.w * right,
                                 r.place.y + r.place.h * down,
                                 r.colour,
                                 0,
                                 {}};
                }
            benchmark::DoNotOptimize(vertices.data());
            benchmark::ClobberMemory();
            return 0;
        });
    Loop::show(nullptr);
}
BENCHMARK(Walking)->UseManualTime()->Unit(benchmark::kMicrosecond);

} // namespace
