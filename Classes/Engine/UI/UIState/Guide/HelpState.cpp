/*
 * Fills a menu of help groups from the help table and shows the pictures of the chosen page. Both
 * opening the window and tapping the menu end in ShowPage, which moves the marks from the old
 * group and entry to the new ones before it loads the pictures.
 */
#include "HelpState.h"

#include "Engine/Base/Records/Help.h"
#include "Engine/Base/Text.h"

static constexpr int kUsualPage = 20;

void CHelpState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CHelpState::OnShow},
        {{"View_Menu&DownBox_Menu&Button_Help", kGroups.first, kGroups.last}, UI_CLICK, &CHelpState::OnMenu},
    });
}

void CHelpState::OnShow(int page)
{
    for (int group = kGroups.first; group <= kGroups.last; ++group) Group(group).Clear();
    for (const auto& help : Rows<_DBC_HELP>())
        if (help.name != "NULL") Group(help.group).Add(tostring(help.id))["Text_Name"].Caption(help.name);
    const auto* help = Row<_DBC_HELP>(page > 0 ? page : kUsualPage);
    if (!help) return Ctrl("List_Show").Clear();
    ShowPage(help->id, help->group);
}

void CHelpState::OnMenu(const Tap& tap, int group)
{
    const auto* first = First<_DBC_HELP>(&_DBC_HELP::group, group);
    const bool isGroup = tap.part.starts_with(kGroups.name);
    // Entries are named by their page's id, so the tapped name is the number. A tap on the group
    // itself takes its first page, or 0 if it has none.
    ShowPage(isGroup ? (first ? int(first->id) : 0) : ToInt(tap.part), group);
}

void CHelpState::ShowPage(int page, int group)
{
    Group(m_nGroup).Selected(false);
    Group(group).Selected(true);
    m_nGroup = group;
    m_Entry.Selected(false);
    m_Entry = Group(group)[tostring(page)];
    m_Entry.Selected(true);
    const auto* help = Row<_DBC_HELP>(page);
    // An unknown page leaves the former pictures standing, though the marks have moved.
    if (!help) return;
    Ctrl("Pic_Title").Pic(help->title);
    Ctrl("List_Show").Clear();
    for (int n = 0; n < int(std::size(help->pictures)); ++n)
        if (help->pictures[n] != "NULL") Ctrl("List_Show").Add(tostring(n))["Pic_Desc"].Pic(help->pictures[n]);
}
