#include "NPCTalkSecond.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/Requests.h"
#include "Engine/Base/FileInterFace.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModPlayer.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Quest/NpcDialogue.h"
#include "Game/Object/Quest/QuestAward.h"
#include "Game/Object/Quest/QuestLines.h"
#include "Game/Object/Quest/QuestQuality.h"
#include "Game/Object/World/FloatingNumber.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "Game/Object/World/WorldEffects.h"

namespace {

// What an answer does, by a word in its function. Pictures in this order begin at 5001.
enum ANSWER { Accepts, HandsIn, Other, Doubles };
ANSWER AnswerOf(const std::string& function)
{
    constexpr std::pair<std::string_view, ANSWER> kWords[] = {
        {"commonAcceptMissions", Accepts}, {"CompleteMession", HandsIn}, {"getDoubleReward", Doubles}};
    for (const auto& [word, answer] : kWords)
        if (function.find(word) != function.npos) return answer;
    return Other;
}

const NpcTalk& Talk() { return RoleData<NpcDialogue>().talk; }
const CQuestObj& Offered() { return RoleData<QuestTarget_Reward>().quest; }

// An answer that does nothing leaves its button to the next one.
std::string FunctionOf(int button)
{
    for (const auto& option : Talk().options)
        if (!option.function.empty() && --button == 0) return option.function;
    return "";
}

bool CanRefresh()
{
    const bool offered = AnswerOf(FunctionOf(1)) == Accepts || AnswerOf(FunctionOf(2)) == Accepts;
    return offered && Offered().m_nID > 0 && RoleData<QuestTarget_Reward>().hasRate;
}

// "getDoubleReward,1001"
std::string DoubleAwardText(std::string_view function)
{
    const size_t comma = function.find(',');
    const CQuestObj* quest = comma == function.npos ? nullptr : CQuestObj::GetQuest(ToInt(function.substr(comma + 1)));
    if (!quest) return "";
    const int ingots = quest->m_nDoubleIngots, bound = quest->m_nDoubleBoundIngots;
    const std::string price = (ingots > 0 ? tostring(ingots) + "元宝" : "") + (ingots > 0 && bound > 0 ? "+" : "") +
                              (bound > 0 ? tostring(bound) + "绑定元宝" : "");
    return Coloured(2, "温馨提示:") + " \\n领取双倍奖励需" + Coloured(2, price);
}

std::string DescriptionOf(const NpcTalk& talk)
{
    if (!talk.tellsMore) return "";
    std::string objective = GetQuestTargetDesc(Offered());
    const std::string& story = Offered().m_Content;
    if (objective.empty() && story.size() > 1 && talk.text.find(story) == talk.text.npos) objective = story;
    return objective.empty() ? talk.text : talk.text + Coloured(2, "任务描述:") + objective;
}

std::string AwardText(const CQuestObj::_Reward& reward, int rate)
{
    constexpr std::pair<int, int> kColours[] = {{2, 13}, {3, 8}, {5, 7}};
    const bool scaled = rate > 0 && IsScaled(reward);
    const int64_t amount = int64_t(reward.count) * (scaled ? rate : 1);
    int colour = 3;
    for (const auto& [of, its] : kColours)
        if (scaled && rate == of) colour = its;
    return Coloured(colour, CObject_Quest::GetAwardInfo(reward.kind, amount, 1).text);
}

void PlayEffect()
{
    constexpr int kQuest = 343, kEffect = 1, kSeconds = 20;
    if (CQuestObj::GetQuest(kQuest)) PlaySceneEffect(kEffect, kSeconds, {400, 480});
}

void Send(const std::string& function)
{
    const CObject_PlayerNPC* npc = GetTalkNpc();
    ModPlayer()->RequestNPCTalk(npc ? npc->GetServerID() : 0, function);
}

} // namespace

void CNPCTalkSecond::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CNPCTalkSecond::Draw},
        {CMD_QuestRate, &CNPCTalkSecond::DrawRewards},
        {"Button_1", UI_CLICK, &CNPCTalkSecond::OnClickButton1},
        {"Button_2", UI_CLICK, &CNPCTalkSecond::OnDoubleAward},
        {"Button_RefreshQuality", UI_CLICK, WND_QuestRefreshState},
        {{"Pic_Rewards&Button_Item_", 1, 8}, UI_CLICK, &CNPCTalkSecond::OnItem},
    });
}

bool CNPCTalkSecond::MustBeRead() const
{
    return AnswerOf(FunctionOf(1)) == Doubles || AnswerOf(FunctionOf(2)) == Doubles;
}

