#include "Activities.h"

#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Guild.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Quest/QuestObj.h"
#include "Game/Object/Screen/HudData.h"

bool IsRunning(const _DBC_ACTIVE& activity, const SYSTEMTIME_EX& now)
{
    constexpr int withLastMinute = 1, withoutIt = 5; // kinds; the others have no hours
    if (now.weekday < 0 || now.weekday > 6 || activity.days[now.weekday] <= 0) return false;
    const int time = now.hour * 100 + now.minute;
    if (time < activity.start) return false;
    return (activity.kind == withLastMinute && time <= activity.end) ||
           (activity.kind == withoutIt && time < activity.end);
}

bool IsOpenTimeActivity(int activity)
{
    const auto* row = Row<_DBC_ACTIVE>(activity);
    return row && IsOpenTimeActivity(*row, ServerNow());
}

bool IsOpenTimeActivity(const _DBC_ACTIVE& activity, const CServerTime& now)
{
    const int today = now.CurOpenServerDay, first = activity.firstDay, end = activity.endDay;
    if (now.weekday < 0 || now.weekday > 6) return false;
    if (activity.onlyDay > 0 && today <= activity.onlyDay) return today == activity.onlyDay;
    if (activity.days[now.weekday] <= 0) return false;
    if ((first > 0 && today < first) || (end > 0 && today >= end)) return false;
    return activity.except <= 0 || now.weekday != activity.except % 10 || today <= activity.except / 10;
}

void ActivityBegins(std::string_view name, int tip)
{
    for (const auto& activity : Rows<_DBC_ACTIVE>()) {
        if (activity.name != name || activity.tip != tip) continue;
        if (Row<_DBC_ACTIVE_ICON>(activity.icon)) Open(WND_ActiveBeginBoxState, BEGINS_Activity, int(activity.id));
        return;
    }
}

void BossComes(int monster)
{
    constexpr int ofTheWorld = 1;
    const auto* boss = First<_DBC_BOSS_INFO>(&_DBC_BOSS_INFO::monster, monster);
    const bool isKnown = Row<_DBC_MONSTER_TEMPLATE>(monster) && Row<_DBC_BOSS_ICON>(monster);
    if (boss && boss->kind == ofTheWorld && isKnown) Open(WND_ActiveBeginBoxState, BEGINS_Boss, int(boss->id));
}

std::string GetdoingActive()
{
    constexpr int timed = 1;
    for (const auto& activity : Rows<_DBC_ACTIVE>())
        if (activity.kind == timed && HoursNow(activity.start, activity.end, LISTED_Calendar) == HOURS_Run)
            return activity.name;
    return "";
}

// What ends as it begins has no hours, just then.
HOURS HoursNow(int start, int end, LISTED by)
{
    const CServerTime time = ServerNow();
    const int now = time.hour * 100 + time.minute;
    if (now < start) return HOURS_Come;
    if (now < end || (now == end && by == LISTED_Daily)) return HOURS_Run;
    return now == start && by == LISTED_Calendar ? HOURS_None : HOURS_Over;
}

bool GoToActivity(const _DBC_ACTIVE& activity, LISTED by)
{
    constexpr NOTICE notFromHere{17};
    constexpr int refused[] = {35, 36, 39, 40, 41, 43, 44, 45}, flies = 92;
    SetAttackState(0);
    if (activity.scene <= 0) return false;
    if (std::ranges::count(refused, int(activity.id))) return Notice(notFromHere), false;
    const bool isNamed = activity.npc != "NULL" && (activity.walksToNpc > 0 || by == LISTED_Daily);
    const CQuestObj::SWay way{
        .scene = activity.scene, .tile = {activity.x, activity.y}, .name = isNamed ? std::string(activity.npc) : ""};
    if (activity.id == flies && activity.walksToNpc <= 0 && by == LISTED_Daily)
        CQuestObj::Quest_FlyTo({.scene = way.scene, .tile = way.tile, .name = way.name, .quest = 0});
    else
        CQuestObj::Quest_MoveTo(way);
    CloseLists();
    return true;
}

void CloseLists()
{
    for (const WND list : {WND_DailyState, WND_Secretary}) Close(list);
}

void GoToDungeon(int dungeon)
{
    constexpr int lair = 3; // it has no doorkeeper
    SetAttackState(0);
    const auto* npc = Row<_DBC_FU_BEN_CLIENT_NPC>(dungeon);
    const auto* place = npc ? First<_DBC_MAP_NPC>(&_DBC_MAP_NPC::npc, int(npc->npc)) : nullptr;
    if (!place) return;
    CloseLists();
    if (dungeon == lair) return CQuestObj::Quest_MoveTo({.scene = 187, .tile = {71, 68}});
    CQuestObj::Quest_MoveTo(
        {.scene = npc->scene, .tile = {place->x, place->y}, .name = npc->npc > 0 ? std::string(npc->name) : ""});
}
