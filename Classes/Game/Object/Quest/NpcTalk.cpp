#include "NpcTalk.h"

#include "Engine/Base/Text.h"
#include "Game/Object/Quest/QuestObj.h"

namespace {

using Option = NpcTalk::Option;

// "<#BRI(主线)除狼 @ShowQuestTalk,1001,1>": the first mark that fits says where the label begins.
struct SMark {
    std::string_view mark, label; // after this one; "(" is part of the label itself
    bool leadsOn = false;
};
constexpr SMark kOfNpc[] = {{"#BRI", "(", true}, {"#BLI"}, {"#BL"}, {"#B"}};
constexpr SMark kOfQuest[] = {{"#BN"}};

void DropLastCharacter(std::string_view& text)
{
    const auto isRest = [](char c) { return (c & 0xc0) == 0x80; };
    while (!text.empty() && isRest(text.back())) text.remove_suffix(1);
    if (!text.empty()) text.remove_suffix(1);
}

void DropBackslash(std::string_view& text)
{
    if (text.ends_with('\\')) text.remove_suffix(1);
}

std::optional<Option> ReadOption(std::string_view piece, std::span<const SMark> marks)
{
    const auto mark = std::ranges::find_if(marks, [&](const SMark& m) { return piece.find(m.mark) != piece.npos; });
    const size_t at = piece.find('@');
    if (mark == marks.end() || at == piece.npos) return {};
    size_t from = piece.find(mark->mark) + mark->mark.size();
    if (!mark->label.empty()) from = piece.find(mark->label);
    if (from == piece.npos) return {};
    std::string_view label = piece.substr(std::min(from, at), at - std::min(from, at));
    DropLastCharacter(label); // it only parts them
    return Option{mark->leadsOn, std::string(label), std::string(piece.substr(at + 1, piece.size() - at - 2))};
}

} // namespace

NpcTalk ReadNpcTalk(const std::string& text)
{
    const std::vector<std::string> pieces = CQuestObj::GetNPCDialogueStr(text);
    NpcTalk talk{.ofQuest = pieces.empty() || !pieces[0].starts_with('$')};
    if (talk.ofQuest && !pieces.empty()) talk.quest = pieces[0];
    const size_t body = talk.ofQuest ? 1 : 0;
    if (pieces.size() <= body) return talk;
    talk.tellsMore = true;
    std::string_view said = pieces[body];
    if (!talk.ofQuest) said.remove_prefix(1);
    DropBackslash(said);
    talk.text = talk.ofQuest ? std::string(said) : CQuestObj::ProcessContentStr(std::string(said));
    const std::span<const SMark> marks = talk.ofQuest ? std::span<const SMark>(kOfQuest) : kOfNpc;
    for (const std::string& piece : pieces | std::views::drop(body + 1))
        if (auto option = ReadOption(piece, marks)) talk.options.push_back(*std::move(option));
    return talk;
}

const Option* NpcTalk::Find(std::string_view function) const
{
    const auto found =
        std::ranges::find_if(options, [&](const Option& o) { return o.function.find(function) != o.function.npos; });
    return found == options.end() ? nullptr : &*found;
}

int NpcTalk::FindQuest(int id) const
{
    const Option* option = Find("ShowQuestTalk," + tostring(id) + ",");
    return option ? int(option - options.data()) : -1;
}

const Option* NpcTalk::Next() const
{
    constexpr size_t longest = 64;
    const auto found = std::ranges::find_if(
        options, [](const Option& o) { return !o.function.empty() && o.function.size() <= longest; });
    return found == options.end() ? nullptr : &*found;
}
