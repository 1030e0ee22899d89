#include "Requests.h"

#include "Commands.h"
#include "Engine/Base/TimeSystem.h"
#include "JsonRecord.h"
#include "ServerNet.h"
#include "Unheard.h"
#include "Wire.h"

namespace {

CTapped* s_pTap = nullptr;

bool IsOnce(SENT sent) { return sent == SENT::Once || sent == SENT::OnceSeen; }
bool IsSaidAgain(SENT sent) { return sent >= SENT::Surely; }
bool IsWord(SENT sent) { return sent == SENT::Spoken || sent == SENT::Shouted; }
bool IsPast(SENT sent, int64_t at)
{
    constexpr int64_t moment = 600'000; // milliseconds
    return (sent == SENT::InTime || sent == SENT::Shouted) && GetMSTime() - at > moment;
}

int KindOf(const FLASH_MSG& request)
{
    int record = 0;
    const bool isRecord = request.GetMsgID() == CMD_NetMsg && request.GetCMD("%d", &record);
    return isRecord ? int(RECORD_First) + record : request.GetMsgID();
}

int Send(const std::string& packet) { return Net()->SendBuff(Net()->Socket(), packet.data(), int(packet.size())); }

} // namespace

CTapped::CTapped(int64_t asked) : m_Before(std::exchange(s_pTap, this)), m_nAsked(asked) {}

CTapped::~CTapped()
{
    if (m_Before && m_Refusal != REFUSAL::None) m_Before->m_Refusal = m_Refusal;
    s_pTap = m_Before;
}

bool CTapped::IsInVain() { return s_pTap && s_pTap->m_Refusal != REFUSAL::None; }

CRequests& Requests()
{
    static auto& one = *new CRequests;
    return one;
}

int CRequests::Say(const FLASH_MSG& message, SENT sent, bool isAskedAgain)
{
    SSaid said{sent, KindOf(message), {message.Packet(), message.TotalSize()}, GetMSTime()};
    CTapped* const tap = isAskedAgain ? nullptr : s_pTap;
    if (tap && IsOnce(sent) && IsTooSoon(said, tap->m_nAsked)) {
        tap->m_Refusal = REFUSAL::TooSoon;
        return 0;
    }
    const bool waits = Unheard().IsAway() && (s_pTap || sent != SENT::Freely); // the line may be back before he is
    if (tap && waits && !IsSaidAgain(sent)) tap->m_Refusal = REFUSAL::Away;
    const int taken = waits ? -1 : Send(said.packet);
    if (!IsSaidAgain(sent) && (taken < 0 || sent == SENT::Freely)) return taken;

    Remember(std::move(said));
    return int(message.TotalSize());
}

// Some servers never answer a check of the line. The first seconds don't tell.
bool CRequests::MayAnswerChecks() const
{
    constexpr int64_t first = 20'000; // milliseconds
    return Unheard().Heard() > 0 || GetMSTime() - m_nEntered <= first;
}

// On a slow line a second tap pays nothing, nor does a yes to what was asked before the first one had been heard, until
// he has seen what came of that.
bool CRequests::IsTooSoon(const SSaid& said, int64_t asked)
{
    constexpr int64_t seen = 3'000, glance = 1'000;
    const bool answers = Unheard().Heard() > 0, mayAnswer = MayAnswerChecks();
    if (!mayAnswer && said.sent != SENT::OnceSeen) return false;
    const int64_t unheard = answers ? CUnheard::kLongest : mayAnswer ? seen : glance; // else time tells
    const auto isSame = [&](const SSaid& earlier) {
        if (said.at - earlier.at > unheard) return false;
        return asked > 0 ? earlier.kind == said.kind : earlier.packet == said.packet;
    };
    if (std::ranges::any_of(m_Said, isSame)) return true;
    const int64_t heard = m_Heard[said.kind], since = said.at - heard;
    return asked > 0 ? heard > asked && since < seen : said.sent == SENT::OnceSeen && since < glance;
}

// Where no check is ever answered, what went out a minute ago counts as heard.
void CRequests::Remember(SSaid said)
{
    const auto isOld = [&](const SSaid& earlier) { return said.at - earlier.at > CUnheard::kLongest; };
    if (Unheard().Heard() == 0 && !Unheard().IsAway()) std::erase_if(m_Said, isOld);
    if (said.sent == SENT::Check) return Unheard().OnCheck();
    said.at = Unheard().Await();
    m_Said.push_back(std::move(said));
}

void CRequests::OnHeard(int64_t until)
{
    std::erase_if(m_Said, [&](const SSaid& said) {
        if (said.at < until) m_Heard[said.kind] = GetMSTime();
        return said.at < until;
    });
}

void CRequests::Keep()
{
    for (SSaid& said : std::exchange(m_Said, {}))
        if (IsSaidAgain(said.sent)) m_Kept[m_nWho].push_back(std::move(said));
}

void CRequests::OnBack(int64_t who)
{
    if (std::exchange(m_nWho, who) != who) m_nEntered = GetMSTime();
    if (Unheard().IsAway()) Keep();
    Unheard().OnBack();
    for (SSaid& said : std::exchange(m_Kept[who], {})) {
        if (IsPast(said.sent, said.at)) continue;
        Send(said.packet);
        Remember(std::move(said));
    }
}

// What a living line still carries may end with it. An award is worth saying twice, but not a good-bye; nor is anything
// where no check is ever answered.
void CRequests::Leave(bool isHeard)
{
    isHeard = isHeard || !MayAnswerChecks();
    if (!Unheard().IsAway()) std::erase_if(m_Said, [&](const SSaid& said) { return isHeard || IsWord(said.sent); });
    Keep();
    CRequests next;
    next.m_Kept = std::move(m_Kept);
    *this = std::move(next);
    Unheard() = {};
}
