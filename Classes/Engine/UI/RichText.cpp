#include "Engine/UI/RichText.h"

#include "Engine/Base/Records/Creature.h"
#include "Engine/Base/Records/Item.h"
#include "Engine/Base/Text.h"
#include "Engine/UI/TextType.h"
#include "Engine/UI/UIResource.h"
#include "Game/Object/Chat/ChatLinks.h"
#include "Game/Object/Item/ItemLink.h"
#include "Stage/Log.h"

namespace {

constexpr std::string_view kMarks = "[]|#{}&<>/^";
constexpr std::string_view kPlainColour = "999";

// Reads a markup from its beginning to its end, once.
class Reader {
public:
    Reader(std::string_view markup, std::vector<CTextLable>& runs, Markup kind)
        : m_rest(markup),
          m_runs(runs),
          m_kind(kind)
    {}

    void Read()
    {
        Open(false);
        while (!m_rest.empty()) {
            const char c = Take(1)[0];
            if (!(IsBiaojiChar(c) ? ReadMark(c) : Plain(c))) return;
        }
    }

private:
    bool ReadMark(char mark)
    {
        switch (mark) {
        case '{':
        case '[':
            return Open(mark == '[');
        case '}':
        case ']':
            return Close();
        case '|':
            return IsOpen("lableStack size Invalid, ") && Picture();
        case '&':
            return IsOpen("EAniBiaoji lableStack size Invalid, ") && Animation();
        }
        if (m_kind == Markup::Caption) return true;
        switch (mark) {
        case '#':
            return IsOpen("ETextIdMark Invalid ") && Link();
        case '<':
            if (m_rest.starts_with('(')) TakeUpTo(')');
            return true;
        case '/':
            if (!m_rest.starts_with('@') && !m_rest.starts_with('M')) return Plain(mark);
            TakeUpTo('>');
            return true;
        }
        return true;
    }

    bool Plain(char c)
    {
        m_runs.back().text += c;
        return true;
    }

    bool Open(bool underlined)
    {
        CTextLable run;
        run.type = "Text";
        run.underline = underlined ? "true" : "false";
        run.color = _getColor(Take(kPlainColour.size()));
        m_open.push_back(run);
        m_runs.push_back(std::move(run));
        return true;
    }

    bool Close()
    {
        if (!IsOpen("lableStack size Invalid, ")) return false;
        m_open.pop_back();
        return m_open.empty() || GoOn();
    }

    // The run around what has just ended.
    bool GoOn()
    {
        m_runs.push_back(m_open.back());
        return true;
    }

    bool Picture()
    {
        const bool voice = m_kind == Markup::Full && (m_rest.starts_with('V') || m_rest.starts_with('v'));
        CTextLable run;
        run.type = "Pic";
        run.id = TakeUpTo(',');
        run.pic = _getPicture(voice ? TakeUpTo(',') : std::string_view(run.id));
        m_runs.push_back(std::move(run));
        return GoOn();
    }

    bool Animation()
    {
        CTextLable run;
        run.type = "Ani";
        run.id = TakeUpTo(',');
        m_runs.push_back(std::move(run));
        return GoOn();
    }

    // Plain text behind it belongs to it, until the next run.
    bool Link()
    {
        CTextLable run = m_open.back();
        run.underline = "true";
        run.id = TakeUpTo(',');
        run.text = getStringByID(run.id);
        m_runs.push_back(std::move(run));
        return true;
    }

    bool IsOpen(const char* otherwise) const
    {
        if (m_open.empty()) stage::Log::text(otherwise);
        return !m_open.empty();
    }

    std::string_view Take(size_t length)
    {
        const std::string_view taken = m_rest.substr(0, length);
        m_rest.remove_prefix(taken.size());
        return taken;
    }

    // Without the end mark. Where it is missing, the last character stands for it.
    std::string_view TakeUpTo(char end)
    {
        const std::string_view taken = Take(std::min(m_rest.find(end), m_rest.empty() ? 0 : m_rest.size() - 1));
        Take(1);
        return taken;
    }

    std::string_view m_rest;
    std::vector<CTextLable>& m_runs;
    std::vector<CTextLable> m_open; // without text
    Markup m_kind;
};

} // namespace

int IsBiaojiChar(char c)
{
    return int(kMarks.find(c) + 1); // behind the last one comes 0 again
}

void FormatString(std::string_view markup, std::vector<CTextLable>& runs, Markup kind)
{
    std::string whole = std::string(kPlainColour).append(markup) + '}'; // all of it is one run
    std::erase(whole, '\0');
    Reader(whole, runs, kind).Read();
}

std::string PlainText(std::string_view text)
{
    std::string plain;
    for (const char c : text) {
        if (!IsBiaojiChar(c) && c != '\\') { // "\n" breaks a line
            plain += c == '\n' ? ' ' : c;
            continue;
        }
        const int wide = 0xFF00 + c - ' ';
        plain += {char(0xE0 | wide >> 12), char(0x80 | (wide >> 6 & 0x3F)), char(0x80 | (wide & 0x3F))};
    }
    return plain;
}

bool LookAlike(const CTextLable& a, const CTextLable& b)
{
    const auto look = [](const CTextLable& run) {
        return std::tie(run.type, run.color, run.name, run.size, run.underline);
    };
    return look(a) == look(b);
}

namespace {

std::string InBraces(const CTextLable& run) { return run.id.empty() ? run.text : "#" + run.id + ","; }

} // namespace

