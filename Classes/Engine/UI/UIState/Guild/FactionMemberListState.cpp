#include "FactionMemberListState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Game/GameModule/Guild/ModFaction.h"
#include "Game/Object/Castle/CastleData.h"
#include "Game/Object/Role/MySelf.h"

void CFactionMemberListState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFactionMemberListState::OnShow},
        {CMD_GetMemberList, &CFactionMemberListState::Draw},
        {CMD_AddOrLeaveGuild, &CFactionMemberListState::Draw},
        {"Scroll_List", UI_CLICK, &CFactionMemberListState::OnMember},
        {"Button_SetPosition", UI_CLICK, &CFactionMemberListState::OnSetPosition},
    });
}

void CFactionMemberListState::OnShow(int castle, int post)
{
    m_nCastle = castle;
    m_nPost = post;
    m_Chosen.clear();
    Draw();
}

void CFactionMemberListState::Draw()
{
    m_Shown = GetGuildSystem()->members;
    std::erase_if(m_Shown, [own = MySelf().name](const GuildMember& member) { return member.name == own; });
    for (auto [row, member] : Ctrl("Scroll_List").Fill(m_Shown)) {
        row["Text_Name"].Caption(member.name);
        row["Text_Level"].Caption(tostring(member.level) + "级");
        row["Text_Job"].Caption(GetStringJob(member.job));
        row["Text_Power"].Caption(member.power);
        row["Button_Item"].Selected(member.name == m_Chosen);
    }
    const bool isThere = std::ranges::find(m_Shown, m_Chosen, &GuildMember::name) != m_Shown.end();
    Ctrl("Button_SetPosition").Enabled(!m_Chosen.empty() && isThere);
}

void CFactionMemberListState::OnMember(const Tap& tap)
{
    const GuildMember* member = At(m_Shown, tap.index);
    if (!member) return;
    m_Chosen = member->name;
    Draw();
}

void CFactionMemberListState::OnSetPosition()
{
    constexpr BOX ask{20156};
    constexpr const char* posts[] = {"副城主", "大将军", "大政令", "大总管"}; // from 2
    const char* const* post = At(posts, m_nPost - 2);
    if (m_nCastle == CASTLE_OwnServer) ModFaction()->Request_SetSBKPosition(m_nPost, m_Chosen);
    if (m_nCastle == CASTLE_AllServers) Ask(ask, {PlainText(m_Chosen), post ? *post : ""}, {m_nPost, m_Chosen});
    HideOnceSaid();
}
