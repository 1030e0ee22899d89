#include "TinyRankingState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Ranking/TinyRanking.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"

namespace {

// What an activity counts.
struct Contest {
    int (CModActive::*ask)() = nullptr;
    const char *title = "", *own = "";
};

Contest ContestOf(int activity)
{
    constexpr int none = 0, points = 2, damage = 4;
    switch (activity) {
    case none:
        return {};
    case points:
        return {&CModActive::Request_WuYiPointRanking, "个人积分", "积分:"};
    case damage:
        return {&CModActive::Request_BossDangerRanking, "伤害输出", "伤害:"};
    default:
        return {&CModActive::Request_KillEnemyRanking, "杀敌数量", "杀敌:"};
    }
}

} // namespace

void CTinyRankingState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CTinyRankingState::OnShow},
        {UIEvent::PlayerEnterGame, &CTinyRankingState::OnShow},
        {CMD_KillEnemyRanking, &CTinyRankingState::Draw},
        {CMD_SendWuyiPointRank, &CTinyRankingState::Draw},
        {CMD_GetBossDanageRanking, &CTinyRankingState::Draw},
        {{"Names_", 0, 9, "ButtonReward"}, UI_CLICK, &CTinyRankingState::OnItem},
        {"Static_MySelf&ButtonReward", UI_CLICK, &CTinyRankingState::OnItem},
    });
}

// What is known of another activity says nothing here.
void CTinyRankingState::OnShow()
{
    const int activity = RankedActivityIn(MySelf().scene);
    if (const auto ask = ContestOf(activity).ask) {
        if (activity != RoleData<TinyRanking>().activity) RoleData<TinyRanking>() = {.activity = activity};
        (ModActive()->*ask)();
    }
    Draw();
    Ctrl("Names_0").ToTop();
}

void CTinyRankingState::Draw()
{
    constexpr int colours[] = {7, 12, 2}, others = 11;
    const TinyRanking& ranking = RoleData<TinyRanking>();
    const auto award = [&](const CtrlRef& row, int place) {
        ShowItem(row["ButtonReward"], LookOf(AwardFor(ranking.activity, place, ranking.side)), {"Pic"});
    };
    for (auto [row, place] : Ctrl().Fill(std::views::iota(1, int(TinyRanking::kMost) + 1), {"Names_", 0, 9})) {
        const auto* one = At(ranking.places, place - 1);
        const bool known = one && !one->name.empty();
        const int colour = place <= std::ssize(colours) ? colours[std::max(place, 1) - 1] : others;
        const CtrlRef texts = row["NamesDetail"];
        texts["Text_1"].Text(Coloured(colour, tostring(place)));
        texts["Text_2"].Text(Coloured(colour, known ? PlainText(one->name) : "-"));
        texts["Text_3"].Text(Coloured(colour, known ? tostring(one->value) : "-"));
        award(row, place);
    }
    const Contest contest = ContestOf(RankedActivityIn(MySelf().scene));
    const CtrlRef own = Ctrl("Static_MySelf");
    Ctrl("Static_Titel", "Titel_Three").Caption(contest.title);
    own["Titel_Two"].Caption(contest.own);
    own["Titel_1"].Caption(ranking.rank);
    own["Titel_2"].Caption(ranking.value);
    award(own, ranking.rank);
}
