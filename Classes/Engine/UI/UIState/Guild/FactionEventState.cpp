#include "FactionEventState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Guild/GuildData.h"
#include "Game/Object/RoleData.h"

static constexpr int kLines = 13; // of a page

static std::string LineOf(const GuildEvent& event) { return ParseTime(event.time) + "    " + event.text; }

void CFactionEventState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionEventState::AskPage, 1},
        {CMD_EventRecord, &CFactionEventState::Draw},
    });
}

void CFactionEventState::AskPage(int page) { ModFaction()->Request_EventRecord(page, kLines); }

void CFactionEventState::Draw()
{
    const auto& record = RoleData<GuildEvents>();
    m_Pages.Set(record.page, record.pages);
    for (int n = 1; n <= kLines; ++n) { // rows of older layouts
        const CtrlRef row = Ctrl(Numbered{"Pic_Event"}[n]);
        row["Text_Time"].Caption("");
        row["Text_Desc"].Text("");
    }
    Ctrl("View_Event", "TXT_Message").Lines(record.events, LineOf);
    Ctrl("View_Event").ToTop();
}
