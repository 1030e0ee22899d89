#include "EquipSelectState.h"

#include "Engine/Base/Job.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/SpecialItem.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UIState/Item/ItemCell.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Guide/NGuideMgr.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/ItemRules.h"
#include "Game/Object/Item/ItemText.h"
#include "Game/Object/Item/KnownItems.h"

namespace {

constexpr Numbered kPlaces{"Pic_Function&Button_Type_", PIECES_Companions, PIECES_Worn};

const _DBC_HUNSHI* StoneOf(const CObject_Item& item) { return Row<_DBC_HUNSHI>(item.tid); }

// A name says it: "青莲足迹(12级)".
int FootprintLevel(const CObject_Item& item)
{
    const std::string name = item.GetName();
    const size_t begin = name.find('('), end = name.find(')');
    return begin < end && end != name.npos ? ToInt(name.substr(begin + 1, end - begin - 1)) : 0;
}

// What a title tells of a piece after its name, and by which number the best one is found.
struct Told {
    int64_t rank = 0;
    std::array<int64_t, 3> numbers = {};
    auto operator<=>(const Told&) const = default;
};
Told Power(const CObject_Item& item) { return {item.score, {item.score}}; }
Told Strength(const CObject_Item& item) { return {item.level, {item.level, item.score}}; }
Told Circle(const CObject_Item& item) { return {item.circle, {item.circle, item.score}}; }
Told NeedLevel(const CObject_Item& item)
{
    const int level = item.GetNeedLevel();
    return {WholeLevel(level, item.circle), {item.circle, level, item.score}};
}
Told StoneLevel(const CObject_Item& item)
{
    const auto* stone = StoneOf(item);
    const int level = stone ? int(stone->level) : 1;
    return {level, {level}};
}

using Than = const CObject_Item*; // may be null
bool IsFootprint(const _DBC_ITEM_TEMPLATE& row) { return row.type == ITEM_Footprint && row.useTime <= 0; }

struct SPurpose {
    PICK id;
    enum { Bag, Everywhere, Stones } from; // everywhere: also what he and his companions wear
    int title;                             // a description
    Told (*tell)(const CObject_Item&);
    bool (*fits)(const CObject_Item&, const _DBC_ITEM_TEMPLATE&, Than);
};
constexpr SPurpose kPurposes[] = {
    {PICK_Wear, SPurpose::Bag, 63, Power, [](auto&, auto& row, Than) { return IsEquipProp(row.type); }},
    {PICK_Upgrade, SPurpose::Everywhere, 68, NeedLevel,
     [](auto&, auto& row, Than) { return IsEquipProp(row.type) && row.upgrade == 1; }},
    {PICK_Strengthen, SPurpose::Everywhere, 67, Strength,
     [](auto& item, auto& row, Than) { return IsEquipProp(row.type) && IsCanStrong(&item); }},
    {PICK_Identify, SPurpose::Everywhere, 65, Power,
     [](auto&, auto& row, Than) { return IsEquipProp(row.type) && row.identify == 1; }},
    {PICK_Circle, SPurpose::Everywhere, 66, Circle,
     [](auto& item, auto& row, Than) { return IsEquipProp(row.type) && IsCanCircle(&item); }},
    {PICK_MagicWeapon, SPurpose::Bag, 70, Strength,
     [](auto&, auto& row, Than) { return row.type == ITEM_MagicWeapon; }},
    {PICK_FashionTo, SPurpose::Everywhere, 65, Power, [](auto&, auto& row, Than) { return row.type == ITEM_Fashion; }},
    {PICK_FashionFrom, SPurpose::Bag, 65, Power, [](auto&, auto& row, Than) { return row.type == ITEM_Fashion; }},
    {PICK_FootprintTo, SPurpose::Everywhere, 65, Power,
     [](auto& item, auto& row, Than other) {
         return IsFootprint(row) && (!other || FootprintLevel(item) < FootprintLevel(*other));
     }},
    {PICK_FootprintFrom, SPurpose::Bag, 65, Power,
     [](auto& item, auto& row, Than other) {
         return IsFootprint(row) && (!other || FootprintLevel(item) > FootprintLevel(*other));
     }},
    {PICK_SpecialTo, SPurpose::Everywhere, 65, Power,
     [](auto&, auto& row, Than) { return IsEquipProp(row.type) && row.level >= 40; }},
    {PICK_SpecialFrom, SPurpose::Bag, 65, Power, [](auto& item, auto&, Than) { return item.special != 0; }},
    {PICK_StrengthTo, SPurpose::Everywhere, 67, Strength,
     [](auto& item, auto&, Than other) { return IsCanMoveAttribute(&item) && (!other || item.level <= other->level); }},
    {PICK_StrengthFrom, SPurpose::Bag, 67, Strength,
     [](auto& item, auto&, Than other) {
         return IsCanMoveAttribute(&item) && item.level != 0 && (!other || item.level >= other->level);
     }},
    {PICK_Phantom, SPurpose::Everywhere, 65, Power, [](auto&, auto& row, Than) { return row.type == ITEM_Phantom; }},
    {PICK_SoulStone, SPurpose::Stones, 75, StoneLevel,
     [](auto& item, auto& row, Than) {
         const auto* stone = IsHunStone(row.type) ? StoneOf(item) : nullptr;
         return stone && stone->level >= 3 && stone->kind >= 1 && stone->kind <= 3;
     }},
    {PICK_SpecialToClear, SPurpose::Everywhere, 65, Power, [](auto& item, auto&, Than) { return item.special != 0; }},
};

const SPurpose& PurposeOf(const ItemChoice& choice)
{
    return *std::ranges::find(kPurposes, choice.purpose, &SPurpose::id);
}

// During a lesson the piece that it is about comes first; its number is 0.
int InLesson(PICK purpose, const CObject_Item& item)
{
    switch (purpose) {
    case PICK_Upgrade:
        return item.tid != NGuideMgr()->GetUpgradeEquipID();
    case PICK_Strengthen:
        return item.level;
    case PICK_Identify:
        return IsAuthenticate(&item);
    default:
        return 0;
    }
}
bool IsLesson() { return NGuideMgr()->IsDoingGuide() >= 0; }

std::vector<CObject_Item*> Fitting(const ItemChoice& choice, PIECES place)
{
    const SPurpose& purpose = PurposeOf(choice);
    const Than than = FindItem(choice.than);
    const int kind = than ? than->GetType() : choice.kind;
    auto items = purpose.from == SPurpose::Stones ? ItemsOf(BAG_Stones) : PiecesAt(place);
    std::erase_if(items, [&](const CObject_Item* item) {
        const auto* row = item->GetTemplate();
        if (!row || item == than || !purpose.fits(*item, *row, than)) return true;
        return choice.purpose == PICK_Wear && (row->type != kind || !IsCanUseProp(*row, item->circle, choice.who));
    });
    if (IsLesson())
        std::ranges::sort(items, {}, [&](const CObject_Item* item) {
            return std::tuple(InLesson(choice.purpose, *item), item->uiPos, item->id);
        });
    else
        std::ranges::sort(items, std::greater(), [&](const CObject_Item* item) { return purpose.tell(*item); });
    return items;
}

PIECES FirstPlace(const ItemChoice& choice)
{
    if (PurposeOf(choice).from != SPurpose::Everywhere) return PIECES_Bag;
    const auto worn = Fitting(choice, PIECES_Worn);
    return worn.empty() || (IsLesson() && InLesson(choice.purpose, *worn.front()) != 0) ? PIECES_Bag : PIECES_Worn;
}

bool HasAny(const ItemChoice& choice)
{
    if (PurposeOf(choice).from != SPurpose::Everywhere) return !Fitting(choice, PIECES_Bag).empty();
    return std::ranges::any_of(std::array{PIECES_Companions, PIECES_Bag, PIECES_Worn},
                               [&](PIECES place) { return !Fitting(choice, place).empty(); });
}

std::string TitleOf(const CObject_Item& item, const ItemChoice& choice)
{
    constexpr int worse = 64;
    const SPurpose& purpose = PurposeOf(choice);
    int title = purpose.title;
    Told told = purpose.tell(item);
    if (choice.purpose == PICK_Wear) {
        if (const Than worn = FindItem(choice.than)) told.numbers[0] -= worn->score;
        if (told.numbers[0] < 0) title = worse;
    }
    const auto [first, second, third] = told.numbers;
    return FormatClientString(GetDescriptionString(title),
                              {ShowTooltipName(item.tid, item.level, item.circle), first, second, third});
}

} // namespace

