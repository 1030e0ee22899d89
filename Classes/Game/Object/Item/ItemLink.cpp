/*
 * Writes a piece as a chat link and reads one back. Formatting copies the item into a Linked and
 * Written prints it through kFields; Read walks the same table over a received text, so both
 * directions share one order. The functions that take a piece's link all start from Read, which
 * hands on a piece only when its template exists and its ranges hold. A link to a mere kind
 * carries one number and needs Take alone.
 */
#include "ItemLink.h"

#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Records/Magic.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/UITables.h"
#include "Game/Object/Item/ItemKind.h"
#include "Item.h"

namespace {

struct Linked : ItemRow, SYSTEMTIME_EX {
    int insurable = 0;
};

// In the order in which a link writes them. Two names stand for two values each.
constexpr std::pair<const char*, int Linked::*> kFields[] = {
    {"TID:", &Linked::tid},
    {" Q:", &Linked::circle},
    {" U:", &Linked::level},
    {" D:", &Linked::durability},
    {" MD:", &Linked::maxDurability},
    {" BF:", &Linked::bound},
    {" sA0:", &Linked::line1},
    {" sA1:", &Linked::line2},
    {" sA2:", &Linked::line3},
    {" sA3:", &Linked::line4},
    {" L:", &Linked::luck},
    {" SSA:", &Linked::special},
    {" IC:", &Linked::insured},
    {" II:", &Linked::insurable},
    {" Y:", &Linked::year},
    {" M:", &Linked::month},
    {" D:", &Linked::day},
    {" H:", &Linked::hour},
    {" M:", &Linked::minute},
    {" S:", &Linked::second},
};

// The number behind a name, which is taken off the text with it.
bool Take(std::string_view& text, std::string_view name, int& number)
{
    // Only the front of the text is tried, so order tells the two " D:" apart: when the day is
    // asked for, the durability is already off the text.
    if (!text.starts_with(name)) return false;
    const char* end = text.data() + text.size();
    const auto [rest, error] = std::from_chars(text.data() + name.size(), end, number);
    text = {rest, end};
    return error == std::errc();
}

int64_t Packed(const SYSTEMTIME_EX& time)
{
    // A year outside 1 to 9999 gives 0, which means no expiry. Otherwise year and month take 16
    // bits each and the rest a byte each: minute 5, second 9 end in 5 × 256 + 9 = 1289.
    if (time.year < 1 || time.year > 9999) return 0;
    return int64_t(time.year) << 48 | int64_t(time.month & 0xFFFF) << 32 | int64_t(time.day & 0xFF) << 24 |
           (time.hour & 0xFF) << 16 | (time.minute & 0xFF) << 8 | (time.second & 0xFF);
}

// What it doesn't tell is 0. Nothing for what no piece can be.
std::optional<Linked> Read(std::string_view link)
{
    constexpr int kMost = 255;
    // A link names neither id nor count, so these values stay.
    Linked piece{{.id = -1, .tid = -1, .count = 1}};
    // The first name that is missing or has no number ends the reading; later fields keep their 0.
    for (const auto& [name, field] : kFields)
        if (!Take(link, name, piece.*field)) break;
    const auto fits = [](int value) { return value >= 0 && value <= kMost; };
    if (!Row<_DBC_ITEM_TEMPLATE>(piece.tid) || !fits(piece.circle) || !fits(piece.level)) return {};
    piece.expiry = Packed(piece);
    return piece;
}

std::string Written(const Linked& piece)
{
    const bool isBead = CObject_Item::GetItemType(piece.tid) == ITEM_Bead;
    std::string link = "{" + (isBead ? GetBeadColor(piece.circle) : "007") + "#3";
    for (const auto& [name, field] : kFields) link += name + tostring(piece.*field);
    return link + ",}";
}

} // namespace

std::string FormatEquip(const CObject_Item* item)
{
    return item ? Written({*item, item->GetExpiry(), item->GetInsurable()}) : "";
}

std::string EquipLink(std::string_view link)
{
    const auto piece = Read(link);
    return piece ? Written(*piece) : "";
}

std::string FormatItem(int tid) { return "{007#7ID:" + tostring(tid) + ",}"; }

std::string ParseEquipName(std::string_view link)
{
    const auto piece = Read(link);
    if (!piece) return "";
    const int kind = CObject_Item::GetItemType(piece->tid);
    if (kind == ITEM_Bead) {
        // Beads have a row for each quality: template 12 with quality 3 is row 1203.
        const auto* bead = Row<_DBC_MAGIC_ITEM>(int64_t(piece->tid) * 100 + piece->circle);
        return bead ? std::string(bead->name) : "";
    }
    return (piece->circle > 0 && kind != ITEM_MagicWeapon ? tostring(piece->circle) + "转" : "") +
           CObject_Item::GetItemName(piece->tid);
}

int ParseItemString(std::string_view link)
{
    int tid = -1;
    // "ID:42,}" gives 42; a piece's link begins with "TID:" and gives -1.
    return Take(link, "ID:", tid) ? tid : -1;
}

std::string ParseItemName(std::string_view link) { return CObject_Item::GetItemName(ParseItemString(link)); }

ItemStory StoryOfLink(std::string_view link)
{
    const auto piece = Read(link);
    if (!piece) return {};
    CObject_Item item;
    item.ItemJsonReSerialize(*piece);
    return StoryOf(&item);
}