std::string DeFormatString(std::span<const CTextLable> runs)
{
    if (runs.empty()) return "";
    const CTextLable& first = runs[0];
    auto rest = runs.subspan(1);
    if (first.type != "Text")
        return (first.type == "Pic" ? "|" : "&") + first.height + first.id + "," + DeFormatString(rest);
    std::string out = "{" + _getColorID(first.color) + InBraces(first);
    for (size_t at = 0; at < rest.size();) {
        if (!LookAlike(first, rest[at++])) continue;
        out += DeFormatString(rest.first(at - 1)) + InBraces(rest[at - 1]);
        rest = rest.subspan(std::exchange(at, 0));
    }
    return out + "}" + DeFormatString(rest);
}

namespace {

template <class Record> std::string NameOf(int id)
{
    const auto* row = Row<Record>(id);
    return row ? std::string(row->name) : "";
}

std::string CreatureName(int id)
{
    if (id >= 0 && id <= 10'000'000) return NameOf<_DBC_MONSTER_TEMPLATE>(id);
    if (id > 10'000'000 && id <= 60'000'000) return NameOf<_DBC_NPC_TEMPLATE>(id);
    if (IsGirl(id)) return NameOf<_DBC_GIRL>(id);
    stage::Log::line(" npc template ID = %d ", id);
    return "";
}

} // namespace

std::string getStringByID(std::string_view link)
{
    if (link.size() < 2) return "";
    const std::string_view rest = link.substr(1);
    switch (link[0]) {
    case '1':
        return CreatureName(ToInt(rest));
    case '2':
        return NameOf<_DBC_ITEM_TEMPLATE>(ToInt(rest));
    case '3':
        return ParseEquipName(rest);
    case '4':
        return std::string(rest.substr(1));
    case '5':
        return ParsePlaceName(link);
    case '6':
        return "{一段声音文件}";
    case '7':
        return ParseItemName(rest);
    }
    return std::string(link);
}

namespace {

using Attribute = std::pair<std::string_view, std::string CTextLable::*>;
constexpr Attribute kText[] = {{"<Text id=", &CTextLable::id},         {"color=", &CTextLable::color},
                               {"size=", &CTextLable::size},           {"name=", &CTextLable::name},
                               {"underline=", &CTextLable::underline}, {"text=", &CTextLable::text}};
constexpr Attribute kPicture[] = {
    {"<Pic id=", &CTextLable::id}, {" pic=", &CTextLable::pic}, {" height=", &CTextLable::height}};
constexpr Attribute kAnimation[] = {{"<Ani id=", &CTextLable::id},          {" anipath=", &CTextLable::aniPath},
                                    {" aniname=", &CTextLable::pic},        {" aniframes=", &CTextLable::aniFrames},
                                    {" anispeed=", &CTextLable::aniSpeed},  {" anitimes=", &CTextLable::aniTimes},
                                    {" isaniplay=", &CTextLable::aniTimes}, {" height=", &CTextLable::height}};

void Escape(std::string& out, char c)
{
    switch (c) {
    case '&':
        out += "&amp;";
        break;
    case '<':
        out += "&lt;";
        break;
    case '>':
        out += "&gt;";
        break;
    case '"':
        out += "&quot;";
        break;
    case '\0':
        break; // it would end everything behind it
    default:
        out += c;
    }
}

void Write(std::string& out, const CTextLable& run, std::span<const Attribute> attributes, std::string_view end)
{
    for (const auto& [name, value] : attributes) {
        out.append(name) += '"';
        for (const char c : run.*value) Escape(out, c);
        out += '"';
    }
    out += end;
}

} // namespace

std::string _FormatString(std::span<const CTextLable> runs)
{
    std::string out;
    for (const CTextLable& run : runs) {
        if (run.type == "Text" && !run.text.empty()) Write(out, run, kText, "/> ");
        if (run.type == "Pic") Write(out, run, kPicture, " />");
        if (run.type == "Ani") Write(out, run, kAnimation, " />");
    }
    return out;
}

std::string RunsOf(std::string_view markup)
{
    std::vector<CTextLable> runs;
    FormatString(markup, runs);
    return _FormatString(runs);
}

int LogicCharCount(std::span<const CTextLable> runs)
{
    int count = 0;
    for (const CTextLable& run : runs) {
        if (run.type == "Text")
            count += LogicCharCount(run.text);
        else if (run.type == "Pic" || run.type == "Ani")
            count += 2;
        else
            stage::Log::line(" Invalid text lable type %s", run.type.c_str());
    }
    return count;
}

int GetLogicCharCount(std::string_view markup)
{
    std::vector<CTextLable> runs;
    FormatString(markup, runs);
    return LogicCharCount(runs);
}

std::string ShortText(std::string_view markup, int room)
{
    std::vector<CTextLable> runs;
    FormatString(markup, runs);
    if (LogicCharCount(runs) <= room) return std::string(markup);
    std::string text, kept;
    for (CTextLable& run : runs) text += run.text = strReplace(run.text, "\\n", " ");
    const std::string cut = Shortened(text, room);
    const std::string_view end = cut == text ? "" : "…";
    size_t left = cut.size() - end.size();
    for (const CTextLable& run : runs) {
        const std::string part = PlainText(std::string_view(run.text).substr(0, left)), colour = _getColorID(run.color);
        left -= std::min(left, run.text.size());
        if (!part.empty()) kept += colour == kPlainColour ? part : "{" + colour + part + "}";
    }
    return kept.append(end);
}
