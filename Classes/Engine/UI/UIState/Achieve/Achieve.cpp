#include "Achieve.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

constexpr const char* kPages[] = {"Button_GrowUp", "Button_Power", "Button_Sorvan", "Button_Hunter"};

void DrawRow(const CtrlRef& row, int id, const AchieveEntry& achieve)
{
    constexpr int icons = 2'000, lastIcon = 16;
    constexpr int endless[] = {48, 55};
    const CAchieveSystem& system = *GetAchieveSystem();
    const auto* condition = Row<_DBC_ACHIEVE_CONDITION>(id);
    const int icon = achieve.data->icon, done = system.GetAchieveFinishCount(id);
    const bool counts = condition && std::ranges::find(endless, id) == std::end(endless);
    row["Pic_AchieveIcon"].Pic(condition && icon >= 1 && icon <= lastIcon ? icons + icon : 0);
    row["TTF_AchieveName"].Caption(achieve.data->name);
    row["TTF_AchieveProgress"].Caption(tostring(done) + (counts ? "/" + tostring(condition->count) : ""));
    row["Text_AchieveAward"].Text(achieve.data->description + "\\n" + achieve.GetAwardText());
    row["TTF_AchievePoint"].Caption(achieve.GetPoints());
    row["Pro_Progress"].Percent(done, condition ? int(condition->count) : 0);
    row["Pic_Finished"].Visible(system.IsAchieveFinished(id));
    row["Button_GetAward"].Visible(system.CanGetAward(id));
}

} // namespace

void CAchieve::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CAchieve::OnShow},
        {UIEvent::UpdateAwardEffect, &CAchieve::Draw},
        {UIEvent::UpdateAchievePoint, &CAchieve::Draw},
        {UIEvent::UpdateAchieveTitle, &CAchieve::Draw},
        {CMD_AchieveAwards, &CAchieve::Draw}, // it may be refused
        {CMD_Titles, &CAchieve::Draw},
        {kPages[0], UI_CLICK, &CAchieve::OnPage, 1},
        {kPages[1], UI_CLICK, &CAchieve::OnPage, 2},
        {kPages[2], UI_CLICK, &CAchieve::OnPage, 3},
        {kPages[3], UI_CLICK, &CAchieve::OnPage, 4},
        {"Button_Chose", UI_CLICK, WND_AchieveTitle},
        {"Button_OneKey", UI_CLICK, &CAchieve::OnTakeAll},
        {"Button_Sift", UI_CLICK, &CAchieve::OnSift},
        {"List_Achieve", UI_CLICK, &CAchieve::OnList},
    });
}

void CAchieve::OnShow()
{
    ModPlayer()->Request_AchieveData();
    ModPlayer()->Request_Titles();
    Draw();
    OnPage(1);
}

void CAchieve::OnPage(int page)
{
    m_nPage = page;
    Choose(page - 1, {{kPages[0]}, {kPages[1]}, {kPages[2]}, {kPages[3]}});
    DrawList();
    Ctrl("List_Achieve").ToTop();
}

void CAchieve::OnSift()
{
    m_bHidesTaken = !m_bHidesTaken;
    DrawList();
}

void CAchieve::OnTakeAll()
{
    GetAchieveSystem()->OneKeyGetAward();
    Ctrl("Button_OneKey").Visible(false);
}

void CAchieve::OnList(const Tap& tap)
{
    const int* id = At(m_Shown, tap.index);
    if (id && tap.part == "Button_GetAward") ModPlayer()->Request_AchieveAwards(*id);
}

void CAchieve::Draw()
{
    const CAchieveSystem& system = *GetAchieveSystem();
    const auto* title = system.GetAchieveTitle(RoleData<AchieveTitles>().worn);
    Ctrl("TTF_AchieveProgress").Caption(tostring(system.GetFinishedCount()) + "/" + tostring(system.GetAchieveCount()));
    Ctrl("TTF_AchievePoint").Caption(GetHero() ? GetHero()->m_Attrib.nAchievePoint : 0);
    Ctrl("TTF_TitleName").Caption(title ? std::string_view(title->name) : "");
    Ctrl("Button_OneKey").Visible(system.GetCanGetAwardCount() > 0);
    for (int page = CAchieveSystem::kFirstType; page <= CAchieveSystem::kLastType; ++page) {
        const size_t waiting = system.GetGroup(page).waiting.size();
        const CtrlRef number = Ctrl(kPages[page - 1], "Text_Num");
        number.Caption(int64_t(waiting));
        number.Visible(waiting > 0);
    }
    DrawList();
}

void CAchieve::DrawList()
{
    const AchieveGroup group = GetAchieveSystem()->GetGroup(m_nPage);
    m_Shown.clear();
    if (!m_bHidesTaken) m_Shown = group.taken;
    for (const auto* ids : {&group.waiting, &group.open}) m_Shown.insert(m_Shown.end(), ids->begin(), ids->end());
    Ctrl("Button_Sift").Checked(m_bHidesTaken);
    for (auto [row, id] : Ctrl("List_Achieve").Fill(m_Shown))
        if (const AchieveEntry* achieve = GetAchieveSystem()->GetAchieve(id)) DrawRow(row, id, *achieve);
}
