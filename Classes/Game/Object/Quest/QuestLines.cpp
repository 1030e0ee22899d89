#include "QuestLines.h"

#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Quest.h"
#include "Engine/Base/Records/Scene.h"
#include "Engine/Base/Records/Tower.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/RoleData.h"

namespace {

using Target = CQuestObj::_Target;

constexpr int kFirst[] = {CQuestObj::Main, 1, 3}, kOthers = std::size(kFirst);
int RankOf(int type) { return int(std::ranges::find(kFirst, type) - kFirst); }

std::string SceneName(int scene)
{
    const auto* row = Row<_DBC_SCENE_CITY>(scene);
    return row ? std::string(row->name) : "";
}

std::string MonsterName(int monster)
{
    const auto* row = Row<_DBC_MONSTER_TEMPLATE>(monster);
    return row ? std::string(row->name) : "";
}

std::string TypeName(int type)
{
    const auto* row = GetQuestType(type);
    return row ? std::string(row->target) : "每日任务";
}

std::string FloorName(int scene) // of the tower
{
    for (const auto& floor : Rows<_DBC_PATA>())
        if (floor.scene == scene) return std::string(floor.name);
    return "";
}

// Whom or what he looks for.
std::string Sought(const Target& target)
{
    if (target.kind == Target::Hunt) return target.name.empty() ? MonsterName(target.id) : target.name;
    if (target.kind == Target::Collect && target.id > 0) return CObject_Item::GetItemName(target.id);
    return target.name;
}

// Some formats are numbers of notices: "101/102".
std::string NoticeOf(std::string_view numbers, int which, Values values)
{
    const auto all = ZRU_ConvertStringToVector(numbers, "/");
    return which >= 0 && size_t(which) < all.size() ? GetClientNotice(NOTICE(ToInt(all[size_t(which)])), values) : "";
}

std::string Filled(std::string_view format, const std::string& name, Values values)
{
    return name.empty() ? "" : FormatClientString(format, values);
}

// A text of one letter is the server's for none.
bool IsTold(const std::string& text) { return text.size() > 1; }

// "击败狼(0/10)"
std::string NamedTarget(const Target& target)
{
    const auto* row = GetQuestTargetFormat(target.kind);
    if (!row || (target.kind != Target::Hunt && target.kind != Target::Collect) || target.name.empty()) return "";
    return FormatClientString(row->log, {target.name}) + "(" + tostring(target.count) + "/" + tostring(target.needed) +
           ")";
}

} // namespace

std::string GetQuestTypeName(int type)
{
    const auto* row = GetQuestType(type);
    return row ? std::string(row->name) : "其它";
}

std::vector<const CQuestObj*> GetTrackedQuests()
{
    const auto& [held, acceptable] = RoleData<CQuestObj::SLists>();
    std::vector<const CQuestObj*> quests;
    const auto addHeld = [&](int rank, bool done) {
        for (const CQuestObj& quest : held)
            if (RankOf(quest.m_nType) == rank && quest.CanFinish() == done) quests.push_back(&quest);
    };
    const auto addAcceptable = [&](int rank) {
        for (const CQuestObj& quest : acceptable) {
            if (RankOf(quest.m_nType) != rank || CQuestObj::GetQuest(quest.m_nID)) continue;
            quests.push_back(&quest);
            if (rank != kOthers) return;
        }
    };
    addHeld(0, true);
    addHeld(0, false);
    addAcceptable(0);
    for (const bool done : {true, false})
        for (int rank = 1; rank <= kOthers; ++rank) addHeld(rank, done);
    for (int rank = 1; rank <= kOthers; ++rank) addAcceptable(rank);
    return quests;
}

const CQuestObj* GetCurrentQuest()
{
    const auto& lists = RoleData<CQuestObj::SLists>();
    const CQuestObj* first = nullptr;
    for (const auto* list : {&lists.held, &lists.acceptable})
        for (const CQuestObj& quest : *list)
            if (!first || RankOf(quest.m_nType) < RankOf(first->m_nType)) first = &quest;
    return first;
}

