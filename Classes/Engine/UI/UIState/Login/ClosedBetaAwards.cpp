#include "ClosedBetaAwards.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Award.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Event/EventHub.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr int kSteps = 6;

STEP StateOf(int step)
{
    const EventSteps& levels = RoleData<EventHub>().levels;
    return step <= kSteps ? StepState(levels.reached, levels.taken, step) : STEP_Closed;
}

int FirstReady()
{
    const auto steps = std::views::iota(1, kSteps + 1);
    const auto found = std::ranges::find(steps, STEP_Ready, StateOf);
    return found == steps.end() ? 0 : *found;
}

} // namespace

void CClosedBetaAwards::registerAllCallFunc()
{
    Bind({
        {CMD_ClosedBetaTest, &CClosedBetaAwards::Draw},
        {"List_Award", UI_CLICK, &CClosedBetaAwards::OnSelectItem},
    });
}

bool CClosedBetaAwards::HasGetAward() { return FirstReady() > 0; }

void CClosedBetaAwards::Draw()
{
    const CtrlRef list = Ctrl("List_Award");
    int ready = 0; // the first award that waits comes into view
    for (auto [row, award] : list.Fill(Rows<_DBC_CLOSED_BETA_TEST>())) {
        row["Pic_Level"].Pic("ArtRes/UI/closedbetatest/level_" + tostring(award.level) + ".png");
        ShowItem(row["Pic_Img"], LookOf(award.item), {"Pic_Grid"});
        row["Text_Num"].Caption(award.count > 1 ? tostring(award.count) : "");
        ShowStep(row, StateOf(award.id));
        if (award.id == FirstReady()) ready = row.index;
    }
    list.ToTop();
    list.Set<ATTR_SCROLL_BY>({0, float(ready)});
}

void CClosedBetaAwards::OnSelectItem(const Tap& tap)
{
    const auto* award = Line<_DBC_CLOSED_BETA_TEST>(tap.index);
    if (award && tap.part == "Button_GetAward")
        ModActive()->Request_ClosedBetaTest(award->id);
    else if (award)
        m_Window.OnItem(tap);
}
