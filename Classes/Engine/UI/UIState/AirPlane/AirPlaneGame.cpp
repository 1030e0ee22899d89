#include "AirPlaneGame.h"

using stage::Box;
using stage::Size;
using stage::Vec;

namespace {

constexpr Size kOwnSize{110, 70};

struct {
    Size size;
    int life, value;
    int bombed, bombedDoubled; // its value when a bomb gets it
    int drops;                 // one of so many drops something that shoots better, another one a bomb
} constexpr kKinds[] = {
    {},
    {{84, 56}, 1, 1'000, 2'000, 3'000, 20},
    {{120, 84}, 2, 5'000, 5'000, 10'000, 10},
    {{172, 130}, 4, 30'000, 30'000, 60'000, 5},
    {{64, 76}},
    {{64, 76}},
};

struct {
    Size size;
    int damage, pause; // milliseconds until the next one
    float pace;
} constexpr kShots[] = {{{44, 14}, 1, 180, 30}, {{48, 26}, 2, 160, 30}, {{58, 30}, 3, 120, 35}, {{74, 44}, 4, 80, 40}};

// A shot that is wider than its target can pass.
bool Touches(const Box& target, const Box& other)
{
    const auto has = [&](float x) { return x >= target.x && x <= target.x + target.w; };
    return (has(other.x) || has(other.x + other.w)) && target.y <= other.y + other.h && other.y <= target.y + target.h;
}

Vec MiddleOf(const Box& box) { return {box.x + box.w / 2, box.y + box.h / 2}; }

} // namespace

CAirPlaneGame::CAirPlaneGame(Size field, Chance chance)
    : own{0, 0, kOwnSize.w, kOwnSize.h},
      m_Field(field),
      m_Chance(std::move(chance))
{
    Steer({field.w * 0.6f, field.h / 2});
}

float CAirPlaneGame::Pace() const { return std::clamp(float(score) / 40'000, 5.0f, 80.0f); }
float CAirPlaneGame::PaceOf(const Shot& shot) { return kShots[shot.type].pace; }
int CAirPlaneGame::LifeOf(KIND kind) { return kKinds[kind].life; }

void CAirPlaneGame::Steer(Vec to)
{
    constexpr float kBehind = 30, kBefore = 10; // what stays free at both ends
    own.x = to.x - own.w / 2;
    own.y = std::clamp(to.y - own.h / 2, 0.0f, m_Field.h - own.h);
    if (own.x + own.w >= m_Field.w) own.x = m_Field.w - own.w - kBehind;
    if (own.x <= 0) own.x = kBefore;
}

void CAirPlaneGame::Step()
{
    m_nTime += kStep;
    Send();
    for (Thing& plane : planes) plane.place.x += Pace();
    for (Shot& shot : shots) shot.place.x -= PaceOf(shot);
    for (Thing& box : boxes) box.place.x += kBoxPace;
    Shoot();
    Hit();
    const auto isGone = [this](const Thing& thing) { return thing.place.x > m_Field.w + thing.place.w; };
    std::erase_if(planes, isGone);
    std::erase_if(boxes, isGone);
    Collect();
    over = std::ranges::any_of(planes, [this](const Thing& plane) { return Touches(own, plane.place); });
    if (!over) return;
    heard = true;
    bursts.push_back({kBurst + MiddlePlane, MiddleOf(own)});
    planes.clear();
    boxes.clear();
    shots.clear();
}

void CAirPlaneGame::Send()
{
    constexpr int kPause = 1'000;
    if (m_nTime < m_nNextPlane) return;
    m_nNextPlane = m_nTime + kPause;
    const int chance = m_Chance(9);
    const KIND kind = chance == 0 ? LargePlane : chance == 1 ? MiddlePlane : SmallPlane;
    ++sent[kind];
    const auto [w, h] = kKinds[kind].size;
    const float x = std::min(float(-m_Chance(int(m_Field.w))), -w);
    const float y = std::min(float(m_Chance(int(m_Field.h))), m_Field.h - h);
    planes.push_back({kind, {x, y, w, h}, kKinds[kind].life});
}

void CAirPlaneGame::Shoot()
{
    constexpr float kMuzzle = 5;
    if (m_nTime < m_nNextShot) return;
    const int type = std::min(shotLevel, int(std::size(kShots)) - 1);
    const auto [w, h] = kShots[type].size;
    m_nNextShot = m_nTime + kShots[type].pause;
    shots.push_back({type, {own.x + kMuzzle, own.y + (own.h - h) / 2, w, h}});
}

void CAirPlaneGame::Hit()
{
    for (Shot& shot : shots) {
        const auto hit = std::ranges::find_if(planes, [&](const Thing& at) { return Touches(at.place, shot.place); });
        if (hit == planes.end()) continue;
        shot.spent = heard = true;
        hit->life -= kShots[shot.type].damage;
        if (hit->life > 0) continue;
        score += kKinds[hit->kind].value * (doubled ? 2 : 1);
        Fall(*hit, true);
        bursts.push_back({kBurst + SmallPlane, MiddleOf(hit->place)});
        planes.erase(hit);
    }
    std::erase_if(shots, [](const Shot& shot) { return shot.spent || shot.place.x <= 0; });
}

// Something may fall out of it.
void CAirPlaneGame::Fall(const Thing& plane, bool inReach)
{
    const int chance = m_Chance(kKinds[plane.kind].drops);
    if (chance != ShotBox - 1 && chance != BombBox - 1) return;
    const KIND kind = KIND(chance + 1);
    const auto [w, h] = kKinds[kind].size;
    Vec at{plane.place.x, plane.place.y};
    if (inReach) at = {std::min(at.x, m_Field.w * 0.75f), std::min(at.y, m_Field.h - h)};
    boxes.push_back({kind, {at.x, at.y, w, h}, 1});
}

void CAirPlaneGame::Collect()
{
    std::erase_if(boxes, [this](const Thing& box) {
        if (!Touches(own, box.place)) return false;
        ++(box.kind == ShotBox ? shotLevel : bombs);
        return true;
    });
}

void CAirPlaneGame::Bomb()
{
    if (bombs <= 0) return;
    --bombs;
    heard = true;
    for (const Thing& plane : std::exchange(planes, {})) {
        score += doubled ? kKinds[plane.kind].bombedDoubled : kKinds[plane.kind].bombed;
        if (plane.kind == LargePlane) Fall(plane, false);
        bursts.push_back({kBurst + plane.kind, MiddleOf(plane.place)});
    }
}
