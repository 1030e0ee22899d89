#include "ForgingMove.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/Records/Forging.h"
#include "Engine/Base/Records/SpecialItem.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/AskAgain.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/ModItem.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/KnownItems.h"
#include "MaterialShop.h"

namespace {

constexpr NOTICE kWrongKind{179};
constexpr const char* kCells[] = {"Process_Grid_Equip", "Process_Grid_SubEquip"};

const ForgingData::Material* MaterialOf(const ForgingData& price) // the last one
{
    const ForgingData::Material* found = nullptr;
    for (const auto& row : price.materials)
        if (Counts(row, PRICE_Item)) found = &row;
    return found;
}

std::string Told(const char* what, int64_t amount) { return amount > 0 ? what + tostring(amount) : ""; }

} // namespace

void CTransferPage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateItem, &CTransferPage::OnItems},
        {CMD_EquipOptypeResult, &CTransferPage::DrawStart},
        {CMD_GetMaterialsNotice, &CTransferPage::DrawStart},
        {Every(1000), &CTransferPage::DrawStart}, // an answer may never have come
        {kCells[Receiver], UI_CLICK, &CTransferPage::OnSlot, Receiver},
        {kCells[Giver], UI_CLICK, &CTransferPage::OnSlot, Giver},
        {"Process_Grid_Result", UI_CLICK, &CTransferPage::OnResult},
        {"Process_Grid_Stuff", UI_CLICK, &CTransferPage::OnMaterial},
        {"Button_Move", UI_CLICK, &CTransferPage::OnStart},
        {"Button_Clear", UI_CLICK, &CTransferPage::OnStart},
        {"Button_Replace", UI_CLICK, &CTransferPage::OnStart},
    });
}

bool CTransferPage::TakesIngots() const { return MakeOf(m_Work.operation).takesIngots; }

void CTransferPage::Draw()
{
    Ctrl("Text_Warning").Caption(GetDescriptionString(MakeOf(m_Work.operation).warns));
    m_Pieces = {};
    AskPrice();
}

const CObject_Item* CTransferPage::Piece(SLOT slot) const { return FindItem(m_Pieces[slot]); }

// A piece that lay here has gone, or is another one now: he begins anew. After a lost line it may only be still to
// come.
void CTransferPage::OnItems()
{
    const bool gone = std::ranges::any_of(m_Pieces, [](int64_t id) { return id != 0 && !FindItem(id); });
    if ((gone && !IsToldAnew()) || IsTooLate()) m_Pieces = {};
    Refresh();
}

void CTransferPage::DrawWork()
{
    for (const SLOT slot : {Receiver, Giver}) ShowItem(Ctrl(kCells[slot]), LookOf(Piece(slot)));
    DrawResult();
    DrawMaterial();
    DrawCosts();
    DrawStart();
}

void CTransferPage::DrawStart() const
{
    for (const char* button : {"Button_Move", "Button_Clear", "Button_Replace"}) Ctrl(button).Enabled(!IsAwaited());
}

void CTransferPage::OnStart()
{
    if (!IsAwaited()) Start();
    DrawStart();
}

void CTransferPage::DrawMaterial() const
{
    const auto* row = MaterialOf(Price());
    ShowMaterial(Ctrl("Process_Grid_Stuff"), row ? row->item : 0, row ? NeedOf(*row) : ForgingNeed());
    Ctrl("Text_Need_Stuff").Caption(row ? "需要" + tostring(row->count) + "个" : "");
}

void CTransferPage::DrawCosts() const
{
    std::vector<ForgingNeed> needs;
    for (const auto& row : Price().materials)
        if (Counts(row, PRICE_Item)) needs.push_back(NeedOf(row));
    Cost("Static_Need_Coin").Caption(Told("需要金币：", SumOf(Price(), PRICE_Coins)));
    TellIngots(Told("需要元宝：", Ingots() ? IngotsFor(needs) : 0));
}

void CTransferPage::OnSlot(const Tap& tap, SLOT slot)
{
    const CObject_Item* piece = Piece(slot);
    if (!piece) return Pick(slot);
    m_Window.Mark(tap);
    ShowItemTip(tap.at, StoryOf(piece),
                {{BTN_ChangeEquip, [this, slot] { Pick(slot); }}, {BTN_Unequip, [this, slot] { PutIn(slot, 0); }}});
}

void CTransferPage::PutIn(SLOT slot, int64_t piece)
{
    m_Pieces[slot] = piece;
    m_Filled = slot;
    Refresh();
}

void CTransferPage::Pick(SLOT slot)
{
    PickItem({.purpose = PurposeOf(slot), .than = m_Pieces[slot == Receiver ? Giver : Receiver]},
             [this, slot, make = m_Work.operation](int64_t piece) {
                 if (IsOpen() && m_Work.operation == make) PutIn(slot, piece);
             });
}

