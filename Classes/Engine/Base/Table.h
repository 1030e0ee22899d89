// The data tables, row by row: Row<_DBC_ITEM_TEMPLATE>(id). The records stand in "Engine/Base/Records".
#pragma once
#include "Engine/Base/Cells.h"

// One loaded table. Its rows live as long as the program, but for the list of servers, which is replaced in play.
class CDataBase {
public:
    enum KEYS { Keyed, Unkeyed };
    CDataBase(int id, std::string name, std::span<const FIELD_TYPE> expected = {}, KEYS keys = Keyed,
              size_t sought = 0);

    bool OpenFromMemory(std::string bytes); // text or binary; on failure the table is empty and the log says why

    int GetID() const { return m_id; }
    int GetFieldsNum() const { return int(m_types.size()); }
    int GetRecordsNum() const { return m_records; }
    const FIELD* Search_Index_EQU(int64_t key) const // null when there is no such row, here and below
    {
        for (size_t place = PlaceOf(key); const FIELD* row = m_index[place]; place = (place + 1) & m_mask)
            if (row->number == key) return row;
        return nullptr;
    }
    const FIELD* Search_LineNum_EQU(int line) const { return Search_Posistion(line, 0); }
    const FIELD* Search_Posistion(int line, int column) const;
    const FIELD* Search_First_Column_Equ(int column, int64_t value) const;
    const FIELD* Search_First_Column_Equ(int column, std::string_view value) const;
    std::string_view TextOf(const FIELD* row, int column) const; // empty when the column is of another type

private:
    friend class CTextReader;
    friend class CBinaryReader;
    bool AgreeOnTypes(); // before the first row
    std::vector<size_t> FindColumns() const;
    void KeepColumns();
    void CreateIndex();
    template <class F> const FIELD* FirstRow(int column, F&& matches) const;

    const int m_id;
    const std::string m_name;
    const std::span<const FIELD_TYPE> m_expected;
    const KEYS m_keys;
    const size_t m_sought;
    std::vector<size_t> m_columns; // where the record's stand in the file
    std::vector<FIELD_TYPE> m_types;
    std::string m_texts;
    std::vector<FIELD> m_cells;
    int m_records = 0;
    // The rows by their keys: a power of two of places, of which no more than two thirds are taken. Most ids are dense,
    // so they keep their order; packed ones differ in their upper half.
    size_t PlaceOf(int64_t key) const { return size_t(key ^ key >> 17) & m_mask; }
    std::vector<const FIELD*> m_index{nullptr};
    size_t m_mask = 0;
};

// A record says "using Unkeyed = void;" when its first column repeats.
template <class Record> inline constexpr bool kHasKey = !requires { typename Record::Unkeyed; };

// It says "Sought = n" when files may have other columns before its column n: from there on its own are found by their
// types. Without a key it may also begin behind an id.
template <class Record> constexpr size_t SoughtFrom()
{
    if constexpr (requires { Record::Sought; }) return Record::Sought;
    return 0;
}

namespace Tables {

template <class Record> const CDataBase* Of(); // null: still loading, or not there
template <class Record> const Record* As(const FIELD* row) { return reinterpret_cast<const Record*>(row); }

} // namespace Tables

template <class Record> const Record* Row(int64_t key)
{
    static_assert(kHasKey<Record>, "its rows have no key");
    const CDataBase* table = Tables::Of<Record>();
    return table ? Tables::As<Record>(table->Search_Index_EQU(key)) : nullptr;
}

template <class Record> const Record* Line(int line)
{
    const CDataBase* table = Tables::Of<Record>();
    return table && line >= 0 && line < table->GetRecordsNum() ? Tables::As<Record>(table->Search_LineNum_EQU(line))
                                                               : nullptr;
}

// All rows in the file's order.
template <class Record> auto Rows()
{
    const CDataBase* table = Tables::Of<Record>();
    return std::views::iota(0, table ? table->GetRecordsNum() : 0) |
           std::views::transform(
               [table](int line) -> const Record& { return *Tables::As<Record>(table->Search_LineNum_EQU(line)); });
}

// The first row whose column has the value: First<_DBC_SERVER>(&_DBC_SERVER::id, 7)
template <class Record, class Base, class Cell, class Value>
const Record* First(Cell Base::* column, const Value& value)
{
    for (const Record& row : Rows<Record>())
        if (row.*column == value) return &row;
    return nullptr;
}

// The rows with the keys id × factor + 1, 2, … up to the first gap.
template <class Record> std::vector<const Record*> Series(int64_t id, int64_t factor)
{
    std::vector<const Record*> rows;
    for (int64_t key = id * factor + 1; const Record* row = Row<Record>(key); ++key) rows.push_back(row);
    return rows;
}

// The same between two numbers, over gaps.
template <class Record> std::vector<const Record*> Series(int64_t id, int64_t factor, int from, int to)
{
    std::vector<const Record*> rows;
    for (int n = from; n <= to; ++n)
        if (const Record* row = Row<Record>(id * factor + n)) rows.push_back(row);
    return rows;
}
