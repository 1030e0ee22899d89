#include "Stage/Trail.h"

#include "Stage/Painter.h"
#include "Stage/Texture.h"

namespace stage {

Trail::Trail() : slot_(everyFrame([this](float seconds) { pass(seconds); })) {}

Ref<Trail> Trail::make(float fade, float segment, float width, Tint colour, const std::string& picture)
{
    const auto texture = TextureStore::get().add(picture);
    if (!texture) return nullptr;
    auto made = Ref<Trail>::make();
    made->fade_ = fade;
    made->segment_ = segment;
    made->width_ = width;
    made->texture_ = texture;
    made->tint(colour);
    return made;
}

void Trail::moved()
{
    still_ = 0;
    if (!points_.empty()) {
        const Vec way = position() - points_.back().at;
        if (std::hypot(way.x, way.y) < segment_) return;
    }
    points_.push_back({position()});
}

void Trail::pass(float seconds)
{
    for (Point& point : points_) point.age += seconds;
    std::erase_if(points_, [this](const Point& point) { return point.age >= fade_; });
    still_ += seconds;
    if (still_ > fade_ && heldByParentAlone()) detachSelf();
}

bool Trail::heldByParentAlone() const
{
    return std::ranges::find(parent()->children(), this, &Ref<Node>::get)->alone();
}

std::pair<Vec, Vec> Trail::edges(size_t point) const
{
    const Vec before = points_[point ? point - 1 : 0].at, after = points_[std::min(point + 1, points_.size() - 1)].at;
    const Vec way = after - before;
    const float length = std::hypot(way.x, way.y);
    const Vec aside = length > 0 ? Vec{-way.y, way.x} * (width_ / 2 / length) : Vec{};
    const Vec middle = points_[point].at - position();
    return {middle + aside, middle - aside};
}

void Trail::drawSelf(Painter& painter)
{
    const auto corner = [this](Vec at, size_t point, float across) {
        const float strength = 1 - points_[point].age / fade_;
        const float along = float(point) / float(points_.size() - 1);
        return Corner{at, tint(), uint8_t(255 * std::clamp(strength, 0.0f, 1.0f)), {across, along}};
    };
    for (size_t i = 1; i < points_.size(); ++i) {
        const auto [left, right] = edges(i - 1);
        const auto [nextLeft, nextRight] = edges(i);
        painter.corners(
            *texture_,
            {corner(nextLeft, i, 0), corner(left, i - 1, 0), corner(nextRight, i, 1), corner(right, i - 1, 1)}, false);
    }
}

} // namespace stage
