#include "BagCells.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Bag.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIObject.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Screen/MainState.h"
#include "Engine/UI/UIStates.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Bag/ItemMarks.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/ItemLink.h"
#include "Game/Object/Item/ItemRules.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Reward/OnlineTime.h"
#include "Game/Object/Screen/HudData.h"
#include "Game/Object/Trade/ConsignMarket.h"
#include "ItemActions.h"

namespace {

constexpr Client_GlobalParamID kCellsOfPage{2}, kPriceOfCell{3}, kOpenCells{4}; // open from the beginning
constexpr BOX kBuysCells{20007};
constexpr int kBetter = 11006, kWorse = 11007; // pictures

// Seconds in the game, for the nth cell of the bag; null when it has to be bought.
const _DBC_TIME_OPEN_BAG_GRID* OpensAt(int n) { return Row<_DBC_TIME_OPEN_BAG_GRID>(n - GetParamByType(kOpenCells)); }

// Of two places the first one counts.
const CObject_Item* WornLike(const CObject_Item& item)
{
    constexpr int kinds = 15;
    const CObject_Bag* worn = CObject_Bag::FindBag(BAG_Equipment);
    const int kind = item.GetType();
    return worn && kind >= 1 && kind <= kinds ? worn->GetItemByUIPos(CObject_Bag::GetEquipBagUIPosByType(kind, 0))
                                              : nullptr;
}

void DrawCell(const CtrlRef& cell, const CObject_Item* item, bool locked)
{
    ShowBagCell(cell, item, locked);
    cell["Ani_New"].Play(item && RoleData<ItemMarks>().isNew.contains(item->id));
    int mark = 0;
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (row && IsEquipProp(row->type) && ForHero(row->job, row->sex)) { // else another sign stands there
        const CObject_Item* worn = WornLike(*item);
        const int score = worn ? worn->score : 0;
        mark = item->score > score ? kBetter : item->score < score ? kWorse : 0;
    }
    cell["Pic_Compare"].Pic(mark);
    cell["Pic_Compare"].Visible(mark != 0);
}

void PutOnWheel(int tid)
{
    CMainState::SetMode(HUD_Fight);
    Close(WND_AuctionState);
    ChooseForWheel({SkillBar::Item, tid});
}

std::vector<TipButton> ButtonsFor(const CObject_Item& item, const _DBC_ITEM_TEMPLATE& row)
{
    const int64_t id = item.id;
    const int tid = item.tid;
    const bool equipment = IsEquipProp(row.type);
    std::vector<TipButton> buttons;
    const auto offer = [&](bool fits, TIP_BUTTON button, std::function<void()> press) {
        if (fits) buttons.push_back({button, std::move(press)});
    };
    offer(row.usable != 0 && ForHero(row.job, row.sex), BTN_Use, [id] { UseItem(id); });
    OfferPreview(buttons, tid);
    const bool isWornOut = equipment && item.durability < item.maxDurability && row.batch == 0;
    if (item.count > 1 && !isWornOut) {
        offer(row.noSplit == 0, BTN_Split, [id] { SplitItem(id); });
        for (const auto& batch : Rows<_DBC_BATCHUSE>())
            offer(batch.item == tid, BTN_BatchUse, [id] { Open(WND_BatchUse, id); });
    }
    offer(IsMedicaments(row.type) || IsUse(tid), BTN_ToSkillBar, [tid] { PutOnWheel(tid); });
    const std::string link = equipment || row.type == ITEM_MagicWeapon ? FormatEquip(&item) : FormatItem(tid);
    offer(!link.empty(), BTN_ShowInChat, [link] { ShowInChat(link); });
    offer(item.bound == 0 && row.noTrade == 0 && RoleData<ConsignMarket>().FreePlace() > 0, BTN_Sell,
          [id] { ConsignItem(id); });
    offer(row.noDrop == 0, BTN_Drop, [id] { DropItem(id); });
    return buttons;
}

} // namespace

std::vector<int64_t> ShownIn(BAG_TAB tab)
{
    constexpr int categories[] = {0, 0, 1, 3, 2, 4}; // of the templates
    std::vector<int64_t> ids;
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    for (int pos = 1; bag && pos <= bag->GetActiveNum(); ++pos) {
        const CObject_Item* item = bag->GetItemByUIPos(pos);
        const auto* row = item ? item->GetTemplate() : nullptr;
        if (tab == TAB_All)
            ids.push_back(row ? item->id : 0);
        else if (row && row->bag == categories[tab])
            ids.push_back(item->id);
    }
    return ids;
}

int CBagCells::OfPage() { return std::max(GetParamByType(kCellsOfPage), 0); }

void CBagCells::registerAllCallFunc()
{
    constexpr Numbered cells{"Bag_Grid_", 1, INT_MAX, "Button_Grid"};
    Bind({
        {cells, UI_CLICK, &CBagCells::OnCell},
        {cells, UI_DOUBLE_CLICK, &CBagCells::OnDoubleClick},
        {CMD_Active_PackBag, &CBagCells::OnBought},
        {Every(1000), &CBagCells::DrawCountdown},
    });
}

