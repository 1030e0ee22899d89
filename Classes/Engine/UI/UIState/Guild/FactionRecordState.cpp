#include "FactionRecordState.h"

#include "ClientNet/Source/Commands.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/RoleData.h"

void CFactionRecordState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionRecordState::OnShow},
        {CMD_GuildDepotRecord, &CFactionRecordState::Draw},
    });
}

void CFactionRecordState::OnShow()
{
    auto& depot = RoleData<GuildDepot>();
    depot.record = {1, depot.record.pages, depot.latest};
    AskPage(1);
    Draw();
}

void CFactionRecordState::AskPage(int page)
{
    m_nAsked = page;
    ModFaction()->Request_GuildDepotRecord(page, kDepotLines);
}

// The depot behind it is told the first page whenever somebody has changed something there.
void CFactionRecordState::Draw()
{
    const auto& record = RoleData<GuildDepot>().record;
    if (record.page != std::min(m_nAsked, record.pages)) return;
    m_Pages.Set(record.page, record.pages);
    Ctrl("View_Event", "TXT_Message").Lines(record.events, DepotLine);
    Ctrl("View_Event").ToTop();
}