void CTransferPage::OnResult(const Tap& tap)
{
    m_Window.Mark(tap);
    ShowItemTip(tap.at, Preview());
}

// ---- From one to the other

PICK CMovePage::PurposeOf(SLOT slot) const
{
    const bool to = slot == Receiver;
    switch (m_Work.operation) {
    case MAKE_MoveFashion:
        return to ? PICK_FashionTo : PICK_FashionFrom;
    case MAKE_MoveFootprint:
        return to ? PICK_FootprintTo : PICK_FootprintFrom;
    case MAKE_MoveSpecial:
        return to ? PICK_SpecialTo : PICK_SpecialFrom;
    case MAKE_MoveStrength:
        return to ? PICK_StrengthTo : PICK_StrengthFrom;
    default:
        return PICK_Phantom;
    }
}

PriceOf CMovePage::Chosen() const
{
    const int make = m_Work.operation;
    if (!HasBoth() || make == MAKE_MoveFootprint || make == MAKE_ReplacePhantom) return {};
    if (make == MAKE_MoveSpecial) return {{{0, Piece(Before())->id}}, MakeOf(make).code};
    return {{{0, Piece(Receiver)->id}, {0, Piece(Giver)->id}}, MakeOf(make).code};
}

void CMovePage::DrawResult()
{
    const int make = m_Work.operation;
    const CObject_Item* receiver = HasBoth() ? Piece(Receiver) : nullptr;
    ItemLook look = LookOf(receiver);
    if (make == MAKE_MoveFashion) {
        look = LookOf(Price().chance); // the template that it becomes
        if (receiver) look.circle = receiver->circle;
    }
    ShowItem(Ctrl("Process_Grid_Result"), look);
    const bool shows = make != MAKE_MoveFootprint && make != MAKE_ReplacePhantom;
    for (const char* name : {"Process_Grid_Result", "Pic_Result"}) Ctrl(name).Visible(shows);
    for (const char* name : {"Process_Grid_Stuff", "Pic_Stuff", "Text_Need_Stuff"})
        Ctrl(name).Visible(shows && make != MAKE_MoveStrength);
}

// Strength has its price in ingots; phantom weapons have a fixed one.
void CMovePage::DrawCosts() const
{
    constexpr int64_t ofPhantoms = 10'000;
    CTransferPage::DrawCosts();
    if (m_Work.operation == MAKE_ReplacePhantom) Cost("Static_Need_Coin").Caption(Told("需要金币：", ofPhantoms));
    if (m_Work.operation != MAKE_MoveStrength) return;
    const auto* row = MaterialOf(Price());
    Cost("Static_Need_Gold").Caption(Told("需要元宝：", (row ? row->price : 0) + SumOf(Price(), PRICE_Ingots)));
}

ItemStory CMovePage::Preview() const
{
    if (!HasBoth()) return {};
    const CObject_Item &to = *Piece(Receiver), &from = *Piece(Giver);
    switch (m_Work.operation) {
    case MAKE_MoveFashion:
        return StoryOf(Price().chance, {.strength = to.level, .circle = to.circle, .found = LinesOf(to)});
    case MAKE_MoveSpecial:
        return StoryOf(&to, {.special = ItemLine(from.special)});
    case MAKE_MoveStrength:
        return StoryOf(&to, {.strength = from.level, .found = LinesOf(from)});
    default:
        return {};
    }
}

bool CMovePage::IsTooLate() const
{
    return m_Work.operation == MAKE_MoveStrength && HasBoth() && Piece(Receiver)->level > Piece(Giver)->level;
}

// The question holds what it is about: its "yes" needs no window.
void CMovePage::Start()
{
    if (!HasBoth()) return Notice(NOTICE_Incomplete);
    const auto& [make, code, takesIngots, warns, asks] = MakeOf(m_Work.operation);
    const int64_t to = Piece(Receiver)->id, from = Piece(Giver)->id;
    if (asks == 0) return Order({{0, to}, {0, from}}, code, {0, kPayMode});
    const std::string question = FormatClientString(GetDescriptionString(asks), {Piece(Giver)->GetName()});
    ::Ask(BOX_Destroys, {question}, {code, to, from, Ingots()}, from);
}

// ---- What is special about a piece goes

PriceOf CClearPage::Chosen() const
{
    return Piece(Receiver) ? PriceOf{{{0, Piece(Receiver)->id}}, MakeOf(MAKE_ClearSpecial).code} : PriceOf();
}

void CClearPage::DrawResult() { ShowItem(Ctrl("Process_Grid_Result"), LookOf(Piece(Receiver))); }

