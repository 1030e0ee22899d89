#include "AchieveTitle.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveSystem.h"

void CAchieveTitle::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAchieveTitle::OnShow},
        {UIEvent::UpdateAchieveTitle, &CAchieveTitle::Draw},
        {CMD_Titles, &CAchieveTitle::Draw},
        {"List_Title", UI_CLICK, &CAchieveTitle::OnTitle},
        {"Button_UseTitle", UI_CLICK, &CAchieveTitle::OnWear},
        {"Button_CancelTitle", UI_CLICK, &CAchieveTitle::OnTakeOff},
    });
}

void CAchieveTitle::OnShow()
{
    m_nChosen = 1;
    ModPlayer()->Request_Titles();
    Draw();
    Ctrl("List_Title").ToTop();
}

void CAchieveTitle::OnTitle(const Tap& tap)
{
    const auto titles = GetAchieveSystem()->GetTitles();
    const TitleEntry* title = At(titles, tap.index);
    if (!title) return;
    m_nChosen = title->row->id;
    Draw();
    Ctrl("View_Desc").ToTop();
}

void CAchieveTitle::OnWear()
{
    constexpr NOTICE chooseOne{15};
    if (m_nChosen > 0)
        ModPlayer()->Request_SetTitle(m_nChosen);
    else
        Notice(chooseOne);
}

void CAchieveTitle::OnTakeOff() { ModPlayer()->Request_SetTitle(-1); }

void CAchieveTitle::Draw()
{
    constexpr int kOwned = 0, kMissing = 5; // colours
    const CAchieveSystem& system = *GetAchieveSystem();
    const auto titles = system.GetTitles();
    const auto isChosen = [this](const TitleEntry& title) { return title.row->id == m_nChosen; };
    if (std::ranges::none_of(titles, isChosen)) m_nChosen = 1;
    for (auto [row, title] : Ctrl("List_Title").Fill(titles)) {
        if (!title.row) continue;
        row.Shows(int(title.row->id));
        row["Text_TitleName"].Text(Coloured(title.owned ? kOwned : kMissing, title.row->name));
        row["Pic_Select"].Visible(isChosen(title));
    }
    const int worn = RoleData<AchieveTitles>().worn;
    const auto *chosen = system.GetAchieveTitle(m_nChosen), *shown = system.GetAchieveTitle(worn);
    Ctrl("View_Desc", "Text_Desc").Text(chosen ? std::string_view(chosen->description) : "");
    Ctrl("TTF_TitleName").Caption(shown ? std::string_view(shown->name) : "");
    Ctrl("Button_UseTitle").Enabled(RoleData<AchieveTitles>().Has(m_nChosen));
    Ctrl("Button_CancelTitle").Enabled(worn > 0);
}
