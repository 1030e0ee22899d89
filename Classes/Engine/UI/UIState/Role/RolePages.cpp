#include "RolePages.h"

#include "Engine/Base/Text.h"
#include "Engine/UI/RichText.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Figure.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Magic/DiamondSystem.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Ride/Ride.h"
#include "Game/Object/Ride/RideText.h"
#include "Game/Object/Role/Portrait.h"
#include "Game/Object/RoleData.h"

bool OtherHasOpened(SYSTEM system)
{
    constexpr NOTICE notYet{101};
    const auto& player = RoleData<OtherPlayer>();
    if (player.isRanked) return false;
    const bool opened = HasOpened(system, {player.circle, player.level});
    if (!opened) Notice(notYet);
    return opened;
}

void ShowRoleLine(const CtrlRef& panel, int row, Values values)
{
    panel[GetRoleAttrXml(row)].Text(FormatClientString(GetRoleAttrString(row), values));
}

void ShowSheet(const CtrlRef& panel, const SheetValues& values)
{
    constexpr int hp = 6, mp = 7, firstSingle = 8, job = 19, level = 20;
    const auto& [ranges, singles] = values.attributes;
    for (const int attack : {1, 2, 3})
        panel[GetRoleAttrXml(attack)].Text(""); // each job has its own, perhaps elsewhere
    for (int row = 1; row <= std::ssize(ranges); ++row)
        if (row == values.job || row > 3) ShowRoleLine(panel, row, {ranges[row - 1].min, ranges[row - 1].max});
    ShowRoleLine(panel, hp, {values.hp, values.maxHp});
    ShowRoleLine(panel, mp, {values.mp, values.maxMp});
    for (int n = 0; n < std::ssize(singles); ++n) ShowRoleLine(panel, firstSingle + n, {singles[n]});
    ShowRoleLine(panel, job, {GetStringJob(values.job)});
    ShowRoleLine(panel, level, {values.circle, values.level});
}

void ShowPlayerSheet(const CtrlRef& panel, const PlayerValues& values)
{
    constexpr int firstRate = 12, name = 18, guild = 22, holy = 26, critical = 27, criticalDamage = 28;
    ShowSheet(panel, values);
    for (int n = 0; n < std::ssize(values.rates); ++n) ShowRoleLine(panel, firstRate + n, {values.rates[n] * 100});
    ShowRoleLine(panel, critical, {values.combat[0]});
    ShowRoleLine(panel, criticalDamage, {values.combat[1] / 100});
    ShowRoleLine(panel, holy, {values.combat[2]});
    ShowRoleLine(panel, name, {PlainText(values.name)});
    ShowRoleLine(panel, guild, {NameOrNone(values.guild)});
}

std::string NameOrNone(std::string_view name) { return name.empty() ? "无" : PlainText(name); }

void ShowRideValues(const CtrlRef& page, const RideValues& ride)
{
    constexpr Numbered stars{"Pic_Leve", 1, 10};
    const int step = GetRideStep(ride.level), star = GetRideStar(ride.level);
    page[kWalkingRide].Visible(!ride.flies);
    page[kFlyingRide].Visible(ride.flies);
    page["StepValue"].Caption(ride.level < 0 ? "" : tostring(step) + "阶" + tostring(star) + "星");

    const CtrlRef panel = page[ride.flies ? kFlyingRide : kWalkingRide];
    panel["View_RideAttrib&AttribText"].Text(ride.gives);
    panel["CountDown"].Caption(ride.power);
    if (ride.flies) {
        panel["RideFlyAttrib"].Text(RideFlyText(ride.flyExp));
        panel["Pic_ExpValue"].Percent(ride.flyExp, ride.flyMaxExp);
        panel["Static_FlyValue"].Caption("飞升值：" + tostring(ride.flyExp) + " / " + tostring(ride.flyMaxExp));
        return;
    }
    for (int n = stars.first; n <= stars.last; ++n) {
        panel[stars[n]]["Switch_Red"].Visible(n <= star);
        panel[stars[n]]["Switch_Gray"].Visible(n > star);
    }
    const auto* row = GetRideInfo(ride.level);
    const int needed = row ? int(row->exp) : 0, exp = std::min(ride.exp, needed);
    panel["Pic_ExpValue"].Percent(exp, needed);
    panel["ExpValue"].Caption("经验：" + tostring(exp) + " / " + tostring(needed));
}

