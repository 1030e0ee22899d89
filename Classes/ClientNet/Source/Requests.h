// How a request is sent, since a line may be slow or lost. Its row says it (CommandTable.h), or, where its values
// decide, the function that makes it.
#pragma once

class FLASH_MSG;

enum class SENT {
    // It may go lost, and the next one may follow at once: a question, a step, a thing that is used or sold, one pill
    // or draw after the other, a purchase whose box closes with it.
    Freely,
    // A check of the line, which tells of this one alone.
    Check,
    // It takes money, things, contribution, tickets, or one of a few times: two taps don't pay twice.
    Once,
    // Likewise, nor do two within a second, even if the first one has been heard: nothing has changed before his eyes,
    // or what he hasn't read yet lies under his finger.
    OnceSeen,
    // The game goes on as if it had been heard, or could never ask a second time: after a lost line it is said again,
    // as is all that follows here. It must be free, and right whenever it comes, even twice: nothing that is paid for,
    // nothing that switches to and fro, no step and no blow.
    Surely,
    // Somebody waits for his answer, but only so long.
    InTime,
    // Words. If he leaves while the line lives, they have most likely been read: no good-bye twice.
    Spoken,
    // Words to all. Nor does anybody want to read tomorrow for which dungeon somebody was looked for today.
    Shouted,
};

class CRequests {
public:
    // Gives how much was taken: 0 where a tap would pay again, -1 without a line. What the windows ask again by
    // themselves after a lost line (AskAgain.h) isn't held back.
    int Say(const FLASH_MSG&, SENT, bool isAskedAgain);
    void OnHeard(int64_t until); // all that went out before
    void OnBack(int64_t who);    // he is in the world, also by a login of his own: what was lost is said again
    void Leave(bool isHeard);    // what he has said into a lost line waits for him

private:
    struct SSaid {
        SENT sent;
        int kind; // a command, or a record
        std::string packet;
        int64_t at; // as GetMSTime counts
    };
    bool MayAnswerChecks() const;
    bool IsTooSoon(const SSaid&, int64_t asked);
    void Remember(SSaid);
    void Keep();

    std::vector<SSaid> m_Said;                    // and perhaps not heard
    std::map<int64_t, std::vector<SSaid>> m_Kept; // by whom: what is said again when he is back
    std::map<int, int64_t> m_Heard;               // when, by kind
    int64_t m_nWho = 0, m_nEntered = 0;
};
CRequests& Requests();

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
    friend CRequests;
    CTapped* const m_Before;
    const int64_t m_nAsked;
    REFUSAL m_Refusal = REFUSAL::None;
};
