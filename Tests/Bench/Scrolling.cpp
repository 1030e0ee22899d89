#include "Engine/UI/Control/ScrollList.h"
#include "Stage/Files.h"
#include "Stage/Loop.h"
#include "Tests/Bench/Beside.h"
#include "Tests/Bench/Stage.h"

namespace {

constexpr const char* kLayout = R"(
    <Layout><ScrollList><Attribute id="List" cx="300" cy="400"/>
        <ListItem><Attribute id="Item" cx="300" cy="40"/>
            <Button><Attribute id="Go" cx="300" cy="40" caption="开始"/></Button>
        </ListItem>
    </ScrollList></Layout>)";

// A list whose rows have all been in view.
stage::Ref<CScrollList> scrolled(int rows)
{
    const stage::Ref<CUIObject> made = CreateObject(*CCtrlDef::Load("List.xml"), nullptr, nullptr);
    stage::Ref<CScrollList> list = static_cast<CScrollList*>(made.get());
    list->SetRows(size_t(rows), {});
    for (int i = 0; i < rows; ++i) list->OnSetOffSetY(float(400 + i * 40));
    return list;
}

// One step of scrolling a long list, against a short one.
void Scrolling(benchmark::State& state)
{
    Stage::get().use();
    const std::string folder = std::string(SOURCE) + "build/bench/scrolling/";
    stage::Files::makeFolder(folder);
    stage::Files::replace(folder + "List.xml", kLayout);
    stage::Host::folders(std::string(SOURCE) + "Resources/", folder);
    stage::Files::searchFirst(folder);
    const auto root = stage::Ref<stage::Node>::make();
    const auto longList = scrolled(1000), shortList = scrolled(20);
    for (const auto& list : {longList, shortList}) root->attach(list);
    stage::Loop::show(root);

    float offset = 0;
    const auto scroll = [&](CScrollList& list) {
        return [&] {
            for (const auto& each : {longList, shortList}) each->visible(each == &list);
            constexpr int kSteps = 100;
            for (int i = 0; i < kSteps; ++i) {
                offset = offset < 300 ? offset + 7 : 0;
                list.OnSetOffSetY(400 + offset);
                stage::Loop::step(0.025);
            }
            return offset;
        };
    };
    Beside(state, scroll(*longList), scroll(*shortList));
    stage::Loop::show(nullptr);
}
BENCHMARK(Scrolling)->UseManualTime()->Unit(benchmark::kMicrosecond);

} // namespace
