#include "Engine/UI/AskAgain.h"

#include "ClientNet/Source/ServerNet.h"
#include "ClientNet/Source/Unheard.h"
#include "Engine/Base/TimeSystem.h"
#include "Engine/UI/UIEvents.h"
#include "Engine/UI/UIStates.h"
#include "Game/Object/Login/LoginData.h"
#include "Game/Object/RoleData.h"

namespace {

std::map<std::pair<WND, bool>, std::vector<std::string>>& AskedByAll()
{
    static auto& all = *new std::map<std::pair<WND, bool>, std::vector<std::string>>;
    return all;
}

struct SQuestion {
    int number = 0;
    std::vector<CMD> answers;
    int64_t since = 0;
    bool isAnswered = false;
    bool isDoubtful = false; // what an earlier one has got may have been its answer
};
struct OpenQuestions {
    static constexpr bool kGoesWithLine = true; // those before a lost line are never answered
    std::vector<SQuestion> all;
};

int s_nLast = 0, s_nAnswered = 0;
constexpr int64_t kIsAwaited = 5'000, kMayCome = 15'000; // milliseconds
struct LateAnswers { // have come behind that of a later check: the server looks them up somewhere
    std::set<int> commands;
};
struct AskedAgain {
    int64_t at = 0; // as GetMSTime counts
};

// One that the server has heard and not answered is refused, unless it takes its time for such answers.
bool IsOver(const SQuestion& question, int64_t patience)
{
    constexpr int64_t longest = 60'000;
    const int64_t heard = Unheard().Heard(); // 0: it answers no check of the line
    const int64_t since = GetMSTime() - question.since;
    return since >= longest || ((heard == 0 || question.since < heard) && since >= patience);
}
bool IsOver(const SQuestion& question)
{
    const auto& late = RoleData<LateAnswers>().commands;
    const bool isLate = std::ranges::any_of(question.answers, [&](CMD answer) { return late.contains(answer); });
    return question.isAnswered || IsOver(question, isLate || Unheard().Heard() == 0 ? kIsAwaited : 0);
}

SQuestion* Find(int question)
{
    auto& all = RoleData<OpenQuestions>().all;
    const auto found = std::ranges::find(all, question, &SQuestion::number);
    return found == all.end() ? nullptr : &*found;
}

} // namespace

std::vector<std::string>& Asked(WND window, bool byPage) { return AskedByAll()[{window, byPage}]; }

void AskAgain()
{
    RoleData<AskedAgain>().at = Unheard().Await();
    for (const auto& [who, packets] : AskedByAll())
        if (IsShowing(who.first))
            for (const std::string& packet : packets)
                Net()->SendBuff(Net()->Socket(), packet.data(), int(packet.size()));
    Announce(UIEvent::AskAgain);
}

bool IsToldAnew() { return LoginData::m_IsReLogin || Unheard().MayAnswer(RoleData<AskedAgain>().at); }

int Questions::Add(const std::vector<CMD>& answers)
{
    RoleData<OpenQuestions>().all.push_back({++s_nLast, answers, Unheard().Await()});
    return s_nLast;
}

bool Questions::IsOpen(int question)
{
    const SQuestion* found = Find(question);
    return found && !IsOver(*found);
}

bool Questions::IsDoubtful(int question)
{
    const SQuestion* found = Find(question);
    return found && found->isDoubtful;
}

// One that nobody waits for any more may still be answered, and its answer isn't the next one's. If all are over, the
// server is late: what it says last is about what was asked last. Before that it may be about an earlier one.
void Questions::OnReply(int command)
{
    auto& all = RoleData<OpenQuestions>().all;
    std::erase_if(all, [](const SQuestion& each) { return IsOver(each, kMayCome); });
    std::vector<SQuestion*> asked;
    for (SQuestion& each : all)
        if (std::ranges::count(each.answers, command) > 0) asked.push_back(&each);
    auto next = std::ranges::find_if(asked, [](const SQuestion* each) { return !IsOver(*each); });
    const bool isLate = next == asked.end();
    if (isLate) next = std::ranges::find(asked, false, &SQuestion::isAnswered);
    s_nAnswered = 0;
    if (next == asked.end()) return; // nobody has asked
    const auto open = std::ranges::count(asked, false, &SQuestion::isAnswered);
    const int first = (isLate ? *(asked.end() - open) : *next)->number; // that it may be about
    s_nAnswered = (isLate ? asked.back() : *next)->number;
    (*next)->isAnswered = true;
    if (isLate && RoleData<LateAnswers>().commands.insert(command).second) {
        auto answers = std::ranges::count(asked, true, &SQuestion::isAnswered); // each was about an earlier one
        for (SQuestion* each : asked) each->isAnswered = answers-- > 0;
    }
    for (SQuestion* each : asked) each->isDoubtful = each->number > first;
}

int Questions::Answered() { return s_nAnswered; }
