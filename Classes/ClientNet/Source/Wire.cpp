#include "Wire.h"

#include "Commands.h"
#include "Stage/Log.h"

namespace {

constexpr int kHeader = FLASH_MSG::kHeader - FLASH_MSG::HeadSize(); // of what the size counts
constexpr size_t kLongestText = 20479, kLongestTextInRow = CJSON_VALUE::kLongestText;

constexpr size_t TextArea(size_t length) { return (length & ~size_t(3)) + 4; } // at least one zero follows the text

size_t SmallestRow(const char* letters)
{
    size_t size = 0;
    for (; *letters == '%'; letters = AfterItem(letters)) size += std::strchr("lFsm", letters[1]) ? 8 : 4;
    return size;
}

} // namespace

CWire::CWire(int cmd, const char* format) : m_Cmd(cmd), m_Format(format ? format : ""), m_Failed(!format)
{
    if (!format) stage::Log::error("没有消息格式 消息ID = %d", cmd);
}

void CWire::Fail(Fault fault, char letter)
{
    if (!m_Failed) Complain(fault, letter);
    m_Failed = true;
}

void CWire::SkipUnknown(char letter)
{
    if (!letter) return Fail(Fault::NoItem, 0);
    if (m_Depth > 0) return Fail(Fault::UnknownLetter, letter);
    Complain(Fault::UnknownLetter, letter);
    m_Format += 2;
}

const char* CWire::OpenGroup()
{
    const char letter = Next();
    if (letter && letter != '[') Fail(Fault::WrongType, letter);
    if (letter != '[' || m_Failed) return nullptr;
    ++m_Depth;
    return m_Format;
}

void CWire::MissValues()
{
    if (const char letter = Next()) Fail(Fault::Missing, letter);
}

void CWire::CloseGroup(const char* letters)
{
    --m_Depth;
    m_Format = AfterItem(letters - 2);
}

CReader::CReader(const FLASH_MSG& message, const char* format, Coding usual)
    : CWire(message.HasData() ? message.GetMsgID() : 0, format),
      m_Usual(usual)
{
    if (!message.HasData()) {
        stage::Log::error("消息取包接收参数时，分配的无效的数据段!");
        m_Failed = true;
    } else if (message.Size() < kHeader) {
        stage::Log::error("读取消息时，参数内存长度小于0\n");
        m_Failed = true;
    } else {
        m_At = message.Data();
        m_End = m_At + message.Size() - kHeader;
    }
}

bool CReader::Done()
{
    CloseRow();
    return !m_Failed;
}

Blob CReader::ReadBytes(char wanted)
{
    const char letter = Step(wanted) ? wanted : Next();
    if (letter && letter != wanted) Fail(Fault::WrongType, letter);
    const char* count = letter && !m_Failed ? Take(4, letter) : nullptr;
    if (!count) return {};
    uint32_t length; // a negative one is far beyond what is left
    std::memcpy(&length, count, 4);
    const size_t longest = letter == 'm' ? size_t(m_End - m_At) : m_Depth > 0 ? kLongestTextInRow : kLongestText;
    const char* bytes = length <= longest ? Take(TextArea(length), letter) : nullptr;
    if (!bytes) Fail(Fault::Short, letter);
    return bytes ? Blob(bytes, length) : Blob();
}

std::string CReader::ReadText()
{
    const std::string_view bytes = ReadBytes('s');
    return GBKToUtf8(std::string(bytes.substr(0, bytes.find('\0'))), m_Usual);
}

std::string_view CReader::ReadView() { return m_Texts.emplace_back(ReadText()); }

int CReader::ReadRowCount()
{
    uint32_t count = 0;
    if (const char* bytes = Take(4, '[')) std::memcpy(&count, bytes, 4);
    const size_t row = SmallestRow(m_Format);
    if (row == 0) return 0; // a group without letters has no rows, whatever it says
    if (count <= size_t(m_End - m_At) / row) return int(count);
    Fail(Fault::Short, '[');
    return 0;
}

void CReader::SkipItem()
{
    CJSON unread;
    const char* const item = m_Format;
    switch (const char letter = Next()) {
    case 0:
        return;
    case 's':
    case 'm':
        m_Format = item, ReadBytes(letter);
        return;
    case '[':
        m_Format = item, ReadTree(unread);
        return;
    default:
        Take(letter == 'l' || letter == 'F' ? 8 : 4, letter);
    }
}

void CReader::ReadTree(CJSON& rows)
{
    const char* const letters = OpenGroup();
    if (!letters) return;
    for (int count = ReadRowCount(); count > 0 && !m_Failed; --count) {
        auto* row = JSON_ARRAY();
        rows.AddArray(row);
        m_Format = letters;
        while (!m_Failed && *m_Format == '%') ReadValue(*row);
        CloseRow();
    }
    CloseGroup(letters);
}

void CReader::ReadValue(CJSON_ARRAY& row)
{
    const char letter = m_Format[1];
    const auto number = [&]<class W>(W value) {
        ReadNumber(value);
        row.Append(value);
        return true;
    };
    if (WithNumber(letter, number)) return;
    if (letter == 's') {
        auto* text = JSON_VALUE();
        row.AddValue(text);
        return text->TakeString(ReadText());
    }
    if (letter != '[') return Fail(Fault::UnknownLetter, letter);
    auto* rows = JSON();
    row.Append(rows);
    ReadTree(*rows);
}

