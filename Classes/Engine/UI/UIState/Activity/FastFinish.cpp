#include "FastFinish.h"

#include "Engine/Base/Records/Activity.h"
#include "Engine/UI/UITexts.h"

void CFastFinish::registerAllCallFunc()
{
    Bind({
        {"Button_GetAward", UI_CLICK, &CFastFinish::OnClickFastFinish},
        {{"Chose_Box&Static_Button1&Button_Get", 1, 4}, UI_CLICK, &CFastFinish::OnClickGetNum},
    });
}

void CFastFinish::Offer(int activity, std::string_view name)
{
    if (activity != m_nActivity || name != m_Name) HideChoseBox();
    m_nActivity = activity;
    m_Name = name;
    Ctrl("Button_GetAward").Enabled(activity > 0);
}

void CFastFinish::HideChoseBox() { Ctrl("Chose_Box").Visible(false); }
void CFastFinish::OnClickFastFinish() { Ctrl("Chose_Box").Visible(true); }

// What is asked carries all that the answer needs: meanwhile he may look at something else.
void CFastFinish::OnClickGetNum(int times)
{
    constexpr NOTICE noName{20}, cannot{21};
    constexpr BOX finishes{20134};
    constexpr int most = 1000;
    HideChoseBox();
    if (m_Name.empty()) return Notice(noName);
    if (m_nActivity < 0) return Notice(cannot);
    const auto* cost = Row<_DBC_ACTIVE_INGOT_CONSUME>(int64_t(m_nActivity) * most + times);
    if (cost) Confirm(finishes, {int(cost->ingots)}, {m_nActivity, times, m_Name});
}
