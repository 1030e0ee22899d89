// Rows of values as a tree, for what is read and written by a format that only the run knows.
#pragma once

class CJSON;

// One value with its type. Reading it as another number type gives what lies in its bytes.
class CJSON_VALUE {
public:
    enum Kind : short { Empty = -1, Byte = 1, Double, Float, Int, Long, Short, String, Json };
    static constexpr size_t kLongestText = 4095;
    static Kind KindOf(char letter); // what a format's letter stands for; Empty for what rows can't hold

    void WriteByte(uint8_t value) { Write(Byte, value); }
    void WriteDouble(double value) { Write(Double, value); }
    void WriteFloat(float value) { Write(Float, value); }
    void WriteInt(int value) { Write(Int, value); }
    void WriteLong(int64_t value) { Write(Long, value); }
    void WriteShort(short value) { Write(Short, value); }
    void WriteString(std::string_view text); // a longer one than allowed is logged and leaves the empty text
    void TakeString(std::string text);       // a received one, whose length was right on the wire
    void WriteJson(CJSON* rows);             // takes them over; null changes nothing

    uint8_t ReadByte() const { return Read<uint8_t>(); }
    double ReadDouble() const { return Read<double>(); }
    float ReadFloat() const { return Read<float>(); }
    int ReadInt() const { return Read<int>(); }
    int64_t ReadLong() const { return Read<int64_t>(); }
    short ReadShort() const { return Read<short>(); }
    const std::string& ReadString() const { return m_Text; }
    CJSON* ReadJson() const { return m_Rows.get(); }

    Kind Type() const { return m_Type; }
    bool IsType(int type) const { return m_Type == type; }
    void Release();

    template <class T> T Read() const
    {
        T value;
        std::memcpy(&value, m_Number, sizeof(T));
        return value;
    }

private:
    template <class T> void Write(Kind type, T value)
    {
        Release();
        m_Type = type;
        std::memcpy(m_Number, &value, sizeof(T));
    }

    Kind m_Type = Empty;
    char m_Number[8] = {};
    std::string m_Text;
    std::unique_ptr<CJSON> m_Rows;
};

// One row; it owns its values.
class CJSON_ARRAY {
public:
    void AddValue(CJSON_VALUE*); // null is ignored
    int ValueCount() const { return int(m_Values.size()); }
    CJSON_VALUE* operator[](int index) const; // null beyond the end, with a log line
    void Release() { m_Values.clear(); }

    void Append(uint8_t value) { New().WriteByte(value); }
    void Append(double value) { New().WriteDouble(value); }
    void Append(float value) { New().WriteFloat(value); }
    void Append(int value) { New().WriteInt(value); }
    void Append(int64_t value) { New().WriteLong(value); }
    void Append(short value) { New().WriteShort(value); }
    void Append(std::string_view text) { New().WriteString(text); }
    void Append(const char* text) { New().WriteString(text ? text : ""); }
    void Append(CJSON* rows) { New().WriteJson(rows); }

private:
    CJSON_VALUE& New() { return *m_Values.emplace_back(std::make_unique<CJSON_VALUE>()); }

    std::vector<std::unique_ptr<CJSON_VALUE>> m_Values;
};

// The list of rows; it owns them.
class CJSON {
public:
    void AddArray(CJSON_ARRAY*); // null is ignored
    int ArrayCount() const { return int(m_Rows.size()); }
    CJSON_ARRAY* operator[](int index) const; // null beyond the end, with a log line
    void Release() { m_Rows.clear(); }

private:
    std::vector<std::unique_ptr<CJSON_ARRAY>> m_Rows;
};

inline CJSON* JSON() { return new CJSON; }
inline CJSON_ARRAY* JSON_ARRAY() { return new CJSON_ARRAY; }
inline void JSON_ARRAY_FREE(CJSON_ARRAY* row) { delete row; }
inline CJSON_VALUE* JSON_VALUE() { return new CJSON_VALUE; }
