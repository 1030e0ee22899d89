#include "OpenSystems.h"

#include "Engine/Base/Records/OpenSystem.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Achieve/AchieveSystem.h"
#include "Game/Object/World/PlayerMySelf.h"

namespace {

struct Condition {
    int kind = 0, value = 0;
};

Condition ConditionOf(const _DBC_OpenSystem& system)
{
    Condition condition;
    AnalyseOpenSystemCondtion(system.condition, condition.kind, condition.value);
    return condition;
}

// What is there for some days only asks for no rebirth.
Growth Needed(const _DBC_OpenSystem& system)
{
    return {system.lastDay < 0 ? int(system.circle) : 0, ConditionOf(system).value};
}

Growth GrowthOf(const CObject_PlayerMySelf& hero) { return {hero.GetCircle(), hero.GetLevel()}; }

} // namespace

void AnalyseOpenSystemCondtion(int condition, int& kind, int& value)
{
    if (condition > 20000) {
        kind = CONDITION_Achievement;
        value = condition % 20000;
    } else if (condition > 10000 && condition < 20000) {
        kind = CONDITION_Level;
        value = condition % 10000;
    }
}

bool HasOpened(SYSTEM system, const Growth& player)
{
    const auto* row = Row<_DBC_OpenSystem>(system);
    if (!row) return false;
    const int kind = ConditionOf(*row).kind;
    return kind == CONDITION_Level ? player >= Needed(*row) : kind != CONDITION_Achievement;
}

bool HasOpened(SYSTEM system)
{
    const auto* hero = GetHero();
    const auto* row = Row<_DBC_OpenSystem>(system);
    if (!hero || !row) return false;
    const auto [kind, value] = ConditionOf(*row);
    return kind == CONDITION_Achievement ? GetAchieveSystem()->IsAchieveFinished(value)
                                         : HasOpened(system, GrowthOf(*hero));
}

// Whoever has the level needs no rebirth.
bool HasOpened(ACTIVITY entry)
{
    const auto* hero = GetHero();
    const auto* row = Row<_DBC_OPEN_ACTIVITY>(entry);
    return hero && row && (hero->GetCircle() > row->circle || hero->GetLevel() >= row->level);
}

bool RefusedUntilOpen(SYSTEM system, int usualLevel, NOTICE notice)
{
    if (HasOpened(system)) return false;
    const auto* row = Row<_DBC_OpenSystem>(system);
    const bool told = row && ConditionOf(*row).kind == CONDITION_Level;
    const Growth needed = told ? Needed(*row) : Growth{0, usualLevel};
    Notice(notice, needed.circle, needed.level);
    return true;
}

bool RefusedUntilOpen(ACTIVITY entry)
{
    if (HasOpened(entry)) return false;
    if (const auto* row = Row<_DBC_OPEN_ACTIVITY>(entry)) Notice(kOpensLater, int(row->circle), int(row->level));
    return true;
}

bool IsOver(const _DBC_OpenSystem& system)
{
    return system.lastDay >= 0 && system.lastDay < ServerNow().CurOpenServerDay;
}

int JustOpened(int achievement)
{
    const auto* hero = GetHero();
    if (!hero) return -1;
    for (const auto& system : Rows<_DBC_OpenSystem>()) {
        if (system.listed < 0 || IsOver(system)) continue;
        const auto [kind, value] = ConditionOf(system);
        if (achievement < 0
                ? kind == CONDITION_Level && GrowthOf(*hero) == Needed(system)
                : kind == CONDITION_Achievement && value == achievement && HasOpened(SYSTEM(int(system.id))))
            return system.id;
    }
    return -1;
}
