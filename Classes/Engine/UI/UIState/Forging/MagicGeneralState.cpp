#include "MagicGeneralState.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "ForgingPage.h"
#include "Game/GameModule/ModActive.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Trade/StallData.h"

namespace {

constexpr int kRelic = 113; // a kind that is good for nothing else: it always goes
constexpr Numbered kJobs{"Button_Job", 1, 3}, kLevels{"Button_Level", 1, 6};
constexpr Numbered kRows{"Row"}, kCells{"Button_Goods_", 1, 6};
constexpr struct {
    int from; // up to where the next one begins
    const char* name;
} kBoxes[] = {{INT_MIN, "45级以下"}, {45, "45级"}, {50, "50级"}, {55, "55级"}, {60, "60级"}, {70, "70级"}};

int BoxOf(const CObject_Item& piece)
{
    const int level = piece.GetNeedLevel();
    return int(std::ranges::count_if(kBoxes, [level](const auto& box) { return level >= box.from; })) - 1;
}

bool IsRelic(const CObject_Item& item) { return item.GetType() == kRelic; }

// What was strengthened often or reborn is never taken back.
bool CanGo(const CObject_Item& item)
{
    constexpr int mostStrength = 5;
    if (item.GetIsInput() <= 0 || WhereOffered(item.id)) return false;
    return IsRelic(item) || (IsEquipProp(item.GetType()) && item.level <= mostStrength && item.circle <= 0);
}

std::vector<CObject_Item*> Recyclable()
{
    std::vector<CObject_Item*> items = ItemsOf(BAG_Main);
    std::erase_if(items, [](const CObject_Item* item) { return !CanGo(*item); });
    return items;
}

bool Holds(const std::vector<int64_t>& pieces, int64_t id) { return std::ranges::count(pieces, id) > 0; }

} // namespace

void CMagicGeneralState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMagicGeneralState::OnShow},
        {UIEvent::UpdateItem, &CMagicGeneralState::OnItems},
        {CMD_EquipOptypeResult, &CMagicGeneralState::OnResult},
        {kJobs, UI_CLICK, &CMagicGeneralState::OnJob},
        {kLevels, UI_CLICK, &CMagicGeneralState::OnLevel},
        {"Pic_GeneralBag", UI_CLICK, &CMagicGeneralState::OnPiece, 0},
        {"Pic_MyBag", UI_CLICK, &CMagicGeneralState::OnPiece, 1},
        {"Button_GetNormalAward", UI_CLICK, &CMagicGeneralState::OnTake},
        {"Button_Look", UI_CLICK, &CMagicGeneralState::OnLook},
        {"Button_Warehouse", UI_CLICK, WND_TreasureHouseState},
    });
}

void CMagicGeneralState::OnShow()
{
    m_Jobs.fill(true);
    m_Levels = {true};
    m_Kept.clear();
    m_Handed.clear();
    Draw();
}

void CMagicGeneralState::OnJob(int job)
{
    bool& ticked = m_Jobs[size_t(job - 1)];
    ticked = !ticked;
    Draw();
}

void CMagicGeneralState::OnLevel(int box)
{
    bool& ticked = m_Levels[size_t(box - 1)];
    ticked = !ticked;
    Draw();
}

bool CMagicGeneralState::IsOfJob(const CObject_Item& piece) const
{
    const bool* ticked = At(m_Jobs, piece.GetNeedJob() - 1);
    return !ticked || *ticked;
}

int CMagicGeneralState::CountOf(int box) const
{
    return int(std::ranges::count_if(Recyclable(), [&](const CObject_Item* piece) {
        return IsRelic(*piece) || (IsOfJob(*piece) && BoxOf(*piece) == box);
    }));
}

std::vector<int64_t> CMagicGeneralState::Going() const
{
    constexpr size_t most = 99; // at once
    std::vector<int64_t> going;
    for (const CObject_Item* piece : Recyclable()) {
        const bool wanted = IsRelic(*piece) || (IsOfJob(*piece) && m_Levels[size_t(BoxOf(*piece))]);
        if (wanted && !m_Kept.contains(piece->id) && going.size() < most) going.push_back(piece->id);
    }
    return going;
}

