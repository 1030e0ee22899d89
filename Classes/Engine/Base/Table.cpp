#include "Table.h"

#include "Engine/Base/Text.h"
#include "Stage/Host.h"
#include "Stage/Log.h"
#include "Stage/Number.h"

namespace {

constexpr uint32_t kBinary = 0xDDBBCC00;
constexpr std::string_view kTypeNames[] = {"INT", "FLOAT", "STRING", "INT64"};

bool IsNumber(FIELD_TYPE type) { return type == FIELD_TYPE::INT || type == FIELD_TYPE::INT64; }

} // namespace

// Reads the text form where it stands: the ends of cells become the ends of texts.
class CTextReader {
public:
    CTextReader(CDataBase& table, std::string& text)
        : m_table(table),
          m_at(text.data()),
          m_lines(std::ranges::count(text, '\n') + 1)
    {}

    bool Read()
    {
        if (!ReadTypes()) return false;
        if (*m_at == '\0') return Fail("no row of column names");
        SkipLine();
        for (m_line = 1; *m_at != '\0'; ++m_line) {
            if (*m_at == '#')
                SkipLine();
            else if (!ReadRow())
                return false;
        }
        return true;
    }

private:
    static constexpr auto kEnds = [] {
        std::array<bool, 256> ends{};
        for (const char c : {'\t', '\n', '\r', '\0'}) ends[c] = true;
        return ends;
    }();

    // The next cell, closed off. What ended it is in m_end.
    std::string_view Cell()
    {
        char* begin = m_at;
        while (!kEnds[uint8_t(*m_at)]) ++m_at;
        const std::string_view cell(begin, m_at - begin);
        m_end = *m_at;
        if (m_end == '\0') return cell;
        *m_at++ = '\0';
        if (m_end != '\t') SkipEnds();
        return cell;
    }

    void SkipEnds()
    {
        while (*m_at == '\n' || *m_at == '\r') ++m_at;
    }

    void SkipLine()
    {
        m_at += std::strcspn(m_at, "\r\n");
        SkipEnds();
    }

    bool ReadTypes()
    {
        m_end = '\t';
        while (m_end == '\t') {
            const std::string_view word = Cell();
            const auto* type = std::ranges::find(kTypeNames, word);
            if (word.empty()) continue;
            if (type == std::end(kTypeNames)) return Fail("unknown type " + std::string(word));
            m_table.m_types.push_back(FIELD_TYPE(type - kTypeNames));
        }
        return !m_table.m_types.empty() || Fail("no types");
    }

    bool ReadRow()
    {
        const size_t fields = m_table.m_types.size(), before = m_table.m_cells.size();
        if (m_table.m_cells.capacity() == 0) {
            if (!m_table.AgreeOnTypes()) return false;
            m_table.m_cells.reserve(fields * m_lines);
        }
        size_t count = 0;
        bool hasKey = false;
        for (m_end = '\t'; m_end == '\t'; ++count) {
            const std::string_view cell = Cell();
            if (count == 0) hasKey = !cell.empty();
            if (count < fields) m_table.m_cells.push_back(Value(cell, count));
        }
        if (count != fields) return FailCount(int(count), int(fields));
        if (hasKey)
            ++m_table.m_records;
        else
            m_table.m_cells.resize(before);
        return true;
    }

    FIELD Value(std::string_view cell, size_t column)
    {
        switch (m_table.m_types[column]) {
        case FIELD_TYPE::STRING:
            return {.text = cell.data()};
        case FIELD_TYPE::FLOAT:
            return {.real = float(Number<double>(cell, column))};
        case FIELD_TYPE::INT64:
            return {.number = Number<int64_t>(cell, column)};
        default:
            const auto number = Number<int64_t>(cell, column);
            if (number != int32_t(number)) Note(cell, column, "doesn't fit");
            return {.number = number};
        }
    }

    template <class N> N Number(std::string_view cell, size_t column)
    {
        if (cell.size() == 1 && cell[0] >= '0' && cell[0] <= '9') return N(cell[0] - '0'); // as most are
        while (cell.starts_with(' ') || cell.starts_with('+')) cell.remove_prefix(1);
        N number = 0;
        if (const auto fault = stage::readNumber(cell, number); fault != std::errc() && !cell.empty())
            Note(cell, column, fault == std::errc::invalid_argument ? "is no number" : "doesn't fit");
        return number;
    }

    void Note(std::string_view word, size_t column, const char* fault)
    {
        m_noted.resize(m_table.m_types.size());
        if (m_noted[column]) return;
        m_noted[column] = true;
        stage::Log::line("%s, line %d, column %zu: \"%s\" %s", m_table.m_name.c_str(), m_line, column,
                         std::string(word).c_str(), fault);
    }

    bool Fail(const std::string& why)
    {
        stage::Log::error("%s, column %zu: %s", m_table.m_name.c_str(), m_table.m_types.size(), why.c_str());
        return false;
    }

