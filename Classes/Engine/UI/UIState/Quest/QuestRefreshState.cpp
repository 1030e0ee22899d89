#include "QuestRefreshState.h"

#include "ClientNet/Source/Commands.h"
#include "ClientNet/Source/Requests.h"
#include "Engine/Base/Records/Quest.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Quest/ModQuest.h"
#include "Game/Object/Quest/QuestQuality.h"

namespace {

constexpr Numbered kQualities{"Button_Quality", 1, 3};

std::string Times(int amount, int rate) { return amount < 1 ? "--" : tostring(int64_t(amount) * rate); }

// Until the rate of this very quest has come, the server would take him to mean the one before.
bool IsRateKnown()
{
    const int quest = RoleData<QuestTarget_Reward>().quest.m_nID;
    return quest > 0 && RoleData<QuestRate>().quest == quest;
}

} // namespace

void CQuestRefreshState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CQuestRefreshState::Draw},
        {CMD_QuestRate, &CQuestRefreshState::Draw},
        {kQualities, UI_CLICK, &CQuestRefreshState::OnQuestQuality},
    });
}

void CQuestRefreshState::Draw()
{
    constexpr NOTICE priceOf{240};
    constexpr int shownByHand = 32; // the first one of a quality
    const auto& [quest, hasRate] = RoleData<QuestTarget_Reward>();
    const ScaledAward award = GetScaledAward(quest);
    const bool isKnown = IsRateKnown();
    for (int n = kQualities.first; n <= kQualities.last; ++n) {
        const CtrlRef button = Ctrl(kQualities[n]);
        if (const auto* row = Row<_DBC_QUEST_QUALITY>(n)) {
            button["Pic_Icon"].Pic(row->icon);
            button["Pic_Bg"].Pic(row->ground);
            button["Text_Spend"].Text(GetClientNotice(priceOf, {std::string(row->name), int(row->price)}));
        }
        button.Enabled(isKnown);
        button["Text_Money_Title"].Caption(award.ofGuild ? "行会资金：" : "金币：");
        button["Text_Honor_Title"].Caption(award.ofGuild ? "行会贡献：" : "荣誉：");
        button["Text_Exp"].Caption(Times(award.experience, GetRate(n)));
        button["Text_Money"].Caption(Times(award.money, GetRate(n)));
        button["Text_Honor"].Caption(Times(award.honour, GetRate(n)));
    }
    Ctrl("Quest_Quality").Play(quest.m_nID == shownByHand && hasRate);
}

void CQuestRefreshState::OnQuestQuality(int quality)
{
    if (!IsRateKnown()) return;
    ModQuest()->Request_RefreshQuestRate(RoleData<QuestRate>().quest, GetRate(quality));
    if (CTapped::IsInVain()) return; // he chooses again
    HideForm();
    Close(WND_NPCTalkSecond);
}
