#include "QuestQuality.h"

#include "Engine/Base/Records/Quest.h"
#include "Game/Object/Quest/QuestAward.h"

namespace {

using Reward = CQuestObj::_Reward;

constexpr struct {
    int kind;
    int ScaledAward::* amount;
} kScaled[] = {
    {AWARD_Exp, &ScaledAward::experience}, {AWARD_Contribution, &ScaledAward::honour},
    {AWARD_Money, &ScaledAward::money},    {AWARD_MoneyToo, &ScaledAward::money},
    {AWARD_Honour, &ScaledAward::honour},  {AWARD_GuildMoney, &ScaledAward::money},
};

auto Scaled(const Reward& reward)
{
    return std::ranges::find(kScaled, reward.kind, [](auto& row) { return row.kind; });
}

} // namespace

std::string GetStrDesc(int rate)
{
    for (const auto& row : Rows<_DBC_QUEST_QUALITY>())
        if (rate > 0 && row.rate == rate && !row.name.empty()) return row.name;
    return "普通";
}

int GetRate(int quality)
{
    const auto* row = quality >= 0 && quality <= 3 ? Row<_DBC_QUEST_QUALITY>(quality) : nullptr;
    return row ? int(row->rate) : 0;
}

// That of one which he has is known; that of an offered one comes with a reply of its own.
int RateOf(const CQuestObj& quest)
{
    if (const CQuestObj* held = CQuestObj::GetQuest(quest.m_nID)) return held->m_nRate;
    const QuestRate& offered = RoleData<QuestRate>();
    return offered.quest == quest.m_nID ? offered.rate : 1;
}

bool IsScaled(const Reward& reward) { return Scaled(reward) != std::end(kScaled); }

ScaledAward GetScaledAward(const CQuestObj& quest)
{
    ScaledAward award;
    for (const Reward& reward : quest.m_Rewards) {
        if (!reward.listed || !reward.shown || !IsScaled(reward)) continue;
        award.*Scaled(reward)->amount = reward.count;
        award.ofGuild |= reward.kind == AWARD_GuildMoney;
    }
    return award;
}