std::vector<CObject_Item*> PiecesAt(PIECES place)
{
    if (place != PIECES_Companions) return ItemsOf(place == PIECES_Bag ? BAG_Main : BAG_Equipment);
    std::vector<CObject_Item*> worn;
    for (const Hero_Obj& hero : GetHeroSystem()->heroes)
        for (int pos = 1; pos <= Hero_Obj::kSlots; ++pos)
            if (CObject_Item* item = hero.GetHeroItemByPos(pos)) worn.push_back(item);
    return worn;
}

bool Fits(const CObject_Item* item, PICK purpose)
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    return row && PurposeOf({purpose}).fits(*item, *row, nullptr);
}

void PickItem(const ItemChoice& choice, std::function<void(int64_t id)> chosen)
{
    EquipSelectState()->Pick(choice, std::move(chosen));
}

void CEquipSelectState::registerAllCallFunc()
{
    Bind({
        {UI_SHOWN, &CEquipSelectState::OnShow},
        {UIEvent::UpdateItem, &CEquipSelectState::Draw},
        {kPlaces, UI_CLICK, &CEquipSelectState::OnPlace},
        {"View_Equip", UI_CLICK, &CEquipSelectState::OnPiece},
    });
}

void CEquipSelectState::Pick(const ItemChoice& choice, std::function<void(int64_t id)> chosen)
{
    constexpr NOTICE nothing{262};
    if (!HasAny(choice)) return Notice(nothing);
    m_Choice = choice;
    m_Chosen = std::move(chosen);
    Open(WND_EquipSelectState);
}