std::string GetQuestDescription(const CQuestObj& quest, QUEST_TEXT form)
{
    const Target& target = quest.m_Target;
    const auto* row = GetQuestTargetFormat(target.kind);
    const std::string other = form == TEXT_Log && IsTold(target.text) ? target.text : "";
    if (!row) return other;
    const std::string_view log = row->log;
    switch (target.kind) {
    case Target::Hunt:
    case Target::Collect:
    case Target::Meet: {
        const std::string name = Sought(target);
        return Filled(form == TEXT_Tracker ? row->tracker : row->log, name, {name});
    }
    case Target::ReachLevel:
        return FormatClientString(log, {target.needed});
    case Target::HuntLevel: {
        const std::string scene = SceneName(target.scene);
        if (scene.empty()) return "";
        return target.id > 0 ? NoticeOf(log, 0, {scene, target.id}) : NoticeOf(log, 1, {scene});
    }
    case Target::DoQuests:
        return FormatClientString(log, {TypeName(target.id), target.needed});
    case Target::Gather: {
        const std::string scene = SceneName(target.id);
        return Filled(log, scene, {scene});
    }
    case Target::Forge:
        return NoticeOf(log, target.id - 1, {target.needed});
    case Target::Tower:
        return FormatClientString(log, {FloorName(target.id)});
    case Target::Ride:
        return FormatClientString(log, {GetRideStep(target.needed), GetRideStar(target.needed)});
    default:
        return other.empty() && form == TEXT_Log ? quest.m_Content : other;
    }
}

std::string GetQuestTargetNum(const CQuestObj& quest)
{
    constexpr int kColour = 7;
    const Target& target = quest.m_Target;
    if (target.count < 0 || target.needed <= 0) return "";
    return Coloured(kColour, "(" + tostring(target.count) + "/" + tostring(target.needed) + ")");
}

std::string GetQuestDetailDesc(const CQuestObj& quest)
{
    constexpr int kPlace = 14, kAnswer = 9; // colours
    constexpr int kRoom = 42;               // two lines of the tracker, with the number
    const auto& [key, scene, tile, place, name] = quest.m_Finisher;
    if (!quest.CanFinish() || place.empty() || name.empty())
        return ShortText(GetQuestDescription(quest, TEXT_Log), kRoom) + GetQuestTargetNum(quest);
    const std::string where = SceneName(scene);
    return (where.empty() ? "" : Coloured(2, "地点:") + Coloured(kPlace, where) + "\\n") + Coloured(kAnswer, "回复:") +
           "[007" + name + "]";
}

std::string GetQuestObjective(const CQuestObj& quest)
{
    const Target& target = quest.m_Target;
    const auto& [key, scene, tile, place, name] = quest.m_Finisher;
    std::string text = GetQuestDescription(quest, TEXT_Log);
    if (text.empty()) text = target.text.empty() ? quest.m_Content : target.text;
    if (quest.CanFinish() && !place.empty() && !name.empty()) text += " (去" + place + "找" + name + ")";
    if (target.needed > 0) text += " (目标：" + tostring(target.count) + "/" + tostring(target.needed) + ")";
    const std::string where = SceneName(target.scene);
    return where.empty() ? text : text + ",目标场景：" + where;
}

std::string ShowCanAcceptQuestTarget(const CQuestObj& quest)
{
    const Target& target = quest.m_Target;
    return IsTold(target.text) ? target.text : IsTold(target.name) ? NamedTarget(target) : "";
}

std::string GetQuestTargetDesc(const CQuestObj& offered)
{
    if (const CQuestObj* held = CQuestObj::GetQuest(offered.m_nID)) return GetQuestDescription(*held, TEXT_Log);
    switch (offered.m_Target.kind) {
    case Target::DoQuests:
    case Target::Gather:
    case Target::Forge:
        return GetQuestDescription(offered, TEXT_Log);
    default:
        return NamedTarget(offered.m_Target);
    }
}
