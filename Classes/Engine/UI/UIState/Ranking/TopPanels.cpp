#include "TopPanels.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UIState/Magic/MagicCells.h"
#include "Engine/UI/UIState/Role/Figure.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/Magic/MagicAttributes.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/Ride/RideText.h"
#include "Game/Object/RoleData.h"

namespace {

constexpr Numbered kPieces{"Static_RHero&Button_Equip_", 1, kOthersSlots};
constexpr CFigure kFigure({.body = "Static_Role_Modle",
                           .weapon = "Static_Role_Modle_Weapon",
                           .wings = "Static_Role_Modle_Swing",
                           .head = "Static_Role_Modle_Head",
                           .bodyEffect = "Static_Role_Modle_BodyEffect"});
constexpr Numbered kMagic{"Static_MagicWeapon&Button_MagicWeapon", 0, 5}; // the weapon and its beads

const auto& WornThings(const RankedOne& one)
{
    return one.hero >= 0 ? RoleData<KnownItems>().otherHeroItems : RoleData<KnownItems>().targetPlayerItems;
}

// The weapon is the first one.
std::vector<const CObject_Item*> MagicThings()
{
    std::vector<const CObject_Item*> things(1);
    for (const auto& item : RoleData<KnownItems>().otherMagicWeapon)
        if (item->GetType() == ITEM_MagicWeapon)
            things[0] = item.get();
        else
            things.push_back(item.get());
    return things;
}

} // namespace

void CTopPanels::registerAllCallFunc()
{
    Bind({
        {kPieces, UI_CLICK, &CTopPanels::OnPiece},
        {kMagic, UI_CLICK, &CTopPanels::OnMagic},
    });
}

void CTopPanels::Open(int panel)
{
    m_nPanel = panel;
    Ctrl("Static_RHero").Visible(panel == Character);
    Ctrl("Static_RightRide").Visible(panel == Ride);
    Ctrl("Static_MagicWeapon").Visible(panel == MagicWeapon);
    Ctrl("Text_NoDetails").Visible(panel < Character || panel > MagicWeapon);
}

void CTopPanels::Clear(const RankedOne& next)
{
    m_One = next;
    RoleData<OtherPlayer>() = {};
    RoleData<_OtherHeroAttribute>() = {};
    RoleData<OtherDiamonds>() = {};
    RoleData<KnownItems>().targetPlayerItems.clear();
    RoleData<KnownItems>().otherHeroItems.clear();
    RoleData<KnownItems>().otherMagicWeapon.clear();
    m_Window.Unmark();
    Draw();
}

void CTopPanels::Draw()
{
    DrawCharacter();
    DrawRide();
    DrawMagicWeapon();
}

void CTopPanels::DrawCharacter()
{
    const auto& player = RoleData<OtherPlayer>();
    const auto& hero = RoleData<_OtherHeroAttribute>();
    const CtrlRef panel = Ctrl("Static_RHero");
    const bool isHero = m_One.hero >= 0, known = isHero ? hero.job != 0 : player.isRanked;
    std::string line;
    if (known && isHero)
        line =
            "职业:" + GetStringJob(hero.job) + "      等级:【" + tostring(hero.circle) + "转】" + tostring(hero.level);
    else if (known)
        line = "等级:【" + tostring(player.circle) + "转】" + tostring(player.level) +
               "     行会名称:" + (player.guild.empty() ? "-" : player.guild);
    panel["RelatedAttr"].Caption(line);
    panel["CountDown"].Caption(known ? m_One.power.value_or(isHero ? hero.power : player.power) : 0);
    for (int n = kPieces.first; n <= kPieces.last; ++n) ShowWorn(Ctrl(kPieces[n]), WornInSlot(WornThings(m_One), n));
    kFigure.Show(panel, !known ? Look() : isHero ? LookOf(hero) : LookOf(player));
}

void CTopPanels::DrawRide()
{
    constexpr stage::Vec place{150, 312};
    constexpr size_t half = 4; // of the lines
    const int level = m_One.rideLevel;
    const auto* step = level < 0 ? nullptr : Line<_DBC_RIDE_STEP>(GetRideStep(level));
    const auto* ride = step ? Row<_DBC_RIDE>(step->ride) : nullptr;
    const auto lines = split(ride ? RideStepText(level) : "", "\\n");
    std::string left, right;
    for (size_t n = 0; n < lines.size(); ++n) (n < half ? left : right) += lines[n] + "\\n";
    const CtrlRef panel = Ctrl("Static_RightRide");
    panel["AttribTextL"].Text(left);
    panel["AttribTextR"].Text(right);
    panel["CountDown"].Caption(ride ? m_One.power.value_or(0) : 0);
    ShowRide(panel, ride ? LookOf(*ride, DoesRideGlow(level)) : RideLook(), place);
}

void CTopPanels::DrawMagicWeapon()
{
    constexpr int attacks = 45, defences = 46; // descriptions
    constexpr int mostStars = 99;              // that the tables can tell apart
    const auto things = MagicThings();
    for (int n = kMagic.first + 1; n <= kMagic.last; ++n) {
        const auto* bead = At(things, n);
        ShowBead(Ctrl(kMagic[n]), bead ? *bead : nullptr);
    }
    const CtrlRef panel = Ctrl("Static_MagicWeapon");
    const CObject_Item* weapon = things[0];
    ShowMagicWeapon(panel["Pic_MagicWeapon0"], weapon);
    const auto gives = [weapon](MAGIC_GROUP group) {
        return GetMagicWeaponAttribute(group, weapon->circle, weapon->level, weapon->tid);
    };
    std::string stars;
    for (int star = 0; weapon && star < std::min(weapon->circle, mostStars); ++star) stars += "|1,";
    panel["Attrib_step"].Text(weapon ? "星级：" + stars : "");
    panel["AttribTextL"].Text(
        weapon ? FormatClientString(GetDescriptionString(attacks),
                                    {gives(GROUP_PhyAttack), gives(GROUP_MagicAttack), gives(GROUP_DoxiAttack)})
               : "");
    panel["AttribTextR"].Text(weapon ? FormatClientString(GetDescriptionString(defences),
                                                          {gives(GROUP_PhyDefense), gives(GROUP_MagicDefense)})
                                     : "");
}

void CTopPanels::OnPiece(const Tap& tap, int n)
{
    m_Window.Mark(tap);
    if (const CObject_Item* item = WornInSlot(WornThings(m_One), n)) ShowItemTip(tap.at, StoryOf(item));
}

void CTopPanels::OnMagic(const Tap& tap, int n)
{
    const auto things = MagicThings();
    const auto* item = At(things, n);
    m_Window.Mark(tap);
    if (item && *item) ShowItemTip(tap.at, StoryOf(*item));
}