void CReader::Complain(Fault fault, char) const
{
    const auto text = [&] {
        switch (fault) {
        case Fault::Missing:
            return "读取分析消息时，遇到无效的Json内存，可能没有申请CJSON内存";
        case Fault::UnknownLetter:
            return m_Depth > 0 ? "从消息包中解析参数严重错误，不匹配的格式"
                               : "FlashMsg Format Type Size Error,Please Check Param , MsgID:%d";
        case Fault::NoItem:
        case Fault::WrongType:
            return m_Depth > 0 ? "Json Format %% Type Error,Please Check Param , MsgID:%d"
                               : "FlashMsg Value Type Error,Please Check Param , MsgID:%d";
        case Fault::Short:
            break;
        }
        return m_Depth > 0 ? "Json Value Size Error,Please Check Param , MsgID:%d"
                           : "FlashMsg Value Size Error,Please Check Param , MsgID:%d";
    }();
    stage::Log::error(text, m_Cmd);
}

void CWriter::WriteBytes(std::string_view bytes, char wanted)
{
    const char letter = Step(wanted) ? wanted : Next();
    if (!letter) return;
    if (letter != wanted) return Fail(Fault::WrongType, letter);
    const size_t longest = letter == 'm' ? sizeof(m_Bytes) : m_Depth > 0 ? kLongestTextInRow : kLongestText;
    if (bytes.size() > longest) return Fail(Fault::Short, letter);
    Put(int(bytes.size()), letter);
    const size_t area = TextArea(bytes.size());
    if (char* place = Take(area, letter)) {
        std::memset(place + area - 4, 0, 4);
        bytes.copy(place, bytes.size());
    }
}

void CWriter::WriteTree(const CJSON* rows)
{
    const char* const letters = OpenGroup();
    if (!letters) return;
    if (!rows) {
        --m_Depth; // the complaint is about the whole list
        return Fail(Fault::Missing, '[');
    }
    Put(rows->ArrayCount(), '[');
    for (int i = 0; i < rows->ArrayCount() && !m_Failed; ++i) {
        m_Format = letters;
        const CJSON_ARRAY& row = *(*rows)[i];
        for (int column = 0; column < row.ValueCount(); ++column) WriteValue(*row[column]);
        CloseRow();
    }
    CloseGroup(letters);
}

void CWriter::WriteValue(const CJSON_VALUE& value)
{
    if (m_Failed || *m_Format != '%') return;
    const char letter = m_Format[1];
    if (IsLetter(letter) && CJSON_VALUE::KindOf(letter) != value.Type()) return Fail(Fault::WrongType, letter);
    if (WithNumber(letter, [&]<class W>(W) { return Write(value.Read<W>()), true; })) return;
    if (letter == '[') return WriteTree(value.ReadJson());
    WriteBytes(value.ReadString(), 's');
}

int CWriter::Finish(FLASH_MSG& message)
{
    CloseRow();
    if (m_Failed || (m_At == m_Bytes && *m_Whole)) {
        stage::Log::error("发送包长度小于0 pFormat[%s]\n", m_Whole);
        return 0;
    }
    const size_t size = m_At - m_Bytes;
    if (!message.AllocData(size)) {
        stage::Log::error("消息封包发送时，分配的无效的数据段!");
        return 0;
    }
    std::memcpy(message.Data(), m_Bytes, size);
    message.SetSize(kHeader + size);
    message.SetModule(GetModule(m_Cmd));
    message.SetFunc(GetAction(m_Cmd));
    message.SetMsgID(m_Cmd);
    return 1;
}

void CWriter::Complain(Fault fault, char letter) const
{
    if (fault == Fault::NoItem && m_Depth == 0) {
        stage::Log::error("消息参数匹配错误,不是正确格式 %s", m_Format);
        return;
    }
    const bool byte = letter == 'b' || letter == 'B';
    if (fault == Fault::Short && m_Depth > 0) {
        const std::string name = byte ? "B or b" : std::string(1, letter);
        stage::Log::error("Json Array %s Size Error,Please Check Param ,%sMsgID:%d", name.c_str(),
                          byte || letter == 's' ? "" : " ", m_Cmd);
        return;
    }
    const auto text = [&] {
        switch (fault) {
        case Fault::NoItem:
            return "Json Format Type Error,Please Check Param , MsgID:%d";
        case Fault::UnknownLetter:
            return m_Depth > 0 ? "Json Type Error,Please Check Param , MsgID:%d"
                               : "FlashMsg Format Value Error,Please Check Param , MsgID:%d";
        case Fault::WrongType:
            return m_Depth == 0 ? "FlashMsg Format Value Error,Please Check Param , MsgID:%d"
                   : byte       ? "Json Array Type B or b Error,Please Check Param , MsgID:%d"
                                : "Json Array Type Error,Please Check Param , MsgID:%d";
        case Fault::Missing:
            return m_Depth > 0     ? "Json Array Value Error,Please Check Param , MsgID:%d"
                   : letter == '[' ? "Json Print Value Size Error,Please Check Param , MsgID:%d"
                                   : "FlashMsg Value Size Error,Please Check Param , MsgID:%d";
        case Fault::Short:
            break;
        }
        return "FlashMsg Value Size Error,Please Check Param , MsgID:%d";
    }();
    stage::Log::error(text, m_Cmd);
}
