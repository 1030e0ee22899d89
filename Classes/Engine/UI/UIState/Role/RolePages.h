// What the own character panel and its twin for other players have in common. Each page has files of its own.
#pragma once
#include "Engine/UI/UIPages.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Guide/OpenSystems.h"

class CObject_Item;
struct Look;
struct SlotDiamonds;

bool OtherHasOpened(SYSTEM system); // else a notice says so; of a ranked player only the first page is known

// A line of attributes. Its text and its control in the panel are a row of "RoleAttr.txt". Names come as PlainText.
void ShowRoleLine(const CtrlRef& panel, int row, Values values);

// What the sheets of players and companions have in common.
struct SheetValues {
    int job = 0, circle = 0, level = 0;
    int hp = 0, maxHp = 0, mp = 0, maxMp = 0;
    HeroAttributes attributes;
};
void ShowSheet(const CtrlRef& panel, const SheetValues& values);

// What players have beyond that.
struct PlayerValues : SheetValues {
    std::string_view name, guild;
    std::array<double, 6> rates{}; // the rows 12 to 17
    std::array<int, 3> combat{};   // critical hits, their damage (shown divided by 100), holy damage
};
void ShowPlayerSheet(const CtrlRef& panel, const PlayerValues& values);
std::string NameOrNone(std::string_view name); // for a line

// The values of a ride, in the panel for those that fly or in that for all others.
struct RideValues {
    int level = 0, power = 0, exp = 0, flyExp = 0, flyMaxExp = 0;
    bool flies = false;
    std::string gives;
};
constexpr const char *kWalkingRide = "Static_RideUpStep", *kFlyingRide = "Static_RideFly";
void ShowRideValues(const CtrlRef& page, const RideValues& ride);

// A piece with the soul stones in it. What they give is a text with its heading.
constexpr Numbered kStonePieces{"Button_Equip_", 0, 11}, kStoneHoles{"Pic_Stone", 0, 4, "Bag_Stone"};
inline const ChooserNames kStoneOwner{"Button_Choose_Hero", "List_Hero",
                                      "Pic_ChooseHeroName&StaticText_ChooseHeroName"};
void ShowStones(const CtrlRef& page, const CObject_Item* piece, const SlotDiamonds& stones, const std::string& give);

void ShowFigure(const CtrlRef& page, const Look& look);       // in its "Pic_Model"
void ShowWorn(const CtrlRef& slot, const CObject_Item* item); // by whom nobody insures; null: an empty slot

// What fills a slot of somebody else; of two for the same one the last.
const CObject_Item* WornBy(const std::vector<std::unique_ptr<CObject_Item>>& things, int kind, bool second);
constexpr int kOthersSlots = 17; // numbered from 1, and otherwise than one's own
const CObject_Item* WornInSlot(const std::vector<std::unique_ptr<CObject_Item>>& things, int n);

// Companions, the own ones and others'.
template <class Hero> SheetValues SheetOf(const Hero& hero)
{
    return {hero.job, hero.circle, hero.level, hero.hp, hero.maxHp, hero.mp, hero.maxMp, hero.attributes};
}
int HeroStateMark(int state); // a picture; 0: none
struct ShownSkill {
    int id;
    bool switchedOff = false;
};
void ShowSkills(const CtrlRef& view, int cells, const std::vector<ShownSkill>& skills); // but for those without an icon
