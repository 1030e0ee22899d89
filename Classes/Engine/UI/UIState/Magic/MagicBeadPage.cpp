#include "MagicBeadPage.h"

#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Bag/ItemActions.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/GameModule/Magic/Mod_MagicItem.h"
#include "Game/Object/Item/ItemLink.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "Game/Object/RoleData.h"
#include "Game/Object/World/PlayerMySelf.h"
#include "MagicCells.h"

namespace {

constexpr Numbered kWorn{"Equip_MagicBead", 0, 4}, kLevels{"Button_Level", 1, 5};
constexpr Numbered kBag{"Static_BagMagicBreadGrid&Bag_Grid_", 1, 28};

bool IsLit(int level) { return level == 1 || std::ranges::count(RoleData<MagicBeads>().huntLevels, level) > 0; }

const CObject_Item* BeadInBag(int cell)
{
    const ItemList& beads = RoleData<KnownItems>().magicBread;
    return size_t(cell) <= beads.size() ? beads[size_t(cell) - 1].get() : nullptr;
}

// It may have been set in since.
const CObject_Item* Target()
{
    const int64_t id = RoleData<MagicBeads>().target;
    if (id <= 0) return nullptr; // as free slots have it
    const CObject_Item* bead = FindIn(RoleData<KnownItems>().magicBread, id);
    return bead ? bead : FindIn(RoleData<KnownItems>().magicWeapon, id);
}

void PutOn(int64_t bead)
{
    constexpr NOTICE full{86};
    if (RefusedWithoutWeapon()) return;
    auto& come = RoleData<MagicBeads>().come;
    int slot = kWorn.first;
    while (slot <= kWorn.last && (BeadInSlot(slot) || come[size_t(slot)])) ++slot;
    if (slot > kWorn.last) return Notice(full);
    ModMagicItem()->Request_TakeOnMagicItem(CMod_MagicItem::WEAR_On, bead, slot + 1);
    come[size_t(slot)].Begin();
}

void Delete(int64_t id)
{
    constexpr BOX deletes{20163};
    if (const CObject_Item* bead = FindIn(RoleData<KnownItems>().magicBread, id))
        Confirm(deletes, {BeadName(*bead)}, {id});
}

} // namespace

void CMagicBeadPage::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CMagicBeadPage::PayWithIngots, false},
        {CMD_HandGetMagicItemData, &CMagicBeadPage::DrawBeads},
        {CMD_HandGetMagicBagData, &CMagicBeadPage::DrawBeads},
        {CMD_HandHuntingResult, &CMagicBeadPage::DrawBeads},
        {UIEvent::UpdateMagicPower, &CMagicBeadPage::DrawBeads},
        {kLevels, UI_CLICK, &CMagicBeadPage::OnHunt},
        {"Button_Razorback", UI_CLICK, &CMagicBeadPage::OnHuntAll},
        {"Button_Call", UI_CLICK, &CMagicBeadPage::OnCall},
        {"Button_Check", UI_CLICK, &CMagicBeadPage::OnIngots},
        {"Button_MagicBead", UI_CLICK, &CMagicBeadPage::OnTarget},
        {"Button_SubMagicBead", UI_CLICK, &CMagicBeadPage::OnSecond},
        {kBag, UI_CLICK, &CMagicBeadPage::OnBead},
        {kWorn, UI_CLICK, &CMagicBeadPage::OnWorn},
        {"Button_MagicShow", UI_CLICK, WND_MagicBeadShow},
        {"Button_MagicRead", UI_CLICK, &CMagicBeadPage::OnRead},
        {"Button_OneKeySwallow", UI_CLICK, &CMagicBeadPage::OnDevour},
    });
}

void CMagicBeadPage::Draw()
{
    constexpr int story = 29;
    m_nSecond = 0;
    Ctrl("Static_addread", "Infor").Text(GetDescriptionString(story));
    Ctrl("Static_addread").ToTop();
    DrawBeads();
}

