#include "Engine/Load/SheetFrames.h"

using stage::Frame;
using stage::Motion;
using stage::Ref;

namespace {

Ref<Frame> Find(const std::string& name, int number)
{
    return stage::FrameStore::get().find(name + "_" + std::to_string(number) + ".png");
}

} // namespace

Ref<Frame> SheetFrame(const std::string& sheet, const std::string& name, int number)
{
    stage::FrameStore::get().load(sheet);
    return Find(name, number);
}

Ref<Motion> SheetRound(const std::string& sheet, const std::string& name, int count, int frameMs, bool endsOnFirst)
{
    constexpr int kMostFrames = 1000;
    if (!stage::FrameStore::get().load(sheet)) return nullptr;
    std::vector<Ref<Frame>> frames;
    for (int i = 0; i < std::min(count, kMostFrames); ++i) frames.push_back(Find(name, i));
    const bool any = std::ranges::any_of(frames, [](const auto& frame) { return bool(frame); });
    if (!any) return nullptr;
    if (endsOnFirst) frames.push_back(frames.front());
    return Motion::frames(std::move(frames), float(frameMs) / 1000);
}

Ref<Motion> Repeated(Ref<Motion> round, int times, stage::Shared& owner, std::function<void()> whenOver)
{
    if (times < 0) return Motion::forever(std::move(round));
    auto over = whenOver ? Motion::call(owner, [call = std::move(whenOver)](stage::Node&) { call(); }) : nullptr;
    return Motion::row({Motion::times(std::move(round), times), std::move(over)});
}