    bool FailCount(int count, int fields)
    {
        const std::string& name = m_table.m_name;
        stage::Host::alert(" ", "表解析的列数与约定列数不同，请检查表:" + name + ",行:" + tostring(m_line) +
                                    ",解析列数:" + tostring(count) + "，约定列数:" + tostring(fields));
        stage::Log::error(" ***************** error the ConvertSize = %d the field num =%d table = %s line = %d", count,
                          fields, name.c_str(), m_line);
        return false;
    }

    CDataBase& m_table;
    char* m_at;
    const size_t m_lines;
    char m_end = '\0';
    int m_line = 0;
    std::vector<bool> m_noted;
};

// The binary form: a head of four words, the types, the cells, the texts.
class CBinaryReader {
public:
    CBinaryReader(CDataBase& table, std::string_view bytes) : m_table(table), m_bytes(bytes) {}

    bool Read()
    {
        const uint64_t fields = Word(1), records = Word(2), textSize = Word(3);
        const uint64_t cells = 4 + fields, texts = (cells + fields * records) * 4;
        if (fields == 0 || fields > m_bytes.size() || records > m_bytes.size() || texts + textSize > m_bytes.size())
            return Fail("shorter than it says");
        for (uint64_t i = 0; i < fields; ++i) {
            if (Word(4 + i) > uint32_t(FIELD_TYPE::INT64)) return Fail("unknown type " + tostring(Word(4 + i)));
            m_table.m_types.push_back(FIELD_TYPE(Word(4 + i)));
        }
        const std::vector<FIELD_TYPE> written = m_table.m_types;
        if (records == 0) return true;
        if (!m_table.AgreeOnTypes()) return false;
        m_texts = m_bytes.substr(texts, textSize);
        m_usual = GBKToUtf8(std::string(m_texts), Coding::GBK) == m_texts ? Coding::UTF8 : Coding::GBK;
        m_table.m_cells.resize(fields * records);
        for (uint64_t i = 0; i < fields * records; ++i)
            if (!Convert(m_table.m_cells[i], Word(cells + i), written[i % fields], m_table.m_types[i % fields]))
                return Fail("a text lies outside");
        for (uint64_t i = 0; i < fields * records; ++i) // the block of texts has its final place now
            if (m_table.m_types[i % fields] == FIELD_TYPE::STRING)
                m_table.m_cells[i].text = m_table.m_texts.data() + m_table.m_cells[i].number;
        m_table.m_records = int(records);
        return true;
    }

private:
    uint32_t Word(uint64_t place) const
    {
        uint32_t word;
        std::memcpy(&word, m_bytes.data() + place * 4, 4);
        return word;
    }

    // A column that is not of its record's type reads as 0 or the empty text.
    bool Convert(FIELD& cell, uint32_t word, FIELD_TYPE written, FIELD_TYPE read)
    {
        cell.number = 0;
        if (written == FIELD_TYPE::STRING && word >= m_texts.size()) return false;
        if (read == FIELD_TYPE::STRING)
            cell.number = written == read ? PlaceOf(word) : PlaceOfText("");
        else if (read == FIELD_TYPE::FLOAT)
            cell.real = written == read ? std::bit_cast<float>(word) : 0;
        else if (IsNumber(written))
            cell.number = int32_t(word);
        return true;
    }

    int64_t PlaceOf(uint32_t offset)
    {
        const auto [known, isNew] = m_places.try_emplace(offset);
        if (!isNew) return known->second;
        const std::string_view rest = m_texts.substr(offset);
        return known->second = PlaceOfText(GBKToUtf8(std::string(rest.substr(0, rest.find('\0'))), m_usual));
    }

    int64_t PlaceOfText(const std::string& text)
    {
        if (text.empty() && !m_table.m_texts.empty()) return 0;
        if (m_table.m_texts.empty()) m_table.m_texts.push_back('\0'); // the empty text stands first
        if (text.empty()) return 0;
        const size_t place = m_table.m_texts.size();
        m_table.m_texts.append(text).push_back('\0');
        return int64_t(place);
    }

    bool Fail(const std::string& why)
    {
        stage::Log::error("%s: %s", m_table.m_name.c_str(), why.c_str());
        return false;
    }

    CDataBase& m_table;
    const std::string_view m_bytes;
    std::string_view m_texts;
    Coding m_usual = Coding::GBK;
    std::unordered_map<uint32_t, int64_t> m_places;
};

CDataBase::CDataBase(int id, std::string name, std::span<const FIELD_TYPE> expected, KEYS keys, size_t sought)
    : m_id(id),
      m_name(std::move(name)),
      m_expected(expected),
      m_keys(keys),
      m_sought(sought)
{}

