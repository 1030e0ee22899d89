#include "JsonRecord.h"

#include "Commands.h"
#include "Wire.h"

namespace {

std::string RowFormat(const std::vector<JsonField>& fields)
{
    std::string row = "%[";
    for (const JsonField& field : fields) row += field.list ? field.list->Type().row : std::string{'%', field.letter};
    return row + "]";
}

// Never inside a character.
std::string_view Cut(std::string_view text, size_t longest)
{
    if (text.size() <= longest) return text;
    while (longest > 0 && (text[longest] & 0xC0) == 0x80) --longest;
    return text.substr(0, longest);
}

std::unique_ptr<CJSON> ToRows(const JsonField& field, const char* list)
{
    auto rows = std::make_unique<CJSON>();
    for (int i = 0; i < field.list->Count(list); ++i) {
        const CJSONMSG element(field.list->Type(), const_cast<void*>(field.list->At(list, i)));
        auto row = element.FormatToJsonArray();
        if (!row) return nullptr;
        rows->AddArray(row.release());
    }
    return rows;
}

} // namespace

JsonType::JsonType(int id, std::vector<JsonField> fields)
    : id(id),
      fields(std::move(fields)),
      row(RowFormat(this->fields))
{}

int CJSONMSG::GetVarIndex(std::string_view name) const
{
    const auto field = std::ranges::find(m_Type.fields, name, &JsonField::name);
    return field == m_Type.fields.end() ? -1 : int(field - m_Type.fields.begin());
}

int CJSONMSG::GetFormat(int position) const
{
    if (position < 0 || position >= int(m_Type.fields.size())) return -1;
    const JsonField& field = m_Type.fields[position];
    return CJSON_VALUE::KindOf(field.list ? '[' : field.letter);
}

std::unique_ptr<CJSON_ARRAY> CJSONMSG::FormatToJsonArray() const
{
    if (m_Type.fields.empty()) return nullptr;
    auto row = std::make_unique<CJSON_ARRAY>();
    for (const JsonField& field : m_Type.fields) {
        const char* place = m_Record + field.place;
        if (field.list) {
            auto rows = ToRows(field, place);
            if (!rows) return nullptr;
            row->Append(rows.release());
        } else if (field.letter == 's') {
            row->Append(Cut(*reinterpret_cast<const std::string*>(place), field.longest));
        } else {
            WithNumber(field.letter, [&]<class W>(W) { return row->Append(*reinterpret_cast<const W*>(place)), true; });
        }
    }
    return row;
}

int CJSONMSG::DeFormat(const CJSON_ARRAY& row)
{
    if (row.ValueCount() != int(m_Type.fields.size())) return 0;
    for (int i = 0; i < row.ValueCount(); ++i) {
        const JsonField& field = m_Type.fields[i];
        const CJSON_VALUE& value = *row[i];
        char* place = m_Record + field.place;
        if (value.Type() != GetFormat(i)) return 0;
        if (field.list) {
            const CJSON& rows = *value.ReadJson();
            for (int element = 0; element < rows.ArrayCount(); ++element)
                CJSONMSG(field.list->Type(), field.list->Append(place)).DeFormat(*rows[element]);
        } else if (field.letter == 's') {
            *reinterpret_cast<std::string*>(place) = value.ReadString();
        } else {
            WithNumber(field.letter, [&]<class W>(W) { return *reinterpret_cast<W*>(place) = value.Read<W>(), true; });
        }
    }
    return 1;
}

int CJSONMSG::SetTo(FLASH_MSG& message) const
{
    CJSON rows;
    if (auto row = FormatToJsonArray()) rows.AddArray(row.release());
    return message.SetCMD(CMD_NetMsg, FormatChar().c_str(), GetID(), &rows);
}

int CJSONMSG::GetFrom(const FLASH_MSG& message)
{
    int id = 0;
    CJSON rows;
    if (!message.GetCMD(FormatChar().c_str(), &id, &rows)) return 0;
    if (rows.ArrayCount() > 0) DeFormat(*rows[0]);
    return 1;
}

void* CJSONMSG::Find(std::string_view name, char letter) const
{
    const int position = GetVarIndex(name);
    if (position < 0 || m_Type.fields[position].letter != letter) return nullptr;
    return m_Record + m_Type.fields[position].place;
}

int CJSONMSG::writeStringByVarName(std::string_view name, std::string_view text)
{
    auto* field = static_cast<std::string*>(Find(name, 's'));
    if (field) field->append(text);
    return field != nullptr;
}

intptr_t CJSONMSG::AppendArrayElement(std::string_view name)
{
    void* list = Find(name, 'j');
    return list ? intptr_t(m_Type.fields[GetVarIndex(name)].list->Append(list)) : 0;
}
