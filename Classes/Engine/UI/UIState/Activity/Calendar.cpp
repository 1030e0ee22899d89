#include "Calendar.h"

#include "Engine/Base/Records/Activity.h"
#include "Engine/Base/Records/Quality.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Screen/MainTips.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Activity/Activities.h"
#include "Game/Object/Activity/DungeonData.h"
#include "Game/Object/Guide/OpenSystems.h"
#include "Game/Object/RoleData.h"

namespace {

std::vector<CalendarEntry> Dungeons()
{
    std::vector<CalendarEntry> entries;
    const auto& told = RoleData<DungeonData>().times;
    for (const auto& row : Rows<_DBC_FU_BEN_CLIENT>()) {
        const auto* npc = Row<_DBC_FU_BEN_CLIENT_NPC>(row.id);
        if (row.listed != 1 || !npc) continue;
        const auto times = told.find(row.scene);
        entries.push_back({.id = row.id,
                           .name = row.name,
                           .award = row.award,
                           .level = tostring(int(row.circle)) + "转" + tostring(int(row.level)),
                           .time = "全天",
                           .state = times == told.end()
                                        ? "----"
                                        : tostring(times->second.first) + "/" + tostring(times->second.second),
                           .description = row.description,
                           .npc = npc->scene != -1 ? "#1" + tostring(int(npc->npc)) : "",
                           .canGo = true,
                           .hasPlace = npc->scene != -1});
    }
    return entries;
}

std::vector<CalendarEntry> Activities()
{
    constexpr int listed = 2;
    std::vector<std::pair<HOURS, const _DBC_ACTIVE*>> rows;
    for (const auto& row : Rows<_DBC_ACTIVE>())
        if (row.kind == listed) rows.emplace_back(HoursNow(row.start, row.end, LISTED_Calendar), &row);
    std::erase_if(rows, [](const auto& row) { return row.first == HOURS_None; });
    std::ranges::sort(rows); // else in the order of the table
    std::vector<CalendarEntry> entries;
    for (const auto& [hours, row] : rows)
        entries.push_back({.id = row->id,
                           .name = row->name,
                           .award = row->award,
                           .level = tostring(int(row->level)),
                           .time = row->time,
                           .state = Coloured(20, "进行中"),
                           .description = row->description,
                           .npc = row->scene != -1 && row->npc != "NULL" ? std::string(row->npc) : "",
                           .canGo = row->canGo == 1,
                           .hasPlace = row->scene != -1});
    return entries;
}

template <class Award> CalendarAward LookOfAny(const Award& award)
{
    if (award.award != 0 || award.equipLevel < 1) return {LookOfAward(award.award, award.item, 1)};
    const auto* level = GetEquipLevel(award.equipLevel);
    return level ? CalendarAward{{.icon = std::string(level->picture)}, level->description} : CalendarAward();
}

} // namespace

std::vector<CalendarEntry> EntriesOf(CALENDAR list) { return list == CALENDAR_Dungeons ? Dungeons() : Activities(); }

std::vector<CalendarAward> AwardsOf(CALENDAR list, int entry)
{
    std::vector<CalendarAward> awards;
    if (list == CALENDAR_Dungeons) {
        for (const auto& award : Rows<_DBC_FU_BEN_CLIENT_AWARDS>())
            if (award.dungeon == entry && ForHero(award.job, award.sex)) awards.push_back(LookOfAny(award));
    } else {
        for (const auto& award : Rows<_DBC_ACTIVE_AWARD>())
            if (award.activity == entry) awards.push_back(LookOfAny(award));
    }
    return awards;
}

bool OpenOwnWindow(int entry)
{
    constexpr int games[] = {73, 77, 78, 79}, purgatory = 74, tower = 75;
    constexpr NOTICE opensLater{19};
    if (std::ranges::count(games, entry)) Open(WND_AirPlane);
    if (entry == purgatory) OnPurgatory();
    if (entry == tower && RefusedUntilOpen(SYSTEM_Tower, 0, opensLater)) return false;
    if (entry == tower) OnHistory();
    return true;
}

void GoToEntry(CALENDAR list, int entry)
{
    if (list == CALENDAR_Dungeons) return GoToDungeon(entry);
    if (const auto* row = Row<_DBC_ACTIVE>(entry)) GoToActivity(*row, LISTED_Calendar);
}
