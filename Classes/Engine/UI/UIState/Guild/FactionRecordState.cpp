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
    AskPage(1);
    Draw();
}

void CFactionRecordState::AskPage(int page) { ModFaction()->Request_GuildDepotRecord(page, kDepotLines); }

void CFactionRecordState::Draw()
{
    const auto& record = RoleData<GuildDepot>().record;
    m_Pages.Set(record.page, record.pages);
    Ctrl("View_Event", "TXT_Message").Lines(record.events, DepotLine);
    Ctrl("View_Event").ToTop();
}
