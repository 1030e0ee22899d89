/*
 * Makes a hundred creatures from a fixed random seed and moves them by formulas of time alone.
 * Crowd::all lays down home, reach, pace and phase once; place, facing, frame and health follow
 * from these and the seconds, so no step depends on the one before. CrowdScene builds one batch
 * for each sheet of a part and kind, hangs the pictures of the creatures in them, and moves them
 * in show, which a frame tick calls with the summed time. Its lists creatures_ and shown_ run in
 * parallel by index.
 */
#include "Host/Scenes/Crowd.h"

#include "Host/Scenes/Scenes.h"
#include "Stage/Batch.h"
#include "Stage/Picture.h"
#include "Stage/Screen.h"
#include "Stage/TextBlock.h"

namespace host {

using namespace stage;
using Crowd::Creature;

std::vector<Creature> Crowd::all(Size field)
{
    // Ten first and ten second words give 100 different names: i / 10 picks the first, i % 10 the
    // second. With more than 100 creatures i / 10 would run past the end of kFirst.
    constexpr const char* kFirst[] = {"清", "明", "飞", "金", "青", "白", "赤", "玄", "紫", "银"};
    constexpr const char* kSecond[] = {"风", "月", "云", "星", "龙", "虎", "雨", "雪", "山", "叶"};
    // The seed is fixed, so each run makes the same crowd. The draws share one sequence: one more
    // or one less changes what comes after it.
    std::minstd_rand chance(1);
    // Steps of a thousandth of the range; least can come out, most cannot.
    const auto between = [&chance](float least, float most) {
        return least + (most - least) * float(chance() % 1000) / 1000;
    };
    std::vector<Creature> creatures(kCreatures);
    for (int i = 0; i < kCreatures; ++i) {
        Creature& creature = creatures[size_t(i)];
        for (int& kind : creature.kinds) kind = int(chance() % Creatures::kKinds);
        creature.name = std::string(kFirst[i / 10]) + kSecond[i % 10] + " Lv." + std::to_string(10 + chance() % 90);
        const Size cell{(field.w - 140) / 10, (field.h - 110) / 10};
        // One creature to a cell of a ten by ten grid, kept off the cell's edges. In a field of
        // 1280 by 720 a cell is 114 by 61, so creature 37 (column 7, row 3) gets an x from 890.8
        // up to 959.2.
        creature.home = {70 + (float(i % 10) + between(0.2f, 0.8f)) * cell.w,
                         20 + (float(i / 10) + between(0.2f, 0.8f)) * cell.h};
        creature.reach = {between(15, 45), between(5, 20)};
        // The sign sets the way round the ellipse: odd ones turn one way, even ones the other.
        creature.pace = between(0.5f, 1.3f) * (i % 2 ? 1 : -1);
        creature.phase = between(0, 6.28f);
    }
    return creatures;
}

Vec Creature::at(float seconds) const
{
    const float angle = phase + pace * seconds;
    return home + Vec{reach.x * std::cos(angle), reach.y * std::sin(angle)};
}

// The x of at() changes by -reach.x * pace * sin(angle). As reach.x is at least 15, x falls just
// when pace * sin(angle) is above zero.
bool Creature::goesLeft(float seconds) const { return pace * std::sin(phase + pace * seconds) > 0; }
// Eight frames a second, so the four repeat every half second: phase 1.5 at 0.3 seconds gives
// int(14.4) % 4 = 2. Neither term may be negative, or the remainder could be too.
int Creature::frame(float seconds) const { return int((seconds + phase) * 8) % Creatures::kFrames; }
// Swings between 0.10 and 1.00, so the bar is never quite empty.
float Creature::health(float seconds) const { return 0.55f + 0.45f * std::sin(phase * 3 + seconds); }

namespace {

constexpr Size kBar{44, 5};

Ref<Texture> filled(const Ref<Pixels>& pixels)
{
    const auto texture = Ref<Texture>::make();
    texture->fill(pixels);
    return texture;
}

// The colour is four bytes, appended as a C string for each of the 44 * 5 pixels. A zero byte
// among them would end it early and leave rgba too short.
Ref<Texture> plain(const char* colour)
{
    const auto pixels = Ref<Pixels>::make();
    pixels->width = int(kBar.w);
    pixels->height = int(kBar.h);
    for (int i = 0; i < pixels->width * pixels->height; ++i) pixels->rgba += colour;
    return filled(pixels);
}

class CrowdScene : public Node {
public:
    CrowdScene() : creatures_(Crowd::all(Screen::design()))
    {
        addGround();
        const auto layer = Ref<Node>::make();
        layer->mergeDepth(true);
        attach(layer);
        std::vector<Ref<Batch>> sheets;
        // Batch i holds part i / 12 and kind i % 12: 29 is part 2, kind 5. The loop over creatures
        // finds it again as 2 * 12 + 5.
        for (int i = 0; i < Creatures::kParts * Creatures::kKinds; ++i) {
            sheets.push_back(Batch::make(filled(Creatures::sheet(i / Creatures::kKinds, i % Creatures::kKinds))));
            layer->attach(sheets.back());
        }
        const auto bars = Batch::make(plain("\x30\x10\x10\xff")), names = Ref<Batch>::make();
        const auto health = plain("\x50\xd0\x40\xff");
        attach(bars);
        attach(names);
        for (const Creature& creature : creatures_) {
            // The reference holds only until the next emplace_back, which may move the vector's
            // elements.
            Shown& shown = shown_.emplace_back();
            for (int part = 0; part < Creatures::kParts; ++part) {
                Batch& sheet = *sheets[size_t(part * Creatures::kKinds + creature.kinds[size_t(part)])];
                shown.parts[size_t(part)] = Picture::make(sheet.texture());
                shown.parts[size_t(part)]->anchor({0.5, 0});
                sheet.attach(shown.parts[size_t(part)]);
            }
            shown.bar = Picture::make(bars->texture());
            shown.health = Picture::make(health);
            shown.health->anchor({0, 0.5});
            bars->attach(shown.bar);
            bars->attach(shown.health);
            shown.name = TextBlock::make(creature.name, {.size = 13, .edgeWidth = 1}, {255, 255, 220}, {});
            shown.name->anchor({0.5, 0});
            names->attach(shown.name);
        }
        tick_ = everyFrame([this](float seconds) { show(seconds_ += seconds); });
        // Puts everything in place before the first tick comes.
        show(0);
    }

private:
    struct Shown {
        std::array<Ref<Picture>, Creatures::kParts> parts;
        Ref<Picture> bar, health;
        Ref<TextBlock> name;
    };

