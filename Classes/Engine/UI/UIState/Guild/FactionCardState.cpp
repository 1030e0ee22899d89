/*
 * Shows one guild from the shared list and can send an application to it. OnShow takes a copy,
 * which the drawing and OnApply use from then on.
 */
#include "FactionCardState.h"

#include "Engine/Base/Text.h"
#include "GuildControls.h"

void CFactionCardState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionCardState::OnShow},
        {"Button_ApplyJoin", UI_CLICK, &CFactionCardState::OnApply},
    });
}

void CFactionCardState::OnShow(int guild, bool mayApply)
{
    const auto& all = GetGuildSystem()->guilds;
    const auto found = std::ranges::find(all, guild, &NormalGuildInfo::id);
    // An id of 0 keeps the copy already held, so the card can be shown again without one. An id
    // that is not listed gives a blank record.
    if (guild > 0) m_Guild = found == all.end() ? NormalGuildInfo() : *found;
    if (m_Guild.id < 0) return HideForm();
    Ctrl("Text_Name").Caption(m_Guild.name);
    Ctrl("Text_NumberOfPeople").Caption(tostring(m_Guild.memberCount) + "/" + tostring(m_Guild.memberMax));
    Ctrl("Text_Master").Caption(m_Guild.leaderName);
    // A war that was given a time and has none left is over, even if warDeclared still says
    // otherwise.
    const bool isOver = m_Guild.warTime > 0 && m_Guild.war.Left() == 0; // since it was listed
    Ctrl("Text_State").Caption(m_Guild.warDeclared && !isOver ? "宣战中" : "正常");
    ShowGuildNotice(Ctrl(), "Text_Notice", m_Guild.notice);
    Ctrl("Button_ApplyJoin").Enabled(mayApply);
}

void CFactionCardState::OnClose()
{
    // Otherwise a later opening without an id would bring this guild back.
    m_Guild = {};
    HideForm();
}

void CFactionCardState::OnApply() { ApplyToGuild(m_Guild.id); }
