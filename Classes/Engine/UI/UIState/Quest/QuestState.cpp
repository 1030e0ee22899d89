#include "QuestState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Quest/QuestAward.h"
#include "Game/Object/Quest/QuestLines.h"
#include "Game/Object/Quest/QuestQuality.h"

namespace {

constexpr int kHelp = 9; // its page

// To the goals of some he has to walk.
bool MayFly(int quest)
{
    constexpr int firstOnFoot = 8'056, lastOnFoot = 8'062;
    return quest < firstOnFoot || quest > lastOnFoot;
}

SAwardLine LineOf(const CQuestObj::_Reward& reward)
{
    return reward.kind == AWARD_Item ? CObject_Quest::GetAwardInfo(AWARD_Item, reward.item, reward.count)
                                     : CObject_Quest::GetAwardInfo(reward.kind, reward.count, 1);
}

} // namespace

void CQuestState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CQuestState::OnShow},
        {UIEvent::UpdateQuestInfo, &CQuestState::OnNews},
        {CMD_GetCanAcceptQuestInfo, &CQuestState::DrawChosen},
        {"Button_Help", UI_CLICK, WND_HelpState, kHelp},
        {"BTN_1", UI_CLICK, &CQuestState::OnTitleQuestType, TAB_Held},
        {"BTN_2", UI_CLICK, &CQuestState::OnTitleQuestType, TAB_Acceptable},
        {"Static_CurrentTask&List_Quest", UI_CLICK, &CQuestState::OnClickItem},
        {"Static_CurrentTask&BTN_Go", UI_CLICK, &CQuestState::OnGoTo},
        {"Static_CurrentTask&Button_GiveUp", UI_CLICK, &CQuestState::OnClickGiveUp},
    });
}

std::vector<const CQuestObj*> CQuestState::Listed() const
{
    const auto& [held, acceptable] = RoleData<CQuestObj::SLists>();
    std::vector<const CQuestObj*> quests;
    for (const CQuestObj& quest : m_nTab == TAB_Held ? held : acceptable) quests.push_back(&quest);
    std::ranges::sort(quests, {}, &CQuestObj::m_nType);
    return quests;
}

// With the first quest.
void CQuestState::OnShow()
{
    m_nQuest = -1;
    Draw();
}

// Another wolf changes the texts alone. A list that comes anew brings no awards.
void CQuestState::OnNews()
{
    if (!std::ranges::equal(Listed(), m_Shown, {}, &CQuestObj::m_nID)) return Draw();
    if (const CQuestObj* quest = Chosen(); quest && quest->m_Rewards.empty()) AskForAwards();
    DrawChosen();
}

void CQuestState::Draw()
{
    Ctrl("BTN_1").Selected(m_nTab == TAB_Held);
    Ctrl("BTN_2").Selected(m_nTab == TAB_Acceptable);
    const auto quests = Listed();
    m_Shown.clear();
    const CtrlRef list = Ctrl("Static_CurrentTask", "List_Quest");
    list.Clear();
    for (const CQuestObj* quest : quests) {
        m_Shown.push_back(quest->m_nID);
        const CtrlRef row = list.Add(tostring(quest->m_nID));
        row["BTN&TXT_Name"].Text(Coloured(2, "(" + GetQuestTypeName(quest->m_nType) + ")") + quest->m_Name);
        row["Button_Fly"].Visible(MayFly(quest->m_nID));
    }
    const bool stays = std::ranges::find(m_Shown, m_nQuest) != m_Shown.end();
    Choose(stays || m_Shown.empty() ? m_nQuest : m_Shown[0]);
}

void CQuestState::OnTitleQuestType(int tab)
{
    m_nTab = tab;
    OnShow();
}

void CQuestState::OnClickItem(const Tap& tap)
{
    const int quest = ToInt(tap.row);
    const bool flies = tap.part == "Button_Fly";
    Choose(quest);
    if (flies && CanUseFlyTo(true)) CQuestObj::OnFreeFlyTo(quest);
}

void CQuestState::Choose(int quest)
{
    const CtrlRef list = Ctrl("Static_CurrentTask", "List_Quest");
    list[tostring(m_nQuest)]["BTN"].Selected(false);
    const bool isAnother = std::exchange(m_nQuest, quest) != quest;
    list[tostring(m_nQuest)]["BTN"].Selected(true);
    list[tostring(m_nQuest)]["Ani_Guide"].Play(false);
    AskForAwards();
    DrawChosen();
    if (!isAnother) return;
    for (const char* text : {"ScrollView_Desc", "ScrollView_Objc"}) Ctrl("Static_CurrentTask", text).ToTop();
}

void CQuestState::AskForAwards()
{
    if (m_nTab == TAB_Acceptable) ModQuest()->Request_GetCanAcceptQuestInfo(m_nQuest);
}

const CQuestObj* CQuestState::Chosen() const
{
    return m_nTab == TAB_Held ? CQuestObj::GetQuest(m_nQuest) : CQuestObj::GetCanAcceptQuest(m_nQuest);
}

void CQuestState::DrawChosen()
{
    constexpr int kGo = 4003; // a picture; that for one he may accept follows
    const bool held = m_nTab == TAB_Held;
    const CQuestObj* quest = Chosen();
    const std::string goal = !quest ? "" : held ? GetQuestObjective(*quest) : ShowCanAcceptQuestTarget(*quest);
    const CtrlRef page = Ctrl("Static_CurrentTask");
    page["BTN_Go"].Enabled(quest);
    page["BTN_Go&Pic_Font"].Pic(held ? kGo : kGo + 1);
    page["Button_GiveUp"].Enabled(quest && held);
    page["ScrollView_Desc&TXT_Desc"].Text(quest ? quest->m_Content : "");
    page["ScrollView_Objc&TXT_Objc"].Text(goal);
    page["List_Award"].Clear();
    if (quest) DrawRewards(*quest);
}

void CQuestState::DrawRewards(const CQuestObj& quest)
{
    const CtrlRef list = Ctrl("Static_CurrentTask", "List_Award");
    bool rated = m_nTab == TAB_Held && quest.m_nRate > 0;
    for (int n = 1; const auto& reward : quest.m_Rewards) {
        const int place = n++;
        if (!reward.listed || !reward.shown) continue;
        if (std::exchange(rated, false)) {
            const CtrlRef row = list.Add("Item_Rate");
            row["BTN"].Visible(false);
            row["TXT_Award"].Caption("当前任务品质:" + GetStrDesc(quest.m_nRate) + "(" + tostring(quest.m_nRate) +
                                     "倍)");
        }
        const auto [icon, text] = LineOf(reward);
        const CtrlRef row = list.Add("Item_" + tostring(place));
        row["BTN"].Pic(icon);
        row["TXT_Award"].Caption(text);
    }
}

void CQuestState::OnGoTo()
{
    CQuestObj::OnGoTo(m_nQuest);
    HideForm();
}

void CQuestState::OnClickGiveUp()
{
    constexpr BOX kGivesUp{20130};
    if (const CQuestObj* quest = Chosen()) Ask(kGivesUp, {quest->m_Name}, {quest->m_nID});
}