ItemStory CClearPage::Preview() const { return StoryOf(Piece(Receiver), {.special = ItemLine()}); }

void CClearPage::Start()
{
    if (!Piece(Receiver)) return Notice(NOTICE_Incomplete);
    Order({{0, Piece(Receiver)->id}}, MakeOf(MAKE_ClearSpecial).code, {Ingots(), kPayMode});
}

// ---- Soul stones

void CExchangePage::registerAllCallFunc()
{
    Bind({
        {UIEvent::UpdateItem, &CExchangePage::Refresh},
        {"Process_Grid_Stuff", UI_CLICK, &CExchangePage::OnStone},
        {"Process_Grid_Result", UI_CLICK, &CExchangePage::OnOther},
        {"Button_Replace", UI_CLICK, &CExchangePage::OnStart},
        {CMD_EquipOptypeResult, &CExchangePage::DrawStart},
        {Every(1000), &CExchangePage::DrawStart}, // an answer may never have come
    });
}

void CExchangePage::Draw() { PutIn(0); }

int CExchangePage::Owned() const
{
    const CObject_Item* stone = FindItem(m_nStone);
    return stone ? CObject_Bag::GetStoneBagItemNumber(stone->tid) : 0;
}

// What it can become is told by a name: the first half is its family's.
void CExchangePage::PutIn(int64_t id)
{
    constexpr NOTICE tooLow{180};
    constexpr int lastKind = 3, leastLevel = 3;
    const CObject_Item* item = FindItem(id);
    const auto* stone = item ? Row<_DBC_HUNSHI>(item->tid) : nullptr;
    if (stone && (stone->kind < 1 || stone->kind > lastKind)) return Notice(kWrongKind);
    if (stone && stone->level < leastLevel) return Notice(tooLow);
    m_nStone = stone ? id : 0;
    m_What.Clear();
    int first = 0;
    for (const auto& row : Rows<_DBC_EQUIP_FORGING_TARGET>()) {
        if (!stone || row.make != MAKE_ReplaceStone || row.open == 0 || row.group != stone->kind) continue;
        const std::string name = std::string(stone->family) + std::string(row.name);
        const auto* other = First<_DBC_HUNSHI>(&_DBC_HUNSHI::name, name);
        if (!other || other == stone) continue;
        m_What.Add(name, other->id);
        if (first == 0) first = other->id;
    }
    m_nMost = std::max(Owned(), 1);
    m_Count.StartAt(m_nMost, 0, m_nMost);
    m_What.Choose(first);
    Refresh();
}

void CExchangePage::DrawWork()
{
    const CObject_Item* item = FindItem(m_nStone);
    if (m_nStone > 0 && !item) return IsToldAnew() ? void() : PutIn(0);
    ShowItem(Ctrl("Process_Grid_Stuff"), LookOf(item ? item->tid : 0, Owned()));
    ShowItem(Ctrl("Process_Grid_Result"), LookOf(m_What.Value()));
    const int most = std::max(Owned(), 1);
    if (std::exchange(m_nMost, most) != most) m_Count.StartAt(std::min(m_Count.Value(), most), 0, most);
    DrawCosts();
    DrawStart();
}

void CExchangePage::DrawStart() const { Ctrl("Button_Replace").Enabled(!IsAwaited()); }

void CExchangePage::OnStart()
{
    Start();
    DrawStart();
}

void CExchangePage::DrawCosts() const
{
    const CObject_Item* item = FindItem(m_nStone);
    const auto* stone = item ? Row<_DBC_HUNSHI>(item->tid) : nullptr;
    Cost("Static_Need_Coin").Caption(Told("需要金币：", stone ? int64_t(stone->price) : 0));
    TellIngots("");
}

void CExchangePage::OnStone(const Tap& tap)
{
    const CObject_Item* item = FindItem(m_nStone);
    if (!item) return Pick();
    m_Window.Mark(tap);
    ShowItemTip(tap.at, StoryOf(item->tid),
                {{BTN_ChangeEquip, [this] { Pick(); }}, {BTN_Unequip, [this] { PutIn(0); }}});
}

void CExchangePage::Pick()
{
    PickItem({PICK_SoulStone}, [this](int64_t stone) {
        if (IsOpen()) PutIn(stone);
    });
}

void CExchangePage::Start()
{
    constexpr NOTICE notSoMany{181};
    const int count = m_Count.Shown(), becomes = m_What.Value();
    if (count < 1) return Notice(NOTICE_HowMany);
    if (count > Owned()) return Notice(notSoMany);
    if (becomes == 0) return Notice(kWrongKind);
    Order({{0, m_nStone}}, MakeOf(MAKE_ReplaceStone).code, {becomes, count});
}