void CNPCTalkSecond::Draw()
{
    constexpr int kLine = 5005; // a picture
    Close(WND_NpcTalkState);
    const NpcTalk& talk = Talk();
    Ctrl("Quest_NPCName").Caption(RoleData<NpcDialogue>().name);
    Ctrl("Quest_Name").Caption(talk.quest);
    Ctrl("ScrollView_Desc", "Quest_Content").Text(DescriptionOf(talk));
    Ctrl("ScrollView_Desc").ToTop();
    DrawRewards();
    for (const int n : {1, 2}) DrawButton(n);
    const bool doubles = AnswerOf(FunctionOf(2)) == Doubles;
    Ctrl("Pic_DoubleAward").Visible(doubles);
    Ctrl("Pic_DoubleAward", "Text_Desc").Text(doubles ? DoubleAwardText(FunctionOf(2)) : "");
    Ctrl("Pic_Line").Pic(kLine + !talk.options.empty());
    const CtrlRef arrow = Ctrl("Quest_ArrowDown");
    arrow.Play(NeedsArrow());
    arrow.Set<ATTR_POS>({615, 90});
    Ctrl("Button_RefreshQuality").Visible(CanRefresh());
    if (CanRefresh()) NGuideMgr()->CreateGuide(TRIGGER_QuestQuality);
}

// The second one only does what it says.
void CNPCTalkSecond::DrawButton(int n)
{
    constexpr int kPicture = 5001; // of the first answer
    const ANSWER answer = AnswerOf(FunctionOf(n));
    const CtrlRef button = Ctrl(Numbered("Button_")[n]);
    button.Visible(n == 1 ? !Talk().options.empty() : answer != Other);
    button[Numbered("pic_TaskState")[n]].Pic(kPicture + answer);
}

void CNPCTalkSecond::DrawRewards()
{
    const CQuestObj& quest = Offered();
    const bool hasRate = RoleData<QuestTarget_Reward>().hasRate;
    const int rate = hasRate || CQuestObj::GetQuest(quest.m_nID) ? RateOf(quest) : 0;
    const bool told = Talk().tellsMore && quest.m_nID > 0;
    Ctrl("Static_Labels").Visible(Talk().tellsMore);
    Ctrl("Quest_Quality").Caption(Talk().tellsMore ? GetStrDesc(rate) : "");
    std::vector<CQuestObj::_Reward> items;
    std::string others; // two in a line
    const char *gap = "      ", *next = "\\n";
    for (const auto& reward : quest.m_Rewards) {
        if (!told || !reward.listed || !reward.shown) continue;
        if (reward.kind == AWARD_Item) {
            items.push_back(reward);
        } else {
            others += AwardText(reward, hasRate ? rate : 0) + gap;
            std::swap(gap, next);
        }
    }
    for (auto [cell, item] : Ctrl("Pic_Rewards").Fill(items, {"Button_Item_", 1, 8}))
        ShowItem(cell, LookOf(item.item, item.count));
    Ctrl("Quest_OtherReward").Text(others);
}

// The next page may come at once, so this one goes first. It is there again if nobody could hear him.
void CNPCTalkSecond::OnClickButton1()
{
    constexpr int kTalksAgain = 353;
    constexpr NOTICE notYet{97};
    const std::string function = FunctionOf(1);
    const int quest = Offered().m_nID;
    HideForm();
    if (function.empty() || !GetHero()) return;
    if (function == "main") {
        const CQuestObj* held = CQuestObj::GetQuest(kTalksAgain);
        if (quest != kTalksAgain || (held && held->CanFinish())) return CQuestObj::OnGoTo(quest);
        Notice(notYet);
        if (const CObject_PlayerNPC* npc = GetTalkNpc())
            GetHero()->m_Actions.OnMsg({.kind = CActionMsg::Act, .object = npc->GetID()});
        return;
    }
    Send(function);
    if (CTapped::IsInVain()) return ShowForm();
    const std::string story = CFileInterFace::GetXMLNodeValue("config_sorvan.xml", "StoryNPC");
    if (GetTalkNpc() && !story.empty() && GetTalkNpc()->GetCharName() == story) PlayEffect();
    if (function == "exit" && quest > 0) CQuestObj::OnGoTo(quest); // he may stand before whom he is to ask next
}

void CNPCTalkSecond::OnDoubleAward()
{
    const std::string function = FunctionOf(2);
    HideForm();
    if (!function.empty() && GetHero() && function != "main") Send(function);
    if (CTapped::IsInVain()) ShowForm();
}
