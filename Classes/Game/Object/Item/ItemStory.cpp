/*
 * Builds everything that an item's tooltip says. StoryOf looks up the template, and Named and
 * PieceOf merge what the caller names with what the piece itself has into one Piece, which Tell
 * then turns into price, head, attributes and description. Beads take a way of their own through
 * Bead. The helpers return finished lines, or an empty string where they have nothing to say, so
 * the callers can join them without checks. The suit part also needs the wearer: WhoWears finds
 * him and PartsOf counts which parts he has on.
 */
#include "ItemStory.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Records/Quality.h"
#include "Engine/Base/Records/Quest.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UINames.h"
#include "Engine/UI/UITables.h"
#include "Engine/UI/UITexts.h"
#include "EquipValuation.h"
#include "Game/Object/Bag/Bag.h"
#include "Game/Object/Companion/HeroSystem.h"
#include "Game/Object/Item/ItemKind.h"
#include "Game/Object/Item/KnownItems.h"
#include "Game/Object/Magic/MagicAttributes.h"
#include "Game/Object/Magic/MagicBeads.h"
#include "Game/Object/OtherPlayer/OtherPlayer.h"
#include "Game/Object/Role/MySelf.h"
#include "Game/Object/RoleData.h"
#include "ItemText.h"

namespace {

constexpr auto kRule = "|5,\\n";

// What is told, now that all of it is named.
struct Piece : StoryWay {
    // Only borrowed: a Piece lives no longer than the call that tells of it.
    const _DBC_ITEM_TEMPLATE& row;
    const CObject_Item* item = nullptr; // null: nobody has it yet
    // Without a value Kind leaves out the line of the power.
    std::optional<int> power;
};

// Nothing is known of its owner, nor of what else he wears.
bool IsLinked(const CObject_Item* item) { return item && item->id < 0; }

// The heading goes with its text: an empty block leaves no heading behind.
std::string Section(const char* heading, const std::string& text)
{
    return text.empty() ? "" : "{013" + std::string(heading) + "}\\n" + text;
}

std::string Price(const StoryWay& way)
{
    // Zero or less means that it isn't for sale.
    if (way.price <= 0) return "";
    const std::string price = tostring(way.price);
    // The market tells ingots from everything else, a stall tells coins from everything else, so
    // MONEY_Coin reads 铜币 on the market and 金币 at a stall.
    const std::string text = way.market ? "寄售价格:" + price + (way.money == MONEY_Ingot ? "元宝" : "铜币")
                                        : "【当前摊位价格】:" + price + (way.money == MONEY_Coin ? "金币" : "元宝");
    return Coloured(COLOUR_Base, text) + "\\n";
}

std::string Stars(int strength)
{
    // The row of the reached strength gives one star, which is repeated: strength 3 gives three
    // stars of the look of row 3. Without a row, or at strength 0, there is no line at all.
    const auto* row = Row<_DBC_STRONGSTAR>(strength);
    std::string stars;
    for (int n = 0; row && n < strength; ++n) stars += row->star;
    return stars.empty() ? "" : stars + "\\n";
}

std::string Kind(const Piece& piece)
{
    std::string text = std::string("类型：") + GetTypeName(piece.row.type) + "\\n";
    if (piece.power) text += "{015战力：" + tostring(*piece.power) + "}\\n";
    if (piece.item && piece.row.insured > 0) {
        // Only a piece that somebody has can be insured, so the line needs both the item and a
        // template that allows it.
        const int insured = piece.item->insured;
        text += "投保次数：" + (insured > 0 ? tostring(insured) + "(已投保)" : "(未投保)") + "\\n";
    }
    // The count is that of the piece, with a named one taken into account; it is compared with the
    // own player's, whoever owns the piece.
    if (piece.circle > 0)
        text += Coloured(MySelf().circle < piece.circle ? COLOUR_Refused : COLOUR_Fine,
                         "需要转生次数：" + tostring(piece.circle)) +
                "\\n";
    return text;
}

// What some items hold: experience, or times that they can be used.
std::string Stored(const Piece& piece)
{
    // Uses are kept in thousandths: a durability of 3000 is 3 uses, and 2500 is shown as 2, since
    // the division drops the rest.
    constexpr int kForManyTimes = 391, kOnce = 1000;
    const CObject_Item* item = piece.item;
    const int most = piece.row.capacity;
    // An item at hand shows what it holds out of the most, as "50/100"; without one only the most
    // is known.
    if (IsExpItem(piece.row.id))
        return (item ? "当前经验：" + tostring(item->Experience()) + "/" : "存储经验：") + tostring(most) + "\\n";
    if (piece.row.id != kForManyTimes) return "";
    return (item ? "当前剩余次数：" + tostring(item->durability / kOnce) : "使用次数：" + tostring(most / kOnce)) +
           "\\n";
}

std::string Expiry(const Piece& piece)
{
    constexpr int kBeforeAll = 2013; // such a date means the time that begins with its first use
    // Without an item the date is set to kBeforeAll, so that the second branch below tells the
    // span of use from the template.
    const SYSTEMTIME_EX end = piece.item ? piece.item->GetExpiry() : SYSTEMTIME_EX{.year = kBeforeAll};
    std::string text;
    // Three cases: a year after 2013 is a real end and is written out; one from 1 to 2013 gives
    // the span, if the template has one; year 0 gives no line.
    if (end.year > kBeforeAll)
        text = "过期时间:" + tostring(end.year) + "年" + tostring(end.month) + "月" + tostring(end.day) + "日" +
               tostring(end.hour) + ":" + tostring(end.minute) + ":" + tostring(end.second);
    else if (end.year > 0 && piece.row.useTime > 0)
        text = "使用时间:" + TimeText(piece.row.useTime, "[d天][h小时][m分钟]");
    return text.empty() ? "" : Coloured(COLOUR_Fine, text) + "\\n";
}

bool IsFor(const _DBC_ITEM_TEMPLATE& row, int sex)
{
    // A template with sex 2 fits either sex; otherwise the two must be equal.
    constexpr int kBoth = 2;
    return row.sex == kBoth || row.sex == sex;
}

std::string Ownership(const CObject_Item& item, const _DBC_ITEM_TEMPLATE& row)
{
    const SMySelf own = MySelf();
    // Job 0 stands for every job. Only sex and job are looked at here; level and the other
    // conditions have their own lines from ShowNeedConds.
    const bool isForHim = IsFor(row, own.sex) && (row.job == 0 || row.job == own.job);
    return std::string(item.bound != 0 ? "{002已绑定}\\n" : "{011未绑定}\\n") + (isForHim ? "" : "{001不可使用}\\n");
}

std::string Head(const Piece& piece, bool weight)
{
    const _DBC_ITEM_TEMPLATE& row = piece.row;
    // A magic weapon has no stars here, since MagicWeapon writes its own star line.
    std::string text = row.type == ITEM_MagicWeapon ? "" : Stars(piece.strength);
    if (weight && row.weight > 0) text += "重量：" + tostring(row.weight) + "\\n";
    if (IsEquipProp(row.type)) text += Kind(piece);
    text += Stored(piece);
    // Luck belongs to the single item, not to the template, so it needs one at hand.
    if (piece.item && IsWeaponProp(row.type)) text += ShowEquipLuck(piece.item->luck);
    text += ShowNeedConds(row.id).text + Expiry(piece);
    // A linked item isn't the own player's, so nothing is said of binding or of whether he could
    // use it.
    if (piece.item && !IsLinked(piece.item)) text += Ownership(*piece.item, row);
    // The rule is added even when nothing stands above it, so a head is never empty.
    return text + kRule;
}

// Whoever wears the piece, or might, with all that he wears.
struct Wearing {
    int sex = -1;
    std::vector<const CObject_Item*> pieces;
};

// The order matters: the linked item first, then the other player looked at, the other's hero, the
// own heroes, and in the end the own player. That last case also takes in a piece that lies in a
// bag: the suit then counts what he wears now, without this piece.
Wearing WhoWears(const CObject_Item& item)
{
    if (IsLinked(&item)) return {MySelf().sex, {&item}};
    const auto with = [](int sex, const ItemList& list) {
        Wearing who{sex};
        for (const auto& piece : list) who.pieces.push_back(piece.get());
        return who;
    };
    // The id alone isn't enough: the list must hold this very object.
    const auto isIn = [&](const ItemList& list) { return FindIn(list, item.id) == &item; };
    if (isIn(RoleData<KnownItems>().targetPlayerItems))
        return with(RoleData<OtherPlayer>().sex, RoleData<KnownItems>().targetPlayerItems);
    if (isIn(RoleData<KnownItems>().otherHeroItems))
        return with(RoleData<_OtherHeroAttribute>().sex, RoleData<KnownItems>().otherHeroItems);
    for (const Hero_Obj& hero : GetHeroSystem()->heroes) {
        // Slots count from 1, and empty ones are left out of the list.
        Wearing who{hero.sex};
        for (int pos = 1; pos <= Hero_Obj::kSlots; ++pos)
            if (const CObject_Item* piece = hero.GetHeroItemByPos(pos)) who.pieces.push_back(piece);
        if (std::ranges::count(who.pieces, &item) > 0) return who;
    }
    const auto worn = ItemsOf(BAG_Equipment);
    return {MySelf().sex, {worn.begin(), worn.end()}};
}

// Of the last suit that it belongs to.
int StageOf(int tid)
{
    // Stays 0 for a piece that is in no suit; a later row of the table overrides an earlier one.
    int stage = 0;
    for (const auto& suit : Rows<_DBC_SUIT_ATTRIB>())
        if (std::ranges::any_of(suit.parts, [tid](int part) { return part == tid; })) stage = suit.stage;
    return stage;
}

struct Part {
    const _DBC_ITEM_TEMPLATE* row;
    bool worn = false;
};

// Each worn piece counts for one part: for its own, or, if it may, for any of its kind in a suit that isn't higher.
std::vector<Part> PartsOf(const _DBC_SUIT_ATTRIB& suit, Wearing who)
{
    std::vector<Part> parts;
    for (const int tid : suit.parts) {
        const auto* row = tid > 0 ? Row<_DBC_ITEM_TEMPLATE>(tid) : nullptr;
        // Clothes for the other sex are left out, so they don't raise the total: a suit that lists
        // a man's and a woman's clothes asks for just one of them. Places with no item are left
        // out, too.
        if (row && (row->type != ITEM_Clothes || IsFor(*row, who.sex))) parts.push_back({row});
    }
    const auto standsIn = [&](const CObject_Item& piece, const _DBC_ITEM_TEMPLATE& part) {
        const auto* row = piece.GetTemplate();
        // To stand in, a piece must be of the same type, be allowed to by its template, and come
        // from a suit of at least this stage: one of stage 5 can fill a part of stage 3, but not
        // the other way round.
        return row && row->type == part.type && row->suitSubstitute != 0 && StageOf(piece.tid) >= suit.stage;
    };
    for (const bool itself : {true, false})
        for (Part& part : parts) {
            const auto piece = std::ranges::find_if(who.pieces, [&](const CObject_Item* worn) {
                return itself ? worn->tid == part.row->id : standsIn(*worn, *part.row);
            });
            if (part.worn || piece == who.pieces.end()) continue;
            part.worn = true;
            // Struck from the list, so that one ring can't fill two parts.
            who.pieces.erase(piece);
        }
    return parts;
}

std::string Suit(const Piece& piece)
{
    // The line is broken just once, before the sixth name.
    constexpr size_t kInLine = 5;
    const auto* suit = piece.row.type != ITEM_Wings ? Row<_DBC_SUIT_ATTRIB>(piece.row.suit) : nullptr;
    if (!suit) return "";
    std::string count, names;
    // A piece that nobody has counts as worn alone: attributes that ask for two or more parts are
    // shown as idle, and there is neither a count nor a list of parts.
    int worn = 1;
    if (piece.item) {
        const std::vector<Part> parts = PartsOf(*suit, WhoWears(*piece.item));
        worn = int(std::ranges::count(parts, true, &Part::worn));
        count = "(" + tostring(worn) + "/" + tostring(int64_t(parts.size())) + ")";
        for (size_t n = 0; n < parts.size(); ++n)
            names += (n == kInLine ? "\\n" : "") +
                     Coloured(parts[n].worn ? COLOUR_Fine : COLOUR_Idle, GetTypeName(parts[n].row->type)) + " ";
        names += "\\n";
    }
    return "{013套装：【" + suit->name + "】" + count + "}\\n{002套装等阶：【" + tostring(suit->stage) + "阶】}\\n" +
           names + ShowSuitAttrib(*suit, worn);
}

std::string Equipment(const Piece& piece)
{
    constexpr int kFoundFrom = 20;
    const _DBC_ITEM_TEMPLATE& row = piece.row;
    std::string text = Section("基础属性：", BaseAttribs(row.id, piece.circle, piece.strength)) +
                       Section("极品属性：", ShowSpeSmithAttrib(*piece.special));
    // Found attributes are told only from level 20 on, for templates that can be identified, and
    // not for wings.
    if (row.type != ITEM_Wings && row.level >= kFoundFrom && row.identify == 1)
        text += Section("鉴定属性：", ShowSmithAttrib(piece.found));
    text += Suit(piece);
    // The gems belong to the place and not to the piece, so they are told only on request or when
    // a hero wears it.
    if (piece.item && (piece.stones || piece.item->uiPos == kWornByHero)) text += ShowToolTipStoneInfo(*piece.item);
    return text.empty() ? "" : text + kRule;
}

std::string MagicWeapon(const CObject_Item& item)
{
    constexpr int kFull = 140, kDescription = 44;
    std::string text =
        "{002法宝等级：}" + tostring(item.level) + "\\n{002法宝星级：}" + tostring(item.circle) + "\\n{002法宝灵力：}";
    // At level 140 and above no next level is looked up. Below, durability is the power gathered
    // so far, against what the row of the next level asks for; without such a row the value stays
    // blank.
    if (item.level >= kFull)
        text += "{002灵力已满}";
    else if (const auto* next = Row<_DBC_MAGICLEVEL>(item.level + 1))
        text += tostring(item.durability) + "/" + tostring(next->exp);
    const auto gives = [&](MAGIC_GROUP group) {
        return GetMagicWeaponAttribute(group, item.circle, item.level, item.tid);
    };
    return text + "\\n" + kRule +
           FormatClientString(GetDescriptionString(kDescription),
                              {gives(GROUP_PhyAttack), gives(GROUP_MagicAttack), gives(GROUP_DoxiAttack),
                               gives(GROUP_PhyDefense), gives(GROUP_MagicDefense)});
}

std::string BeadExp(const CObject_Item& bead, bool onlyHoldsExp)
{
    if (bead.level >= MagicBeads::kMostLevel) return "已经到最大等级";
    // The key is that of the next level: circle 2 at level 5 asks for row 306. It is widened
    // first, so that a large circle can't overflow.
    const auto* next = Row<_DBC_MAGICBREADEXP>((int64_t(bead.circle) + 1) * 100 + bead.level + 1);
    return tostring(bead.Experience()) + (next && !onlyHoldsExp ? "/" + tostring(next->exp) : "");
}

ItemStory Bead(const CObject_Item& bead, const _DBC_MAGIC_ITEM& row)
{
    // This kind of bead only stores experience: it shows neither what the next level needs nor any
    // attributes.
    const bool onlyHoldsExp = bead.tid == GetParamByType(PARAM_ExpBead);
    const auto* pictures = Row<_DBC_EQUIP_RESOURSE>(row.icon);
    std::string text = "魔珠品质：" + GetBeadColorDesc(bead.circle) + "\\n魔珠等级:" + tostring(bead.level) +
                       "\\n魔珠经验:" + BeadExp(bead, onlyHoldsExp) + "\\n",
                attributes;
    if (!onlyHoldsExp)
        for (const auto& [id, value] : BeadAttributes(bead.tid, bead.circle, bead.level))
            attributes += ShowBaseAttrib(id, value);
    return {.icon = pictures ? std::string(pictures->icon) : "",
            .title = "{" + GetBeadColor(bead.circle) + row.name + "}",
            .text = text + Section("基础属性：", attributes) + (IsLinked(&bead) ? bead.GetDesc() : row.description)};
}

ItemStory Tell(const Piece& piece)
{
    const _DBC_ITEM_TEMPLATE& row = piece.row;
    std::string text = Price(piece) + Head(piece, true);
    // One block at most follows the head. A stone's attributes are left out when it is linked, and
    // a magic weapon's need an item at hand.
    if (IsEquipProp(row.type) && IsShowAttribute(row.id))
        text += Equipment(piece);
    else if (IsHunStone(row.type) && !IsLinked(piece.item))
        text += Section("基础属性：", BaseAttribs(row.id)) + kRule;
    else if (piece.item && row.type == ITEM_MagicWeapon)
        text += MagicWeapon(*piece.item);
    // A magic weapon has no ring for its circle.
    return {CObject_Item::GetItemIconPath(row.id), row.type == ITEM_MagicWeapon ? "" : GetCirclePic(piece.circle),
            (piece.item ? ShowTooltipName : ShowTooltipNameByTID)(row.id, piece.strength, piece.circle),
            text + row.description};
}

// Fills whatever the way leaves open from the piece's own values. Zero and less count as open:
// with an own level of 5, strength 0 becomes 5, while 7 stays 7. Afterwards special is set in any
// case, which Equipment relies on.
Piece Named(const ItemRow& own, const _DBC_ITEM_TEMPLATE& row, const StoryWay& way)
{
    Piece piece{way, row};
    if (way.strength <= 0) piece.strength = own.level;
    if (way.circle <= 0) piece.circle = own.circle;
    if (!way.special) piece.special = ItemLine(own.special);
    if (way.found.empty()) std::ranges::copy(own.Lines(), std::back_inserter(piece.found));
    return piece;
}

int PowerOf(const Piece& piece)
{
    // Reckoned for the own player's job, with the values as they stand after Named.
    return EquipValuationSystem()->GetEquipValuationByTemp(piece.row.id, MySelf().job, piece.circle, piece.strength,
                                                           piece.found);
}

Piece PieceOf(const CObject_Item& item, const _DBC_ITEM_TEMPLATE& row, const StoryWay& way)
{
    Piece piece = Named(item, row, way);
    piece.item = &item;
    // The item's own score holds as long as nothing that PowerOf takes in differs. A named special
    // line alone doesn't count, since PowerOf doesn't take it.
    const bool changed = piece.strength != item.level || piece.circle != item.circle || !way.found.empty();
    piece.power = changed ? PowerOf(piece) : item.score;
    return piece;
}

} // namespace

