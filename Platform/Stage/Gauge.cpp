#include "Stage/Gauge.h"

#include "Stage/Painter.h"

namespace stage {

namespace {

// Where a ray from the middle leaves the box, after this share of a turn from the top, counter-clockwise.
Vec rim(const Box& box, float turn)
{
    const float angle = turn * 2 * std::numbers::pi_v<float>;
    const Vec ray{-std::sin(angle), std::cos(angle)}, half{box.w / 2, box.h / 2};
    const float length = std::min(half.x / std::max(std::abs(ray.x), 1e-6f), half.y / std::max(std::abs(ray.y), 1e-6f));
    return Vec{box.x, box.y} + half + ray * length;
}

} // namespace

Ref<Gauge> Gauge::make(Ref<Picture> picture, From from, bool reverse)
{
    return picture ? Ref<Gauge>::make(picture, from, reverse) : nullptr;
}

Gauge::Gauge(Ref<Picture> picture, From from, bool reverse) : picture_(picture), from_(from), reverse_(reverse)
{
    anchor({0.5, 0.5});
    picture->anchor({0, 0});
    picture->position({0, 0});
    attach(picture);
    Node::size(size());
}

void Gauge::percent(float percent) { percent_ = percent > 0 ? std::min(percent, 100.0f) : 0; }

Size Gauge::size() const
{
    const Size plain = picture_->size();
    return {plain.w * std::abs(picture_->scale().x), plain.h * std::abs(picture_->scale().y)};
}

void Gauge::drawTree(Painter& painter)
{
    const Size all = size();
    if (all != Node::size()) Node::size(all);
    float start = 0, end = percent_ / 100;
    if (reverse_) start = end, end = 1;
    if (start >= end) return;
    if (from_ == Round) return drawSector(painter, start, end);
    if (from_ == Right) start = 1 - std::exchange(end, 1 - start);
    const bool upwards = from_ == Bottom;
    painter.clip(upwards ? Box{0, all.h * start, all.w, all.h * (end - start)}
                         : Box{all.w * start, 0, all.w * (end - start), all.h});
    painter.draw(*picture_);
    painter.unclip();
}

void Gauge::drawSector(Painter& painter, float from, float to) const
{
    if (!picture_->visible() || !picture_->texture()) return;
    const Box box = picture_->seen();
    const Quad quad = picture_->corners();
    const float corner = std::atan2(box.w, box.h) / (2 * std::numbers::pi_v<float>); // top left, as a share of a turn

    std::array<Vec, 7> points;
    size_t count = 0;
    points[count++] = {box.x + box.w / 2, box.y + box.h / 2};
    points[count++] = rim(box, from);
    for (const float turn : {corner, 0.5f - corner, 0.5f + corner, 1 - corner})
        if (turn > from && turn < to) points[count++] = rim(box, turn);
    points[count++] = rim(box, to);

    const auto state = painter.inside(*picture_);
    const auto* before = std::exchange(painter.now_, &state);
    painter.fan(*picture_->texture(), std::span(points).first(count), box,
                {quad[0].place.x, quad[0].place.y, quad[3].place.x, quad[3].place.y},
                painter.colour(picture_->tint(), picture_->additive()));
    painter.now_ = before;
}

} // namespace stage
