#include "RankTitleState.h"

#include "Engine/Base/Records/Achieve.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"

namespace {

std::vector<const _DBC_RANKTITLE*> Titles() { return Series<_DBC_RANKTITLE>(0, 0, 1, 32); }

bool IsOwned(int title) { return title % 3 != 1; } // the server doesn't tell

} // namespace

void CRankTitleState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CRankTitleState::OnShow},
        {"Title_List", UI_CLICK, &CRankTitleState::OnTitle},
    });
}

void CRankTitleState::GetTime(int seconds)
{
    m_nPassed = seconds;
    m_nCountedAt = GetMSTime();
}

void CRankTitleState::OnShow()
{
    constexpr int gives = 83; // a description
    constexpr int by = 21;
    m_nChosen = 0;
    Draw();
    Ctrl("Title_List").ToTop();
    Ctrl("Static_Attrib").Text(FormatClientString(GetDescriptionString(gives), {float(by), float(by), by, by, by, by}));
    Ctrl("Pic_BgR1", "Static_IsGet").Text("");
    Ctrl("Pic_BgR2", "Static_GetDes").Text("选一个称号，看怎样获得");
}

void CRankTitleState::OnTitle(const Tap& tap)
{
    const auto titles = Titles();
    const auto* title = At(titles, tap.index);
    if (!title) return;
    m_nChosen = (*title)->id;
    Draw();
    Ctrl("Pic_BgR1", "Static_IsGet").Text(IsOwned(m_nChosen) ? LeftTime() : "{023未获得}");
    Ctrl("Pic_BgR2", "Static_GetDes").Text((*title)->source);
}

void CRankTitleState::Draw()
{
    for (auto [cell, title] : Ctrl("Title_List").Fill(Titles(), {}, {"TitleButton_", 0, 2})) {
        cell["Static_Grid"].Pic(title->picture);
        cell["Static_Grid"].Set<ATTR_GRAY>(!IsOwned(title->id));
        cell.Selected(title->id == m_nChosen);
    }
}

// It goes on with the taps alone, by a second each.
std::string CRankTitleState::LeftTime()
{
    constexpr int day = 86'400, second = 1'000, green = 2;
    if (GetMSTime() - m_nCountedAt >= second) GetTime(int((m_nPassed + 1) % day));
    return Coloured(green, "剩余时间" + TimeText(day - m_nPassed % day, "h时m分s秒"));
}