bool CDataBase::OpenFromMemory(std::string bytes)
{
    uint32_t head = 0;
    if (bytes.size() >= 16) std::memcpy(&head, bytes.data(), sizeof(head));
    bool good = false;
    if (head == kBinary)
        good = CBinaryReader(*this, bytes).Read();
    else
        good = CTextReader(*this, m_texts = GBKToUtf8(std::move(bytes), Coding::GBK)).Read();
    if (!good) {
        m_records = 0;
        m_types.clear();
        m_cells.clear();
        m_texts.clear();
        return false;
    }
    if (m_sought > 0 && m_records > 0) KeepColumns();
    if (m_keys == Keyed && IsNumber(m_types[0])) CreateIndex();
    return true;
}

// The real files may differ from the records: a column of another type is read as the record says.
bool CDataBase::AgreeOnTypes()
{
    m_columns = FindColumns();
    for (size_t n = 0; n < m_expected.size(); ++n) {
        const FIELD_TYPE expected = m_expected[n];
        const size_t column = m_columns[n];
        if (column >= m_types.size()) {
            stage::Log::error("%s, column %zu: missing", m_name.c_str(), column);
            return false;
        }
        if (expected == FIELD_TYPE::ANY || expected == m_types[column]) continue;
        stage::Log::line("%s, column %zu: %s, read as %s", m_name.c_str(), column,
                         kTypeNames[size_t(m_types[column])].data(), kTypeNames[size_t(expected)].data());
        m_types[column] = expected;
    }
    return true;
}

// Where the record's columns stand in the file: in the same places, but others may come before those that are sought.
std::vector<size_t> CDataBase::FindColumns() const
{
    std::vector<size_t> columns(m_expected.size());
    std::iota(columns.begin(), columns.end(), 0);
    if (m_sought == 0) return columns;

    const auto rest = m_types | std::views::drop(m_sought);
    const auto found = std::ranges::search(rest, m_expected.subspan(m_sought));
    const size_t others = found.begin() - rest.begin();
    if (found.empty() || others == 0) return columns;

    for (size_t& column : columns | std::views::drop(m_sought)) column += others;
    if (m_keys == Unkeyed) // the record has no id, but such a file begins with one
        for (size_t& column : columns | std::views::take(m_sought)) ++column;
    return columns;
}

void CDataBase::KeepColumns()
{
    std::vector<FIELD> cells;
    for (size_t row = 0; row < m_cells.size(); row += m_types.size())
        for (const size_t column : m_columns) cells.push_back(m_cells[row + column]);
    m_cells = std::move(cells);
    std::vector<FIELD_TYPE> types;
    for (const size_t column : m_columns) types.push_back(m_types[column]);
    m_types = std::move(types);
}

void CDataBase::CreateIndex()
{
    m_index.assign(std::bit_ceil(size_t(m_records) * 3 / 2 + 1), nullptr);
    m_mask = m_index.size() - 1;
    for (size_t at = 0; at < m_cells.size(); at += m_types.size()) {
        const FIELD* row = &m_cells[at];
        size_t place = PlaceOf(row->number);
        while (m_index[place] && m_index[place]->number != row->number) place = (place + 1) & m_mask;
        if (!m_index[place])
            m_index[place] = row;
        else
            stage::Log::error("ErrorLog****: the txt = %s is repeat data the id = %d  please check !", m_name.c_str(),
                              int(row->number));
    }
}

const FIELD* CDataBase::Search_Posistion(int line, int column) const
{
    const int64_t place = int64_t(line) * GetFieldsNum() + column;
    if (place >= 0 && place < int64_t(m_cells.size())) return &m_cells[place];
    static constexpr const char* kText = "**********error: the position out array size **************";
    stage::Log::error(kText);
    stage::Host::alert(" ", kText);
    return nullptr;
}

template <class F> const FIELD* CDataBase::FirstRow(int column, F&& matches) const
{
    if (column < 0 || column >= GetFieldsNum()) return nullptr;
    for (size_t row = 0; row < m_cells.size(); row += m_types.size())
        if (matches(m_cells[row + column])) return &m_cells[row];
    return nullptr;
}

const FIELD* CDataBase::Search_First_Column_Equ(int column, int64_t value) const
{
    return FirstRow(column, [&](const FIELD& cell) {
        return m_types[column] == FIELD_TYPE::FLOAT ? cell.real == float(value)
                                                    : IsNumber(m_types[column]) && cell.number == value;
    });
}

const FIELD* CDataBase::Search_First_Column_Equ(int column, std::string_view value) const
{
    return FirstRow(column,
                    [&](const FIELD& cell) { return m_types[column] == FIELD_TYPE::STRING && cell.text == value; });
}

std::string_view CDataBase::TextOf(const FIELD* row, int column) const
{
    const bool isText = row && column >= 0 && column < GetFieldsNum() && m_types[column] == FIELD_TYPE::STRING;
    return isText ? row[column].text : "";
}
