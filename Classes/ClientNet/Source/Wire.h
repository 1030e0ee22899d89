// Parameters of messages: values to bytes and back, by a format that is walked letter by letter. Each value begins on a
// step of 4 bytes.
#pragma once
#include "Engine/Base/Text.h"
#include "Format.h"
#include "Message.h"
#include "Rows.h"

// The place in the format and in the bytes. After a failure, which is logged, nothing moves any more.
class CWire {
protected:
    enum class Fault { Short, Missing, WrongType, UnknownLetter, NoItem };

    CWire(int cmd, const char* format);

    // The next item's letter; 0 at the end of the format or of a row, where a further value is left alone.
    char Next()
    {
        // A letter counts only right behind a '%' and if IsLetter knows it; whatever else stands
        // here goes to SkipUnknown. Reading m_Format[1] stays inside the text, because a '%' at
        // the very end is followed by the closing zero.
        while (!m_Failed && *m_Format && *m_Format != ']') {
            const char letter = *m_Format == '%' ? m_Format[1] : 0;
            if (IsLetter(letter)) {
                m_Format += 2;
                return letter;
            }
            SkipUnknown(letter);
        }
        return 0;
    }

    bool Step(char letter) // over an item of the letter that is likely here
    {
        if (m_Format[0] != '%' || m_Format[1] != letter) return false;
        m_Format += 2;
        return true;
    }

    char* Take(size_t bytes, char letter) // null when they don't fit
    {
        // The room left is compared, not a pointer moved on by bytes, which could point past the
        // buffer. With 8 bytes left, a wish for 12 fails and m_At stays where it is.
        if (!m_Failed && size_t(m_End - m_At) >= bytes) return std::exchange(m_At, m_At + bytes);
        Fail(Fault::Short, letter);
        return nullptr;
    }

    const char* OpenGroup(); // its letters; null when there is no group here
    void CloseRow()
    {
        if (*m_Format != ']') MissValues();
    }
    void MissValues();
    void CloseGroup(const char* letters);

    void SkipUnknown(char letter);
    void Fail(Fault, char letter);
    virtual void Complain(Fault, char letter) const = 0;

    const int m_Cmd;
    const char* m_Format;
    char *m_At = nullptr, *m_End = nullptr;
    int m_Depth = 0; // open groups
    bool m_Failed = false;
};

class CReader : CWire {
public:
    CReader(const FLASH_MSG& message, const char* format, Coding usual = Coding::UTF8);

    template <class T> void Read(T& value);
    template <class T> void ReadTo(T* place);
    std::string_view ReadView(); // a text that lives as long as the reader
    bool Done();                 // has all that the format names been read?

private:
    template <Number T> void ReadNumber(T& value);
    template <Number T> [[gnu::noinline]] void ReadWider(T& value); // apart, so that the likely way stays short
    template <class W, class T> void ReadAs(T& value, char letter);
    template <class T> void ReadRows(std::vector<T>& rows);
    void ReadTree(CJSON& rows);
    void ReadValue(CJSON_ARRAY& row);
    std::string ReadText();
    Blob ReadBytes(char wanted);
    void SkipItem();

    int ReadRowCount();

    void Complain(Fault, char letter) const override;

    const Coding m_Usual;
    // A list, because its strings don't move when more are added, so a view of an earlier one
    // stays valid.
    std::list<std::string> m_Texts;
};

class CWriter : CWire {
public:
    CWriter(int cmd, const char* format) : CWire(cmd, format), m_Whole(m_Format)
    {
        m_At = m_Bytes;
        m_End = std::end(m_Bytes);
    }

    template <class T> void Write(const T& value);
    int Finish(FLASH_MSG&); // 0 when a value didn't fit; the message stays empty then

private:
    template <Number T> void WriteNumber(T value);
    template <Number T> [[gnu::noinline]] void WriteWider(T value);
    template <class W> void Put(W value, char letter);
    template <class T> void WriteRows(const std::vector<T>& rows);
    void WriteTree(const CJSON* rows);
    void WriteBytes(std::string_view bytes, char wanted);
    void WriteValue(const CJSON_VALUE&);

    void Complain(Fault, char letter) const override;

    const char* const m_Whole;
    char m_Bytes[FLASH_MSG::kMostParameters]; // never cleared
};

template <class T> void CReader::Read(T& value)
{
    if constexpr (Number<T>) {
        ReadNumber(value);
    } else if constexpr (std::is_same_v<T, std::string>) {
        value = ReadText();
    } else if constexpr (std::is_same_v<T, Blob>) {
        value = ReadBytes('m');
    } else if constexpr (std::is_same_v<T, ::Skip>) {
        SkipItem();
    } else if constexpr (std::is_same_v<T, CJSON>) {
        ReadTree(value);
    } else if constexpr (IsRows<T>) {
        ReadRows(value);
    } else {
        // What is none of the types above is taken as a struct, and its members are read one by
        // one, each by its own type. The comma fold keeps the order in which WithMembers passes
        // them, so the format must name them in that order.
        WithMembers(value, [this](auto&... members) { (this->Read(members), ...); });
    }
}

