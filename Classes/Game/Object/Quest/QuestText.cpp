// The marks in texts of quests, and what an NPC says piece by piece.
#include "Engine/Base/Text.h"
#include "Game/Object/Quest/QuestObj.h"

namespace {

using SLink = CQuestObj::SLink;

struct SSpan {
    std::string_view from;
    char to;
    bool isName = false;
};
constexpr std::string_view kColour = "<#c";
constexpr SSpan kSpans[] = {{"<(n", ')', true}, {"<(", ')'}, {kColour, '#'}, {"/", '>'}};

// "/MTown:12:34"
void ReadLink(std::string_view text, SLink& link)
{
    if (!text.starts_with("/M")) return;
    const auto parts = ZRU_ConvertStringToVector(text.substr(2), ":", true, false);
    if (parts.size() >= 3) link = {std::string(parts[0]), {ToInt(parts[1]), ToInt(parts[2])}};
}

bool IsCount(std::string_view text) // "$c1234$/"
{
    return text.size() >= 8 && text.starts_with("$c") && text.substr(6).starts_with("$/");
}

bool IsMark(std::string_view text, bool linked)
{
    if (text[0] == '#') return !linked && !text.starts_with("##");
    return std::string_view(linked ? "<>[]$\\" : "<>[]$").find(text[0]) != text.npos;
}

// The next mark or letter; gives its length. A span that never closes is plain text.
size_t Read(std::string_view text, std::string& plain, SLink* link)
{
    for (const auto& [from, to, isName] : kSpans) {
        if (!text.starts_with(from) || (link && from == kColour)) continue;
        const size_t end = text.find(to, from.size());
        if (end == text.npos) continue;
        if (isName) plain += text.substr(from.size(), end - from.size());
        if (link) ReadLink(text.substr(0, end), *link);
        return end + 1;
    }
    if (IsCount(text)) {
        plain += "数量:";
        return 8;
    }
    if (link && text.starts_with("\\n")) return 2;
    if (!IsMark(text, link)) plain += text[0];
    return 1;
}

std::string WithoutMarks(const std::string& text, SLink* link)
{
    std::string plain;
    for (std::string_view rest = text; !rest.empty();) rest.remove_prefix(Read(rest, plain, link));
    return plain.empty() ? text : plain;
}

void AddAnswers(std::string_view text, std::string_view opening, std::vector<std::string>& pieces)
{
    for (size_t from = 0; (from = text.find(opening, from)) != text.npos;) {
        const size_t end = text.find('>', from), next = text.find(opening, from + 1);
        if (end < next) pieces.emplace_back(text.substr(from, end + 1 - from)); // else it never closes
        from = next;
    }
}

} // namespace

std::string CQuestObj::ProcessContentStr(const std::string& text) { return WithoutMarks(text, nullptr); }
std::string CQuestObj::ProcessContentStr(const std::string& text, SLink& link) { return WithoutMarks(text, &link); }

std::vector<std::string> CQuestObj::GetNPCDialogueStr(std::string_view text)
{
    std::vector<std::string> pieces;
    if (text.starts_with('$')) {
        pieces.emplace_back(text.substr(0, text.find("<#B")));
        AddAnswers(text, "<#B", pieces);
    } else if (text.starts_with('&')) {
        for (const std::string_view piece : ZRU_ConvertStringToVector(text.substr(1), "&", true, false))
            if (piece.find("<#BN") == piece.npos)
                pieces.emplace_back(piece);
            else
                AddAnswers(piece, "<#BN", pieces);
    }
    return pieces;
}
