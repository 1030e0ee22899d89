#include "Unheard.h"

#include "Requests.h"

CUnheard& Unheard()
{
    static auto& one = *new CUnheard;
    return one;
}

int64_t CUnheard::Await() { return m_nAwaited = std::max({GetMSTime(), m_nChecked + 1, m_nNotice + 1}); }

// While the server takes its time, one a second does. If it leaves one out, another one tells.
bool CUnheard::WantsCheck() const
{
    constexpr int64_t pause = 1'000, patience = 3'000;
    const int64_t since = m_Checks.empty() ? kLongest : GetMSTime() - m_Checks.back().at;
    const bool isLeftOut = m_nHeard > 0 && m_nAwaited > m_nHeard && since >= patience;
    return m_nLost == 0 && ((m_nAwaited > m_nChecked && since >= pause) || isLeftOut);
}

// What was on its way as the phone fell asleep is still answered.
int64_t CUnheard::Age(const SCheck& check)
{
    constexpr float asleep = 10'000; // milliseconds
    if (TimeSystem() && TimeSystem()->FrameTime() > asleep) m_nWoke = GetMSTime();
    return GetMSTime() - std::max(check.at, m_nWoke);
}

// An answer doesn't say which check it is for, so it counts for the oldest one: it mustn't prove too much. Where few
// are answered, the oldest ones are given up soon, or he would wait in vain.
void CUnheard::OnCheck()
{
    const int64_t patience = m_bAnswersFew ? 15'000 : kLongest;
    std::erase_if(m_Checks, [&](const SCheck& each) { return Age(each) > patience; });
    m_nChecked = std::max(GetMSTime(), m_nAwaited + 1);
    m_Checks.push_back({m_nChecked, m_nNotice});
}

int64_t CUnheard::OnChecked()
{
    constexpr int64_t isLost = 45'000; // a line on which an answer would take so long
    if (m_Checks.empty()) return 0;
    m_bAnswersFew |= Age(m_Checks.front()) > isLost;
    m_nRefused = m_Checks.front().notice;
    m_nHeard = m_Checks.front().at;
    m_Checks.erase(m_Checks.begin());
    return m_nHeard;
}

int64_t CUnheard::Silence() const
{
    if (m_nLost > 0) return GetMSTime() - m_nLost;
    return m_Checks.empty() ? 0 : std::max<int64_t>(GetMSTime() - m_Checks.front().at, 1);
}

// Some answers take a second request, so the first check alone doesn't end it.
bool CUnheard::MayAnswer(int64_t asked) const
{
    constexpr int64_t patience = 5'000;
    const int64_t since = asked > 0 ? GetMSTime() - asked : kLongest;
    return since < patience || (since < kLongest && m_nHeard > 0 && m_nHeard <= asked);
}

// What isn't answered by the time that the server has heard a check behind the notice was refused by that.
void CUnheard::OnNotice()
{
    if (m_nAwaited > m_nNotice) m_nNotice = Await(); // else nothing has been asked since the last one
}

void CUnheard::OnLost()
{
    if (m_nLost == 0) m_nLost = GetMSTime();
}

void CUnheard::OnBack()
{
    if (std::exchange(m_nLost, 0) == 0) return;
    m_Checks.clear();
    Await(); // what was awaited has gone with the line, or comes before this one's answer
}

void Waiting::Begin()
{
    if (!CTapped::IsInVain()) m_nSince = Unheard().Await();
}
