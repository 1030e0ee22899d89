#include "Stage/Picture.h"

#include "Stage/Batch.h"
#include "Stage/Painter.h"

namespace stage {

Picture::Picture() { anchor({0.5, 0.5}); }

Ref<Picture> Picture::make(const std::string& path) { return make(TextureStore::get().add(path)); }

Ref<Picture> Picture::make(Ref<Texture> texture)
{
    if (!texture) return nullptr;
    const auto picture = Ref<Picture>::make();
    picture->show(std::move(texture));
    return picture;
}

Ref<Picture> Picture::make(Ref<Frame> frame)
{
    if (!frame) return nullptr;
    const auto picture = Ref<Picture>::make();
    picture->showFrame(std::move(frame));
    return picture;
}

bool Picture::show(const std::string& path)
{
    const auto texture = TextureStore::get().add(path);
    show(texture);
    return bool(texture);
}

void Picture::show(Ref<Texture> texture)
{
    if (!texture) return;
    const Size size = texture->size();
    show(std::move(texture), {0, 0, size.w, size.h}, {}, size);
}

void Picture::showFrame(Ref<Frame> frame)
{
    if (!frame || !frame->texture) return;
    const Batch* around = batch(); // a renamed sheet may still name what is another one's by now
    const auto own = around ? around->texture() : nullptr;
    const Vec end{frame->place.x + frame->place.w, frame->place.y + frame->place.h};
    const bool renamed =
        own && !own->ofOnePath(*frame->texture); // of a picture's two versions each frame knows its own
    const bool fits = renamed && end.x <= own->size().w && end.y <= own->size().h; // else it isn't there
    show(fits ? own : frame->texture, frame->place, frame->offset, frame->whole);
}

void Picture::show(Ref<Texture> texture, Box place, Vec offset, Size whole)
{
    texture_ = std::move(texture);
    place_ = place;
    offset_ = offset;
    whole_ = drawn_ = whole;
    size(whole);
    layOut();
}

void Picture::place(Box part)
{
    if (!texture_) return;
    const Size file = texture_->size();
    const float left = std::clamp(part.x, 0.0f, file.w), top = std::clamp(part.y, 0.0f, file.h);
    const Size kept{std::clamp(part.x + part.w, left, file.w) - left, std::clamp(part.y + part.h, top, file.h) - top};
    show(texture_, {left, top, kept.w, kept.h}, {}, kept);
}

void Picture::stretch(Size to)
{
    drawn_ = to;
    size(to);
    layOut();
}

void Picture::flip(bool x, bool y)
{
    flipX_ = x;
    flipY_ = y;
    layOut();
}

void Picture::layOut()
{
    if (!texture_) return;
    const Vec stretched{whole_.w > 0 ? drawn_.w / whole_.w : 1, whole_.h > 0 ? drawn_.h / whole_.h : 1};
    const Vec shift{flipX_ ? -offset_.x : offset_.x, flipY_ ? -offset_.y : offset_.y};
    at_ = {((whole_.w - place_.w) / 2 + shift.x) * stretched.x, ((whole_.h - place_.h) / 2 + shift.y) * stretched.y,
           place_.w * stretched.x, place_.h * stretched.y};

    const Size file = texture_->size();
    if (file.w <= 0 || file.h <= 0) return;
    part_ = {place_.x / file.w, place_.y / file.h, place_.w / file.w, place_.h / file.h};
    if (flipX_) part_ = {part_.x + part_.w, part_.y, -part_.w, part_.h};
    if (flipY_) part_ = {part_.x, part_.y + part_.h, part_.w, -part_.h};
}

Quad Picture::corners() const
{
    const auto corner = [this](float right, float down) {
        return Corner{{at_.x + at_.w * right, at_.y + at_.h * (1 - down)},
                      tint(),
                      255,
                      {part_.x + part_.w * right, part_.y + part_.h * down},
                      {right, down}};
    };
    return {corner(0, 0), corner(0, 1), corner(1, 0), corner(1, 1)};
}

Batch* Picture::batch() const { return dynamic_cast<Batch*>(parent()); }

void Picture::drawSelf(Painter& painter)
{
    if (texture_) painter.quad(*texture_, at_, part_, tint(), additive_);
}

} // namespace stage