template <class T> void CReader::ReadTo(T* place)
{
    if (place) {
        Read(*place);
    } else {
        Fail(Fault::Missing, 0);
    }
}

template <Number T> void CReader::ReadNumber(T& value)
{
    if constexpr (constexpr char letter = LetterOf<T>(); letter != 0) {
        // The letter that belongs to T is known when compiling, so the usual case costs one
        // comparison. A different letter, other characters or the end of the format are left to
        // ReadWider.
        if (Step(letter)) return ReadAs<T>(value, letter);
    }
    ReadWider(value);
}

template <Number T> void CReader::ReadWider(T& value)
{
    const char letter = Next();
    const bool fits = !letter || WithNumber(letter, [&]<class W>(W) {
        // W is the type that goes with the letter. Bytes are taken only for pairs that Widens
        // allows; for others the answer is false and the reading fails as WrongType. Without a
        // further letter nothing is read and value keeps what it had.
        if constexpr (Widens<T, W>) ReadAs<W>(value, letter);
        return Widens<T, W>;
    });
    if (!fits) Fail(Fault::WrongType, letter);
}

template <class W, class T> void CReader::ReadAs(T& value, char letter)
{
    // Small numbers take 4 bytes too, of which the first sizeof(W) count: a 2-byte number moves
    // the place by 4, an 8-byte one by 8. If they don't fit, value stays unchanged.
    const char* bytes = Take(std::max<size_t>(4, sizeof(W)), letter);
    if (!bytes) return;
    W number;
    std::memcpy(&number, bytes, sizeof(W));
    value = T(number);
}

template <class T> void CReader::ReadRows(std::vector<T>& rows)
{
    const char* const letters = OpenGroup();
    if (!letters) return;
    int count = ReadRowCount();
    rows.reserve(rows.size() + count);
    for (; count > 0 && !m_Failed; --count) {
        // Each row walks the same letters, so the format goes back to the start of the group: with
        // 3 rows it is walked three times. New rows go behind those the vector already holds, and
        // a row in which the reading fails stays there, filled as far as it got.
        m_Format = letters;
        Read(rows.emplace_back());
        CloseRow();
    }
    CloseGroup(letters);
}

template <class T> void CWriter::Write(const T& value)
{
    if constexpr (Number<T>) {
        WriteNumber(value);
    } else if constexpr (std::is_same_v<T, Blob>) {
        WriteBytes(value, 'm');
    } else if constexpr (std::is_convertible_v<T, const char*>) {
        const char* text = value;
        WriteBytes(text ? text : "", 's');
    } else if constexpr (TextLike<T>) {
        WriteBytes(value, 's');
    } else if constexpr (std::is_convertible_v<T, const CJSON*>) {
        WriteTree(value);
    } else if constexpr (std::is_same_v<T, CJSON>) {
        WriteTree(&value);
    } else if constexpr (IsRows<T>) {
        WriteRows(value);
    } else {
        WithMembers(value, [this](const auto&... members) { (this->Write(members), ...); });
    }
}

template <Number T> void CWriter::WriteNumber(T value)
{
    if constexpr (constexpr char letter = LetterOf<T>(); letter != 0) {
        if (Step(letter)) return Put(value, letter);
    }
    WriteWider(value);
}

template <Number T> void CWriter::WriteWider(T value)
{
    const char letter = Next();
    const bool fits = !letter || WithNumber(letter, [&]<class W>(W) {
        // The value is widened to the letter's type first, so the number of bytes follows the
        // format and not the argument. The reader steps by the same letter and would lose its
        // place otherwise.
        if constexpr (Widens<W, T>) Put(W(value), letter);
        return Widens<W, T>;
    });
    if (!fits) Fail(Fault::WrongType, letter);
}

template <class W> void CWriter::Put(W value, char letter)
{
    if constexpr (sizeof(W) < 4) {
        // Going through the unsigned type fills the upper bytes with zeros: -1 in 8 bits is sent
        // as 255 in 4 bytes. All 4 are written, so nothing left over in the uncleared buffer gets
        // into the message.
        Put(uint32_t(std::make_unsigned_t<W>(value)), letter);
    } else if (char* bytes = Take(sizeof(W), letter)) {
        std::memcpy(bytes, &value, sizeof(W));
    }
}

template <class T> void CWriter::WriteRows(const std::vector<T>& rows)
{
    const char* const letters = OpenGroup();
    if (!letters) return;
    Put(int(rows.size()), '[');
    for (const T& row : rows) {
        if (m_Failed) return;
        m_Format = letters;
        Write(row);
        CloseRow();
    }
    CloseGroup(letters);
}

template <class... V> int FLASH_MSG::SetCMD(unsigned short cmd, const char* format, const V&... values)
{
    CWriter writer(cmd, format);
    (writer.Write(values), ...);
    return writer.Finish(*this);
}

template <class... V> int FLASH_MSG::GetCMD(const char* format, V*... values) const
{
    // Each place is filled as soon as its value is read, so after an answer of 0 the first ones
    // may already have changed.
    CReader reader(*this, format);
    (reader.ReadTo(values), ...);
    return reader.Done();
}
