#include "FindItemState.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/Base/GameEventMannager.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UIObjectManager.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Fight/AutoFight.h"
#include "Game/Object/Fight/AutoFightRules.h"
#include "Game/Object/Found.h"
#include "Game/Object/Item/Item.h"
#include "Game/Object/Map/WorldManager.h"
#include "Game/Object/World/ItemBox.h"
#include "Game/Object/World/OverheadName.h"

namespace {

enum COLOUR { COLOUR_Enemy = 1, COLOUR_Friend, COLOUR_Item = 7, COLOUR_Boss = 14 };
enum RANK { RANK_Talking, RANK_Boss, RANK_Player, RANK_Monster, RANK_Item };

RANK RankOf(const CObject_Character& object)
{
    if (dynamic_cast<const CObject_ItemBox*>(&object)) return RANK_Item;
    if (dynamic_cast<const CObject_PlayerOther*>(&object)) return RANK_Player;
    if (object.GetNpcType() == NPC_Talking) return RANK_Talking;
    return g_IsBossMonster(object.GetTemplateID()) ? RANK_Boss : RANK_Monster;
}

struct SEntry {
    int colour;
    std::string name, level;
    int hp; // 0: not told
};

SEntry Describe(const CObject_ItemBox& box)
{
    return {COLOUR_Item, box.m_nItemTID == 0 ? "大量金币" : CObject_Item::GetItemName(box.m_nItemTID), "", 0};
}

SEntry Describe(const CObject_PlayerNPC& who)
{
    constexpr COLOUR kColours[] = {COLOUR_Friend, COLOUR_Boss, COLOUR_Friend, COLOUR_Enemy};
    const RANK rank = RankOf(who);
    SEntry entry{kColours[rank], FormatObjName(who.GetCharName()), who.GetLevel() > 0 ? tostring(who.GetLevel()) : "",
                 who.GetHp()};
    if (rank != RANK_Player) {
        if (entry.hp == 1 || who.GetNpcType() == NPC_Gathering) entry.hp = 0; // nobody fights it
    } else if (IsGuard(who.GetTemplateID())) {
        return {COLOUR_Item, FormatObjName(who.GetShowName()), "70", entry.hp};
    } else if (g_IsPersonMonster(who.GetTemplateID())) {
        return {COLOUR_Enemy, who.GetShowName(), "15", entry.hp};
    } else if (IsAttackObj(who.GetID())) {
        entry.colour = COLOUR_Enemy;
    }
    return entry;
}

bool CanBeMeant(const CObject_Character& object)
{
    if (const auto* box = dynamic_cast<const CObject_ItemBox*>(&object))
        return box->m_nItemTID == 0 || Row<_DBC_ITEM_TEMPLATE>(box->m_nItemTID);
    const auto* creature = dynamic_cast<const CObject_PlayerNPC*>(&object);
    if (!creature || !creature->IsEnable(CObject::Visible) || !CanBeChosen(*creature)) return false;
    const bool isHen = creature->GetNpcType() == NPC_Talking && creature->GetCharName().empty(); // or a butterfly
    return !isHen;
}

void PickUp(const CObject_ItemBox& box)
{
    EventManager()->SetGameEvent(REQUEST_PickupItem, box.GetServerID(), box.m_nItemTID);
}

} // namespace

void CFindItemState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CFindItemState::Draw},
        {CMD_ViewRemovePropBox, &CFindItemState::Draw},
        {CMD_ViewRemoveSorvanObj, &CFindItemState::Draw},
        {"Button_SystemNotice", UI_CLICK, [] { UIManager()->ShowOrHideState(WND_SystemNoticeState); }},
        {"Static_Select_Other&Goods_List", UI_CLICK, &CFindItemState::OnChoose},
        {"Static_Select_Other&Button_Pick", UI_CLICK, &CFindItemState::OnPickUpAll},
        {Outside("Dialog_MainFind&Static_Select_Other"), UI_DOWN, &CFindItemState::HideForm},
    });
}

void CFindItemState::OnClickSelect()
{
    if (IsFormShow())
        Draw();
    else
        ShowForm();
}

void CFindItemState::Draw()
{
    const auto found = ObjectsAround(m_nFocusObjID);
    m_Found.clear();
    for (const CObject_Character* object : found) m_Found.push_back(object->GetServerID());
    if (found.empty()) return HideForm();
    const CtrlRef panel = Ctrl("Static_Select_Other");
    for (auto [cell, object] : panel["Goods_List"].Fill(found, {"SelectButton"}, {"ListButton", 0, 2})) {
        cell.Shows(object->GetServerID());
        const auto* box = dynamic_cast<const CObject_ItemBox*>(object);
        const SEntry entry = box ? Describe(*box) : Describe(static_cast<const CObject_PlayerNPC&>(*object));
        std::vector<std::string> lines{Coloured(entry.colour, PlainText(entry.name))};
        if (entry.hp > 0) lines.push_back(Coloured(entry.colour, "HP:" + tostring(entry.hp)));
        cell["FindName"].Lines(lines);
        cell["Level"].Caption(entry.level);
    }
    panel["Button_Pick"].Visible(RankOf(*found.back()) == RANK_Item);
}

void CFindItemState::OnChoose(const Tap& tap)
{
    const int64_t* id = At(m_Found, tap.index);
    const CObject_Character* object = id ? Found<CObject_Character>::Get(*id) : nullptr;
    HideForm();
    if (!object || !GetHero()) return;
    if (const auto* box = dynamic_cast<const CObject_ItemBox*>(object)) return PickUp(*box);
    const auto kind = IsPerson(object->GetNpcType()) ? CActionMsg::AttackPlayer : CActionMsg::Act;
    GetHero()->m_Actions.OnMsg({.kind = kind, .object = object->GetID()});
}

void CFindItemState::OnPickUpAll()
{
    for (const int64_t id : m_Found)
        if (const auto* box = Found<CObject_ItemBox>::Get(id)) PickUp(*box);
}

std::vector<CObject_Character*> ObjectsAround(int object)
{
    constexpr int kTiles = 3; // with its own one
    const CObjectManager* objects = CObjectManager::GetMe();
    const auto* focus = objects ? objects->FindObject<CObject_Map>(object) : nullptr;
    if (!focus) return {};
    CWorldManager& world = *CWorldManager::GetMe();
    std::multimap<RANK, CObject_Character*> found; // of each rank the nearest first
    for (const tagPOINT tile : world.GetMapTileRangeList(focus->GetTile(), kTiles))
        for (const TILE_LIST list : {LIST_Npcs, LIST_Players, LIST_Items})
            for (const int id : world.Standing().On(tile, list))
                if (auto* one = objects->FindObject<CObject_Character>(id); one && CanBeMeant(*one))
                    found.emplace(RankOf(*one), one);
    const auto ranked = found | std::views::values;
    return {ranked.begin(), ranked.end()};
}
