#include "MoreAwardState.h"

#include "ItemCell.h"

void ShowMoreAward(std::vector<MoreAward> awards)
{
    std::erase_if(awards, [](const MoreAward& award) { return award.item <= 0; });
    if (!awards.empty()) MoreAwardState()->Show(std::move(awards));
}

void CMoreAwardState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMoreAwardState::ShowAward},
        {"Award_List", UI_CLICK, &CMoreAwardState::OnItem},
    });
}

void CMoreAwardState::Show(std::vector<MoreAward> awards)
{
    m_Awards = std::move(awards);
    Open(WND_MoreAwardState);
}

void CMoreAwardState::ShowAward()
{
    Unmark();
    for (auto [cell, award] : Ctrl("Award_List").Fill(m_Awards, {}, {"ButtonGrid_", 0, 4}))
        ShowItem(cell, LookOf(award.item, award.count, award.bound));
    Ctrl("Award_List").ToTop();
}