void CMagicBeadPage::DrawBeads()
{
    for (int cell = kBag.first; cell <= kBag.last; ++cell) ShowBead(Ctrl(kBag[cell]), BeadInBag(cell));
    for (int slot = kWorn.first; slot <= kWorn.last; ++slot) ShowBead(Ctrl(kWorn[slot]), BeadInSlot(slot));
    for (int level = kLevels.first; level <= kLevels.last; ++level) {
        constexpr int closed = 32'100, open = 32'200; // pictures
        const CtrlRef button = Ctrl(kLevels[level]);
        button.Enabled(IsLit(level));
        button.Set<ATTR_PIC_TITLE>(GetUIPic((IsLit(level) ? open : closed) + level));
        button["Ani"].Play(IsLit(level));
    }
    ShowWeaponSheet(Ctrl(), WornMagicWeapon());
    ShowSlots();
    Ctrl("Static_Attrib_Num").Caption(GetHero() ? GetHero()->m_Attrib.nMagicPower : 0);
    Ctrl("Button_Check").Checked(m_bIngots);
}

void CMagicBeadPage::OnHunt(int level)
{
    ModMagicItem()->Request_HandHunting(level, CMod_MagicItem::HUNT_One, m_bIngots);
}

void CMagicBeadPage::OnHuntAll() { ModMagicItem()->Request_HandHunting(1, CMod_MagicItem::HUNT_All, m_bIngots); }

// Ingots pay for it in any case.
void CMagicBeadPage::OnCall()
{
    constexpr NOTICE isThere{85};
    constexpr int called = 4;
    if (IsLit(called) && !RoleData<MagicBeads>().huntFailed) return Notice(isThere);
    ModMagicItem()->Request_HandHunting(called, CMod_MagicItem::HUNT_Call, true);
    m_Called.Await();
}

void CMagicBeadPage::PayWithIngots(bool pays)
{
    m_bIngots = pays;
    Ctrl("Button_Check").Checked(m_bIngots);
}

void CMagicBeadPage::ShowSlots()
{
    const CObject_Item* second = FindIn(RoleData<KnownItems>().magicBread, m_nSecond);
    ShowBead(Ctrl("Button_MagicBead"), Target());
    ShowBead(Ctrl("Button_SubMagicBead"), second);
    Ctrl("Button_SubMagicBead").Visible(second);
}

void CMagicBeadPage::ShowSubBread(int64_t bead)
{
    m_nSecond = bead;
    ShowSlots();
}

void CMagicBeadPage::OnTarget(const Tap& tap)
{
    if (const CObject_Item* bead = Target())
        ShowItemTip(tap.at, StoryOf(bead), {{BTN_TakeOut, [this] {
                                                 RoleData<MagicBeads>().target = 0;
                                                 ShowSlots();
                                             }}});
}

void CMagicBeadPage::OnSecond(const Tap& tap)
{
    if (const CObject_Item* bead = FindIn(RoleData<KnownItems>().magicBread, m_nSecond))
        ShowItemTip(tap.at, StoryOf(bead), {{BTN_TakeOut, [this] { ShowSubBread(0); }}});
}

void CMagicBeadPage::OnBead(const Tap& tap, int cell)
{
    const CObject_Item* bead = BeadInBag(cell);
    if (!bead) return;
    std::vector<TipButton> buttons;
    const int64_t id = bead->id;
    if (bead->tid != GetParamByType(PARAM_ExpBead)) {
        buttons.push_back({BTN_PutOn, [id] { PutOn(id); }});
        if (bead->level < MagicBeads::kMostLevel) buttons.push_back({BTN_ToUpgrade, [this, id] { Grow(id); }});
    }
    buttons.push_back({BTN_ShowInChat, [link = FormatEquip(bead)] { ShowInChat(link); }});
    buttons.push_back({BTN_DeleteBead, [id] { Delete(id); }});
    ShowItemTip(tap.at, StoryOf(bead), std::move(buttons));
}

void CMagicBeadPage::OnWorn(const Tap& tap, int slot)
{
    const CObject_Item* bead = BeadInSlot(slot);
    if (!bead) return;
    ShowItemTip(
        tap.at, StoryOf(bead),
        {{BTN_TakeOff,
          [id = bead->id, slot] { ModMagicItem()->Request_TakeOnMagicItem(CMod_MagicItem::WEAR_Off, id, slot + 1); }},
         {BTN_ShowInChat, [link = FormatEquip(bead)] { ShowInChat(link); }}});
}

void CMagicBeadPage::Grow(int64_t bead)
{
    MagicBeads& beads = RoleData<MagicBeads>();
    beads.target = bead;
    beads.chosen.clear();
    m_Window.OpenPage(MAGIC_Devour);
}

void CMagicBeadPage::OnDevour()
{
    constexpr NOTICE noTarget{89};
    const CObject_Item* target = Target();
    target ? void(ModMagicItem()->Request_DevourMagicBead(target->id)) : Notice(noTarget);
}
