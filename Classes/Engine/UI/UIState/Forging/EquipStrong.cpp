#include "EquipStrong.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Item/KnownItems.h"

void CEquipStrong::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CEquipStrong::OnShow},
        {CMD_EquipOptypeResult, &CEquipStrong::OnResult},
        {UIEvent::UpdateItem, &CEquipStrong::DrawPieces},
        {"Button_ItemUp", UI_CLICK, &CEquipStrong::OnTab, 0},
        {"Button_ItemStrong", UI_CLICK, &CEquipStrong::OnTab, 1},
        {"Button_ItemIdentify", UI_CLICK, &CEquipStrong::OnTab, 2},
        {"Button_ItemForge", UI_CLICK, &CEquipStrong::OnTab, 3},
        {"Button_Bag_Equip", UI_CLICK, &CEquipStrong::OnPlace, PIECES_Worn},
        {"Button_Bag_Player", UI_CLICK, &CEquipStrong::OnPlace, PIECES_Bag},
        {"Button_Bag_Hero", UI_CLICK, &CEquipStrong::OnPlace, PIECES_Companions},
        {"StrongBag_List", UI_CLICK, &CEquipStrong::OnPiece},
        {"StrongBag_List", UI_DOUBLE_CLICK, &CEquipStrong::OnDoubleTap},
        {"Button_UseIngot", UI_CLICK, &CEquipStrong::OnIngots},
        {"Button_Help", UI_CLICK, &CEquipStrong::OnHelp},
        {"Static_Rule", UI_CLICK, &CEquipStrong::OnRule},
    });
    for (const char* tab :
         {"Static_Equipment_Upgrade", "Static_Equipment_Strong", "Static_Equipment_Identify", "Static_Equipment_Forge"})
        Bind({{{tab, "Static_Rule"}, UI_CLICK, &CEquipStrong::OnRule}}); // or one for each
}

void CEquipStrong::OnShow()
{
    m_Work = {};
    OnTab(m_nPage);
    OnPlace(m_Place);
    Mark(Ctrl("StrongBag_List", "StrongList_0", "StrongButton_0")); // here it begins
}

void CEquipStrong::OnClose() { m_Work.runs ? Notice(NOTICE_StillRuns) : HideForm(); }

// The page may refuse.
void CEquipStrong::OnTab(int page)
{
    OpenPage(page);
    m_nPage = PageNumber();
    Choose(m_nPage, {{"Button_ItemUp"}, {"Button_ItemStrong"}, {"Button_ItemIdentify"}, {"Button_ItemForge"}});
    for (const char* name : {"Button_UseIngot", "Text_UseIngot"}) Ctrl(name).Visible(OpenOne().TakesIngots());
    Ctrl("Button_UseIngot").Checked(m_Work.ingots);
    m_Shop.Sell(m_nPage + 1);
    DrawPieces();
}

void CEquipStrong::OnPlace(PIECES place)
{
    m_Place = place;
    Choose(place, {{"Button_Bag_Hero"}, {"Button_Bag_Player"}, {"Button_Bag_Equip"}});
    Unmark();
    DrawPieces();
    Ctrl("StrongBag_List").ToTop();
}

void CEquipStrong::DrawPieces()
{
    const auto before = std::exchange(m_Shown, {});
    for (const CObject_Item* item : PiecesAt(m_Place))
        if (Fits(item, OpenOne().Purpose())) m_Shown.push_back(item->id);
    if (m_Shown != before) Unmark(); // another piece lies in the marked cell
    for (auto [cell, id] : Ctrl("StrongBag_List").Fill(m_Shown, {"StrongList_"}, {"StrongButton_", 0, 1}))
        ShowItem(cell, LookOf(FindItem(id)));
}

void CEquipStrong::OnPiece(const Tap& tap)
{
    const int64_t* id = At(m_Shown, tap.index);
    if (!id) return;
    Mark(tap);
    ShowItemTip(tap.at, StoryOf(FindItem(*id)), {{BTN_Move, [this, id = *id] { PutIn(id); }}});
}

void CEquipStrong::OnDoubleTap(const Tap& tap)
{
    const int64_t* id = At(m_Shown, tap.index);
    if (!id) return;
    Mark(tap);
    PutIn(*id);
}

void CEquipStrong::PutIn(int64_t piece) { OpenOne().PutIn(piece); }

void CEquipStrong::OnIngots()
{
    m_Work.ingots = !m_Work.ingots;
    Ctrl("Button_UseIngot").Checked(m_Work.ingots);
    OpenOne().DrawCosts();
}

void CEquipStrong::OnRule(const Tap& tap) { ShowTips(tap.at, GetDescriptionString(kFirstRule + m_nPage)); }