bool CBagCells::IsLocked(int cell) const
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    return !bag || m_nFirst + cell > bag->GetActiveNum();
}

void CBagCells::Draw(int tab, int page)
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    const int cells = OfPage();
    if (!bag || cells == 0) return;
    if (m_nAsked <= bag->GetActiveNum()) Unask(kBuysCells);
    m_nFirst = (page - 1) * cells;
    const std::vector<int64_t> ids = ShownIn(BAG_TAB(tab));
    m_Shown.assign(size_t(cells), 0);
    std::ranges::copy(ids | std::views::drop(m_nFirst) | std::views::take(cells), m_Shown.begin());
    for (auto [cell, id] : Ctrl().Fill(m_Shown, {"Bag_Grid_", 1, cells}))
        DrawCell(cell, id > 0 ? FindItem(id) : nullptr, IsLocked(cell.index + 1));
    Ctrl("Notice").Visible(page == 3 && bag->GetActiveNum() <= std::min(2 * cells, GetParamByType(kOpenCells)));
    DrawCountdown();
}

void CBagCells::DrawCountdown() const
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    const int next = bag ? bag->GetActiveNum() + 1 : 0, cell = next - m_nFirst;
    const auto* opens = OpensAt(next);
    if (!opens || opens->seconds <= 0 || !At(m_Shown, cell - 1)) return;
    constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;
    const int64_t left = std::max<int64_t>(opens->seconds - RoleData<OnlineTime>().Seconds(), 0);
    const CtrlRef shown = Ctrl(Numbered{"Bag_Grid_"}[cell]);
    shown["Static_CDTime"].Text(Coloured(2, TimeText(left, left < hour  ? "m分\\ns秒"
                                                           : left < day ? "h时\\nm分"
                                                                        : "d天\\nh时")));
    const float percent = 100 * float(left) / float(opens->seconds);
    shown["CD_GridActive"].Set<ATTR_PERCENTAGE>(percent);
    shown["CD_Move"].Set<ATTR_Y>(std::max(0.76f * percent, 10.0f));
    for (const char* part : {"CD_GridActive", "CD_Move", "Static_CDTime"}) shown[part].Visible(true);
    shown["Pic_Lock"].Visible(false);
}

void CBagCells::AskToOpen(int last)
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    if (!bag) return;
    if (m_Bought) return Notice(NOTICE_TooSoon); // they open already
    m_nAsked = last;
    const int count = last - bag->GetActiveNum();
    const auto* opens = OpensAt(last);
    const int64_t left = opens ? std::max<int64_t>(opens->seconds - RoleData<OnlineTime>().Seconds(), 0) : 0;
    Ask(kBuysCells, {GetParamByType(kPriceOfCell) * count, count, TimeText(left, "[d天][hh时][mm分]ss秒")},
        {count, last});
}

// Some may have opened meanwhile.
void CBagCells::Buy(int cells, int last)
{
    const CObject_Bag* bag = CObject_Bag::FindBag(BAG_Main);
    const int count = bag ? last - bag->GetActiveNum() : 0;
    if (count != cells) return count > 0 ? AskToOpen(last) : void();
    EventManager()->SetGameEvent(REQUEST_ActivePackBag, cells);
    m_Bought.Begin();
}

// The things stay in sight, if there is room.
stage::Vec CBagCells::Beside(stage::Vec at) const
{
    const CUIObject* bag = m_Window.Ctrl().Control();
    return bag ? stage::Vec{std::max(at.x, bag->toDesign({bag->size().w, 0}).x), at.y} : at;
}

void CBagCells::OnCell(const Tap& tap, int cell)
{
    m_Window.Mark(tap);
    if (IsLocked(cell)) return AskToOpen(m_nFirst + cell);
    const int64_t* id = At(m_Shown, cell - 1);
    const CObject_Item* item = id ? FindItem(*id) : nullptr;
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row) return CloseTips();
    const CObject_Item* worn = WornLike(*item);
    ShowItemTip(Beside(tap.at), StoryOf(item), ButtonsFor(*item, *row), worn ? StoryOf(worn) : ItemStory());
}

void CBagCells::OnDoubleClick(int cell)
{
    if (IsLocked(cell)) return AskToOpen(m_nFirst + cell);
    if (const int64_t* id = At(m_Shown, cell - 1); id && *id > 0) UseItem(*id);
}

int CBagCells::GetUIPosByItemID(int tid) const
{
    const auto found = std::ranges::find_if(m_Shown, [tid](int64_t id) {
        const CObject_Item* item = FindItem(id);
        return item && item->tid == tid;
    });
    return found == m_Shown.end() ? 1 : int(found - m_Shown.begin()) + 1;
}