// What he finds meanwhile doesn't slip in below his finger: it is listed with his next choice, or once all has gone.
void CMagicGeneralState::OnItems()
{
    const auto isThere = [](int64_t id) { return FindItem(id) != nullptr; };
    if (!m_Handed.empty() && std::ranges::none_of(m_Handed, isThere)) {
        m_Handed.clear();
        return Draw();
    }
    std::vector<int64_t> going = Going();
    std::erase_if(going, [this](int64_t id) { return !Holds(m_Going, id); });
    Draw(std::move(going));
}

void CMagicGeneralState::Draw(std::vector<int64_t> going)
{
    LogMissingItems();
    Unmark();
    for (int job = 1; job <= kJobs.last; ++job) Ctrl(kJobs[job]).Checked(m_Jobs[size_t(job - 1)]);
    for (int box = 0; box < kLevels.last; ++box) {
        const CtrlRef button = Ctrl(kLevels[box + 1]);
        button.Checked(m_Levels[size_t(box)]);
        button["Text_infor"].Text(kBoxes[box].name + ("({002" + tostring(CountOf(box))) + "})");
    }
    m_Going = std::move(going);
    m_Staying.clear();
    for (const CObject_Item* piece : Recyclable())
        if (m_Kept.contains(piece->id)) m_Staying.push_back(piece->id);
    for (const auto& [list, ids] : {std::pair("Pic_GeneralBag", &m_Going), std::pair("Pic_MyBag", &m_Staying)})
        for (auto [cell, id] : Ctrl(list).Fill(*ids, kRows, kCells)) ShowItem(cell, LookOf(FindItem(id)));
    Ctrl("Text_Count").Caption(int64_t(m_Going.size()));
}

void CMagicGeneralState::OnPiece(const Tap& tap, int stays)
{
    const int64_t* id = At(stays ? m_Staying : m_Going, tap.index);
    const CObject_Item* piece = id ? FindItem(*id) : nullptr;
    if (!piece) return;
    Mark(tap);
    ShowItemTip(tap.at, StoryOf(piece),
                {{stays ? BTN_Move : BTN_TakeOut, [this, id = *id, stays] { Keep(id, !stays); }}});
}

void CMagicGeneralState::Keep(int64_t piece, bool stays)
{
    if (stays)
        m_Kept.insert(piece);
    else
        m_Kept.erase(piece);
    Draw();
}

int CMagicGeneralState::GetQuestGoodsUIPos(int tid) const
{
    const CObject_Item* item = CheckTheItemByTID(tid);
    const auto found = item ? std::ranges::find(m_Staying, item->id) : m_Staying.end();
    return found == m_Staying.end() ? -1 : int(found - m_Staying.begin()) + 1;
}

// Only what he has seen, and what still may go.
std::vector<int64_t> CMagicGeneralState::TakeGoing() const
{
    std::vector<int64_t> going = Going();
    std::erase_if(going, [this](int64_t id) { return !Holds(m_Going, id); });
    if (going.empty()) Notice(NOTICE_Incomplete);
    return going;
}

void CMagicGeneralState::OnTake()
{
    m_Handed = TakeGoing();
    if (ModActive()->Request_ZhuMoJieZhen(AWARD_Normal, m_Handed) > 0) m_Taken.Await();
}

void CMagicGeneralState::GetAward(AWARD award) { ModActive()->Request_ZhuMoJieZhen(award, TakeGoing()); }

void CMagicGeneralState::Break() { ModActive()->Request_BreakGeneralEquip(TakeGoing()); }

void CMagicGeneralState::OnLook(const Tap& tap)
{
    constexpr int awards = 17;
    ShowTips(tap.at, GetDescriptionString(awards));
}

void CMagicGeneralState::OnResult()
{
    constexpr int done = 1;
    ShowForgingResult(*this, done);
    Draw();
}
