#include "NotifyWinState.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/TextType.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Quest/QuestLines.h"

// "主线:除狼(进行)" in one line, and below it what is to be done.
static std::string TextOf(const CQuestObj& quest)
{
    constexpr int kType = 12, kName = 2, kRuns = 3, kFree = 7; // colours
    constexpr int kRoom = 23;                                  // letters, for type and name
    const std::string type = GetQuestTypeName(quest.m_nType) + ":";
    const std::string name = Shortened(quest.m_Name, kRoom - LogicCharCount(type));
    const std::string title = Coloured(kType, type) + Coloured(kName, name);
    if (!CQuestObj::GetQuest(quest.m_nID)) return title + Coloured(kFree, "(可接)");
    const std::string state = quest.CanFinish() ? Coloured(kName, "(完成)") : Coloured(kRuns, "(进行)");
    return title + state + "\\n" + GetQuestDetailDesc(quest);
}

void CNotifyWinState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CNotifyWinState::OnShow},
        {UIEvent::UpdateQuestInfo, &CNotifyWinState::Draw},
        {"List_Quest", UI_CLICK, &CNotifyWinState::OnQuest},
        {Every(1000), &CNotifyWinState::OnSecond},
    });
}

void CNotifyWinState::OnShow()
{
    m_bActivity = RoleData<LimitedActivity>().Runs();
    m_Shown.clear();
    Draw();
    if (m_fOffset > 0) Ctrl("List_Quest").Set<ATTR_OFFSET_Y>(m_fOffset);
}

void CNotifyWinState::HideForm()
{
    if (IsFormShow()) m_fOffset = Ctrl("List_Quest").Get<ATTR_OFFSET_Y>();
    CUIState::HideForm();
}

// With each wolf: the rows stay while the quests do, for a finger may lie on one, and the list where it was left.
void CNotifyWinState::Draw()
{
    constexpr int kFinishes = 4005, kFlies = 4006; // pictures
    const CtrlRef list = Ctrl("List_Quest");
    const auto quests = GetTrackedQuests();
    if (!std::ranges::equal(quests, m_Shown, {}, &CQuestObj::m_nID)) {
        const float offset = list.Get<ATTR_OFFSET_Y>();
        list.Clear();
        m_Shown.clear();
        for (const CQuestObj* quest : quests) {
            m_Shown.push_back(quest->m_nID);
            list.Add(tostring(quest->m_nID));
        }
        list.Set<ATTR_OFFSET_Y>(offset);
    }
    for (const CQuestObj* quest : quests) {
        const CtrlRef row = list[tostring(quest->m_nID)];
        row["TXT_Desc"].Text(TextOf(*quest));
        row["Button_Fly&Pic_Font"].Pic(quest->CanFinishAtOnce() ? kFinishes : kFlies);
    }
}

void CNotifyWinState::OnQuest(const Tap& tap)
{
    const CQuestObj* quest = CQuestObj::Find(ToInt(tap.row));
    if (!quest) return;
    if (tap.part != "Button_Fly")
        CQuestObj::OnGoTo(quest->m_nID);
    else if (quest->CanFinishAtOnce())
        ModQuest()->RequestFastOverQuest(quest->m_nID, FASTOVER_Ask);
    else
        CQuestObj::OnFreeFlyTo(quest->m_nID);
}

// The end of an activity closes it.
void CNotifyWinState::OnSecond()
{
    const bool runs = RoleData<LimitedActivity>().Runs();
    if (std::exchange(m_bActivity, runs) && !runs) HideForm();
}