ItemStory StoryOf(int tid, const StoryWay& way)
{
    const auto* row = Row<_DBC_ITEM_TEMPLATE>(tid);
    if (!row) return {};
    // Nobody has this piece, so the circle comes from the template.
    Piece piece = Named({.circle = row->circle}, *row, way);
    // No power is told unless the caller names found attributes.
    if (!way.found.empty()) piece.power = PowerOf(piece);
    return Tell(piece);
}

ItemStory StoryOf(const CObject_Item* item, const StoryWay& way)
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    if (!row) return {};
    // The key joins tid and circle: 12 and 3 give 1203. A row here makes the item a bead, and Bead
    // doesn't look at the way.
    const auto* bead = Row<_DBC_MAGIC_ITEM>(int64_t(item->tid) * 100 + item->circle);
    ItemStory story = bead ? Bead(*item, *bead) : Tell(PieceOf(*item, *row, way));
    story.piece = item->id;
    return story;
}

std::string ShowToolTipHeadByItemID(const CObject_Item* item)
{
    const auto* row = item ? item->GetTemplate() : nullptr;
    // With an empty way the piece is told as it is, without named values.
    return row ? Head(PieceOf(*item, *row, {}), false) : "";
}

ItemStory StoryOfAward(int award, int64_t count)
{
    const auto* row = GetQuestAward(award);
    // An unknown award gives an empty story; a known one has a picture and a title with the count,
    // but no text.
    if (!row) return {};
    return {.icon = row->picture, .title = row->name + "\\n数量：{003X" + tostring(count) + "}"};
}
