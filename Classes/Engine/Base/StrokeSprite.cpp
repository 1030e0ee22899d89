#include "StrokeSprite.h"

#include "Stage/Canvas.h"

using namespace stage;

Ref<Picture> CreateStrokeTTFSprite(TextBlock& label, float stroke, Tint colour)
{
    const Size size{label.size().w + 2 * stroke, label.size().h + 2 * stroke};
    const auto canvas = Canvas::make(int(std::ceil(size.w)), int(std::ceil(size.h)));
    if (!canvas) return nullptr;
    TextStyle style = label.style();
    style.edge = colour;
    style.edgeWidth = stroke;
    const auto text = TextBlock::make(label.text(), style, label.tint(), label.room());
    text->anchor({0.5F, 0.5F});
    text->position({size.w / 2, size.h / 2});
    canvas->open();
    canvas->draw(*text);
    canvas->close();
    const auto sprite = Picture::make(canvas->texture());
    sprite->flip(false, true);
    sprite->anchor({0, 0});
    sprite->position(label.position());
    label.size(sprite->size());
    return sprite;
}
