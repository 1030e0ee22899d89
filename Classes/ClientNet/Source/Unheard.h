// Requests that the server may not have heard yet. Behind them goes a check of the line, whose answer proves that all
// before it has been heard. Until then a tap doesn't pay a second time, and what the game counts on is said again after
// a lost line: the source has a list of each.
#pragma once
#include "Engine/Base/TimeSystem.h"

class FLASH_MSG;

class CUnheard {
public:
    // All that SendCmdMsg sends. Gives how much was taken: 0 where a tap would pay again, -1 without a line. What the
    // windows ask again by themselves after a lost line (AskAgain.h) isn't held back.
    int Say(const FLASH_MSG&, bool isAskedAgain);
    void Await();                              // the last one may get no answer: that of a check behind it tells
    bool WantsCheck() const;                   // something has gone out without one behind it
    int64_t OnChecked();                       // the oldest one is answered; when it went out, or 0
    int64_t Heard() const { return m_nHeard; } // when the last check went out that was answered; 0: none ever was
    int64_t Silence() const; // how long one has been waiting, or the line been lost, in milliseconds; 0: neither

    void OnLost();            // from now on all is kept that will be said again
    void OnBack(int64_t who); // he is in the world, also by a login of his own: it is said
    void Leave();             // what he has said into a lost line waits for him

private:
    struct SSaid {
        int kind; // a command, or a record
        std::string packet;
        int64_t at; // as GetMSTime counts
    };
    bool IsTooSoon(const SSaid&) const;
    void Keep(); // what is said again

    std::vector<SSaid> m_Said;                    // in order, with the checks
    std::map<int64_t, std::vector<SSaid>> m_Kept; // by whom
    int64_t m_nWho = 0;
    std::map<int, int64_t> m_Heard; // when, by kind: what costs
    bool m_bAnswers = false;        // checks: a server that has never done so may never do it
    bool m_bAwaits = false;         // an answer, and no check has gone out behind its request
    int64_t m_nAwaited = 0;         // since when
    int64_t m_nHeard = 0;
    int64_t m_nLost = 0; // since when he has been away; 0: he isn't
};
CUnheard& Unheard();

// For an answer that may never come: it ends with the answer, and after a while by itself, but not before the server
// has heard what was asked.
class Waiting {
public:
    void Begin()
    {
        m_nSince = GetMSTime();
        Unheard().Await();
    }
    void End() { m_nSince = 0; }
    explicit operator bool() const;

private:
    int64_t m_nSince = 0;
};

enum class REFUSAL { None, TooSoon, Away };

// What is sent as long as it lives, he has caused himself: by a tap, or by a yes to what was asked then.
class CTapped {
public:
    explicit CTapped(int64_t asked = 0);
    ~CTapped();
    CTapped(const CTapped&) = delete;
    CTapped& operator=(const CTapped&) = delete;

    static bool IsInVain();                                               // so far, in the tap that is being followed
    REFUSAL Refusal() { return std::exchange(m_Refusal, REFUSAL::None); } // why something wasn't sent

private:
    friend CUnheard;
    CTapped* const m_Before;
    const int64_t m_nAsked;
    REFUSAL m_Refusal = REFUSAL::None;
};
