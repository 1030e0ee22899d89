#include "Stage/Knob.h"

#include "Stage/Picture.h"
#include "Stage/Texture.h"

namespace stage {

Ref<Knob> Knob::make(const std::string& track, const std::string& filled, const std::string& thumb)
{
    const auto below = Picture::make(track), above = Picture::make(filled), handle = Picture::make(thumb);
    if (!below || !above || !handle) return nullptr;
    auto made = Ref<Knob>::make();
    made->size(below->size());
    made->filled_ = above;
    made->thumb_ = handle;
    for (const auto& picture : {below, above, handle}) made->attach(picture);
    for (const auto& picture : {below, above}) picture->anchor({0, 0.5f});
    below->position({0, made->size().h / 2});
    made->layOut();
    return made;
}

void Knob::range(float least, float most)
{
    least_ = least;
    most_ = std::max(least, most);
    value_ = std::clamp(value_, least_, most_);
    layOut();
}

void Knob::value(float value)
{
    value_ = std::isnan(value) ? least_ : std::clamp(value, least_, most_);
    layOut();
    if (const auto call = changed) call(value_);
}

void Knob::drag(const Touch& touch)
{
    if (touch.phase != Touch::Down && touch.phase != Touch::Move) return;
    value(least_ + (most_ - least_) * toNode(touch.at).x / size().w);
}

void Knob::layOut()
{
    const float share = most_ > least_ ? (value_ - least_) / (most_ - least_) : 0;
    const Size whole = filled_->texture()->size();
    filled_->place({0, 0, whole.w * share, whole.h});
    filled_->position({0, size().h / 2});
    thumb_->position({size().w * share, size().h / 2});
}

} // namespace stage
