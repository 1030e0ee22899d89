#include "BossTexts.h"

#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Text.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Activity/DungeonData.h"
#include "Game/Object/Quest/QuestObj.h"

BossTexts TextsOf(const _DBC_BOSS_INFO& boss)
{
    constexpr int killed = 1;
    constexpr std::pair<int, const char*> states[] = {{19, "已消失"}, {7, "已消灭"}, {4, "未出现"}, {1, "已出现"}};
    const auto* monster = Row<_DBC_MONSTER_TEMPLATE>(boss.monster);
    if (!monster) return {};
    const auto* model = Row<_DBC_STATICMODEL>(monster->actor);
    BossTexts texts{.name = monster->name,
                    .picture = model ? std::string(model->picture) : "",
                    .level = tostring(int(monster->level))};
    if (boss.kind != KIND_World && boss.kind != KIND_Map) return texts; // nothing is told of the others
    const auto& told = RoleData<DungeonData>().bosses;
    const auto state = told.find(boss.monster);
    const auto* how = At(states, state == told.end() ? 0 : state->second.state);
    texts.state = how ? Coloured(how->first, how->second) : "";
    if (state == told.end()) return texts;
    texts.level += Coloured(2, "+" + tostring(state->second.levels));
    texts.exp = tostring(state->second.exp) + "/" + tostring(state->second.maxExp);
    if (state->second.state == killed) texts.killer = state->second.killer;
    return texts;
}

std::vector<ItemLook> DropsOf(int boss)
{
    std::vector<ItemLook> drops;
    for (const auto& drop : Rows<_DBC_BOSS_AWARD>())
        if (drop.boss == boss && ForHero(drop.job, drop.sex)) drops.push_back(LookOfAward(drop.award, drop.item, 1));
    return drops;
}

bool CanFlyTo(const _DBC_BOSS_INFO& boss)
{
    const CServerTime now = ServerNow();
    const int time = now.hour * 100 + now.minute;
    return time >= boss.start && time <= boss.end;
}

void FlyTo(const _DBC_BOSS_INFO& boss, const std::string& whom, int quest)
{
    CQuestObj::Quest_FlyTo({.scene = boss.scene, .tile = {boss.x, boss.y}, .name = whom, .quest = quest});
    CloseLists();
}
