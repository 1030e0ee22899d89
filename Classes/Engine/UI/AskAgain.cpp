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
};
struct OpenQuestions {
    static constexpr bool kGoesWithLine = true; // those before a lost line are never answered
    std::vector<SQuestion> all;
};

int s_nLast = 0, s_nAnswered = 0;
constexpr int64_t kIsAwaited = 5'000, kMayCome = 15'000; // milliseconds
struct AskedAgain {
    int64_t at = -kIsAwaited; // as GetMSTime counts
};

// One that the server has heard and not answered is refused. Where it answers no check of the line, time tells.
bool IsOver(const SQuestion& question, int64_t patience)
{
    const int64_t heard = Unheard().Heard();
    return heard > 0 ? question.since < heard : GetMSTime() - question.since > patience;
}

} // namespace

std::vector<std::string>& Asked(WND window, bool byPage) { return AskedByAll()[{window, byPage}]; }

void AskAgain()
{
    RoleData<AskedAgain>().at = GetMSTime();
    for (const auto& [who, packets] : AskedByAll())
        if (IsShowing(who.first))
            for (const std::string& packet : packets)
                Net()->SendBuff(Net()->Socket(), packet.data(), int(packet.size()));
    Announce(UIEvent::AskAgain);
}

bool IsToldAnew() { return LoginData::m_IsReLogin || GetMSTime() - RoleData<AskedAgain>().at < kIsAwaited; }

int Questions::Add(const std::vector<CMD>& answers)
{
    RoleData<OpenQuestions>().all.push_back({++s_nLast, answers, GetMSTime()});
    Unheard().Await();
    return s_nLast;
}

bool Questions::IsOpen(int question)
{
    const auto& all = RoleData<OpenQuestions>().all;
    const auto found = std::ranges::find(all, question, &SQuestion::number);
    return found != all.end() && !IsOver(*found, kIsAwaited);
}

// One that nobody waits for any more may still be answered, and its answer isn't the next one's.
void Questions::OnReply(int command)
{
    auto& all = RoleData<OpenQuestions>().all;
    std::erase_if(all, [](const SQuestion& each) { return IsOver(each, kMayCome); });
    const auto answered =
        std::ranges::find_if(all, [&](const SQuestion& each) { return std::ranges::count(each.answers, command) > 0; });
    s_nAnswered = answered == all.end() ? 0 : answered->number;
    if (answered != all.end()) all.erase(answered);
}

int Questions::Answered() { return s_nAnswered; }
