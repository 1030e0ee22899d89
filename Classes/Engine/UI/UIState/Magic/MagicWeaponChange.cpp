#include "MagicWeaponChange.h"

#include "ClientNet/Source/Commands.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/EquipSelectState.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Forging/ForgingOperation.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "MagicCells.h"

static constexpr Numbered kBag{"Static_BagMagicWeaponGrid&Bag_Grid_", 1, 30};
static constexpr Numbered kBagButtons{"Static_BagMagicWeaponGrid&Bag_Grid_", 1, 30, "Button_Grid"};

void CMagicChangePage::registerAllCallFunc()
{
    Bind({
        {CMD_HandGetMagicItemData, &CMagicChangePage::DrawWeapons},
        {UIEvent::UpdateItem, &CMagicChangePage::DrawWeapons},
        {kBagButtons, UI_CLICK, &CMagicChangePage::OnThing},
        {kBagButtons, UI_DOUBLE_CLICK, &CMagicChangePage::OnDoubleTap},
        {"Process_Grid_Stuff", UI_CLICK, &CMagicChangePage::OnPick},
        {"Button_Change", UI_CLICK, &CMagicChangePage::OnChange},
    });
}

void CMagicChangePage::Draw()
{
    constexpr int story = 31;
    Ctrl("Static_Red", "Infor").Text(GetDescriptionString(story));
    Ctrl("Static_Red").ToTop();
    PutIn(0);
}

const CObject_Item* CMagicChangePage::Chosen() const { return CObject_Bag::GetItemByBagType(m_nChosen, BAG_Main); }

void CMagicChangePage::PutIn(int64_t weapon)
{
    m_nChosen = weapon;
    DrawWeapons();
}

// The chosen one gets the stars of the worn one, if it has fewer; but only a higher level brings more than there is.
void CMagicChangePage::DrawWeapons()
{
    m_Shown = ShowFromBag(Ctrl(), kBag, IsMagicWeapon);
    const CObject_Item *worn = WornMagicWeapon(), *chosen = Chosen();
    ShowWeaponSheet(Ctrl(), worn);
    ShowItem(Ctrl("Process_Grid_Stuff"), LookOf(chosen));
    Ctrl("pic_addweaponstuff").Visible(!chosen);
    if (!chosen) return ShowWeaponSheet(Ctrl(), nullptr, nullptr, "1");
    CObject_Item becomes;
    becomes.tid = chosen->tid;
    becomes.level = chosen->level;
    becomes.circle = std::max(chosen->circle, worn ? worn->circle : 0);
    ShowWeaponSheet(Ctrl(), &becomes, worn && worn->level >= chosen->level ? worn : &becomes, "1");
}

void CMagicChangePage::OnThing(const Tap& tap, int cell)
{
    const int64_t* shown = At(m_Shown, cell - 1);
    const CObject_Item* item = shown ? FindItem(*shown) : nullptr;
    if (item) ShowItemTip(tap.at, StoryOf(item), {{BTN_Move, [this, id = item->id] { PutIn(id); }}});
}

void CMagicChangePage::OnDoubleTap(int cell)
{
    CloseTips();
    if (const int64_t* shown = At(m_Shown, cell - 1)) PutIn(*shown);
}

void CMagicChangePage::OnPick()
{
    PickItem({PICK_MagicWeapon}, [this](int64_t weapon) {
        if (IsOpen()) PutIn(weapon);
    });
}

// The question holds what it is about: its "yes" needs no window.
void CMagicChangePage::OnChange()
{
    constexpr NOTICE noneChosen{90};
    const CObject_Item* chosen = Chosen();
    if (!chosen) return Notice(noneChosen);
    Ask(BOX_Destroys, {"{002" + chosen->GetName() + "}会代替佩戴的法宝，确定要更换吗？"},
        {int(FORGING_ChangeMagicWeapon), chosen->id}, chosen->id);
}
