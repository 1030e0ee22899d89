#include "Stage/NineSlice.h"

#include "Stage/Painter.h"

namespace stage {

namespace {

// One axis of the source, cut at three places, and where these lie in the node.
struct Axis {
    std::array<float, 4> source, node;
};

Axis cut(float length, float middleStart, float middleLength, float target)
{
    if (middleLength <= 0 || middleStart < 0 || middleStart + middleLength > length) {
        middleStart = 0; // the whole axis stretches
        middleLength = length;
    }
    const float before = middleStart, after = length - middleStart - middleLength;
    const float shrink = before + after > target ? std::max(0.0f, target) / (before + after) : 1;
    return {{0, before, length - after, length}, {0, before * shrink, target - after * shrink, target}};
}

} // namespace

NineSlice::NineSlice() { anchor({0.5, 0.5}); }

Ref<NineSlice> NineSlice::make(const std::string& path)
{
    const auto made = Ref<NineSlice>::make();
    return made->show(path) ? made : nullptr;
}

Ref<NineSlice> NineSlice::make(const std::string& path, Box source, Box middle)
{
    const auto made = Ref<NineSlice>::make();
    return made->show(path, source, middle) ? made : nullptr;
}

bool NineSlice::show(const std::string& path)
{
    const auto texture = TextureStore::get().add(path);
    if (!texture) return false;
    const float w = texture->size().w, h = texture->size().h;
    return show(path, {0, 0, w, h}, {w / 3, h / 3, w / 3, h / 3});
}

bool NineSlice::show(const std::string& path, Box source, Box middle)
{
    const auto texture = TextureStore::get().add(path);
    if (!texture) return false;
    texture_ = texture;
    source_ = source.w > 0 && source.h > 0 ? source : Box{0, 0, texture->size().w, texture->size().h};
    middle_ = middle;
    if (size() == Size()) size({source_.w, source_.h});
    laidOut_ = {-1, -1};
    return true;
}

void NineSlice::layOut()
{
    laidOut_ = size();
    pieces_.clear();
    const Size file = texture_->size();
    if (file.w <= 0 || file.h <= 0) return;
    const Axis x = cut(source_.w, middle_.x, middle_.w, size().w), y = cut(source_.h, middle_.y, middle_.h, size().h);
    for (size_t row = 0; row < 3; ++row)
        for (size_t column = 0; column < 3; ++column) {
            const Box at{x.node[column], size().h - y.node[row + 1], x.node[column + 1] - x.node[column],
                         y.node[row + 1] - y.node[row]};
            const Box part{(source_.x + x.source[column]) / file.w, (source_.y + y.source[row]) / file.h,
                           (x.source[column + 1] - x.source[column]) / file.w,
                           (y.source[row + 1] - y.source[row]) / file.h};
            if (at.w > 0 && at.h > 0) pieces_.push_back({at, part});
        }
}

void NineSlice::drawSelf(Painter& painter)
{
    if (!texture_) return;
    if (laidOut_ != size()) layOut();
    for (const Piece& piece : pieces_) painter.quad(*texture_, piece.at, piece.part, tint(), false);
}

} // namespace stage
