// The small text in the corner that tells how the last steps went.
#include "Stage/Inside.h"
#include "Stage/Loop.h"
#include "Stage/TextBlock.h"

namespace stage {

namespace {

constexpr int64_t kRenewed = 500'000; // microseconds

struct Corner {
    Ref<TextBlock> text;
    int64_t since = 0;
    int steps = 0;
};

Corner& corner()
{
    static auto& one = *new Corner;
    return one;
}

std::string told(double stepsASecond)
{
    const Counts counts = Loop::counts();
    char text[200];
    std::snprintf(text, sizeof text, "%.1f steps/s\n%d draw calls\n%d uploads\n%d nodes\n%d textures", stepsASecond,
                  counts.drawCalls, counts.uploads, counts.nodes, counts.textures);
    return text;
}

} // namespace

void Loop::statistics(bool on)
{
    corner() = {};
    if (!on) return;
    corner().text = TextBlock::make(" ", {.size = 12, .edgeWidth = 1}, {255, 255, 255}, {});
    corner().text->anchor({0, 0});
    corner().text->position({4, 4});
}

Node* Inside::statistics()
{
    Corner& c = corner();
    if (!c.text) return nullptr;
    ++c.steps;
    const int64_t now = nowUs(), past = now - c.since;
    if (past < kRenewed) return c.text.get();
    c.text->text(told(c.since ? c.steps * 1e6 / double(past) : 0));
    c.since = now;
    c.steps = 0;
    return c.text.get();
}

} // namespace stage
