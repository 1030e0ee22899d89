#include "Engine/UI/Control/StaticText.h"
#include "Engine/UI/RichText.h"
#include "Tests/Bench/Beside.h"
#include "Tests/Bench/Stage.h"

namespace {

constexpr int kIterations = 2'000, kLines = 30;

stage::Ref<CStaticText> Chat(std::string_view runs, int lines)
{
    const auto def = stage::Ref<CCtrlDef>::make();
    def->attribute.cx = 400;
    def->attribute.cy = 600;
    auto chat = stage::Ref<CStaticText>::make();
    chat->Create(nullptr, *def);
    for (int i = 0; i < lines; ++i) chat->OnAppendText(runs);
    return chat;
}

// A line appended to a chat that is full, against one that is empty.
void AppendedLine(benchmark::State& state)
{
    Stage::get();
    std::vector<CTextLable> marked;
    FormatString("{255世界}{128某人}: 今天晚上一起去打怪吗？", marked);
    const std::string runs = _FormatString(marked);
    const auto full = Chat(runs, kLines);
    std::vector<stage::Ref<CStaticText>> empty;
    for (int i = 0; i < kIterations; ++i) empty.push_back(Chat(runs, 0));
    const auto append = [&](stage::Ref<CStaticText> chat) {
        chat->OnAppendText(runs);
        return chat;
    };
    Beside(
        state, [&] { return append(full); },
        [&] {
            auto chat = std::move(empty.back());
            empty.pop_back();
            return append(std::move(chat));
        });
}
BENCHMARK(AppendedLine)->UseManualTime()->Unit(benchmark::kMicrosecond)->Iterations(kIterations);

} // namespace
