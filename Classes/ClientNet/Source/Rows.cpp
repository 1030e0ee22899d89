#include "Rows.h"

#include "Stage/Log.h"

CJSON_VALUE::Kind CJSON_VALUE::KindOf(char letter)
{
    switch (letter) {
    case 'b':
    case 'B':
        return Byte;
    case 't':
        return Short;
    case 'd':
        return Int;
    case 'l':
        return Long;
    case 'f':
        return Float;
    case 'F':
        return Double;
    case 's':
        return String;
    case '[':
        return Json;
    default:
        return Empty;
    }
}

void CJSON_VALUE::WriteString(std::string_view text)
{
    const bool fits = text.size() <= kLongestText;
    if (!fits)
        stage::Log::error("json值写入String类型时，字符串长度过大，请检查 当前长度 :%d  最大长度允许 :%d ",
                          int(text.size()), int(kLongestText + 1));
    TakeString(fits ? std::string(text) : "");
}

void CJSON_VALUE::TakeString(std::string text)
{
    Release();
    m_Type = String;
    m_Text = std::move(text);
}

void CJSON_VALUE::WriteJson(CJSON* rows)
{
    if (!rows) return;
    Release();
    m_Type = Json;
    m_Rows.reset(rows);
}

void CJSON_VALUE::Release() { *this = CJSON_VALUE(); }

void CJSON_ARRAY::AddValue(CJSON_VALUE* value)
{
    if (value) m_Values.emplace_back(value);
}

void CJSON::AddArray(CJSON_ARRAY* row)
{
    if (row) m_Rows.emplace_back(row);
}

CJSON_VALUE* CJSON_ARRAY::operator[](int index) const
{
    if (index >= 0 && index < ValueCount()) return m_Values[index].get();
    stage::Log::error("json 数组 越界范围，访问范围 :0~%d , 实际范围下标 :%d ", ValueCount() - 1, index);
    return nullptr;
}

CJSON_ARRAY* CJSON::operator[](int index) const
{
    if (index >= 0 && index < ArrayCount()) return m_Rows[index].get();
    stage::Log::error("json数据 越界范围，访问范围 :0~%d , 实际范围下标 :%d ", ArrayCount() - 1, index);
    return nullptr;
}
