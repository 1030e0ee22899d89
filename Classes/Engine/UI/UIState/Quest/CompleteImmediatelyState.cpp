#include "CompleteImmediatelyState.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Quest/QuestLines.h"

void CCompleteImmediatelyState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CCompleteImmediatelyState::Draw},
        {UIEvent::UpdateQuestInfo, &CCompleteImmediatelyState::OnQuests},
        {"Button_NormalAward", UI_CLICK, &CCompleteImmediatelyState::OnAward, FASTOVER_Once},
        {"Button_DoubleAward", UI_CLICK, &CCompleteImmediatelyState::OnAward, FASTOVER_Twice},
        {"Button_Go", UI_CLICK, &CCompleteImmediatelyState::OnGoQuest},
    });
}

static bool IsToDo(const CQuestObj* quest) { return quest && !quest->CanFinish(); }

void CCompleteImmediatelyState::Draw()
{
    const FastOverQuest& offer = RoleData<FastOverQuest>();
    const CQuestObj* quest = CQuestObj::GetQuest(offer.quest);
    m_bHasIt = IsToDo(quest);
    const std::string ingots = offer.ingots > 0 ? tostring(offer.ingots) + "元宝或" : "";
    Ctrl("StaticText_Content")
        .Text("您可以快速完成1次" + (quest ? GetQuestTypeName(quest->m_nType) : "日常") + "任务\\n需消耗" +
              Coloured(2, ingots + "一个立即完成符") + "\\n");
}

// Done meanwhile, or given up: he would pay for nothing.
void CCompleteImmediatelyState::OnQuests()
{
    if (m_bHasIt && !IsToldAnew() && !IsToDo(CQuestObj::GetQuest(RoleData<FastOverQuest>().quest))) HideForm();
}

void CCompleteImmediatelyState::OnAward(FASTOVER award)
{
    const int quest = RoleData<FastOverQuest>().quest;
    if (quest > 0) ModQuest()->RequestFastOverQuest(quest, award);
    HideOnceSaid();
}

void CCompleteImmediatelyState::OnGoQuest()
{
    CQuestObj::OnGoTo(RoleData<FastOverQuest>().quest);
    HideForm();
}