void CEquipSelectState::OnShow()
{
    constexpr stage::Box whole{0, 50, 0, 480}, besideTabs{0, 90, 0, 440}; // unless the layout has other places
    const bool everywhere = PurposeOf(m_Choice).from == SPurpose::Everywhere;
    const CtrlRef place = Ctrl(everywhere ? "Place_Short" : "Place_Whole"), list = Ctrl("View_Equip");
    const stage::Box room = place ? place.Get<ATTR_LOCAL_RECT>() : everywhere ? besideTabs : whole;
    list.Set<ATTR_Y>(room.y);
    list.Set<ATTR_CY>(room.h);
    Ctrl("Pic_Function").Visible(everywhere);
    OnPlace(FirstPlace(m_Choice));
}

void CEquipSelectState::OnPlace(int place)
{
    m_nPlace = place;
    Choose(place, kPlaces);
    Draw();
    Ctrl("View_Equip").ToTop();
}

void CEquipSelectState::Draw()
{
    constexpr size_t columns = 2, fewestRows = 4;
    m_Shown.clear();
    for (const CObject_Item* item : Fitting(m_Choice, PIECES(m_nPlace))) m_Shown.push_back(item->id);
    const size_t rows = std::max((m_Shown.size() + columns - 1) / columns, fewestRows);
    if (!m_Shown.empty()) m_Shown.resize(rows * columns);
    for (auto [piece, id] : Ctrl("View_Equip").Fill(m_Shown, {"Row"}, {"Equip_", 1, columns})) {
        const CObject_Item* item = FindItem(id);
        const CtrlRef cell = piece["Button_Equip"];
        ShowItem(cell, LookOf(item));
        cell["Static_HidePic"].Pic(item && IsDurableZero(item) ? PIC_Refused : 0);
        const int stones = item && IsHunStone(item->GetType()) ? CObject_Bag::GetStoneBagItemNumber(item->tid) : 0;
        piece["Static_Num"].Caption(stones > 1 ? tostring(stones) : "");
        piece["TXT_Title"].Text(item ? TitleOf(*item, m_Choice) : "");
    }
}

// Whoever chooses may open it again at once.
void CEquipSelectState::OnPiece(const Tap& tap)
{
    const int64_t* id = At(m_Shown, tap.index);
    if (!id || !FindItem(*id)) return;
    const int64_t piece = *id;
    const auto chosen = std::exchange(m_Chosen, {});
    HideForm();
    if (chosen) chosen(piece);
}
