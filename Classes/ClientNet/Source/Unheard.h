// What the server has heard by now. It says nothing to most requests, but takes them in turn: so behind what matters
// goes a check of the line, whose answer proves that all before it has been heard.
#pragma once
#include "Engine/Base/TimeSystem.h"

class CUnheard {
public:
    static constexpr int64_t kLongest = 60'000; // milliseconds: a line that is silent for so long is lost

    int64_t Await();                           // a check has to follow what goes out now; gives its time
    bool WantsCheck() const;                   // none has followed yet
    void OnCheck();                            // one goes out
    int64_t OnChecked();                       // the oldest one is answered; when it went out, or 0
    int64_t Heard() const { return m_nHeard; } // when the last check went out that was answered; 0: none ever was
    int64_t Silence() const; // how long one has been waiting, or the line been lost, in milliseconds; 0: neither
    bool MayAnswer(int64_t asked) const; // what went out then

    void OnNotice();                                                    // a server refuses most requests with it alone
    bool IsRefused(int64_t asked) const { return asked <= m_nRefused; } // what went out then and isn't answered

    void OnLost(); // the line
    void OnBack(); // he is in the world again
    bool IsAway() const { return m_nLost > 0; }

private:
    // All of these as GetMSTime counts; but no check has the time of what went out before it, nor has what is awaited
    // that of a check or a notice before it.
    struct SCheck {
        int64_t at, notice; // when it went out, and the last notice before
    };
    int64_t Age(const SCheck&);   // as long as he was awake
    std::vector<SCheck> m_Checks; // that aren't answered
    bool m_bAnswersFew = false;   // of them
    int64_t m_nAwaited = 0;       // the last thing that waits for one
    int64_t m_nChecked = 0;       // the last one that went out
    int64_t m_nHeard = 0;         // the last one that was answered
    int64_t m_nNotice = 0;        // the last one that may refuse something
    int64_t m_nRefused = 0;       // the last one behind which a check has been answered
    int64_t m_nWoke = 0;          // the phone, the last time
    int64_t m_nLost = 0;          // 0: he isn't away
};
CUnheard& Unheard();

// For an answer that may never come: it ends with the answer, and after a while by itself, but not before the server
// has heard what was asked.
class Waiting {
public:
    void Begin(); // behind the request: a tap that was refused asks nothing
    void End() { m_nSince = 0; }
    explicit operator bool() const { return !Unheard().IsRefused(m_nSince) && Unheard().MayAnswer(m_nSince); }

private:
    int64_t m_nSince = 0;
};
