#include "TitleState.h"

#include "ClientNet/Source/Commands.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/TitleData.h"

void CTitleState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CTitleState::ShowPage, false},
        {CMD_LoadPlayerTitle, &CTitleState::Draw},
        {CMD_AddTitle, &CTitleState::Draw},
        {"Button_Super", UI_CLICK, &CTitleState::ShowPage, true},
        {"Title_List", UI_CLICK, &CTitleState::OnTitle},
    });
}

void CTitleState::RemoveTitle(int title)
{
    auto& titles = RoleData<TitleData>();
    std::erase(titles.owned, title);
    if (titles.worn == title) titles.worn = -1;
    Draw();
}

void CTitleState::ShowPage(bool super)
{
    m_bSuper = super;
    Draw();
    Ctrl("Title_List").ToTop();
}

void CTitleState::OnTitle(const Tap& tap)
{
    const int* title = At(m_Shown, tap.index);
    if (title && *title != RoleData<TitleData>().worn) ModPlayer()->Request_ChangeTitle(*title);
}

void CTitleState::Draw()
{
    const auto& [worn, owned] = RoleData<TitleData>();
    const auto isHere = [this](int title) { return IsSuperTitle(title) == m_bSuper && !TitleName(title).empty(); };
    m_Shown.clear();
    std::ranges::copy_if(owned, std::back_inserter(m_Shown), isHere);
    for (auto [row, title] : Ctrl("Title_List").Fill(m_Shown)) {
        row["Static_Name"].Caption(TitleName(title));
        row["Switch_Title"]["SwitchOK"].Pic(title == worn ? "ArtRes/UI/skin/tick_light@2x.png" : "");
    }
    Ctrl("Static_title").Caption(m_bSuper ? "超级称号" : "称 号");
    Ctrl("Static_My_Name").Caption(isHere(worn) ? TitleName(worn) : "");
    Ctrl("Button_Super").Visible(!m_bSuper);
}
