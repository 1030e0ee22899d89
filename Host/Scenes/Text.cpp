/*
 * Lays out sample texts to judge size, outline, wrapping and turning by eye. Everything goes
 * through add, which hangs a block by its upper left corner, and text works its way down from the
 * top of the screen.
 */
#include "Host/Scenes/Scenes.h"
#include "Stage/Screen.h"
#include "Stage/TextBlock.h"

namespace host::Scenes {

namespace {

using namespace stage;

constexpr const char* kWords = "确定Ab 任务 Hello, iWl 12345 等级：Lv.60";
constexpr const char* kStory = "勇士，欢迎来到这里。The road north is long, and 前方有许多怪物，请小心！\n祝你好运。";

void add(Node& to, const std::string& text, const TextStyle& style, Tint tint, Size room, Vec corner, float turned = 0)
{
    const auto block = TextBlock::make(text, style, tint, room);
    block->anchor({0, 1});
    block->position(corner);
    block->rotation(turned);
    to.attach(block);
}

} // namespace

Ref<Node> text()
{
    auto root = Ref<Node>::make();
    const float top = Screen::design().h;
    float y = top - 5;
    for (const int size : {12, 14, 16, 18, 20, 24, 30}) {
        add(*root, kWords, {.size = size}, {255, 255, 255}, {}, {10, y});
        // A line takes 1.3 times its size, so 20 moves down by 26. Each size has two lines, and
        // the seven sizes together take about 348.
        y -= float(size) * 1.3f;
        add(*root, kWords, {.size = size, .edge = {90, 30, 0}, .edgeWidth = 1}, {255, 230, 120}, {}, {10, y});
        y -= float(size) * 1.3f;
    }
    // One story for each value of horizontal, 0 to 2, wrapped to a width of 220 and set 130 apart
    // so that they don't overlap.
    for (int horizontal = 0; horizontal < 3; ++horizontal)
        add(*root, kStory, {.size = 18, .horizontal = horizontal, .vertical = 0}, {200, 255, 200}, {220, 0},
            {640, top - 10 - float(horizontal) * 130});
    add(*root, "转动的文字 turned", {.size = 20, .edgeWidth = 1}, {255, 255, 255}, {}, {880, top - 60}, 20);
    return root;
}

} // namespace host::Scenes
