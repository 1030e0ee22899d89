/*
 * Turns a name with a placeholder into the name of a real control at the moment a guide step needs
 * it. getCtrl cuts the name apart, looks its key up in a table, and lets the function found there
 * work out an index from what the bag, the stones or the dialogue hold now. The result isn't kept,
 * so a later call may give another control for the same name.
 */
#include "GuidePlaces.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Activity/DailyEntries.h"
#include "Engine/UI/UIState/Activity/DailyState.h"
#include "Engine/UI/UIState/Bag/BagState.h"
#include "Engine/UI/UIState/Forging/MagicGeneralState.h"
#include "Engine/UI/UIState/Screen/AwardFunctionState.h"
#include "Engine/UI/UIState/Screen/MainButtons.h"
#include "Engine/UI/UIState/Skill/SkillState.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/Quest/NpcDialogue.h"

namespace {

constexpr int kAnswersInRow = 2, kStonesInRow = 4;

// A negative result for a missing quest becomes 0, the first answer.
int AnswerToQuest() { return std::max(RoleData<NpcDialogue>().talk.FindQuest(NGuideMgr()->m_QuestID), 0); }

// A stone that isn't there gives 0 as well, the same as the first one.
int FindStone(int tid)
{
    const auto stones = SoulStones();
    const auto found = std::ranges::find(stones, tid, &CObject_Item::tid);
    return found == stones.end() ? 0 : int(found - stones.begin());
}

// Only the first rows are in view.
int RowOfStone(int tid)
{
    constexpr int last = 4;
    // Place 19 gives row 4, the last allowed; place 20 would give row 5 and falls back to 0.
    const int row = FindStone(tid) / kStonesInRow;
    return row > last ? 0 : row;
}

constexpr struct {
    std::string_view key, prefix; // empty: the one in the path
    int (*find)(int number);
} kPlaces[] = {
    {"@OpenSystemID", "", CMainButtons::GetMainButtonIndex},
    {"@AwardFunctionID", "", [](int function) { return AwardFunctionState()->GetAwardButtonIndex(function); }},
    {"@SkillID", "", [](int skill) { return SkillState()->GetSkillIndex(skill); }},
    {"@OpenActivityFightID", "", [](int entry) { return CDailyState::GetIndex(DAILY_Events, entry); }},
    {"@QuestItemID", "", [](int tid) { return MagicGeneralState()->GetQuestGoodsUIPos(tid); }},
    {"@BagItemID", "", [](int tid) { return BagState()->GetUIPosByItemID(tid); }},
    {"@HasEquip", "", [](int) { return GetHasEquipUIPos(); }},
    {"@StoneStoreRow", "cell", RowOfStone},
    {"@StoneStoreCol", "Stone_Grid_", [](int tid) { return FindStone(tid) % kStonesInRow; }},
    {"@ParamQuestIDRow", "", [](int) { return AnswerToQuest() / kAnswersInRow; }},
    {"@ParamQuestIDCol", "pic_Task", [](int) { return AnswerToQuest() % kAnswersInRow + 1; }},
};

constexpr std::string_view kNoControl[] = {"@OnShow", "@FindMonster", "@TooltipsOnShow", "@Pos", "@ShowState"};

} // namespace

// "<INT:…>" takes the step's value, "<…:@StoneStoreRow,2001>" has one of its own.
std::string getCtrl(const NoobGuideStep& step, std::string_view name, GUIDE_NAME use)
{
    // Without '<' the search for ':' begins at the end of the name and finds nothing, so a plain
    // name comes back unchanged.
    const size_t open = name.find('<'), colon = name.find(':', std::min(open, name.size()));
    if (colon == name.npos) return std::string(name);
    const std::string_view kind = name.substr(open + 1, colon - open - 1);
    // The last character, the closing '>', is cut off; an empty text stays empty instead of
    // wrapping below zero.
    const std::string_view text = name.substr(colon + 1), key = text.substr(0, std::max<size_t>(text.size(), 1) - 1);
    if (std::ranges::count(kNoControl, key)) return std::string(key);
    const size_t comma = key.find(',');
    const auto* place = std::ranges::find(kPlaces, key.substr(0, comma), [](auto& row) { return row.key; });
    // An unknown GETPOS key is kept for showing. For matching it becomes empty, which no touch can
    // fit.
    if (place == std::end(kPlaces)) return kind == "GETPOS" && use == NAME_ToShow ? std::string(key) : "";
    // A number after the comma wins over the step's value. With neither, the function gets -1.
    const int number = comma != key.npos ? ToInt(key.substr(comma + 1)) : kind == "INT" ? ToInt(step.event->value) : -1;
    // A stone at place 6 gives "cell1" for its row and "Stone_Grid_2" for its column; an item in
    // cell 7 makes "Grid_7" of "Grid_<INT:@BagItemID>".
    return std::string(place->prefix.empty() ? name.substr(0, open) : place->prefix) + tostring(place->find(number));
}