void ShowStones(const CtrlRef& page, const CObject_Item* piece, const SlotDiamonds& stones, const std::string& give)
{
    for (int hole = kStoneHoles.first; hole <= kStoneHoles.last; ++hole)
        page[kStoneHoles[hole]]["Static_Grid"].Pic(CObject_Item::GetItemIconPath(stones.gems[size_t(hole)]));
    page["Pic_Equip"].Visible(piece);
    ShowItem(page["Pic_Equip"], LookOf(piece), {"Pic_Icon"});
    page["Text_Name"].Text(piece ? ShowTooltipName(piece->tid, piece->level, piece->circle) : "");
    page["View_DetailAttr"]["Text_Attr"].Text(
        piece ? ShowToolTipHeadByItemID(piece) + (give.empty() ? "{013镶嵌属性：}\\n        暂无" : give) : "");
}

// The frame may be missing, and where there is one picture only, it shows the body.
void ShowFigure(const CtrlRef& page, const Look& look)
{
    static constexpr CFigure figure{{.body = "Pic_Role_Model",
                                     .weapon = "Pic_Role_Model_Weapon",
                                     .wings = "Pic_Role_Model_Swing",
                                     .head = "Pic_Role_Model_Head",
                                     .bodyEffect = "Pic_Role_Model_BodyEffect"}};
    static constexpr CFigure body{{.body = ""}};
    const CtrlRef model = page["Pic_Model"], place = model ? model : page;
    (place["Pic_Role_Model"] ? figure : body).Show(place, look);
}

void ShowWorn(const CtrlRef& slot, const CObject_Item* item)
{
    ItemLook look = LookOf(item);
    look.insured = -1;
    ShowItem(slot, look);
}

const CObject_Item* WornBy(const std::vector<std::unique_ptr<CObject_Item>>& things, int kind, bool second)
{
    const bool hasTwo = SlotsOf(kind).size() > 1;
    const auto fits = [=](const auto& item) {
        return item->GetType() == kind && (!hasTwo || (item->slot != 0) == second);
    };
    const auto found = std::find_if(things.rbegin(), things.rend(), fits);
    return found == things.rend() ? nullptr : found->get();
}

const CObject_Item* WornInSlot(const std::vector<std::unique_ptr<CObject_Item>>& things, int n)
{
    static constexpr struct {
        int kind, second = 0;
    } slots[kOthersSlots] = {{ITEM_Headgear},  {ITEM_Clothes},  {ITEM_Weapon},      {ITEM_Necklace}, {ITEM_Phantom},
                             {ITEM_Medal},     {ITEM_Bracelet}, {ITEM_Bracelet, 1}, {ITEM_Ring},     {ITEM_Fashion},
                             {ITEM_Footprint}, {ITEM_Ring, 1},  {ITEM_Poison},      {ITEM_Belt},     {ITEM_Wings},
                             {ITEM_Boots},     {ITEM_Gem}};
    const auto* slot = At(slots, n - 1);
    return slot ? WornBy(things, slot->kind, slot->second) : nullptr;
}

int HeroStateMark(int state)
{
    constexpr int marks[] = {47003, 47001, 47002};
    const int* mark = At(marks, state);
    return mark ? *mark : 0;
}

void ShowSkills(const CtrlRef& view, int cells, const std::vector<ShownSkill>& skills)
{
    std::vector<ShownSkill> shown;
    std::ranges::copy_if(skills, std::back_inserter(shown),
                         [](const auto& skill) { return !HeroSkillIcon(skill.id).empty(); });
    for (int n = 0; n < cells; ++n) {
        const ShownSkill* skill = At(shown, n);
        const CtrlRef cell = view[Numbered{"Grid_Skill_"}[n + 1]]["ButtonSmallGrid"];
        cell["Static_Grid"].Pic(skill ? HeroSkillIcon(skill->id) : "");
        cell["Static_HidePic"].Pic(skill && skill->switchedOff ? PIC_Refused : 0);
    }
}
