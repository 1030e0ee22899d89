#include "FactionRecordState.h"

#include "ClientNet/Source/Commands.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/RoleData.h"
#include "Stage/Log.h"

void CFactionRecordState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionRecordState::AskPage, 1},
        {CMD_GuildDepotRecord, &CFactionRecordState::Draw},
    });
}

void CFactionRecordState::AskPage(int page) { ModFaction()->Request_GuildDepotRecord(page, kDepotLines); }

void CFactionRecordState::Draw()
{
    const auto& record = RoleData<GuildDepot>().record;
    m_Pages.Set(record.page, record.pages);
    Ctrl("View_Event", "TXT_Message").Lines(record.events, DepotLine);
    Ctrl("View_Event").ToTop();
    stage::Log::line(" The Guild Store Access Record Count :%d", int(record.events.size()));
    for (size_t n = 0; n < record.events.size(); ++n)
        stage::Log::line("Access Record %dth : %s", int(n + 1), DepotLine(record.events[n]).c_str());
}

std::string DepotLine(const GuildEvent& event) { return ParseTime(event.time) + "  " + event.text; }
