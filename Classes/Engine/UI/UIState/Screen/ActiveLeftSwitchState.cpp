#include "ActiveLeftSwitchState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Activity/LimitedActivity.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Quest/QuestLines.h"
#include "Game/Object/Screen/HudData.h"

namespace {

constexpr const char* kViews[] = {"Pic_Quest", "Pic_Activity", "Pic_Simple"};

// Some quests consist of others: he goes on with one of those.
int NextStep(const CQuestObj& quest)
{
    const bool others = !quest.CanFinish() && quest.m_Target.kind == CQuestObj::_Target::DoQuests;
    const CQuestObj* other = others ? CQuestObj::GetQuestByType(quest.m_Target.id) : nullptr;
    return other ? other->m_nID : quest.m_nID;
}

} // namespace

void CActiveLeftSwitchState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CActiveLeftSwitchState::Draw},
        {UIEvent::HudMode, &CActiveLeftSwitchState::Draw},
        {UIEvent::UpdateQuestInfo, &CActiveLeftSwitchState::DrawQuest},
        {CMD_AddTargetDescription, &CActiveLeftSwitchState::OnTarget},
        {Every(500), &CActiveLeftSwitchState::Draw},
        {"Pic_Quest&Button_Quest", UI_CLICK, &CActiveLeftSwitchState::OnQuest},
        {"Pic_Activity&View_LimitedActivity", UI_CLICK, &CActiveLeftSwitchState::OnActivity},
        {"Pic_Quest&Button_NotifyWinShow", UI_CLICK, &CActiveLeftSwitchState::OnNotifyWin, true},
        {"Pic_Quest&Button_NotifyWinHide", UI_CLICK, &CActiveLeftSwitchState::OnNotifyWin, false},
        {"Pic_Simple&Button_NotifyWinShow", UI_CLICK, &CActiveLeftSwitchState::OnNotifyWin, true},
        {"Pic_Simple&Button_NotifyWinHide", UI_CLICK, &CActiveLeftSwitchState::OnNotifyWin, false},
    });
}

void CActiveLeftSwitchState::Draw()
{
    const HudData& hud = RoleData<HudData>();
    const LimitedActivity& activity = RoleData<LimitedActivity>();
    const int view = hud.mode == HUD_Simple || hud.aside ? 2 : activity.Runs() ? 1 : 0;
    for (int i = 0; i < int(std::size(kViews)); ++i) Ctrl(kViews[i]).Visible(i == view);
    const bool tracked = IsShowing(WND_NotifyWinState);
    for (const char* of : {"Pic_Quest", "Pic_Simple"}) {
        Ctrl(of, "Button_NotifyWinHide").Visible(tracked);
        Ctrl(of, "Button_NotifyWinShow").Visible(!tracked);
    }
    if (view == 0) DrawQuest();
    if (view == 1) DrawActivity(activity);
}

void CActiveLeftSwitchState::DrawQuest()
{
    constexpr int kLesson = 0, kNothing = 3001, kPlate = 4001; // a lit one follows
    constexpr int kRoom = 28;                                  // two lines with the number
    const CQuestObj* quest = GetCurrentQuest();
    const bool held = quest && CQuestObj::GetQuest(quest->m_nID), learns = !NGuideMgr()->IsFinished(kLesson);
    const CtrlRef button = Ctrl("Pic_Quest", "Button_Quest");
    button.Pic(learns ? kNothing : kPlate);
    button.Set<ATTR_PIC_LIGHT>(GetUIPic(learns ? kNothing : kPlate + 1));
    button["Text_Name"].Caption(quest ? quest->m_Name : "暂时没有任务");
    const std::string giver = quest && !quest->m_Giver.name.empty() ? "去找" + quest->m_Giver.name : "";
    const std::string goal = ShortText(held ? GetQuestDescription(*quest, TEXT_Tracker) : giver, kRoom);
    button["Text_Content"].Text(held ? goal + GetQuestTargetNum(*quest) : goal);
    button["Ani_Finish"].Play(held && quest->CanFinish());
    button["Ani_Quest"].Play(learns && quest);
}

void CActiveLeftSwitchState::DrawActivity(const LimitedActivity& activity)
{
    constexpr int kName = 14, kLabel = 1, kTime = 2; // colours
    const CtrlRef view = Ctrl("Pic_Activity", "View_LimitedActivity");
    const std::string left = TimeText(activity.left.Left(), "[d天][hh时][mm分]ss秒");
    view["Text_ActivityName"].Text(Coloured(kName, "活动:") + activity.name);
    view["Text_ActivityTime"].Text(Coloured(kLabel, "剩余时间:") + Coloured(kTime, left));
    view["Text_Desc"].Text(activity.text);
    if (std::exchange(m_Activity, activity.name) != activity.name) view.ToTop();
}

void CActiveLeftSwitchState::PlayAniHand(bool play) { Ctrl("Pic_Quest", "Button_Quest", "Quest_ArrowDown").Play(play); }

// With most quests he sets out by himself.
void CActiveLeftSwitchState::OnTarget()
{
    constexpr int kWaits = 364;
    const CQuestObj* quest = GetCurrentQuest();
    if (quest && quest->m_nID == kWaits) PlayAniHand(true);
}

void CActiveLeftSwitchState::OnQuest()
{
    PlayAniHand(false);
    const CQuestObj* quest = GetCurrentQuest();
    if (RefusedOnCrossServer() || !quest) return;
    const CQuestObj* held = CQuestObj::GetQuest(quest->m_nID);
    if (quest->CanFinishAtOnce())
        ModQuest()->RequestFastOverQuest(quest->m_nID, FASTOVER_Ask);
    else
        CQuestObj::OnGoTo(held ? NextStep(*held) : quest->m_nID);
}

void CActiveLeftSwitchState::OnActivity()
{
    const LimitedActivity& activity = RoleData<LimitedActivity>();
    if (activity.IsEscort()) CQuestObj::Quest_MoveTo(activity.way);
}

void CActiveLeftSwitchState::OnNotifyWin(bool show)
{
    if (RefusedOnCrossServer()) return;
    if (show) {
        Close(WND_PlayerState);
        UIManager()->ShowState(WND_NotifyWinState);
    } else {
        Close(WND_NotifyWinState);
    }
    Draw();
}
