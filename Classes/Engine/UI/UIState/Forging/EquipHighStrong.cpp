#include "EquipHighStrong.h"

#include "ClientNet/Source/Requests.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIState/Bag/BagState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Game/Object/Bag/AutoItems.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Trade/StallData.h"

namespace {

constexpr Numbered kCells{"Bag_Grid_", 1, 30}, kGrids{"Static_StrongHighGrid&Bag_Grid_", 1, 30, "Button_Grid"};

} // namespace

const CEquipHighStrong::Card CEquipHighStrong::kCards[] = {{1032, 5}, {1064, 8}, {1031, 10},
                                                           {1150, 6}, {1151, 7}, {1152, 9}};

void CEquipHighStrong::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CEquipHighStrong::OnShow},
        {UIEvent::UpdateItem, &CEquipHighStrong::Draw},
        {kGrids, UI_CLICK, &CEquipHighStrong::OnPiece},
        {kGrids, UI_DOUBLE_CLICK, &CEquipHighStrong::OnDoubleTap},
        {"Button_Bag", UI_CLICK, &CEquipHighStrong::OnBag, BAG_Main},
        {"Button_Equip", UI_CLICK, &CEquipHighStrong::OnBag, BAG_Equipment},
        {"Process_Grid_Equip", UI_CLICK, &CEquipHighStrong::OnChosen},
        {"Process_Grid_Result", UI_CLICK, &CEquipHighStrong::OnResult},
        {"Button_Start", UI_CLICK, &CEquipHighStrong::OnStart},
    });
}

// Without a kind it is the first card that he has.
void CEquipHighStrong::OnShow(int kind)
{
    constexpr int namesFrom = 27000, numbersFrom = 27006; // pictures by strength
    if (const Card* card = At(kCards, kind - 1)) m_Card = *card;
    for (const Card& card : kCards)
        if (kind == 0 && m_Card.tid == 0 && CheckTheItemByTID(card.tid)) m_Card = card;
    m_nPiece = 0;
    const bool isKnown = m_Card.strength > 0;
    Ctrl("Static_nameblack").Pic(isKnown ? namesFrom + m_Card.strength : 0);
    for (const char* name : {"Static_AddNum", "Static_ResultNum"})
        Ctrl(name).Pic(isKnown ? numbersFrom + m_Card.strength : 0);
    OnBag(BAG_Equipment);
}

void CEquipHighStrong::OnBag(BAG_TYPE bag)
{
    m_Bag = bag;
    CUIState::Choose(bag == BAG_Equipment, {{"Button_Bag"}, {"Button_Equip"}});
    Unmark();
    Draw();
}

// Wings and phantom weapons grow another way.
bool CEquipHighStrong::Lifts(const CObject_Item* item) const
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    return row && row->strong == 1 && row->type != ITEM_Wings && row->type != ITEM_Phantom &&
           item->level < m_Card.strength;
}

void CEquipHighStrong::Draw()
{
    const auto before = std::exchange(m_Shown, {});
    for (const CObject_Item* item : ItemsOf(m_Bag))
        if (Lifts(item)) m_Shown.push_back(item->id);
    m_Shown.resize(size_t(kCells.Count()));
    if (m_Shown != before) Unmark(); // another piece lies in the marked cell
    for (auto [cell, id] : Ctrl("Static_StrongHighGrid").Fill(m_Shown, kCells)) {
        ItemLook look = LookOf(FindItem(id));
        look.insured = -1;
        ShowItem(cell, look);
    }
    const CObject_Item* piece = FindItem(m_nPiece);
    if (!Lifts(piece)) piece = nullptr;
    for (const char* name : {"Process_Grid_Equip", "Process_Grid_Result"}) ShowItem(Ctrl(name), LookOf(piece));
    Ctrl("Static_Nothing").Visible(!piece);
    Ctrl("Button_Start").Enabled(piece);
}

void CEquipHighStrong::OnPiece(const Tap& tap, int cell)
{
    const int64_t* id = At(m_Shown, cell - 1);
    const CObject_Item* item = id ? FindItem(*id) : nullptr;
    if (!item) return;
    Mark(tap);
    ShowItemTip(tap.at, StoryOf(item), {{BTN_Move, [this, id = *id] { Choose(id); }}});
}

void CEquipHighStrong::OnDoubleTap(int cell)
{
    const int64_t* id = At(m_Shown, cell - 1);
    if (id && *id > 0) Choose(*id);
}

void CEquipHighStrong::Choose(int64_t piece)
{
    m_nPiece = piece;
    Draw();
}

void CEquipHighStrong::OnChosen(const Tap& tap) { ShowItemTip(tap.at, StoryOf(FindItem(m_nPiece))); }

void CEquipHighStrong::OnResult(const Tap& tap)
{
    ShowItemTip(tap.at, StoryOf(FindItem(m_nPiece), {.strength = m_Card.strength}));
}

void CEquipHighStrong::OnStart()
{
    const CObject_Item* card = FreeItem(m_Card.tid);
    if (!card) card = CheckTheItemByTID(m_Card.tid); // he hears why not
    if (!card || !Lifts(FindItem(m_nPiece))) return;
    if (RefusedAsOffered(m_nPiece) || RefusedAsOffered(card->id)) return;
    EventManager()->SetGameEvent(REQUEST_HighStrong, m_nPiece, card->id, 0);
    if (CTapped::IsInVain()) return;
    HideForm();
    OpenBag();
}
