#include "ActiveBeginBoxState.h"

#include "BossTexts.h"
#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/Records/Guild.h"
#include "Engine/UI/UIState/Reward/PrizeCells.h"
#include "Engine/UI/UITables.h"
#include "Game/GameModule/Castle/ModCrossServer.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Role/MySelf.h"

constexpr Numbered kCells{"Button_Grid_", 1, 3};

void CActiveBeginBoxState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CActiveBeginBoxState::OnShow},
        {Every(200), &CActiveBeginBoxState::DrawTime},
        {"Button_GO", UI_CLICK, &CActiveBeginBoxState::OnGoToActive},
        {"Button_Look", UI_CLICK, &CActiveBeginBoxState::OnClickLookActivity},
        {kCells, UI_CLICK, &CActiveBeginBoxState::OnItem},
    });
}

// Without a subject it only comes back.
void CActiveBeginBoxState::OnShow(int kind, int row)
{
    constexpr int seconds = 60;
    if (kind > 0) {
        m_Kind = BEGINS(kind);
        m_nRow = row;
        m_Left.Start(seconds);
    }
    Draw();
    DrawTime();
}

void CActiveBeginBoxState::Draw()
{
    std::vector<ItemLook> awards;
    if (const auto* activity = m_Kind == BEGINS_Activity ? Row<_DBC_ACTIVE>(m_nRow) : nullptr) {
        const auto* icon = Row<_DBC_ACTIVE_ICON>(activity->icon);
        Ctrl("Pic_Icon").Pic(icon ? std::string(icon->picture) : "");
        Ctrl("StaticText_Name").Text(activity->name);
        Ctrl("StaticText_Time").Text(Coloured(20, activity->time));
        for (const auto& award : Rows<_DBC_ACTIVE_AWARD>())
            if (award.activity == m_nRow) awards.push_back(LookOfAward(award.award, award.item, 1));
    }
    if (const auto* boss = m_Kind == BEGINS_Boss ? Row<_DBC_BOSS_INFO>(m_nRow) : nullptr) {
        const auto* icon = Row<_DBC_BOSS_ICON>(boss->monster);
        Ctrl("Pic_Icon").Pic(icon ? std::string(icon->picture) : "");
        Ctrl("StaticText_Name").Text("世界BOSS");
        Ctrl("StaticText_Time").Text(Coloured(7, TextsOf(*boss).name));
        awards = DropsOf(m_nRow);
    }
    Unmark();
    ShowPrizes(Ctrl(), kCells, awards, {"Award"});
    Ctrl("Button_Look").Visible(m_Kind == BEGINS_Activity);
}

void CActiveBeginBoxState::DrawTime()
{
    Ctrl("Static_Battle").Caption(m_Left.Left());
    if (m_Left.Left() <= 0) OnClose();
}

void CActiveBeginBoxState::OnGoToActive()
{
    if (m_Kind == BEGINS_Activity ? GoToActivity() : GoToBoss()) OnClose();
}

bool CActiveBeginBoxState::GoToActivity() const
{
    constexpr int betweenServers = 94, contest = 1;
    if (m_nRow == betweenServers) return ModCrossServer()->Request_ClientAskCrossServer(contest), true;
    const auto* activity = Row<_DBC_ACTIVE>(m_nRow);
    if (!activity || activity->scene <= 0) return false;
    CQuestObj::Quest_FlyTo({.scene = activity->scene,
                            .tile = {activity->x, activity->y},
                            .name = activity->walksToNpc > 0 ? std::string(activity->npc) : "",
                            .quest = 0});
    return true;
}

// It may be in several places.
bool CActiveBeginBoxState::GoToBoss() const
{
    constexpr Client_GlobalParamID leastLevel{18};
    constexpr NOTICE tooWeak{16};
    const int least = GetParamByType(leastLevel);
    if (MySelf().level < least && MySelf().circle < 1) return Notice(tooWeak, least), false;
    const auto* boss = Row<_DBC_BOSS_INFO>(m_nRow);
    for (const auto& place : Rows<_DBC_BOSS_INFO>())
        if (boss && place.monster == boss->monster) FlyTo(place);
    return true;
}

void CActiveBeginBoxState::OnClickLookActivity(const Tap& tap)
{
    if (const auto* activity = Row<_DBC_ACTIVE>(m_nRow)) ShowTips(tap.at, activity->description);
}

void CActiveBeginBoxState::OnClose()
{
    m_Left = {};
    HideForm();
    Close(WND_SampleTooltipState);
}
