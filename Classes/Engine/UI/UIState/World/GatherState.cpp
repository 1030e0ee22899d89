#include "GatherState.h"

#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Game/Object/Screen/HudData.h"

CGatherState::CGatherState() : CUIState("Dialog_Gather") { OnEvent({{UIEvent::StopGather, &CGatherState::HideForm}}); }

void CGatherState::Tick()
{
    const HudData& hud = RoleData<HudData>();
    if (hud.gatherTime <= 0) return;
    const int64_t past = GetMSTime() - hud.gathersSince;
    Ctrl("Gathering").Percent(past, hud.gatherTime);
    if (past >= hud.gatherTime) StopGathering();
}