    void addGround()
    {
        constexpr int side = 256;
        const auto grass = filled(Creatures::grass(side));
        // Tiles start at the lower left and may stick out over the far edges: a design of 1280 by
        // 720 takes 5 by 3, the top row reaching 768.
        for (float x = 0; x < Screen::design().w; x += side)
            for (float y = 0; y < Screen::design().h; y += side) {
                const auto tile = Picture::make(grass);
                tile->anchor({0, 0});
                tile->position({x, y});
                attach(tile);
            }
    }

    void show(float seconds)
    {
        for (size_t i = 0; i < creatures_.size(); ++i) {
            const Creature& creature = creatures_[i];
            Shown& shown = shown_[i];
            const Vec at = creature.at(seconds);
            const float side = Creatures::kSide, frame = float(creature.frame(seconds)) * side;
            for (const auto& part : shown.parts) {
                // The frames stand side by side, so frame 2 begins at x 128 in the sheet.
                part->place({frame, 0, side, side});
                part->flip(creature.goesLeft(seconds), false);
                part->position(at);
                part->z(int(-at.y * 10)); // who stands lower on the screen is nearer
            }
            shown.bar->position(at + Vec{0, 66});
            // Its anchor is the middle of its left edge, set 22 left of the creature. A smaller
            // width therefore takes away from the right end.
            shown.health->position(at + Vec{-kBar.w / 2, 66});
            // Cuts the picture rather than scaling it: health 0.55 shows 24.2 of the 44.
            shown.health->place({0, 0, kBar.w * creature.health(seconds), kBar.h});
            shown.name->position(at + Vec{0, 69});
        }
    }

    const std::vector<Creature> creatures_;
    std::vector<Shown> shown_;
    float seconds_ = 0;
    // Its callback holds this. As the last member it is destroyed first, before the lists that
    // show reads.
    Slot tick_;
};

} // namespace

Ref<Node> Scenes::crowd() { return Ref<CrowdScene>::make(); }

} // namespace host
